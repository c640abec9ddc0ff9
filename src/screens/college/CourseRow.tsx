import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { Course } from '@/api/answers/course'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { CourseCover, LessonBadge } from './CourseCover'
import { PriceOrStudy } from './PriceRow'

interface Props {
  course: Course
  resizeTo: number
  /** Without this the title wraps. */
  titleLines?: number
  /** Lies on the cover. */
  tag?: ReactNode
  onPress(): void
}

export function CourseRow({ course, resizeTo, titleLines, tag, onPress }: Props) {
  return (
    <Touchable style={styles.row} onPress={onPress}>
      <CourseCover picture={course.cover} resizeTo={resizeTo} style={styles.cover}>
        {tag}
        <LessonBadge course={course} />
      </CourseCover>
      <View style={styles.texts}>
        <View style={styles.titles}>
          <Text numberOfLines={titleLines} style={styles.title}>
            {course.title}
          </Text>
          {Boolean(course.subTitle) && (
            <Text numberOfLines={1} style={styles.subTitle}>
              {course.subTitle}
            </Text>
          )}
        </View>
        <PriceOrStudy course={course} />
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: '24px', padding: '30px' },
  cover: { width: '152px', height: '152px', borderRadius: '8px' },
  texts: { flex: 1, justifyContent: 'space-between', gap: '10px' },
  titles: { gap: '8px' },
  title: { fontSize: '30px', fontWeight: 'bold', color: Color.defaultTextColor },
  subTitle: { fontSize: '24px', color: Color.lightTextColor },
})
