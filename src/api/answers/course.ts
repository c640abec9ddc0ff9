import type { CourseType, PayState } from '@/slices/courseKinds'

export type SourceType = 'SOURCE_AUDIO' | 'SOURCE_VIDEO'

/** "CLASS" is a training camp: it runs in periods, with a lesson and a check-in for each day. */
export type CourseForm = 'NORMAL' | 'CLASS'

export interface CourseAuthor {
  readonly uid: string
  readonly name: string
  readonly avatar?: string
  readonly isFollow?: boolean
}

interface Authored {
  readonly author?: CourseAuthor
  /** "MASTER" for an adviser; anything else is an institution. */
  readonly authorType?: string
}

/** In seconds. */
export interface Progress {
  readonly duration?: number
  readonly completedDuration?: number
  readonly lastPlayedDuration?: number
}

/** A course as the lists have it. Prices are in hundredths of a coin, times in seconds. */
export interface Course {
  readonly courseId: number
  readonly courseType?: CourseType
  readonly title: string
  readonly shortTitle?: string
  readonly subTitle?: string
  /** The square picture, and the wide one. */
  readonly cover?: string
  readonly headPic?: string
  readonly lessonCount?: number
  /** "KEEP_UPDATING" while lessons are still being added. */
  readonly isKeepUpdating?: string
  readonly microVidDuration?: number
  /** The average rating; empty while too few have rated. */
  readonly score?: string
  readonly payState?: PayState
  readonly priceE2?: number
  readonly isDiscount?: boolean
  readonly discountPriceE2?: number
  readonly discountStartTime?: number
  readonly discountEndTime?: number
  /** Whether sharing it earns a commission, and how much. */
  readonly isDistribution?: boolean
  readonly distributionBackAmtE2?: number
}

/** A course as the detail endpoint returns it. */
export interface FullCourse extends Course, Authored {
  /** The introduction, and a micro course's notes, in HTML. */
  readonly briefIntro?: string
  readonly microContent?: string
  readonly bgPic?: string
  readonly sourceType?: SourceType
  readonly courseForm?: CourseForm
  /** "GROUP" when two who join up get it free; `groupPic` is then the invitation's picture. */
  readonly groupType?: string
  readonly groupPic?: string
}

/** One of the user's courses, with how far they have got. */
export interface StudiedCourse extends Course, Progress {
  /** "AGENT" for a business-school course. */
  readonly objectType?: string
  /** "OFFLINE" once it is taken off sale. */
  readonly courseStatus?: string
  readonly offlineReason?: string
  /** 0 unless the course is a training camp. */
  readonly classId?: number
  readonly lessonTotal?: number
  readonly userLearnedTotal?: number
  /** The lesson to go on with. */
  readonly lessonId?: number
  readonly lessonTitle?: string
}

export interface Lesson extends Progress {
  readonly lessonId: number
  readonly courseId: number
  readonly title: string
  /** The notes, in HTML. */
  readonly content?: string
  readonly sourceType?: SourceType
  readonly videoDirection?: 'DIRECTION_LANDSCAPE' | 'DIRECTION_PORTRAIT'
  /** May be played before the course is bought. */
  readonly canAuditioned?: boolean
  /** When it opens, in seconds. */
  readonly punchDate?: number | string
}

export interface Chapter<Row = Lesson> {
  readonly chapterTitle?: string
  readonly courseLesson?: readonly Row[]
}

/** A period of a training camp. */
export interface CourseClass {
  readonly classId: number
  readonly courseId: number
  readonly startTime: number
  readonly endTime: number
  /** The class teacher's WeChat id. */
  readonly wxKefu?: string
}

/** What the detail response contains beside the course itself. */
export interface CourseExtras {
  readonly payState?: PayState
  /** From 1 to 5; 0 before the user has rated. */
  readonly userScore?: number
  /** The author's consultation service. */
  readonly consultId?: number
  readonly consultTitle?: string
  readonly inviteImageList?: readonly string[]
  readonly courseClass?: readonly CourseClass[]
  readonly lastPlayedDuration?: number
  readonly sizeList?: readonly unknown[]
}

export interface Homework {
  readonly userWorkStatus?: 'NOT_FINISH_WORK' | 'FINISH_WORK_NOT_PUNCH' | 'FINISH_WORK_PUNCH'
  readonly workTitle?: string
  readonly workContent?: string
  readonly punchDate?: number
}

/** What the lesson detail response contains beside the lesson itself. */
export interface LessonExtras extends Authored, Pick<FullCourse, 'courseForm' | 'lessonCount' | 'score'> {
  readonly userWork?: Homework
}

export type PunchStatus = 'PUNCH' | 'NOT_PUNCH'

/** A lesson day of a training camp. */
export interface CalendarEntry {
  /** When the lesson opens, in seconds. */
  readonly date: number
  /** 0 for a lesson that cannot be opened. */
  readonly lessonId?: number
  readonly punchStatus?: PunchStatus
}

export interface PunchCard {
  readonly authorName?: string
  readonly courseTitle?: string
  readonly studyDays?: number
  readonly punchStatus?: PunchStatus
}

export interface Quote {
  readonly content?: string
  readonly authorName?: string
}

export interface CoursePage {
  readonly list?: readonly Course[]
  readonly total?: number
}

export interface CourseAnswers {
  'course/course_homepage': { course?: readonly Course[]; quotes?: Quote }
  'course/micro_course_homepage': { microCourse?: readonly Course[] }
  'course/get_user_courses': { userCourses?: readonly StudiedCourse[] }
  'course/distribution_list': CoursePage
  'course/course_list_for_agent': CoursePage
  'course/course_detail': CourseExtras & {
    baseCourse?: FullCourse
    chapterLesson?: readonly Chapter[]
    canAuditionedPart?: unknown
  }
  'course/micro_course_detail': CourseExtras & { microCourse?: FullCourse }
  'course/course_lesson_detail': LessonExtras & { lesson?: Lesson; title?: string; subTitle?: string }
  'course/course_calendar': { calendarList?: readonly CalendarEntry[]; isDrawDiploma?: boolean }
  'course/punch_share': PunchCard
}
