/*
 * Shows the page of one course: cover, introduction, syllabus and, once the details have arrived,
 * a bar for buying. The id is parsed from the route and handed to an inner page, which loads the
 * details and derives two flags from them: whether the course is still growing, and whether it has
 * yet to be bought. These flags steer the cover's caption, the strip under it and the try buttons.
 * The scroll offset links the scroll view, which reports it, with the header, which takes it.
 */
import { Animated, View } from 'react-native'
import { Color } from '@/components/Color'
import { PageHeader } from '@/components/headers/PageHeader'
import { SectionTitle } from '@/components/lists/SectionTitle'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { scrollDefaults } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { purchased } from '@/features/courses/course'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useScrollOffset } from '@/platform/scrollOffset'
import { CollegeLessonCatalog } from './CollegeLessonCatalog'
import { CourseCover } from './CourseCover'
import { isFree, keepsUpdating, lessonCountLabel, MOTTO } from './courseLabels'
import { CourseText } from './CourseText'
import { CoverCaption } from './CoverCaption'
import { CollegeBuyBar } from './detail/CollegeBuyBar'
import { FADE_END, CourseDetailHeader } from './detail/CourseDetailHeader'
import { SyllabusRow } from './LessonRow'
import { shareCourse } from './shareCourse'
import { useCourseDetail } from './useCourseDetail'

/**
 * The id doubles as the key, so a change from course 12 to course 34 on the same screen mounts a
 * new page and drops the scroll offset and other hook state of course 12.
 */
export default function KezCourseDetail({ route }: ScreenProps<'KezCourseDetail'>) {
  const courseId = numberParam(route.params.courseId)
  return <CoursePage key={courseId} courseId={courseId} />
}

function CoursePage({ courseId }: { courseId: number | undefined }) {
  // Hooks have to stay above the early return below, since React needs them in the same order on
  // each render.
  const { courseDetail, isLoading, placeholder } = useCourseDetail(courseId)
  const [scrollY, onScroll] = useScrollOffset(FADE_END)
  const course = courseDetail?.baseCourse

  // The placeholder takes over when there is no usable id, or when loading has ended without a
  // course. During a first load the page itself is drawn with `course` undefined, hence the guards
  // further down. Past this point `courseId` is a number, which sharing and buying rely on.
  if (courseId === undefined || (!course && !isLoading)) {
    return (
      <>
        <PageHeader />
        {placeholder}
      </>
    )
  }

  // While this is true, the caption is told to leave out the lesson count and the strip under the
  // cover prints it instead.
  const isUpdating = course !== undefined && keepsUpdating(course)
  // A course that has not loaded counts as not to buy, so no try button shows up before its price
  // and pay state are known.
  const isToBuy = course !== undefined && !isFree(course) && !purchased(courseDetail?.payState)
  return (
    <View style={styles.page}>
      <CourseDetailHeader scrollY={scrollY} title={course?.title} onShare={() => shareCourse(courseId, course)} />
      <Animated.ScrollView {...scrollDefaults} scrollEventThrottle={10} onScroll={onScroll}>
        <CourseCover picture={course?.headPic} resizeTo={750} style={styles.cover}>
          {course && <CoverCaption course={course} showCount={!isUpdating} />}
        </CourseCover>
        {isUpdating && (
          <View style={styles.updates}>
            <Text style={styles.updatesText}>课程持续更新中</Text>
            <Text style={styles.updatesText}>{lessonCountLabel(course)}</Text>
          </View>
        )}

        <View style={styles.introduction}>
          <SectionTitle title="课程简介" showMore={false} hiddenLine={false} titleStyle={styles.heading} />
          {course?.briefIntro ? <CourseText html={course.briefIntro} /> : null}
        </View>

        <View style={styles.syllabus}>
          <SectionTitle title="课程大纲" showMore={false} hiddenLine={false} titleStyle={styles.heading} />
          <CollegeLessonCatalog
            isCollapsible
            chapterLesson={courseDetail?.chapterLesson}
            renderLesson={(lesson, position) => <SyllabusRow lesson={lesson} position={position} showTry={isToBuy} />}
          />
          {isUpdating && <Text style={styles.moreToCome}>课程持续更新中…</Text>}
        </View>

        <Text style={styles.motto}>{MOTTO}</Text>
      </Animated.ScrollView>
      {courseDetail && <CollegeBuyBar courseId={courseId} courseDetail={courseDetail} />}
    </View>
  )
}

/**
 * The motto is the last child of the scroll view, so it carries the bottom inset for the whole
 * page.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: { height: '422px' },
  updates: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: '30px',
    paddingVertical: '24px',
  },
  updatesText: { fontSize: '26px', color: Color.descTextColor },
  heading: { fontSize: '32px' },
  introduction: { paddingBottom: 21, backgroundColor: Color.card },
  syllabus: { marginTop: '20px', backgroundColor: Color.card },
  moreToCome: { paddingBottom: '30px', fontSize: '24px', textAlign: 'center', color: Color.lightTextColor },
  motto: {
    marginTop: '50px',
    marginBottom: '50px',
    paddingBottom: BOTTOM_INSET,
    fontSize: '24px',
    textAlign: 'center',
    color: Color.lightTextColor,
  },
})
