import type { Id } from '@/api/answers/common'
import { ECommentTypeData, EOrderByTypeData } from '@/slices/commentKinds'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { getStore } from '@/store/store'

export interface LessonIds {
  courseId: Id
  lessonId: Id
}

/**
 * Loads a lesson and the first page of its comments. Resolves when the lesson's request has ended, in any way, to the
 * server's message if it refuses the lesson.
 */
export async function fetchLesson({ courseId, lessonId }: LessonIds) {
  let refusal: string | undefined
  const onRefused = (message: string) => void (refusal = message)
  const lessonRequest = dispatchAndWait(
    Actions.course.fetchCourseLessonDetail({ lessonId, courseId, showLoading: false, onRefused }),
  )
  getStore()?.dispatch(
    Actions.comment.fetchCommentList({
      commentType: ECommentTypeData.lesson,
      outerId: lessonId,
      pageNo: 1,
      pageSize: PAGE_SIZE,
      orderBy: EOrderByTypeData.orderByTime,
      showLoading: true,
      softRefresh: true,
    }),
  )
  await lessonRequest
  return refusal
}
