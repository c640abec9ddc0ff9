/*
 * Describes the business school's answers, from the front page through categories and course lists
 * to a course and its lessons. `CollegeAnswers` ties each endpoint path to its answer's shape,
 * reusing the general course types. Nearly all top-level fields are optional, so readers must
 * handle their absence.
 */
import type { PayState } from '@/slices/courseKinds'
import type { Chapter, Course, FullCourse, Lesson } from './course'

export interface ChannelModule {
  readonly title: string
  readonly formatType: 'BIG_PICTURE' | 'LEFT_RIGHT' | 'LIST'
  readonly courses?: readonly Course[]
}

/** The business school's front page. */
export interface CollegeChannel {
  readonly banners?: readonly { readonly image: string; readonly link?: string }[]
  readonly modules?: readonly ChannelModule[]
  readonly recommendBedtimeClass?: {
    readonly bedtimeClassId: number
    readonly title: string
    readonly categoryName?: string
  }
}

export interface CourseCategory {
  readonly categoryId: number
  readonly categoryName: string
}

export interface CollegeCourse {
  readonly baseCourse?: FullCourse
  readonly chapterLesson?: readonly Chapter[]
  /**
   * Stands apart from the optional `payState` that `baseCourse` inherits from `Course`; the types
   * do not force the two to agree.
   */
  readonly payState?: PayState
  readonly lastPlayLessonId?: number
  /** The course that is offered after the last lesson. */
  readonly recommendCourseId?: number
  readonly recommendCourseTitle?: string
}

/** A lesson with its notes, and the course that it belongs to. */
export interface CollegeLesson extends Partial<Pick<Course, 'title' | 'lessonCount' | 'isKeepUpdating'>> {
  /**
   * The lesson's own title is `lesson.title`; the `title` beside it comes from `Course`.
   */
  readonly lesson?: Lesson
}

export interface CollegeAnswers {
  'course/course_channel': CollegeChannel
  'course/get_course_category_list': { categoryList?: readonly CourseCategory[] }
  'course/category_course_list': { courseList?: readonly Course[]; total?: number }
  'course/agent_course_detail': CollegeCourse
  'course/agent_lesson_detail': CollegeLesson
}
