/*
 * Shows one series course and offers what its buyer or a visitor can do next. `CourseDetail`
 * checks the id, `Series` loads and chooses between page, waiting and failure, and `SeriesPage`
 * renders the stored course. Data flows one way: `fetchSeries` fills the store, and the selector
 * in `Series` passes the new course down, which is also how a purchase or a pull to refresh
 * reaches the page. Payment state and the current period then determine the bottom bar, the first
 * tab and the extra blocks.
 */
import { useState } from 'react'
import { Animated } from 'react-native'
import { getServerTime } from '@/api/client'
import { BannerStatusBar } from '@/components/headers/BannerStatusBar'
import { HeaderOpacity } from '@/components/headers/HeaderOpacity'
import { PageHeader } from '@/components/headers/PageHeader'
import { RefreshControl } from '@/components/lists/RefreshControl'
import { BOTTOM_INSET, HEADER_HEIGHT } from '@/components/screenMetrics'
import { scrollDefaults } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { GoneState } from '@/components/states/GoneState'
import { useLoad } from '@/components/states/useLoad'
import { Waiting } from '@/components/states/Waiting'
import { px, StyleSheet } from '@/components/StyleSheet'
import { RichTextWebView } from '@/components/webViews/RichTextWebView'
import { purchased } from '@/features/courses/course'
import { Score } from '@/features/courses/Score'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useScrollOffset } from '@/platform/scrollOffset'
import type { StoredCourse } from '@/slices/course'
import { ECourseForm, ECourseType } from '@/slices/courseKinds'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { isAudit } from '@/store/reviewMode'
import { getStore } from '@/store/store'
import { CourseBuyBtn } from './buy/CourseBuyBtn'
import { ClassBuyBtn } from './camp/ClassBuyBtn'
import { ClassTeacherBlock, showClassTeacherDialog } from './camp/ClassTeacher'
import { PunchCalendarBar } from './camp/PunchCalendarBar'
import { ChapterList } from './series/ChapterList'
import { SeriesFoot } from './series/SeriesFoot'
import { HEAD_PICTURE_HEIGHT, SeriesHead } from './series/SeriesHead'
import { SeriesTabs } from './series/SeriesTabs'
import { shareCourse } from './shareCourse'

const TITLE = '讲堂详情'

/** Resolves when the course's own request has ended, to the server's message if it refuses the course. */
async function fetchSeries(courseId: number, { showLoading = false, refresh = false } = {}) {
  let refusal: string | undefined
  const onRefused = (message: string) => void (refusal = message)
  // Dispatched now but awaited further down, so that the comments are requested at the same time
  // and the slower of the two does not hold up the other.
  const detailRequest = dispatchAndWait(Actions.course.fetchCourseDetail({ courseId, showLoading, refresh, onRefused }))
  getStore()?.dispatch(Actions.comment.fetchCourseSelectionCommentList({ courseId }))
  await detailRequest
  // Undefined covers both success and a failure without a refusal. The caller tells them apart by
  // whether the course has arrived in the store.
  return refusal
}

/**
 * An id that is missing, unusable or 0 leads to the gone state without a request. The key on
 * `Series` remounts it for another course, so a chosen period or a scroll position does not carry
 * over.
 */
export default function CourseDetail({ route: { params } }: ScreenProps<'CourseDetail'>) {
  const courseId = numberParam(params.courseId)
  if (courseId)
    return <Series key={courseId} courseId={courseId} selectedLessonId={numberParam(params.selectedLessonId)} />
  return (
    <>
      <PageHeader title={TITLE} largeTitle />
      <GoneState />
    </>
  )
}

interface Props {
  courseId: number
  selectedLessonId?: number
}

function Series(props: Props) {
  const course = useStore((state) => state.courseObj[props.courseId])
  const uid = useStore(({ user }) => user.uid)
  // The user's id is the load's dependency, so signing in or out fetches the course again. What
  // was stored before stays visible during that time.
  const { isLoading, result: refusal, retry } = useLoad([uid], () => fetchSeries(props.courseId, { showLoading: true }))

  // What a list has told of the course is shown while it loads. It is not enough to buy by: it lacks a camp's periods.
  if (course?.chapterLesson || (course?.title && isLoading)) return <SeriesPage {...props} course={course} />
  // A refusal is final and shows the server's message. Any other failure offers a retry.
  const failure = refusal === undefined ? <ErrorState onRetry={retry} /> : <GoneState text={refusal} />
  return (
    <>
      <PageHeader title={TITLE} largeTitle />
      {isLoading ? <Waiting /> : failure}
    </>
  )
}

