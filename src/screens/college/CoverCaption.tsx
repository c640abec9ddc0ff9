import { LinearGradient } from 'expo-linear-gradient'
import { View } from 'react-native'
import type { Course } from '@/api/answers/course'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { lessonCountLabel } from './courseLabels'

/** The title and subtitle over the lower edge of a large cover. */
export function CoverCaption({ course, showCount = true }: { course: Course; showCount?: boolean }) {
  return (
    <LinearGradient colors={['rgba(0, 0, 0, 0)', Color._000_60]} style={styles.shade}>
      <Text style={styles.title}>{course.title}</Text>
      <View style={styles.row}>
        {showCount && <Text style={styles.count}>{lessonCountLabel(course)}</Text>}
        <Text numberOfLines={1} style={styles.subTitle}>
          {course.subTitle}
        </Text>
      </View>
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', right: 0, bottom: 0, left: 0, gap: '10px', padding: '30px', paddingTop: '70px' },
  title: { fontSize: '36px', fontWeight: 'bold', color: Color._fff },
  row: { flexDirection: 'row', alignItems: 'center', gap: '14px' },
  count: {
    paddingHorizontal: '8px',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Color._fff,
    borderRadius: '4px',
    fontSize: '20px',
    lineHeight: '30px',
    color: Color._fff,
  },
  subTitle: { flex: 1, fontSize: '26px', color: Color._fff_85 },
})
