/*
 * Draws the time left as boxes of digits for hours, minutes and seconds. CountDown keeps the time
 * and calls the child function with the seconds left; the rest is plain layout without state.
 */
import { Fragment } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { CountDown } from '@/components/CountDown'
import { splitSeconds, twoDigits } from '@/components/format/durations'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  /** Read once. To start anew, give the countdown another key. */
  diffSeconds: number
  onEnd(): void
}

/**
 * onEnd goes straight to CountDown. A changed diffSeconds alone does not restart a running count.
 */
export function CourseDiscountCountDown({ diffSeconds, onEnd }: Props) {
  return (
    <CountDown second={diffSeconds} onEnd={onEnd}>
      {(secondsLeft) => <Boxes {...splitSeconds(secondsLeft)} />}
    </CountDown>
  )
}

/**
 * The index is a fit key here, as the three values never change their order. A colon precedes each
 * box but the first. The row is a single accessible element, so a screen reader does not stop at
 * each box.
 */
function Boxes({ hours, minutes, seconds }: ReturnType<typeof splitSeconds>) {
  return (
    <View accessible role="timer" style={styles.row}>
      {[hours, minutes, seconds].map((value, index) => (
        <Fragment key={index}>
          {index > 0 && <Text style={styles.colon}>:</Text>}
          <View style={styles.box}>
            <Text style={styles.digits}>{twoDigits(value)}</Text>
          </View>
        </Fragment>
      ))}
    </View>
  )
}

/**
 * Digits of equal width keep the boxes from changing size as the numbers change.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: '6px' },
  colon: { fontSize: '24px', fontWeight: 'bold', color: Color.defaultTextColor },
  box: {
    height: '38px',
    justifyContent: 'center',
    paddingHorizontal: '8px',
    borderRadius: '6px',
    backgroundColor: Color.defaultTextColor,
  },
  digits: { fontSize: '24px', fontVariant: ['tabular-nums'], color: Color._fff },
})
