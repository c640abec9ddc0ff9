import { useEffect, useEffectEvent, useState } from 'react'
import type { StyleProp, TextStyle } from 'react-native'
import { Color } from '@/components/Color'
import { splitSeconds, twoDigits } from '@/components/format/durations'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  /** Another value starts the count anew. */
  millisUntilFinished?: number
  showDiscount: boolean
  /** Called a second after 00:00:00 has shown, and when the countdown is removed. */
  refreshData?(): void
  txtStyle?: StyleProp<TextStyle>
}

/** How long a discount still holds. */
export function DiscountCountDown({ millisUntilFinished = 0, refreshData, ...props }: Props) {
  const totalSeconds = millisUntilFinished > 0 ? Math.floor(millisUntilFinished / 1000) : 0

  const onRemoved = useEffectEvent(() => refreshData?.())
  useEffect(() => () => onRemoved(), [])

  return <TimeLeft {...props} key={millisUntilFinished} totalSeconds={totalSeconds} refreshData={refreshData} />
}

function TimeLeft({ totalSeconds, showDiscount, refreshData, txtStyle }: Props & { totalSeconds: number }) {
  const [secondsLeft, setSecondsLeft] = useState(totalSeconds)

  const onEnd = useEffectEvent(() => refreshData?.())
  useEffect(() => {
    // By the clock, not by counting ticks: timers stand still while the app is in the background.
    const startTime = Date.now()
    const timer = setInterval(() => {
      const left = totalSeconds - Math.round((Date.now() - startTime) / 1000)
      setSecondsLeft(left)
      if (left >= 0) return
      clearInterval(timer)
      onEnd()
    }, 1000)
    return () => clearInterval(timer)
  }, [totalSeconds])

  if (!showDiscount || secondsLeft < 0) return null
  const { hours, minutes, seconds } = splitSeconds(secondsLeft)
  return (
    <Text numberOfLines={1} style={[styles.text, txtStyle]}>
      距离优惠结束还剩 {[hours, minutes, seconds].map(twoDigits).join(':')}
    </Text>
  )
}

const styles = StyleSheet.create({
  text: { fontSize: '22px', fontVariant: ['tabular-nums'], color: Color.priceColor },
})
