import type { Chapter, Course, FullCourse, Lesson, Progress, StudiedCourse } from '@/api/answers/course'
import { refuse } from '../endpoint'
import { memory, personalMemory } from '../memory'
import { pictureUrl } from '../pictures'
import { daysAgo, hoursAgo, minutesAgo, now, pick, scatter, times } from '../samples'
import { CAMP_COURSE, isCamp, OPEN_CAMP_COURSE, ownClasses, punchDateOf } from './camps'
import * as texts from './courseTexts'
import { institutions } from './institutions'
import { experts, type Person } from './people'

export interface SampleCourse {
  readonly shelf: 'series' | 'micro' | 'college'
  /** `card` has the fields of a list row, and `page` those that the detail adds. */
  readonly card: Course
  readonly page: Omit<FullCourse, keyof Course>
  readonly lessons: readonly Lesson[]
}

/** A series that was taken off sale. */
const OFFLINE_COURSE = 108
/** The micro course whose end screen offers a series, and that series, whose discount ends in a few minutes. */
const TEASER_COURSE = 17
const OFFERED_COURSE = 25

const videos = [
  { file: 'allocation.mp4', duration: 96, videoDirection: 'DIRECTION_LANDSCAPE' },
  { file: 'compounding.mp4', duration: 78, videoDirection: 'DIRECTION_LANDSCAPE' },
] as const
const uprightVideo = { file: 'upright.mp4', duration: 54, videoDirection: 'DIRECTION_PORTRAIT' } as const

/** The sample video of a lesson or a micro course. In a series, every third lesson is filmed upright. */
export function videoOf(id: number) {
  const isInSeries = id > 10000 && id < 20000
  return isInSeries && (id % 100) % 3 === 0 ? uprightVideo : pick(videos, id)
}

/** The number of free lessons, by course id. Courses that are not listed have two. */
const freeLessonCounts: Record<number, number> = { 305: 1, 307: 4, 313: 0 }

const prices = {
  series: [9900, 12900, 19900, 0, 6900],
  micro: [990, 0, 1990, 600],
  college: [19900, 9900, 29900, 0, 6900],
}

/** Of every seven courses, two are reduced now and one will be soon. */
function priceOf(priceE2: number, index: number) {
  const startsIn = pick([-24, undefined, undefined, undefined, -48, undefined, 36], index)
  if (priceE2 === 0 || startsIn === undefined) return { priceE2, isDiscount: false }
  return {
    priceE2,
    isDiscount: startsIn < 0,
    discountPriceE2: Math.floor(priceE2 / 200) * 100 + 90,
    discountStartTime: hoursAgo(-startsIn),
    discountEndTime: hoursAgo(-startsIn - 96),
  }
}

const lastMinuteDiscount = () => ({
  priceE2: 9900,
  isDiscount: true,
  discountPriceE2: 4990,
  discountStartTime: daysAgo(3),
  discountEndTime: minutesAgo(-15),
})

function authorOf(courseId: number) {
  const isByInstitution = courseId === OPEN_CAMP_COURSE
  const seed = courseId === TEASER_COURSE ? OFFERED_COURSE : courseId
  const { uid, nickname, avatar } = isByInstitution ? pick(institutions, seed) : pick(experts(), seed)
  return { author: { uid, name: nickname, avatar }, authorType: isByInstitution ? 'INSTITUTE' : 'MASTER' }
}

/** A seed of the dark blue palette, on which white text can be read. */
const darkSeed = (courseId: number) => courseId * 7 + 2

