import { Image } from 'expo-image'
import { memo } from 'react'
import { View } from 'react-native'
import type { Course } from '@/api/answers/course'
import intro1 from '@/assets/college/intro1.png'
import intro2 from '@/assets/college/intro2.png'
import intro3 from '@/assets/college/intro3.png'
import intro4 from '@/assets/college/intro4.png'
import { Color } from '@/components/Color'
import { GradientTag } from '@/components/GradientTag'
import { backButton } from '@/components/headers/headerItems'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { ECourseType } from '@/slices/courseKinds'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { CourseCover } from './CourseCover'
import { PriceRow } from './PriceRow'

export default function KezCourse({ route }: ScreenProps<'KezCourse'>) {
  const courses = useStore(({ course }) => course.kezCourse)
  const dispatch = useDispatch()

  const back = () => NavigationService.back(route.key)
  useHeader({ left: { ...backButton(back), tintColor: Color.themeColor } })

  return (
    <BaseListComponent
      dataList={courses?.list}
      paging={courses}
      fetchData={(load) => dispatch(Actions.course.fetchCourseForAgent(load))}
      keyExtractor={({ courseType, courseId }) => `${courseType}/${courseId}`}
      renderItem={({ item }) => <KezCourseItemCell course={item} />}
      noMoreText="没有更多了"
      ListEmptyComponent={<Introduction />}
      contentContainerStyle={styles.content}
    />
  )
}

function Introduction() {
  return (
    <View accessible role="img" aria-label="商学院介绍">
      {[intro1, intro2, intro3, intro4].map((picture, index) => (
        <Image key={index} source={picture} style={styles.introduction} />
      ))}
    </View>
  )
}

function open({ courseId, courseType }: Course) {
  if (courseType === ECourseType.micro) NavigationService.navigate('MicroCourse', { courseId })
  else NavigationService.navigate('CourseDetail', { courseId, selectTab: 1 })
}

const KezCourseItemCell = memo(function KezCourseItemCell({ course }: { course: Course }) {
  return (
    <Touchable activeOpacity={0.8} style={styles.card} onPress={() => open(course)}>
      <CourseCover picture={course.cover} resizeTo={197} style={styles.cover} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {course.title}
        </Text>
        <Text numberOfLines={1} style={styles.subTitle}>
          {course.subTitle}
        </Text>
        <PriceRow course={course} />
      </View>
      {Boolean(course.isDiscount) && <GradientTag tagName="限时优惠" cellStyle={styles.tag} />}
    </Touchable>
  )
})

const styles = StyleSheet.create({
  content: { paddingBottom: BOTTOM_INSET },
  introduction: { width: '750px', height: '415px' },
  card: {
    flexDirection: 'row',
    gap: '24px',
    marginTop: '30px',
    marginHorizontal: '30px',
    padding: '30px',
    borderRadius: '24px',
    backgroundColor: Color.card,
  },
  cover: { width: '188px', height: '188px', borderRadius: '12px' },
  texts: { flex: 1, gap: '8px' },
  title: { fontSize: '30px', fontWeight: 'bold', color: Color.defaultTextColor },
  subTitle: { flexGrow: 1, fontSize: '24px', color: Color.lightTextColor },
  tag: { height: '36px', paddingHorizontal: '16px', borderTopLeftRadius: '24px', borderBottomRightRadius: '16px' },
})