function SeriesPage({ courseId, course, selectedLessonId }: Props & { course: StoredCourse }) {
  const isSignedIn = useStore(({ user }) => user.uid !== '')
  const [scrollY, onScroll] = useScrollOffset(HEAD_PICTURE_HEIGHT)
  // Holds the period's id, not its place in the list, so the choice survives a refetch that
  // reorders the periods.
  const [selectedClassId, setSelectedClassId] = useState<number>()

  const isBought = purchased(course.payState)
  const classList = rowsOf(course.courseClass)
  // A buyer's own period comes first. A refetch may also have taken the chosen one away.
  const selectedIndex = classList.findIndex(({ classId }) => classId === selectedClassId)
  // With periods 11, 12 and 13 and 12 chosen, a visitor gets index 1. A buyer gets 0 whatever was
  // chosen, and so does a visitor whose choice is no longer listed, where `findIndex` gives -1.
  const classIndex = isBought || selectedIndex < 0 ? 0 : selectedIndex
  // An empty list, or an entry without an id, gives undefined. The code below takes that as a
  // course without periods.
  const period = classList[classIndex]?.classId ? classList[classIndex] : undefined

  const refreshData = () => void fetchSeries(courseId)

  // The dialog comes first and uses the period from the render in which the user paid. The refetch
  // then turns the course into a bought one, for which the first period in the list counts.
  function onPaySuccess() {
    if (course.courseForm === ECourseForm.class) showClassTeacherDialog(period)
    refreshData()
  }

  // There are four cases. A buyer gets the calendar bar if there is a period and nothing
  // otherwise; a visitor gets the button with a choice of periods if there is one and the plain
  // buy button otherwise.
  function renderBottomBar() {
    if (isBought) {
      if (!period) return null
      const openCalendar = () => NavigationService.navigate('Calendar', { courseId, classId: period.classId })
      return <PunchCalendarBar startTime={period.startTime} endTime={period.endTime} onPress={openCalendar} />
    }

    const { payState, priceE2, isDiscount, discountPriceE2, discountEndTime, nowTimeStamp } = course
    const discountData = { discountPriceE2, discountEndTime }
    // Both buy buttons share these props, so price, discount and the handling after payment cannot
    // differ between them.
    const sale = { payState, priceE2, isDiscount, discountData, nowTimeStamp, onPaySuccess }
    if (!period) return <CourseBuyBtn {...sale} courseId={courseId} />
    return (
      <ClassBuyBtn
        {...sale}
        classList={classList}
        currentClass={period}
        selectIndex={classIndex}
        handleSelect={(index) => setSelectedClassId(classList[index]?.classId)}
      />
    )
  }

  // `endTime` is in seconds and the server's clock in milliseconds, hence the factor of 1000: the
  // teacher's block disappears once the period has ended. The tabs wait for `chapterLesson`, which
  // a course known just from a list may lack. Without a head picture, the banner height is 0 for
  // the status bar and header alike. The income is stored in hundredths, so 1250 is passed on as
  // 12.5 and a missing amount as 0.
  return (
    <>
      <Animated.ScrollView
        {...scrollDefaults}
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl
            refreshing={course.refreshing}
            progressViewOffset={HEADER_HEIGHT}
            onRefresh={() => fetchSeries(courseId, { refresh: true })}
          />
        }
        scrollEventThrottle={16}
        onScroll={onScroll}
      >
        <SeriesHead course={course} />
        {isBought && <Score userScore={course.userScore} courseId={courseId} courseType={ECourseType.series} />}
        {isBought && period && getServerTime() < period.endTime * 1000 && <ClassTeacherBlock period={period} />}
        {course.chapterLesson && (
          <SeriesTabs
            defaultTab={isSignedIn && isBought ? 'syllabus' : 'intro'}
            sourceType={course.sourceType}
            intro={<RichTextWebView htmlContent={course.briefIntro} />}
            syllabus={
              <ChapterList
                courseId={courseId}
                course={course}
                hasClass={period !== undefined}
                selectedLessonId={selectedLessonId}
                refreshData={refreshData}
              />
            }
          />
        )}
        <SeriesFoot course={course} />
      </Animated.ScrollView>
      {renderBottomBar()}
      <BannerStatusBar scrollY={scrollY} bannerHeight={course.headPic ? HEAD_PICTURE_HEIGHT : 0} />
      <HeaderOpacity
        yOffset={scrollY}
        imageH={course.headPic ? HEAD_PICTURE_HEIGHT : 0}
        title={TITLE}
        needShare
        handleShare={() => shareCourse(courseId, ECourseType.series, course)}
        showSharePop={course.isDistribution && !isAudit()}
        showIncome={(course.distributionBackAmtE2 ?? 0) / 100}
      />
    </>
  )
}

/**
 * The inset is added outside `px`, so it is not scaled along with the 20.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: px(20) + BOTTOM_INSET },
})
