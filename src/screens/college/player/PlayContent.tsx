// What stands under the player.
import { useState } from 'react'
import { View } from 'react-native'
import type { CollegeCourse } from '@/api/answers/college'
import type { Course } from '@/api/answers/course'
import { askToSignIn } from '@/api/feedback'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Switch } from '@/components/inputs/Switch'
import { SectionTitle } from '@/components/lists/SectionTitle'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { CollegeLessonCatalog } from '@/screens/college/CollegeLessonCatalog'
import { lessonCountLabel, MOTTO } from '@/screens/college/courseLabels'
import { ProgressRow } from '@/screens/college/LessonRow'
import { openCoursePage } from '@/screens/college/openCourse'
import { useLessonDetail } from '@/screens/college/useLessonDetail'
import { getDividerLessons } from '@/slices/college'
import { isLogin } from '@/store/session'

/** In a free try: the lesson that is tried. */
export function TriedLesson({ lessonId, course }: { lessonId: number | undefined; course: Course }) {
  // `lessonId` may still be undefined here. The hook is called all the same, since hooks must run
  // in the same order on each render, and the row stays away until there is a detail to show.
  const { lessonDetail } = useLessonDetail(lessonId)

  if (!lessonDetail) return null
  return (
    <View style={styles.row}>
      <Titles title={lessonDetail.lesson?.title} detail={`《${course.title}》 ${lessonCountLabel(course)}`} />
      <Text style={styles.badge}>试看</Text>
    </View>
  )
}

/**
 * `playingId` may be undefined, in which case no lesson with an id is marked as playing.
 */
interface Props {
  courseId: number
  courseDetail: CollegeCourse
  playingId: number | undefined
  onNotesPress(lessonId: number): void
}

/** Otherwise: the course, and its lessons with the user's progress. */
export function CourseProgress({ courseId, courseDetail, playingId, onNotesPress }: Props) {
  const { baseCourse, chapterLesson, lastPlayLessonId } = courseDetail
  // Held in this component alone, so the filter is off again after a new mount.
  const [onlyUnFinished, setOnlyUnFinished] = useState(false)
  // Worked out on each render from the course's id, not from the `courseDetail` prop. One call
  // serves three places: the number of finished lessons in the top row, the check for the last
  // played mark, and the chapters that the filter leaves.
  const { finishedLessons, unFinishedLessons, unFinishedChapterLesson } = getDividerLessons(courseId)

  // The switch is controlled by `onlyUnFinished`. When a signed-out user flips it, the state does
  // not change, so it remains off while the sign-in prompt comes up. The session is checked at the
  // press, so a user who has signed in since the last render is let through.
  const filter = (
    <View style={styles.filter}>
      <Text style={styles.filterText}>只看未学</Text>
      <Switch
        aria-label="只看未学"
        value={onlyUnFinished}
        size={styles.filterSwitch}
        onValueChange={(isOn) => (isLogin() ? setOnlyUnFinished(isOn) : askToSignIn())}
      />
    </View>
  )

  // The last played mark needs at least one unfinished lesson. With 12 of 12 lessons finished,
  // `unFinishedLessons.length` is 0 and no row carries it; with 11 finished, the row whose id
  // equals `lastPlayLessonId` does. The top row falls back to an empty object, so its label can be
  // built without a `baseCourse`.
  return (
    <>
      <Touchable activeOpacity={0.8} style={styles.row} onPress={() => openCoursePage(courseId)}>
        <Titles
          title={baseCourse?.title}
          detail={`${lessonCountLabel(baseCourse ?? {})} · 已学${finishedLessons.length}讲`}
        />
        <Icon name="rightArrow" size={styles.arrow} />
      </Touchable>

      <View style={styles.catalog}>
        <SectionTitle title="课程目录" titleStyle={styles.heading} hiddenLine={false} customMoreView={filter} />
        <CollegeLessonCatalog
          chapterLesson={onlyUnFinished ? unFinishedChapterLesson : chapterLesson}
          renderLesson={(lesson, position) => (
            <ProgressRow
              lesson={lesson}
              position={position}
              isPlaying={lesson.lessonId === playingId}
              isLastPlayed={lesson.lessonId === lastPlayLessonId && unFinishedLessons.length > 0}
              onNotesPress={onNotesPress}
            />
          )}
        />
      </View>

      <Text style={styles.motto}>{MOTTO}</Text>
    </>
  )
}

/**
 * Used by both the tried lesson and the course row. `flex: 1` on its box gives the texts the free
 * width and pushes the badge or arrow to the right edge.
 */
function Titles({ title, detail }: { title: string | undefined; detail: string }) {
  return (
    <View style={styles.titles}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.detail}>{detail}</Text>
    </View>
  )
}

/**
 * `row` is shared by the free try and the course, so a change shows in both. The motto comes last,
 * and its bottom padding keeps it clear of the screen's bottom inset.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: '30px', padding: '30px', backgroundColor: Color.card },
  titles: { flex: 1, gap: '10px' },
  title: { fontSize: '34px', fontWeight: 'bold', color: Color.defaultTextColor },
  detail: { fontSize: '24px', color: Color.lightTextColor },
  arrow: { width: '15px', height: '26px' },
  badge: {
    paddingHorizontal: '12px',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Color.priceColor,
    borderRadius: '6px',
    fontSize: '22px',
    lineHeight: '36px',
    color: Color.priceColor,
  },
  catalog: { marginTop: '20px', backgroundColor: Color.card },
  heading: { fontSize: '32px' },
  filter: { flexDirection: 'row', alignItems: 'center', gap: '14px' },
  filterText: { fontSize: '26px', color: Color.descTextColor },
  filterSwitch: { width: '76px', height: '44px' },
  motto: {
    marginVertical: '50px',
    paddingBottom: BOTTOM_INSET,
    fontSize: '24px',
    textAlign: 'center',
    color: Color.lightTextColor,
  },
})
