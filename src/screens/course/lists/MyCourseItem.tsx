/*
 * Draws one row of the user's course list. The row receives an id, reads its course from the
 * store, and picks one of three cards: off sale, series or micro. The series and micro cards share
 * a layout: cover and title above, a progress row below, each part with its own press. The cards
 * work out counts and percentages from the stored course and hand finished texts to the shared
 * parts, which choose no pages themselves.
 */
import { Image } from 'expo-image'
import { memo, type ReactNode } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import type { StoredCourse } from '@/slices/course'
import { ECourseType } from '@/slices/courseKinds'
import { goCourseDetail, goMicroCourseDetail, useCourse } from './courseLists'

interface Props {
  courseId: number
  course: StoredCourse
}

/**
 * Told by objectType and not by courseType, so it is asked beside the series test, and again where
 * a page is chosen.
 */
const isCollegeCourse = ({ objectType }: StoredCourse) => objectType === 'AGENT'

/** One of the user's courses. Its top opens the course, and its progress row goes on where the user left off. */
export const MyCourseItem = memo(function MyCourseItem({ courseId }: { courseId: number }) {
  // The list passes ids, so memo spares a row while its id stays the same; a change to the stored
  // course still reaches it through this subscription.
  const course = useCourse(courseId)
  if (!course) return null

  // Asked first, so that an off-sale course of either kind gets the card that has nothing to
  // press.
  if (course.courseStatus === 'OFFLINE') return <OffSaleCard course={course} />
  if (isCollegeCourse(course) || course.courseType === ECourseType.series) {
    return <SeriesCard courseId={courseId} course={course} />
  }
  // Another course type draws nothing, so a new type needs a branch here before its rows show up.
  return course.courseType === ECourseType.micro ? <MicroCard courseId={courseId} course={course} /> : null
})

function OffSaleCard({ course }: Pick<Props, 'course'>) {
  return (
    <View style={styles.card}>
      <Top course={course}>
        <Text style={styles.offSale}>该课已下架</Text>
        <Text style={styles.note}>下架原因：{course.offlineReason}</Text>
      </Top>
    </View>
  )
}

function SeriesCard({ courseId, course }: Props) {
  const { classId, lessonId, lessonTitle } = course
  const lessonTotal = course.lessonTotal ?? 0
  const userLearnedTotal = course.userLearnedTotal ?? 0
  const hasBegun = userLearnedTotal !== 0
  // Without hasBegun, a series with 0 lessons and 0 learned would count as finished. With 12 of 12
  // learned it is finished, and a 13th lesson opens it again.
  const isFinished = hasBegun && userLearnedTotal === lessonTotal
  // With 12 lessons, a classId of 0 gives 共12讲, and another value, a missing one included, gives
  // 已更新12讲.
  const total = `${classId === 0 ? '共' : '已更新'}${lessonTotal}讲`

  function open() {
    if (isCollegeCourse(course)) NavigationService.navigate('KezCoursePlay', { courseId })
    else goCourseDetail(courseId)
  }

  function resume() {
    // With no lesson to go on with (missing or 0), the press does the same as one on the top.
    if (!lessonId) open()
    else if (isCollegeCourse(course)) NavigationService.navigate('KezCoursePlay', { courseId, lessonId })
    else NavigationService.navigate('CourseLessonDetail', { courseId, lessonId, isAutoPlay: true, fromHomePage: false })
  }

  return (
    <View style={styles.card}>
      <Touchable onPress={open}>
        <Top course={course}>
          <Text style={styles.note}>{hasBegun ? `${total} · 已学${userLearnedTotal}讲` : total}</Text>
        </Top>
      </Touchable>
      <ProgressRow isFinished={isFinished} label={hasBegun ? '上次学到：' : '开始学习：'} onPress={resume}>
        <Text numberOfLines={1} style={styles.lessonTitle}>
          {lessonTitle}
        </Text>
      </ProgressRow>
    </View>
  )
}

function MicroCard({ courseId, course }: Props) {
  const duration = course.duration ?? 0
  const completedDuration = course.completedDuration ?? 0
  const lastPlayedDuration = course.lastPlayedDuration ?? 0
  // Begun and finished are told by completedDuration, while the bar follows lastPlayedDuration, so
  // the two can move apart.
  const hasBegun = completedDuration !== 0
  // 150 of 600 gives 25. The fraction is dropped and the result stops at 100, so the bar can't
  // outgrow its track; a duration of 0 gives 0 instead of a division by zero.
  const percent = duration > 0 ? Math.min(Math.floor((lastPlayedDuration * 100) / duration), 100) : 0

  return (
    <View style={styles.card}>
      <Touchable onPress={() => goMicroCourseDetail(courseId)}>
        <Top course={course} />
      </Touchable>
      <ProgressRow
        isFinished={hasBegun && duration <= completedDuration}
        label={hasBegun ? `已学习 ${percent}%` : '开始学习'}
        onPress={() => NavigationService.navigate('MicroCourse', { courseId, isAutoPlay: true })}
      >
        <View style={styles.track}>
          <View style={[styles.fill, { width: `${percent}%` }]} />
        </View>
      </ProgressRow>
    </View>
  )
}

function Top({ course: { cover, title }, children }: { course: StoredCourse; children?: ReactNode }) {
  return (
    <View style={styles.top}>
      {Boolean(cover) && <Image source={resizeImgUrl(cover, 174)} style={styles.cover} />}
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {children}
      </View>
    </View>
  )
}

interface ProgressProps {
  isFinished: boolean
  /** The label and what stands under it show until the course is finished. */
  label: string
  children: ReactNode
  onPress(): void
}

/**
 * A finished row loses its children and the play icon but still takes presses, so a finished
 * course can be opened from it again.
 */
function ProgressRow({ isFinished, label, children, onPress }: ProgressProps) {
  return (
    <Touchable style={styles.progressRow} onPress={onPress}>
      <View style={styles.texts}>
        <Text style={styles.note}>{isFinished ? '已完成学习' : label}</Text>
        {!isFinished && children}
      </View>
      {!isFinished && <Icon name="course_playIcon2" size={styles.playIcon} />}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  card: { marginHorizontal: '30px', marginBottom: '30px', borderRadius: '12px', backgroundColor: Color.card },
  top: { flexDirection: 'row', alignItems: 'center', gap: '24px', padding: '24px' },
  cover: { width: '148px', height: '148px', borderRadius: '8px' },
  texts: { flex: 1, gap: '8px' },
  title: { fontSize: '32px', fontWeight: 'bold', color: Color.defaultTextColor },
  note: { fontSize: '24px', color: Color.lightTextColor },
  offSale: { fontSize: '26px', color: Color.descTextColor },
  progressRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '24px',
    marginHorizontal: '24px',
    paddingVertical: '20px',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  lessonTitle: { fontSize: '26px', color: Color.defaultTextColor },
  track: { width: '290px', height: '8px', marginVertical: '6px', borderRadius: '4px', backgroundColor: Color.divider },
  fill: { height: '8px', borderRadius: '4px', backgroundColor: Color.brand },
  playIcon: { width: '48px', height: '48px' },
})
