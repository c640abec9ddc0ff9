import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { EEventId, stats } from '@/api/analytics'
import type { UsableCoupon } from '@/api/answers/pay'
import { Color } from '@/components/Color'
import { addPadForiPhoneX } from '@/components/notchPadding'
import type { PanelNav, PanelPageProps } from '@/components/popups/SwitchPanel'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { couponDescription, couponValidity } from './coupons'
import { Selected, SelectedMark } from './Selected'

/** Long enough to see the mark move. */
const RETURN_DELAY_MS = 600

export interface CouponParams {
  /** Here and in `onSelect`: a coupon's serial number, or an empty text for no coupon. */
  couponId: string
  couponList: readonly UsableCoupon[]
  onSelect(couponId: string): void
}

const track = (label: string) => stats(EEventId.Payment, { 'couponView-click': label })

/** The page of the pay sheet on which a coupon is chosen. */
export function PayCouponView({ nav }: PanelPageProps<CouponParams>) {
  const { couponList, onSelect } = nav.params
  const [couponId, setCouponId] = useState(nav.params.couponId)
  const [isReturning, setIsReturning] = useState(false)

  // The timer ends with the page: going back from the first page would close the sheet.
  useEffect(() => {
    if (!isReturning) return
    const timer = setTimeout(nav.goBack, RETURN_DELAY_MS)
    return () => clearTimeout(timer)
  }, [isReturning, nav])

  function select(couponSerialNo: string) {
    setCouponId(couponSerialNo)
    setIsReturning(true)
    onSelect(couponSerialNo)
    track('使用优惠券')
  }

  function selectNone() {
    setCouponId('')
    setIsReturning(false)
    onSelect('')
    nav.goBack()
    track('不使用优惠券按钮')
  }

  return (
    <>
      <Touchable style={styles.noCoupon} onPress={selectNone}>
        <Text style={styles.noCouponText}>不使用优惠券</Text>
      </Touchable>
      <ScrollView role="radiogroup" style={styles.list} contentContainerStyle={styles.rows}>
        {couponList.map((coupon, index) => (
          <Selected
            key={coupon.couponSerialNo}
            selected={coupon.couponSerialNo === couponId}
            style={[styles.row, index < couponList.length - 1 && styles.line]}
            onSelect={() => select(coupon.couponSerialNo)}
          >
            <CouponTexts coupon={coupon} />
            <SelectedMark selected={coupon.couponSerialNo === couponId} />
          </Selected>
        ))}
      </ScrollView>
    </>
  )
}

PayCouponView.navOptions = (nav: PanelNav<CouponParams>) => ({
  title: '选择优惠券',
  leftBtn() {
    nav.goBack()
    track('后退按钮')
  },
})

function CouponTexts({ coupon }: { coupon: UsableCoupon }) {
  const description = couponDescription(coupon)
  return (
    <View style={styles.texts}>
      <View style={styles.heading}>
        <Text style={styles.name}>{coupon.couponTypeName}</Text>
        {Boolean(coupon.isWillExpire) && <Text style={styles.tag}>即将到期</Text>}
      </View>
      {description !== '' && <Text style={styles.description}>{description}</Text>}
      <Text style={styles.validity}>{couponValidity(coupon)}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  noCoupon: {
    height: '88px',
    margin: '30px',
    marginBottom: '10px',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Color.divider,
    borderRadius: '8px',
  },
  noCouponText: { fontSize: '30px', color: Color.defaultTextColor },
  list: { flex: 1 },
  rows: { paddingHorizontal: '30px', paddingBottom: addPadForiPhoneX() },
  row: { flexDirection: 'row', alignItems: 'center', gap: '20px', paddingVertical: '30px' },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  texts: { flex: 1, gap: '8px' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: '16px' },
  name: { flexShrink: 1, fontSize: '32px', fontWeight: '600', color: Color.defaultTextColor },
  tag: {
    flexShrink: 0,
    paddingHorizontal: '10px',
    borderRadius: '6px',
    overflow: 'hidden',
    fontSize: '20px',
    lineHeight: '32px',
    color: Color._fff,
    backgroundColor: Color.priceColor,
  },
  description: { fontSize: '26px', color: Color.descTextColor },
  validity: { fontSize: '24px', color: Color.lightTextColor },
})
