import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native'
import type { ShopProduct } from '@/api/answers/shop'
import { Color } from '@/components/Color'
import { CheckBox } from '@/components/inputs/CheckBox'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { CardButton } from './CardButton'
import { EditBar, type EditBarProps } from './EditBar'
import { goProductDetail, type Linkable } from './goProductDetail'
import { ProductSummary } from './ProductSummary'
import { EShopOperateType } from './shopKinds'
import { UnShelveBar, type UnShelveBarProps } from './UnShelveBar'

interface CardProps extends Linkable {
  cellStyle?: StyleProp<ViewStyle>
  /** Called after the product's page has been opened. A template has none, so its host opens the preview here. */
  onItemPress?(): void
}

/** A product that is in the shop. */
interface ShopProps extends EditBarProps, UnShelveBarProps {
  shopOperateType?: 'normal' | 'edit' | 'unShelve' | 'link' | 'unlink'
  onLinkPress?(): unknown
}

/** A template, or any other record that is only shown. */
interface DisplayProps {
  shopOperateType?: 'normal'
  product: Partial<ShopProduct>
}

/** A platform product that can be picked for the shop. */
interface PickProps {
  shopOperateType: 'add'
  product: Partial<ShopProduct>
  checked: boolean
  onCheckChange(checked: boolean): void
}

type Props = CardProps & (ShopProps | DisplayProps | PickProps)

/** The card of a shop product. It sends no request: it reports the user's actions to its parent. */
export function ShopProductCell(props: Props) {
  const { product, cellStyle, onLinkProduct, onItemPress } = props
  const isPickable = props.shopOperateType === EShopOperateType.add
  const bar = barOf(props)

  function open() {
    goProductDetail({ ...product, onLinkProduct })
    onItemPress?.()
  }

  return (
    // A button would hide those inside it from a screen reader.
    <Pressable
      accessible={false}
      tabIndex={-1}
      style={[styles.card, isPickable && styles.compact, isPickable && props.checked && styles.checked, cellStyle]}
      onPress={open}
    >
      <View style={styles.row}>
        <Touchable style={styles.summary} onPress={open}>
          <ProductSummary product={product} />
        </Touchable>
        {isPickable && (
          <CheckBox
            aria-label={product.productName}
            checked={props.checked}
            checkedIcon="shop_deleteUnChecked"
            uncheckedIcon="shop_addChecked"
            iconSize={{ width: '56px', height: '56px' }}
            style={styles.checkBox}
            onChange={props.onCheckChange}
          />
        )}
      </View>
      {bar && <View style={styles.bar}>{bar}</View>}
    </Pressable>
  )
}

function barOf(props: Props) {
  const { recommendReason } = props.product
  switch (props.shopOperateType) {
    case EShopOperateType.add:
      return null
    case EShopOperateType.edit:
      return <EditBar {...props} />
    case EShopOperateType.unShelve:
      return <UnShelveBar {...props} />
    case EShopOperateType.link:
      return <CardButton text="关联产品" variant="link" onPress={props.onLinkPress} />
    case EShopOperateType.unlink:
      return <CardButton text="已关联" variant="done" />
    default:
      return recommendReason ? (
        <Text style={styles.reason}>
          <Text style={styles.reasonLabel}>推荐理由：</Text>
          {recommendReason}
        </Text>
      ) : null
  }
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: '20px',
    marginBottom: '30px',
    padding: '30px',
    borderRadius: '8px',
    backgroundColor: Color.card,
  },
  compact: { marginBottom: '20px' },
  // An outline, because a border would move the content.
  checked: { backgroundColor: Color._fffefa, outlineWidth: '1px', outlineStyle: 'solid', outlineColor: Color._ffc600 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: '10px' },
  summary: { flex: 1 },
  checkBox: { height: '136px' },
  bar: {
    marginTop: '30px',
    paddingTop: '30px',
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  reason: { flex: 1, fontSize: '26px', lineHeight: '38px', color: Color._000_65 },
  reasonLabel: { fontWeight: 'bold', color: Color._000_85 },
})
