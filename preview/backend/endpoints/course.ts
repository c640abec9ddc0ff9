/*
 * Serves course lists and details, playback, and the training camps with their punch cards and
 * diplomas. Reading shapes a course for a viewer who may be absent; whatever is kept per person,
 * such as scores, owned courses, progress and punches, is written under `me` and read back by
 * later calls. The camp endpoints go through `campOf`, which lets in only students of one of the
 * course's classes.
 */
import type { Id } from '@/api/answers/common'
import type { CourseExtras } from '@/api/answers/course'
import type { PlayProgress, Score } from '@/slices/course'
import { isFollowing } from '../data/advisers'
import {
  classesFor,
  diplomas,
  homeworkOf,
  isPunchDay,
  ownClasses,
  punchDateOf,
  punched,
  punchStatusOf,
} from '../data/camps'
import { servicesBy } from '../data/consultations'
import {
  chaptersFor,
  courseFor,
  courseOf,
  courseOnSale,
  lessonFor,
  lessonOf,
  onSale,
  ownCourses,
  ownScores,
  played,
  progressOf,
  studiedCourses,
  type SampleCourse,
} from '../data/courses'
import type { Person } from '../data/people'
import { pageOf, refuse, type Endpoints, type Paging } from '../endpoint'
import { playAuthOf } from '../media'
import { pictureUrl } from '../pictures'
import { now, times } from '../samples'

function coursePage(rows: readonly SampleCourse[], paging: Paging, viewer?: Person) {
  const { list, total } = pageOf(rows, paging)
  return { list: list.map((row) => courseFor(row, viewer)), total }
}

/**
 * A course without an author gives undefined instead of an object holding only `isFollow`.
 */
const authorFor = ({ page: { author } }: SampleCourse, viewer?: Person) =>
  author && { ...author, isFollow: isFollowing(viewer, author.uid) }

/**
 * The order of the spreads matters: the page overrides the card, and `author` comes last so that
 * the one with `isFollow` replaces the plain one.
 */
const pageFor = (row: SampleCourse, viewer?: Person) => ({
  ...courseFor(row, viewer),
  ...row.page,
  author: authorFor(row, viewer),
})

/**
 * What both kinds of detail page add: the viewer's score, 0 if there is none, and the first
 * consultation the author offers, if any. Only courses open to distribution get invitation
 * pictures, three of them, numbered on from the course id.
 */
function extrasOf(row: SampleCourse, viewer?: Person): CourseExtras {
  const { courseId, title, payState, isDistribution } = courseFor(row, viewer)
  const [service] = servicesBy(row.page.author?.uid ?? '')
  return {
    payState,
    userScore: (viewer && ownScores(viewer).get(courseId)) ?? 0,
    consultId: service?.consultId,
    consultTitle: service?.title,
    inviteImageList: times(isDistribution ? 3 : 0, (index) => pictureUrl('portrait', courseId + index, title)),
  }
}

/**
 * Returns the course, so a caller can check and read in one step. The number on the card is used
 * for the lookup, since the id in the request may be text.
 */
function campOf(courseId: Id, student: Person) {
  const row = courseOnSale(courseId)
  return ownClasses(student).has(row.card.courseId) ? row : refuse(9000402, '报名训练营后可查看')
}

/**
 * Looks only among this course's lessons, so a lesson id from another course is refused as well.
 */
const lessonIn = ({ lessons }: SampleCourse, lessonId: Id) =>
  lessons.find((lesson) => lesson.lessonId === Number(lessonId)) ?? refuse(9036007, '该课时已下架')

type LessonIds = { courseId: Id; lessonId: Id }

