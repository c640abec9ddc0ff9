import { Image } from 'expo-image'
import { View } from 'react-native'
import type { ConsultationOrderDetail } from '@/api/answers/order'
import noCallLog from '@/assets/qa/noCallLog.png'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { rowsOf } from '@/store/merge'

interface Props extends Pick<ConsultationOrderDetail, 'callLog'> {
  /** The buyer looks at it, who is called from a middle number of the 170 range. */
  isUser?: boolean
}

/** The calls of a consultation, by day. */
export function CallLog({ callLog, isUser }: Props) {
  if (rowsOf(callLog).length === 0) {
    return (
      <View style={styles.empty}>
        <Image source={noCallLog} alt="" style={styles.picture} />
        <Text style={styles.text}>尚无通话记录</Text>
      </View>
    )
  }

  const days = rowsOf(callLog).filter(({ dayLog }) => rowsOf(dayLog).length > 0)
  return (
    <View style={styles.days}>
      {days.map(({ day, dayLog }) => (
        <View key={day} style={styles.day}>
          <Text style={styles.dayTitle}>{day}</Text>
          {rowsOf(dayLog).map(({ time, desc, isGet }, index) => (
            <View key={index} style={styles.call}>
              <Text style={[styles.text, styles.time]}>{time}</Text>
              <Text style={[styles.text, styles.desc, !isGet && styles.missed]}>{desc}</Text>
              {isUser && <Text style={styles.text}>170******** 来电</Text>}
            </View>
          ))}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  empty: { height: '240px', alignItems: 'center', justifyContent: 'center', gap: '20px' },
  picture: { width: '96px', height: '96px' },
  days: { gap: '30px' },
  day: { gap: '16px' },
  dayTitle: { fontSize: '26px', fontWeight: 'bold', color: Color.defaultTextColor },
  call: { flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: '24px', color: Color.lightTextColor },
  time: { width: '120px' },
  desc: { flex: 1 },
  missed: { fontWeight: '500', color: '#FF9607' },
})
