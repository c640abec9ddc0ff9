/*
 * Shows the reward for sharing, or nothing if the user is signed out, in audit mode, or the items
 * carry no reward.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import incomeBg from '@/assets/share/incomeBg.png'
import { Color } from '@/components/Color'
import { formatMoneyShort } from '@/components/format/money'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { isUserAudit } from '@/store/reviewMode'
import { isLogin } from '@/store/session'
import type { Invitation } from './ShareItem'

/** What a shared course earns the sharer, where it earns anything. */
export function IncomeBanner({ items }: { items: readonly Invitation[] }) {
  // Searches from the end for a positive amount, counting a missing one as 0: amounts of 500, 300
  // and 0 give 300. An empty list gives undefined.
  const amountE2 = items.map((item) => item.distributionBackAmtE2 ?? 0).findLast((amount) => amount > 0)
  // The last item alone decides whether there is distribution, even when the amount was found on
  // an earlier one.
  if (!isLogin() || isUserAudit() || !items.at(-1)?.isDistribution || !amountE2) return null

  return (
    <View style={styles.banner}>
      <Image source={incomeBg} alt="" style={StyleSheet.absoluteFill} />
      <Text style={styles.condition}>好友通过你的分享完成一次购买</Text>
      <Text style={styles.income}>
        你可获得<Text style={styles.amount}>{formatMoneyShort(amountE2)}</Text>元
      </Text>
    </View>
  )
}

/**
 * Spread first in each style, so that amount can still replace the colour.
 */
const bold = { fontWeight: 'bold', color: Color.defaultTextColor } as const

const styles = StyleSheet.create({
  banner: { height: '188px', alignItems: 'center', justifyContent: 'center', gap: '4px' },
  condition: { ...bold, fontSize: '26px' },
  income: { ...bold, fontSize: '56px' },
  amount: { ...bold, fontSize: '60px', color: '#FF575D' },
})
