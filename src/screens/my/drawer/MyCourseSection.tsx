/*
 * Shows the course studied last, under a heading that leads to the full list. The cell's form
 * depends on the course: a notice if it was taken offline, a lesson count for a series, a progress
 * bar for a micro lesson. Pressing a cell that can be opened records the click and navigates to
 * the player or detail screen for that kind.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { Progress, StudiedCourse } from '@/api/answers/course'
import { Color } from '@/components/Color'
import { SectionTitle } from '@/components/lists/SectionTitle'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { ECourseType } from '@/slices/courseKinds'
import { navigateTo, recordClick } from './mineEvents'

/**
 * `objectType` is tested first, so an AGENT course opens its own player whatever its `courseType`
 * says. All that is neither AGENT nor micro goes to the detail screen.
 */
function openCourse({ courseId, objectType, courseType }: StudiedCourse) {
  recordClick('我的-点击最后学习的讲堂')
  if (objectType === 'AGENT') NavigationService.navigate('KezCoursePlay', { courseId })
  else if (courseType === ECourseType.micro) NavigationService.navigate('MicroCourse', { courseId })
  else NavigationService.navigate('CourseDetail', { courseId, selectTab: 1 })
}

/** The course that the user has studied last. */
export function MyCourseSection({ course }: { course: StudiedCourse }) {
  return (
    <View>
      <SectionTitle
        title="我的课堂"
        moreTxt="查看全部"
        titleStyle={styles.heading}
        cellStyle={styles.headingRow}
        onPress={() => navigateTo('MyCourse')}
      />
      <MyCourseCell course={course} />
    </View>
  )
}

/**
 * The title and the pressable wrapper are prepared once, and the branches below differ only in
 * what they put under the title.
 */
function MyCourseCell({ course }: { course: StudiedCourse }) {
  const title = (
    <Text numberOfLines={1} style={styles.title}>
      {course.title}
    </Text>
  )
  const renderCell = (progress: ReactNode) => (
    <Touchable style={styles.cell} onPress={() => openCourse(course)}>
      {title}
      {progress}
    </Touchable>
  )

  // Must come before the checks of the kind: an offline course of any kind gets a plain view
  // without `onPress`, so it cannot be opened from here.
  if (course.courseStatus === 'OFFLINE') {
    return (
      <View style={styles.cell}>
        {title}
        <Text style={styles.status}>该课已下架</Text>
        <Text style={styles.status}>下架原因：{course.offlineReason}</Text>
      </View>
    )
  }
  // An AGENT course counts as a series even if it carries no `courseType`. A course of an unknown
  // kind renders no cell, and just the section heading remains.
  const isSeries = course.objectType === 'AGENT' || course.courseType === ECourseType.series
  if (isSeries) return renderCell(<LessonCount course={course} />)
  return course.courseType === ECourseType.micro ? renderCell(<MicroProgress course={course} />) : null
}

/**
 * With `classId` 0 and 8 lessons this reads 共8讲; with `classId` 1 and 2 lessons learned it reads
 * 已更新8讲 · 已学2讲. The learned part is left out at 0.
 */
function LessonCount({ course: { classId, lessonTotal = 0, userLearnedTotal = 0 } }: { course: StudiedCourse }) {
  return (
    <Text style={styles.status}>
      {classId ? '已更新' : '共'}
      {lessonTotal}讲
      {userLearnedTotal > 0 && (
        <>
          {' · '}
          <Text style={styles.learned}>已学{userLearnedTotal}讲</Text>
        </>
      )}
    </Text>
  )
}

function MicroProgress({ course }: { course: Progress }) {
  const { duration = 0, completedDuration = 0, lastPlayedDuration = 0 } = course
  // Rounded down and capped: 29 of 100 gives 29, while a position of 130 in a lesson of 100 gives
  // 100. A missing or zero duration gives 0 and avoids the division.
  const percent = duration > 0 ? Math.min(100, Math.floor((lastPlayedDuration * 100) / duration)) : 0

  // The first condition matters when nothing is known yet: with both durations 0, the comparison 0
  // >= 0 alone would report the lesson as finished.
  if (completedDuration > 0 && completedDuration >= duration) return <Text style={styles.status}>已完成学习</Text>
  return (
    <>
      <Text style={styles.status}>{completedDuration > 0 ? `已学习 ${percent}%` : '开始学习'}</Text>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${percent}%` }]} />
      </View>
    </>
  )
}

/**
 * The track clips its fill, so the bar keeps rounded ends at any percentage.
 */
const styles = StyleSheet.create({
  headingRow: { paddingBottom: '20px' },
  heading: { fontSize: '30px' },
  cell: {
    gap: '10px',
    marginHorizontal: '30px',
    padding: '24px',
    borderRadius: '12px',
    backgroundColor: Color._f8f8f8,
  },
  title: { fontSize: '28px', fontWeight: '500', color: Color.defaultTextColor },
  status: { fontSize: '24px', color: Color.lightTextColor },
  learned: { color: Color.gold },
  track: { height: '6px', borderRadius: '3px', backgroundColor: Color._ddd, overflow: 'hidden' },
  fill: { height: '100%', backgroundColor: Color.gold },
})