function newCourse(shelf: SampleCourse['shelf'], courseId: number, title: string, subTitle: string): SampleCourse {
  const index = (courseId % 100) - 1
  const isMicro = shelf === 'micro'
  const sourceType = shelf === 'series' && index % 3 !== 1 ? 'SOURCE_AUDIO' : 'SOURCE_VIDEO'
  const price = courseId === OFFERED_COURSE ? lastMinuteDiscount() : priceOf(pick(prices[shelf], index), index)
  const isDistribution = shelf !== 'college' && price.priceE2 > 900
  const isGroupBuy = shelf === 'college' && index % 5 === 1

  const lessons = times(isMicro ? 0 : pick([12, 9, 12, 6], index), (position): Lesson => {
    const lessonId = courseId * 100 + position + 1
    const video = sourceType === 'SOURCE_VIDEO' ? videoOf(lessonId) : undefined
    return {
      lessonId,
      courseId,
      title: pick(texts.lessonTitles, position),
      content: position % 6 === 5 ? '' : `${texts.lessonNotes}<img src="${pictureUrl('cover', lessonId)}">`,
      duration: video?.duration ?? scatter(lessonId, 90, 240),
      sourceType,
      videoDirection: video?.videoDirection,
      canAuditioned: position < (freeLessonCounts[courseId] ?? 2),
      punchDate: daysAgo(60 - position),
    }
  })

  return {
    shelf,
    lessons,
    card: {
      courseId,
      courseType: isMicro ? 'MICRO_LESSON' : 'EXCELLENT_SERIES',
      title,
      shortTitle: title.split('的').at(-1),
      subTitle,
      // On the course home, a series has no other title.
      cover: shelf === 'series' ? pictureUrl('courseCover', courseId, title) : pictureUrl('square', courseId),
      headPic: pictureUrl('cover', courseId),
      lessonCount: isMicro ? 1 : lessons.length,
      isKeepUpdating: index % 4 === 1 ? 'KEEP_UPDATING' : 'FINISHED',
      microVidDuration: isMicro ? videoOf(courseId).duration : 0,
      score: index % 9 === 8 ? '' : (scatter(courseId, 45, 50) / 10).toFixed(1),
      isDistribution,
      distributionBackAmtE2: isDistribution ? price.priceE2 / 5 : 0,
      ...price,
    },
    page: {
      ...authorOf(courseId),
      briefIntro: texts.introOf(title, subTitle),
      bgPic: pictureUrl('square', courseId),
      sourceType,
      courseForm: isCamp(courseId) ? 'CLASS' : 'NORMAL',
      microContent: isMicro ? texts.lessonNotes : undefined,
      groupType: isGroupBuy ? 'GROUP' : undefined,
      groupPic: isGroupBuy ? pictureUrl('groupBuy', darkSeed(courseId), title) : undefined,
    },
  }
}

/** Except for the named ones, series ids start at 101, micro courses at 201, business-school courses at 301. */
export const courses = memory(() => [
  ...texts.seriesTitles.map(([title, subTitle], index) => newCourse('series', 101 + index, title, subTitle)),
  newCourse('series', OPEN_CAMP_COURSE, '基金定投训练营', '跟着班主任，把定投变成习惯'),
  newCourse('series', OFFERED_COURSE, '让时间积累财富，定投实践课', '从第一笔扣款到第一次止盈'),
  ...texts.microTitles.map(([title, subTitle], index) => newCourse('micro', 201 + index, title, subTitle)),
  newCourse('micro', TEASER_COURSE, '一节课读懂基金定投', '不择时，也能积少成多'),
  ...texts.collegeTitles.map(([title, subTitle], index) => newCourse('college', 301 + index, title, subTitle)),
])

export const courseOf = (courseId: number | string) => courses().find(({ card }) => card.courseId === Number(courseId))

export const lessonOf = (id: number | string) =>
  courses()
    .flatMap(({ lessons }) => lessons)
    .find(({ lessonId }) => lessonId === Number(id))

export const onSale = (shelf?: SampleCourse['shelf']) =>
  courses().filter((course) => course.card.courseId !== OFFLINE_COURSE && (!shelf || course.shelf === shelf))

export const courseOnSale = (courseId: number | string) =>
  onSale().find(({ card }) => card.courseId === Number(courseId)) ?? refuse(9036006, '该课程已下架')

/** The ids of a person's courses, oldest first. To buy a course is to add it here. */
export const ownCourses = personalMemory(
  () => new Set([OFFLINE_COURSE, 212, 211, 209, 208, 207, 310, 308, CAMP_COURSE, 203, 303, 102]),
  () => new Set<number>(),
)

export const ownScores = personalMemory(
  () => new Map([[203, 5]]),
  () => new Map(),
)

