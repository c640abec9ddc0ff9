/*
 * Draws one coupon as a card that leads to where the coupon can be used. Whether it has expired
 * decides nearly everything: the background, the text colours, the right-hand part and whether a
 * press does anything. The type matters only on a press, when it picks the screen to open.
 */
import { memo } from 'react'
import { View } from 'react-native'
import { Image } from 'expo-image'
import type { Coupon } from '@/api/answers/my'
import couponBg from '@/assets/pay/couponBg.png'
import couponBgExpired from '@/assets/pay/couponBgExpired.png'
import expiredStamp from '@/assets/pay/expiredStamp.png'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { couponDescription, couponValidity } from '@/features/pay/coupons'
import { NavigationService } from '@/navigation/NavigationService'
import { ECouponState, ECouponType } from '@/slices/coupons'

/**
 * A coupon for asking opens the list of people to ask, one for listening opens the question area.
 * With any other type a press does nothing, so a new type needs its own line here.
 */
function goUse({ couponType }: Coupon) {
  if (couponType === ECouponType.ask) NavigationService.navigate('MasterList', { listType: 'QA_LIST' })
  if (couponType === ECouponType.listen) NavigationService.navigate('QaRegion')
}

/**
 * The list may render again without changing a coupon, and memo then skips its card. The
 * comparison is by reference, so an updated coupon has to be a new object.
 */
export const CouponCard = memo(function CouponCard({ couponData: coupon }: { couponData: Coupon }) {
  // An expired coupon also disables the press, so goUse needs no check of the state.
  const isExpired = coupon.state === ECouponState.expire

  // The background comes first and fills the card, so the later children lie over it. Boolean()
  // around isWillExpire keeps a 0 from being rendered as a bare number outside a Text.
  return (
    <Touchable activeOpacity={0.8} disabled={isExpired} style={styles.card} onPress={() => goUse(coupon)}>
      <Image source={isExpired ? couponBgExpired : couponBg} style={StyleSheet.absoluteFill} />
      <Text numberOfLines={2} style={[styles.name, isExpired && styles.grey]}>
        {coupon.couponTypeName}
      </Text>
      <View style={styles.texts}>
        <Text style={[styles.description, isExpired && styles.grey]}>{couponDescription(coupon)}</Text>
        <Text style={styles.validity}>{couponValidity(coupon)}</Text>
      </View>
      {isExpired ? (
        <Image source={expiredStamp} alt="已过期" style={styles.stamp} />
      ) : (
        <View style={styles.action}>
          {Boolean(coupon.isWillExpire) && <Text style={styles.warning}>即将到期</Text>}
          <View style={styles.pill}>
            <Text style={styles.pillText}>去使用</Text>
          </View>
        </View>
      )}
    </Touchable>
  )
})

const styles = StyleSheet.create({
  card: {
    width: '710px',
    height: '180px',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: '20px',
    paddingRight: '24px',
  },
  name: {
    width: '200px',
    paddingHorizontal: '16px',
    fontSize: '36px',
    fontWeight: '600',
    textAlign: 'center',
    color: Color._000_85,
  },
  grey: { color: Color.lightTextColor },
  texts: { flex: 1, gap: '14px', paddingLeft: '28px' },
  description: { minHeight: '40px', fontSize: '28px', fontWeight: '500', color: Color.defaultTextColor },
  validity: { fontSize: '22px', color: Color.lightTextColor },
  stamp: { width: '128px', height: '128px' },
  action: { alignItems: 'center', gap: '8px' },
  warning: { fontSize: '22px', color: '#FB5F5F' },
  pill: {
    width: '128px',
    height: '56px',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '28px',
    backgroundColor: Color.brand,
  },
  pillText: { fontSize: '24px', fontWeight: '600', color: Color._000_85 },
})