export const course: Endpoints = {
  'course/course_homepage': (_, { viewer }) => ({
    course: onSale('series').map((row) => courseFor(row, viewer)),
    quotes: { content: '凡事预则立，不预则废。', authorName: '《礼记》' },
  }),
  'course/micro_course_homepage': (paging: Paging, { viewer }) => ({
    microCourse: coursePage(onSale('micro'), paging, viewer).list,
  }),
  'course/get_user_courses': (paging: Paging, { me }) => ({ userCourses: pageOf(studiedCourses(me), paging).list }),
  'course/distribution_list': (paging: Paging, { viewer }) => {
    const shareable = onSale().filter(({ card }) => card.isDistribution)
    return coursePage(shareable, paging, viewer)
  },
  'course/course_list_for_agent': (paging: Paging, { viewer }) => coursePage(onSale('college'), paging, viewer),

  'course/course_detail': ({ courseId }: { courseId: Id }, { viewer }) => {
    // `courseClass` is filled only for the CLASS form; other courses get an empty list.
    const row = courseOnSale(courseId)
    return {
      baseCourse: pageFor(row, viewer),
      chapterLesson: chaptersFor(row, viewer),
      courseClass: row.page.courseForm === 'CLASS' ? classesFor(row.card.courseId, viewer) : [],
      ...extrasOf(row, viewer),
    }
  },
  'course/micro_course_detail': ({ courseId }: { courseId: Id }, { viewer }) => {
    const row = courseOnSale(courseId)
    // A micro course is played as a whole, so its progress is kept under the course id, just as
    // the progress report below stores it.
    const { lastPlayedDuration } = progressOf(row.card.courseId, row.card.microVidDuration, viewer)
    return { microCourse: pageFor(row, viewer), lastPlayedDuration, ...extrasOf(row, viewer) }
  },
  'course/course_lesson_detail': ({ courseId, lessonId }: LessonIds, { viewer }) => {
    const row = courseOnSale(courseId)
    const lesson = lessonIn(row, lessonId)
    const { title, subTitle, lessonCount, score, author, authorType, courseForm } = pageFor(row, viewer)
    // Homework is looked up only for a viewer enrolled in one of the course's classes.
    const userWork = viewer && ownClasses(viewer).has(lesson.courseId) ? homeworkOf(lesson, viewer) : undefined
    const about = { title, subTitle, lessonCount, score, author, authorType, courseForm }
    return { lesson: lessonFor(lesson, viewer), userWork, ...about }
  },

  'course/course_score': ({ courseId, userScore }: Score, { me }) => {
    // Scoring again replaces the earlier score, which `extrasOf` reads back.
    ownScores(me).set(Number(courseId), userScore)
    return {}
  },
  'course/draw_free_course': ({ courseId }: { courseId: Id }, { me }) => {
    const { card } = courseOnSale(courseId)
    // A price of 0 is falsy and passes; any other price is refused before the course is added.
    if (card.priceE2) refuse(9000402, '该课程需要购买')
    ownCourses(me).add(card.courseId)
    return {}
  },
  'course/get_play_auth': ({ outerId }: { outerId: Id }, { viewer }) => {
    // `outerId` may be a lesson or a whole course. When no lesson has that id, the empty object
    // makes the id itself the course: 306 is then read as course 306.
    const { courseId = Number(outerId), canAuditioned } = lessonOf(outerId) ?? {}
    // Compared with 0 strictly, so an unknown course, whose price is undefined, doesn't pass as
    // free.
    const isFree = courseOf(courseId)?.card.priceE2 === 0
    const isOwned = viewer && ownCourses(viewer).has(courseId)
    // One of the three is enough: owning the course, a free course, or a lesson open for audition.
    if (!isOwned && !isFree && !canAuditioned) refuse(9000402, '购买后可查看')
    return playAuthOf(`lesson-${outerId}`)
  },
  'course/report_play_progress': ({ courseId, lessonId, currentPlaySeconds }: PlayProgress, { me }) => {
    // A missing or zero lesson id falls through to the course id, as for micro courses.
    const id = Number(lessonId) || Number(courseId)
    // The furthest point reached never goes back: after 120 seconds, a report of 40 keeps 120 here
    // while the last position becomes 40. It has to be read before the entry is deleted.
    const completedDuration = Math.max(played(me).get(id)?.completedDuration ?? 0, currentPlaySeconds)
    // Set anew, it moves to the end: the lesson played last.
    played(me).delete(id)
    played(me).set(id, { lastPlayedDuration: currentPlaySeconds, completedDuration })
    return {}
  },
  'course/update_play_amount': () => ({}),

  'course/course_calendar': ({ courseId }: { courseId: Id }, { me }) => ({
    calendarList: campOf(courseId, me).lessons.map((lesson) => ({
      date: punchDateOf(lesson, me),
      lessonId: lesson.lessonId,
      punchStatus: punchStatusOf(lesson, me),
    })),
    isDrawDiploma: diplomas(me).has(Number(courseId)),
  }),
  'course/draw_course_diploma': ({ courseId }: { courseId: Id }, { me }) => {
    // One lesson still ahead is enough to refuse. `campOf` runs first, so somebody not enrolled is
    // told that instead.
    if (campOf(courseId, me).lessons.some((lesson) => punchDateOf(lesson, me) > now())) refuse(9000409, '讲堂还未结束')
    diplomas(me).add(Number(courseId))
    return {}
  },
  'course/punch_share': ({ courseId, lessonId }: LessonIds, { me }) => {
    // The punches of all camps are kept together, so the days are counted by going through this
    // camp's lessons.
    const camp = campOf(courseId, me)
    return {
      authorName: camp.page.author?.name,
      courseTitle: camp.card.title,
      studyDays: camp.lessons.filter((lesson) => punched(me).has(lesson.lessonId)).length,
      punchStatus: punchStatusOf(lessonIn(camp, lessonId), me),
    }
  },
  'course/punch_in': ({ courseId, lessonId }: LessonIds, { me }) => {
    // The lesson must belong to a camp the student is in, and today must be its day, before the
    // punch is recorded.
    const lesson = lessonIn(campOf(courseId, me), lessonId)
    if (!isPunchDay(lesson, me)) refuse(9000409, '只能在开课当天打卡')
    punched(me).add(lesson.lessonId)
    return {}
  },
}
