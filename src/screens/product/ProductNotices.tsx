// The legal notices under the product lists.
import { Image } from 'expo-image'
import { View } from 'react-native'
import logoFundMoxi from '@/assets/product/logoFundMoxi.png'
import logoInsure from '@/assets/product/logoInsure.png'
import logoVarno from '@/assets/product/logoVarno.png'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { settings } from '@/settings'
import { useRole } from './useRole'

/**
 * The default for ProductTips; a list with another notice passes its own `tips`.
 */
const INSURANCE_TIPS =
  '*以上保险产品由上海RuvanSelk保险经纪有限公司销售，客户投保时将自动跳转至上海RuvanSelk保险经纪有限公司自营网络平台。'

/**
 * Each entry becomes a line of its own when ProductFooter joins them with line breaks.
 */
const FUND_NOTICE = [
  '基金销售服务由RuvanDovin基金销售有限公司提供。',
  '投资人投资前请仔细阅读产品合同、说明书、风险揭示书等法律文件及相关公告。市场有风险，投资需谨慎。',
]

/**
 * The last entry takes its address from the settings once, when the module is loaded.
 */
const INSURANCE_NOTICE = [
  '保险产品销售机构及提供服务的机构为上海RuvanSelk保险经纪有限公司。本平台仅供保险产品宣传展示，客户投保时将自动跳转至RuvanSelk保险经纪自营网络平台。',
  '温馨提示：',
  '1、购买前请仔细阅读购买须知、保险条款、客户告知书、特别提示等。如有任何问题请咨询RuvanSelk保险经纪客服。',
  `2、互联网保险信息披露查询网址：${settings.insuranceDisclosureUrl}`,
]

/** Says who sells the products above it. */
export function ProductTips({ tips = INSURANCE_TIPS }: { tips?: string }) {
  return <Text style={[styles.notice, styles.tips]}>{tips}</Text>
}

/** The logos and notices that close a page. On the product home, the user's roles decide which. */
export function ProductFooter({ pageName = 'pageProduct' }: { pageName?: 'pageProduct' | 'pageInsure' | 'pageFund' }) {
  // The roles count only on the product home; the other two pages go by their name alone.
  const { isUser, isOnlyRM, isFUND, isINSURE } = useRole()
  const isHome = pageName === 'pageProduct'
  const seesAll = isUser || isOnlyRM
  // With only `isFUND` set, the home shows the fund part without the insurance part. On
  // "pageInsure" the same user sees the insurance part and not the fund part.
  const showsFund = isHome ? seesAll || isFUND : pageName === 'pageFund'
  const showsInsurance = isHome ? seesAll || isINSURE : pageName === 'pageInsure'

  // One flag governs both a logo and its notice, so neither appears without the other. The last
  // logo depends on no flag.
  return (
    <View style={styles.footer}>
      <View style={styles.logos}>
        {showsFund && <Image source={logoFundMoxi} style={styles.fundLogo} />}
        {showsInsurance && <Image source={logoInsure} style={styles.insuranceLogo} />}
        <Image source={logoVarno} style={styles.ownLogo} />
      </View>
      {showsFund && <Text style={styles.notice}>{FUND_NOTICE.join('\n')}</Text>}
      {showsInsurance && <Text style={styles.notice}>{INSURANCE_NOTICE.join('\n')}</Text>}
    </View>
  )
}

/**
 * The logos set only a width: as items of a row they stretch to its height of 57px.
 */
const styles = StyleSheet.create({
  notice: { fontSize: '20px', lineHeight: '30px', color: Color._000_25 },
  tips: { marginTop: '20px', paddingHorizontal: '30px' },
  footer: { marginTop: '60px', marginBottom: '40px', paddingHorizontal: '30px' },
  logos: { height: '57px', flexDirection: 'row', justifyContent: 'space-evenly', marginBottom: '50px' },
  fundLogo: { width: '162px' },
  insuranceLogo: { width: '170px' },
  ownLogo: { width: '146px' },
})
