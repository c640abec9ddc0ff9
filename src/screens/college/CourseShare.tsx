import { memo } from 'react'
import { View } from 'react-native'
import type { Course } from '@/api/answers/course'
import { Color } from '@/components/Color'
import { formatMoneyShort } from '@/components/format/money'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { currentPriceE2 } from '@/features/courses/price'
import { NavigationService } from '@/navigation/NavigationService'
import { ECourseType } from '@/slices/courseKinds'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { CourseCover } from './CourseCover'

export default function CourseShare() {
  const courses = useStore(({ course }) => course.distributionCourse)
  const dispatch = useDispatch()

  return (
    <BaseListComponent
      dataList={courses?.list}
      paging={courses}
      fetchData={(load) => dispatch(Actions.course.fetchDistributionCourse(load))}
      keyExtractor={({ courseType, courseId }) => `${courseType}/${courseId}`}
      renderItem={({ item }) => <DistributionCourseItem course={item} />}
      noMoreText="持续上新中"
      contentContainerStyle={styles.content}
    />
  )
}

const DistributionCourseItem = memo(function DistributionCourseItem({ course }: { course: Course }) {
  const { courseId, score } = course
  const isMicro = course.courseType === ECourseType.micro
  const lessons = isMicro ? '' : `${course.lessonCount ?? 0}讲 `
  const rating = Number(score) > 0 ? `评分${score}` : ''

  return (
    <Touchable
      activeOpacity={0.8}
      style={styles.card}
      onPress={() => NavigationService.navigate(isMicro ? 'MicroCourse' : 'CourseDetail', { courseId })}
    >
      <CourseCover picture={course.cover} resizeTo={266} style={styles.cover} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {course.title}
        </Text>
        <Text style={styles.info}>{lessons + rating}</Text>
        <View style={styles.priceRow}>
          <Text style={styles.price}>{formatMoneyShort(currentPriceE2(course))}元</Text>
          <View style={styles.pill}>
            <Text style={styles.income}>立赚{formatMoneyShort(course.distributionBackAmtE2)}元</Text>
          </View>
        </View>
      </View>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  content: { paddingBottom: BOTTOM_INSET },
  card: {
    height: '266px',
    flexDirection: 'row',
    marginTop: '24px',
    marginHorizontal: '30px',
    borderRadius: '12px',
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  cover: { width: '266px', height: '266px' },
  texts: { flex: 1, padding: '24px' },
  title: { fontSize: '30px', lineHeight: '42px', fontWeight: 'bold', color: Color.defaultTextColor },
  info: { flex: 1, marginTop: '10px', fontSize: '24px', color: Color.lightTextColor },
  priceRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  price: { fontSize: '30px', fontWeight: '500', color: Color.priceColor },
  pill: {
    height: '52px',
    justifyContent: 'center',
    paddingHorizontal: '20px',
    borderWidth: 1,
    borderColor: Color.priceColor,
    borderRadius: '26px',
  },
  income: { fontSize: '24px', color: Color.priceColor },
})
