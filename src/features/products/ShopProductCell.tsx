import { Image } from 'expo-image'
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native'
import type { ShopProduct } from '@/api/answers/shop'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { CardButton } from './CardButton'
import { EditBar, type EditBarProps } from './EditBar'
import { goProductDetail, type Linkable } from './goProductDetail'
import { EOptimizationType, EShopOperateType } from './shopKinds'

interface Props extends EditBarProps, Linkable {
  shopOperateType?: 'normal' | 'edit' | 'link' | 'unlink'
  cellStyle?: StyleProp<ViewStyle>
  onLinkPress?(): unknown
}

/** The card of a shop product. It sends no request: what the user decides, it tells its host. */
export function ShopProductCell(props: Props) {
  const { product, cellStyle, onLinkProduct } = props
  const open = () => goProductDetail({ ...product, onLinkProduct })
  const bar = barOf(props)

  return (
    // A button would hide those inside it from a screen reader.
    <Pressable accessible={false} tabIndex={-1} style={[styles.card, cellStyle]} onPress={open}>
      <Touchable onPress={open}>
        <Summary product={product} />
      </Touchable>
      {bar && <View style={styles.bar}>{bar}</View>}
    </Pressable>
  )
}

function barOf(props: Props) {
  const { recommendReason } = props.product
  switch (props.shopOperateType) {
    case EShopOperateType.edit:
      return <EditBar {...props} />
    case EShopOperateType.link:
      return <CardButton text="关联产品" look="link" onPress={props.onLinkPress} />
    case EShopOperateType.unlink:
      return <CardButton text="已关联" look="done" />
    default:
      return recommendReason ? (
        <Text style={styles.reason}>
          <Text style={styles.reasonLabel}>推荐理由：</Text>
          {recommendReason}
        </Text>
      ) : null
  }
}

function Summary({ product }: { product: ShopProduct }) {
  const { cover, productName, typeName, mainIndexName, mainIndexValue } = product
  const country = product.platformProductType === EOptimizationType.OverSea && product.secondaryIndexValueOne

  return (
    <>
      <View style={styles.top}>
        <Image source={cover ? resizeImgUrl(cover, 300) : null} style={styles.cover} />
        <View style={styles.texts}>
          <View style={styles.heading}>
            <Text numberOfLines={1} style={styles.title}>
              {country ? `${country} | ${productName}` : productName}
            </Text>
            {Boolean(typeName) && <Text style={styles.tag}>{typeName}</Text>}
          </View>
          <Figure name={product.secondaryIndexNameOne} value={product.secondaryIndexValueOne} />
          <Figure name={product.secondaryIndexNameTwo} value={product.secondaryIndexValueTwo} />
        </View>
      </View>
      {Boolean(mainIndexName) && (
        <Text numberOfLines={1} style={[styles.figure, styles.main]}>
          {mainIndexName}：<Text style={styles.mainValue}>{mainIndexValue}</Text>
        </Text>
      )}
    </>
  )
}

function Figure({ name, value }: { name?: string; value?: string }) {
  if (!name && !value) return null
  return (
    <Text numberOfLines={1} style={styles.figure}>
      {name}: {value}
    </Text>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: '20px',
    marginBottom: '30px',
    padding: '30px',
    borderRadius: '8px',
    backgroundColor: Color.card,
  },
  top: { flexDirection: 'row', gap: '20px' },
  cover: { width: '136px', height: '136px', borderRadius: '8px', backgroundColor: '#A5A5A5' },
  texts: { flex: 1, gap: '12px' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: '12px' },
  title: { flexShrink: 1, fontSize: '32px', lineHeight: '44px', fontWeight: 'bold', color: Color._000_85 },
  tag: {
    flexShrink: 0,
    paddingHorizontal: '8px',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Color._000_25,
    borderRadius: '4px',
    fontSize: '20px',
    lineHeight: '30px',
    color: Color._000_65,
  },
  figure: { fontSize: '24px', lineHeight: '34px', color: Color._000_45 },
  main: { marginTop: '20px', marginLeft: '156px', lineHeight: '42px' },
  mainValue: { fontSize: '30px', fontWeight: 'bold', color: Color._f2610a },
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
