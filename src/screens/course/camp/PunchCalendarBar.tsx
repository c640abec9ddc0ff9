/*
 * Shows when a camp's check-in period starts and ends, beside a button that opens nothing itself
 * but hands its press to the parent.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { courseTimeFormat } from '@/components/format/timeFormats'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { ClassBar, ClassBarButton } from './ClassBar'

interface Props {
  /**
   * Both times go to courseTimeFormat unchanged, so they must share the unit that it expects.
   */
  startTime: number
  endTime: number
  /**
   * Optional: the bar draws its button either way and passes the handler on as it is.
   */
  onPress?(): void
}

/** The bottom bar of a training camp that is bought. */
export function PunchCalendarBar({ startTime, endTime, onPress }: Props) {
  return (
    <ClassBar>
      <Icon name="clockIn" size={styles.icon} fill={Color.themeColor} />
      <View style={styles.texts}>
        <Text style={styles.title}>打卡时间</Text>
        <Text style={styles.period}>
          {courseTimeFormat(startTime)}至{courseTimeFormat(endTime)}
        </Text>
      </View>
      <ClassBarButton text="打卡日历" onPress={onPress} />
    </ClassBar>
  )
}

const styles = StyleSheet.create({
  icon: { width: '60px', height: '60px' },
  texts: { flex: 1, gap: '4px' },
  title: { fontSize: '28px', fontWeight: '600', color: Color.themeColor },
  period: { fontSize: '24px', color: Color.descTextColor },
})
