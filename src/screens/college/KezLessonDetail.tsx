/*
 * Shows the notes of one lesson under its title and a line with the course's name and lesson
 * count. A hook turns the route's lesson id into either the details or a placeholder to show
 * instead.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { lessonCountLabel } from './courseLabels'
import { CourseText } from './CourseText'
import { useLessonDetail } from './useLessonDetail'

export default function KezLessonDetail({ route }: ScreenProps<'KezLessonDetail'>) {
  const { lessonDetail, placeholder } = useLessonDetail(numberParam(route.params.lessonId))

  // The placeholder covers each case without a lesson, so the code below reads its fields
  // unguarded.
  if (!lessonDetail?.lesson) return placeholder

  // This title is the lesson's; the one in the course line sits a level higher, on `lessonDetail`
  // itself.
  const { title, content } = lessonDetail.lesson
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <View style={styles.courseLine}>
        <Icon name="course_dot" size={styles.dot} />
        <Text numberOfLines={1} style={styles.course}>
          《{lessonDetail.title}》{lessonCountLabel(lessonDetail)}
        </Text>
      </View>
      {content ? <CourseText html={content} /> : null}
    </ScrollView>
  )
}

/**
 * `px` turns the 60 into a number that can be added to the inset. The string '60px' would be
 * concatenated to it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  content: { paddingTop: '40px', paddingBottom: BOTTOM_INSET + px(60) },
  title: { marginHorizontal: 21, fontSize: '40px', fontWeight: 'bold', color: Color.defaultTextColor },
  courseLine: { flexDirection: 'row', alignItems: 'center', gap: '8px', marginTop: '20px', marginHorizontal: 21 },
  dot: { width: '14px', height: '14px' },
  course: { flex: 1, fontSize: '26px', color: Color.lightTextColor },
})
