/*
 * Serves the college section: its front page, the categories, a course and a lesson. The two
 * tables below hold only course ids; each request looks the courses up afresh and shapes them for
 * the viewer, who may be absent. The ids in the tables have to be on sale, since they all pass
 * through `courseOnSale`.
 */
import type { ChannelModule } from '@/api/answers/college'
import type { Id } from '@/api/answers/common'
import type { ListRequest } from '@/slices/college'
import { bedtimeLessons } from '../data/bedtimeClass'
import { begunLessons, chaptersFor, courseFor, courseOnSale, lessonFor, onSale } from '../data/courses'
import { found, pageOf, type Endpoints } from '../endpoint'
import { pictureUrl } from '../pictures'
import { pick } from '../samples'

/**
 * Ids follow the position, starting from 1, so 获客营销 is 2 and a category put in between would shift
 * those after it. The first has no `courseIds`, which the course list takes to mean the whole
 * college.
 */
const categories = [
  { categoryName: '全部' },
  { categoryName: '获客营销', courseIds: [302, 307, 312, 315, 319] },
  { categoryName: '客户经营', courseIds: [306, 309, 316, 321, 322] },
  { categoryName: '资产配置', courseIds: [301, 304, 311, 314, 317, 323] },
  { categoryName: '保险实务', courseIds: [303, 308, 316, 321] },
  { categoryName: '法税传承', courseIds: [305, 308, 310, 313, 318, 320] },
].map((category, index) => ({ categoryId: index + 1, ...category }))

/**
 * `courseIds` stays behind when a module is answered; full courses take its place.
 */
const modules: readonly (ChannelModule & { courseIds: readonly number[] })[] = [
  { title: '本周力荐', formatType: 'BIG_PICTURE', courseIds: [301] },
  { title: '获客必修', formatType: 'LEFT_RIGHT', courseIds: [302, 307, 312, 319] },
  { title: '专业进阶', formatType: 'LIST', courseIds: [303, 304, 305, 308, 314] },
]

export const college: Endpoints = {
  'course/course_channel': (_, { viewer }) => ({
    banners: [301, 302, 305].map(courseOnSale).map(({ card: { courseId, title, subTitle } }) => ({
      image: pictureUrl('tallBanner', courseId, `${title}\n${subTitle}`),
      link: `tesk://KezCourseDetail?courseId=${courseId}`,
    })),
    modules: modules.map(({ courseIds, ...module }) => ({
      ...module,
      courses: courseIds.map((courseId) => courseFor(courseOnSale(courseId), viewer)),
    })),
    recommendBedtimeClass: bedtimeLessons[0],
  }),

  'course/get_course_category_list': () => ({ categoryList: categories.map(({ courseIds, ...category }) => category) }),
  'course/category_course_list': (request: ListRequest, { viewer }) => {
    // The id may arrive as text, hence `Number` before the strict comparison.
    const { courseIds } = found(categories.find(({ categoryId }) => categoryId === Number(request.categoryId)))
    const rows = courseIds?.map(courseOnSale) ?? onSale('college')
    // Turned round before paging: done afterwards, each page would be reversed on its own and the
    // first would not hold the end of the list.
    const { list, total } = pageOf(request.sortType === 'RELATED_TIME' ? rows.reverse() : rows, request)
    return { courseList: list.map((row) => courseFor(row, viewer)), total }
  },

  'course/agent_course_detail': ({ courseId }: { courseId: Id }, { viewer }) => {
    const row = courseOnSale(courseId)
    // `payState` is lifted out to stand beside `baseCourse`. The page's fields are spread after
    // the card's and win where both have one.
    const { payState, ...card } = courseFor(row, viewer)
    // Recommends the course that follows this one. A course outside the college list has index -1,
    // and -1 + 1 leads to the first.
    const next = pick(onSale('college'), onSale('college').indexOf(row) + 1).card
    // `lastPlayLessonId` is 0 without a viewer and when no lesson has been begun.
    return {
      payState,
      baseCourse: { ...card, ...row.page },
      chapterLesson: chaptersFor(row, viewer),
      lastPlayLessonId: (viewer && begunLessons(row, viewer).at(-1)?.lessonId) ?? 0,
      recommendCourseId: next.courseId,
      recommendCourseTitle: next.title,
    }
  },
  'course/agent_lesson_detail': (body: { lessonId: Id }, { viewer }) => {
    // The request names only the lesson, so the lessons of all college courses are searched, and
    // the lesson's own `courseId` leads back to the title.
    const lessons = onSale('college').flatMap((row) => row.lessons)
    const lesson = found(lessons.find(({ lessonId }) => lessonId === Number(body.lessonId)))
    const { title, lessonCount, isKeepUpdating } = courseOnSale(lesson.courseId).card
    return { title, lessonCount, isKeepUpdating, lesson: lessonFor(lesson, viewer) }
  },
}