/** How far a person has played each lesson, by its id (a micro course by its own), the latest at the end. */
export const played = personalMemory(
  () =>
    new Map<number, Progress>([
      [10201, { lastPlayedDuration: 78, completedDuration: 78 }],
      [10202, { lastPlayedDuration: 35, completedDuration: 35 }],
      [203, { lastPlayedDuration: 20, completedDuration: 20 }],
      [30301, { lastPlayedDuration: 30, completedDuration: 30 }],
    ]),
  () => new Map(),
)

export function progressOf(id: number, duration = 0, viewer?: Person): Progress {
  const { lastPlayedDuration = 0, completedDuration = 0 } = (viewer && played(viewer).get(id)) ?? {}
  return {
    duration,
    lastPlayedDuration: Math.min(lastPlayedDuration, duration),
    completedDuration: Math.min(completedDuration, duration),
  }
}

/** The courses with a pending or failed payment. */
const unsettledPayments = personalMemory(
  () =>
    new Map<number, Course['payState']>([
      [106, 'PAYING'],
      [107, 'PAY_FAIL'],
      [213, 'PAYING'],
      [215, 'PAY_FAIL'],
      [306, 'PAYING'],
      [311, 'PAY_FAIL'],
    ]),
  () => new Map(),
)

function payStateOf(courseId: number, viewer?: Person) {
  if (!viewer) return 'NO_PAY'
  return ownCourses(viewer).has(courseId) ? 'PAY_SUCCESS' : (unsettledPayments(viewer).get(courseId) ?? 'NO_PAY')
}

/** A course as the given user sees it in a list. */
export const courseFor = ({ card }: SampleCourse, viewer?: Person): Course => ({
  ...card,
  isDiscount: card.isDiscount && now() < (card.discountEndTime ?? 0),
  payState: payStateOf(card.courseId, viewer),
})

export const lessonFor = (lesson: Lesson, viewer?: Person): Lesson => ({
  ...lesson,
  ...progressOf(lesson.lessonId, lesson.duration, viewer),
  punchDate: isCamp(lesson.courseId) ? punchDateOf(lesson, viewer) : lesson.punchDate,
})

export const chaptersFor = ({ lessons }: SampleCourse, viewer?: Person): Chapter[] =>
  times(Math.ceil(lessons.length / 4), (index) => ({
    chapterTitle: texts.chapterTitles[index],
    courseLesson: lessons.slice(index * 4, index * 4 + 4).map((lesson) => lessonFor(lesson, viewer)),
  }))

/** The lessons that a person has begun, the one played last at the end. */
export const begunLessons = ({ lessons }: SampleCourse, person: Person) =>
  [...played(person).keys()].flatMap((id) => lessons.filter(({ lessonId }) => lessonId === id))

function studied(course: SampleCourse, person: Person): StudiedCourse {
  const { courseId, microVidDuration } = course.card
  const begun = begunLessons(course, person)
  const lesson = begun.at(-1) ?? course.lessons[0]
  const isOffline = courseId === OFFLINE_COURSE
  return {
    ...courseFor(course, person),
    ...progressOf(courseId, microVidDuration, person),
    objectType: course.shelf === 'college' ? 'AGENT' : 'USER',
    courseStatus: isOffline ? 'OFFLINE' : 'ONLINE',
    offlineReason: isOffline ? '课程内容已过时，正在重新录制' : undefined,
    classId: ownClasses(person).get(courseId) ?? 0,
    lessonTotal: course.lessons.length,
    userLearnedTotal: begun.length,
    lessonId: lesson?.lessonId ?? 0,
    lessonTitle: lesson?.title,
  }
}

/** A person's courses, newest first. */
export const studiedCourses = (person: Person) =>
  [...ownCourses(person)]
    .reverse()
    .flatMap((courseId) => courseOf(courseId) ?? [])
    .map((course) => studied(course, person))

export function lastStudied(person: Person) {
  const id = [...played(person).keys()].at(-1)
  return studiedCourses(person).find(({ courseId, lessonId }) => id === (lessonId || courseId))
}
