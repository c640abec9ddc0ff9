/*
 * Renders the two recommendation lists of the product home, public funds and domestic insurance,
 * each as a tinted block with a notice below it. Both lists use the same block frame and differ in
 * their rows, which open the detail screen of the pressed product. The data comes in through props
 * and nothing is fetched or kept here, so what is shown follows directly from the lists passed in.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { Fragment, type ReactNode } from 'react'
import { View } from 'react-native'
import type { DomesticInsure, PublicFund } from '@/api/answers/product'
import { Color } from '@/components/Color'
import { returnUnit } from '@/components/format/numberLabels'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { LineHeng } from '@/components/Line'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { figureFont } from '@/features/products/figureFont'
import { SignedValueText } from '@/features/products/SignedValueText'
import { NavigationService } from '@/navigation/NavigationService'
import { InsurerPicture } from '@/screens/product/insurance/InsurerPicture'
import { ProductTips } from '@/screens/product/ProductNotices'
import { startingPrice } from '@/screens/product/startingPrice'
import { Tags } from '@/screens/product/Tags'

/**
 * The smallest minimum purchase that a fund row states; FundRow lifts lower values to it.
 */
const LOWEST_PURCHASE = 10

/**
 * An empty list removes the notice along with the block. Rows are keyed by position, so repeated
 * funds cause no key clash; after a reorder React reuses rows in place, which holds as long as
 * rows keep no state of their own.
 */
export function RecommendedFunds({ funds }: { funds: readonly PublicFund[] }) {
  if (funds.length === 0) return null
  return (
    <>
      <Block icon="product_fundTxt" subtitle="风格稳定 | 业绩出色" tint={Color._ffeca6_20}>
        {funds.map((fund, index) => (
          <Fragment key={index}>
            {index > 0 && <LineHeng style={styles.line} />}
            <FundRow fund={fund} />
          </Fragment>
        ))}
      </Block>
      <ProductTips tips="*以上公募基金产品由RuvanDovin基金销售有限公司销售，客户申购将自动跳转至RuvanDovin旗下Moxi基金平台。" />
    </>
  )
}

/**
 * Follows the same pattern as the funds: nothing at all for an empty list, and a divider before
 * each row except the first, so none touches the heading or the bottom edge.
 */
export function RecommendedInsurance({ products }: { products: readonly DomesticInsure[] }) {
  if (products.length === 0) return null
  return (
    <>
      <Block icon="product_insureTxt" subtitle="RuvanSelk保险经纪" tint={Color._bcd1ea_20}>
        {products.map((product, index) => (
          <Fragment key={index}>
            {index > 0 && <LineHeng style={styles.line} />}
            <InsuranceRow product={product} />
          </Fragment>
        ))}
      </Block>
      <ProductTips />
    </>
  )
}

/**
 * The gradient is absolutely placed and rendered first, so it lies behind the heading without
 * taking up space. It ends in the block's own background colour, which hides the edge where its
 * 170px stop.
 */
function Block({
  icon,
  subtitle,
  tint,
  children,
}: {
  icon: IconName
  subtitle: string
  tint: string
  children: ReactNode
}) {
  return (
    <View style={styles.block}>
      <LinearGradient colors={[tint, Color.card]} style={styles.fade} />
      <View style={styles.heading}>
        <Icon name={icon} size={{ width: '124px', height: '36px' }} />
        <Text style={styles.subtitle}>{subtitle}</Text>
      </View>
      {children}
    </View>
  )
}

/**
 * The bold line is the fund's description; its short name stands below in the smaller note style.
 * Both are cut to one line, and an empty rate shows as "--".
 */
function FundRow({ fund }: { fund: PublicFund }) {
  const { fundId, shortName } = fund
  // A missing or unreadable amount becomes NaN, then 0, and is lifted to 10 by the maximum. A
  // value of '1' also gives 10, while '100' stays 100.
  const minimum = Math.max(Number(fund.tminvalue) || 0, LOWEST_PURCHASE)

  return (
    <Touchable
      style={styles.row}
      onPress={() => NavigationService.navigate('MutualDetailScreen', { fundId, shortName })}
    >
      <View style={styles.rateColumn}>
        <SignedValueText value={fund.rate || '--'} style={styles.rate} />
        <Text style={styles.note}>{fund.rateTxt}</Text>
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {fund.description}
        </Text>
        <Text numberOfLines={1} style={styles.note}>
          {shortName}
        </Text>
        <Tags tags={[fund.categoryL2, fund.categoryL3, `${returnUnit(minimum)}起购`, fund.fundRiskLevelTxt]} />
      </View>
    </Touchable>
  )
}

/**
 * The optional chaining lets a product without basic still render, with its name left blank. The
 * premium is handed to startingPrice as received, so all formatting of the price happens there.
 */
function InsuranceRow({ product: { basic, desc, imageUrl, minPremiumE2 } }: { product: DomesticInsure }) {
  return (
    <Touchable
      style={[styles.row, styles.withPicture]}
      onPress={() => NavigationService.navigate('DomesticDetail', { insureId: basic?.insureId })}
    >
      <InsurerPicture isLarge imageUrl={imageUrl} companyName={basic?.companyName} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {basic?.insureName}
        </Text>
        <Text numberOfLines={2} style={styles.note}>
          {desc}
        </Text>
        <Text style={[styles.price, figureFont]}>{startingPrice(minPremiumE2)}</Text>
      </View>
    </Touchable>
  )
}

/**
 * The rate column has a fixed width so that the texts of all fund rows start at the same place.
 * The text column takes the remaining width, which gives the line limits a bound to cut at. Hidden
 * overflow clips the gradient to the block's rounded corners.
 */
const styles = StyleSheet.create({
  block: {
    marginTop: '40px',
    marginHorizontal: '30px',
    paddingBottom: '10px',
    borderRadius: '8px',
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  fade: { position: 'absolute', top: 0, right: 0, left: 0, height: '170px' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: '20px', paddingTop: '36px', paddingHorizontal: '30px' },
  subtitle: { fontSize: '24px', color: Color._000_25 },
  line: { marginHorizontal: '30px' },
  row: { flexDirection: 'row', alignItems: 'center', padding: '30px' },
  withPicture: { gap: '30px' },
  rateColumn: { width: '200px', gap: '8px' },
  rate: { fontSize: '38px', fontWeight: 'bold' },
  texts: { flex: 1, gap: '10px' },
  name: { fontSize: '32px', fontWeight: 'bold', color: Color._000_85 },
  note: { fontSize: '24px', lineHeight: '34px', color: Color._000_45 },
  price: { fontSize: '32px', color: Color._f2610a },
})
