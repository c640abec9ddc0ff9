/*
 * Shows an overseas critical illness product from its stored record, using the shared detail
 * sections plus two cards of its own for multiple-illness rights and extra cover. The record is
 * looked up by the route's id, and InsureDetailPage receives the action that fetches it. The small
 * formatters turn missing numbers into empty text, so the page can be drawn before the record is
 * there.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import lineCircle from '@/assets/product/lineCircle.png'
import { Color } from '@/components/Color'
import { formatMoneyWhole } from '@/components/format/money'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { idParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { ECurrencyType } from '@/slices/insureTypes'
import { Actions } from '@/store/actions'
import { useStore } from '@/store/hooks'
import { InsureDetailPage } from './InsureDetailPage'
import { InsureDetailHeader, InsureDetailIntro, InsureDetailNotice, IntroRow } from './sections'

/**
 * Zero and missing mean different things here, so zero is tested first: 0 gives 不适用, undefined
 * gives an empty string, and 24 gives 24个月.
 */
function formatBackdating(months: number | undefined) {
  if (months === 0) return '不适用'
  return months ? `${months}个月` : ''
}

/**
 * Only a non-zero number is formatted and given a percent sign. Zero comes out as a bare 0, and
 * undefined as an empty string instead of the word undefined.
 */
const formatMaxPayout = (percentE2: number | undefined) =>
  percentE2 ? `${formatMoneyWhole(percentE2)}%` : String(percentE2 ?? '')

export default function CriticalIllnessInsureDetail({ route }: ScreenProps<'CriticalIllnessInsureDetail'>) {
  const insureId = idParam(route.params.insureId)
  // Undefined until a record is stored under this id, so every read of detail below is optional.
  const detail = useStore((state) => state.product.criticalIllnessDetailObj?.[insureId ?? ''])
  const basic = detail?.basic
  // Missing bounds are dropped before joining, so no stray dash is left. Bounds of 10000 and
  // 500000 give 10000-500000, a maximum alone gives 500000, and neither gives an empty string.
  const sumInsured = [detail?.miniSumInsured, detail?.maxSumInsured].filter(Boolean).join('-')

  // contrast tells the shared page which insurance type this product is compared under. The
  // upgrade row passes children instead of content, because its text sits in a tinted box beside
  // an icon and is cut after ten lines.
  return (
    <InsureDetailPage
      insureId={insureId}
      basic={basic}
      fetchDetail={Actions.product.fetchCriticalIllnessDetail}
      contrast={{ insureType: 'CRITICAL_ILLNESS' }}
      style={styles.page}
    >
      <InsureDetailHeader basic={basic} insureTypeTxt="重疾险" />
      <RightsCard text={detail?.multipleDiseaseRights} />
      <InsureDetailIntro>
        <IntroRow single title="保费缴费年期/投保年龄" content={detail?.paymentAgeRange} />
        <IntroRow single title="保障年期" content={basic?.guaranteedPeriod} />
        <IntroRow single title="保单货币" content={ECurrencyType.valueOf(detail?.currencyType).value} />
        <IntroRow single title="保单追溯期" content={formatBackdating(detail?.policyBackStage)} />
        <IntroRow single title="投保额" content={sumInsured} />
        <IntroRow title="额外升级保障">
          <View style={styles.upgrade}>
            <Text numberOfLines={10} style={[styles.text, styles.upgradeText]}>
              {detail?.upgradeSupport}
            </Text>
            <Icon name="product_upgradeCircle" size="huge" />
          </View>
        </IntroRow>
        <IntroRow single title="最高赔偿金额" content={formatMaxPayout(detail?.maxInsuranceAmountE2)} />
      </InsureDetailIntro>
      <View style={[styles.card, styles.extra]}>
        <Text style={styles.title}>额外保障</Text>
        <Text style={[styles.text, styles.extraText]}>{detail?.additional}</Text>
      </View>
      <InsureDetailNotice basic={basic} />
    </InsureDetailPage>
  )
}

/**
 * The ring and the corner icon are positioned absolutely, so they take no room in the card. They
 * come first, so the heading and text are painted over them.
 */
function RightsCard({ text }: { text?: string }) {
  return (
    <View style={styles.card}>
      <Image source={lineCircle} style={styles.ring} />
      <Icon name="product_right" size={{ width: '74px', height: '74px' }} style={styles.corner} />
      <View style={styles.heading}>
        <Text style={styles.title}>多重危疾权益</Text>
        <Icon name="product_title" size={{ width: '34px', height: '30px' }} />
      </View>
      <Text style={styles.text}>{text}</Text>
    </View>
  )
}

/**
 * The ring hangs over the card's right and bottom edges and is cut off by the card's overflow: of
 * its 207px by 202px, 147px by 112px stay visible. The extra card reuses the card style with a
 * negative top margin that draws it 10px closer to the section above, and extraText must follow
 * text in the style array for its taller line height to win.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: '#F9F9F9' },
  card: {
    gap: '20px',
    marginHorizontal: '30px',
    padding: '36px',
    borderRadius: '12px',
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  ring: { position: 'absolute', right: '-60px', bottom: '-90px', width: '207px', height: '202px' },
  corner: { position: 'absolute', top: 0, right: 0 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: '12px' },
  title: { fontSize: '30px', fontWeight: 'bold', color: Color._000_85 },
  text: { fontSize: '28px', lineHeight: '42px', color: Color.descTextColor },
  upgrade: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '20px',
    paddingVertical: '16px',
    paddingLeft: '30px',
    paddingRight: '16px',
    borderRadius: '6px',
    backgroundColor: Color._fff7d9,
  },
  upgradeText: { flex: 1 },
  extra: { marginTop: '-10px' },
  extraText: { lineHeight: '46px' },
})
