/*
 * Shows the amount and time handed over in the route, without asking the server about the
 * application itself, and draws a two-step progress line beneath them. Meanwhile it fetches the
 * user's cash again, because the form has only subtracted the amount from the stored balance by
 * itself.
 */
import { useEffect } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { formatMoney } from '@/components/format/money'
import { orderTimeFormat } from '@/components/format/timeFormats'
import { useHeader } from '@/components/headers/useHeader'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'
import { Steps } from './Steps'

/** Confirms an application for a withdrawal. */
export default function PaymentResult({ route }: ScreenProps<'PaymentResult'>) {
  // `amtE2` is in hundredths: 1999 stands for 19.99.
  const { amtE2, createTime } = route.params
  const dispatch = useDispatch()

  // Leaves the form beneath as well.
  useHeader({ right: { title: '完成', onPress: () => NavigationService.pop(2) } })

  // `dispatch` is the sole dependency, so rendering again does not repeat the request.
  useEffect(() => {
    dispatch(Actions.cash.fetchUserCash())
  }, [dispatch])

  // Steps gets no `currentIndex` and so stays at 0: the application is ticked, the payout is not,
  // and the bar fills 0.5 / 1, half of the track.
  return (
    <View style={styles.card}>
      <Icon name="resultSuccess" fill={Color.black} size={styles.icon} />
      <Text style={styles.title}>提现申请已提交</Text>
      <Text style={styles.unit}>
        <Text style={styles.amount}>{formatMoney(amtE2, { grouped: true })}</Text>元
      </Text>
      <Text style={styles.note}>请耐心等待，审核通过后发放到微信</Text>
      <Steps
        start={{ k: '申请提现', v: orderTimeFormat(createTime) }}
        end={{ k: '发放到微信', v: '预计1-2个工作日' }}
        style={styles.steps}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: '20px', padding: '70px', backgroundColor: Color.card },
  icon: { width: '96px', height: '96px' },
  title: { fontSize: '32px', fontWeight: '500', color: Color.defaultTextColor },
  amount: { fontSize: '72px', fontWeight: '600' },
  unit: { fontSize: '28px', color: Color.defaultTextColor },
  note: { fontSize: '26px', color: Color.lightTextColor },
  steps: { alignSelf: 'stretch', marginTop: '60px' },
})
