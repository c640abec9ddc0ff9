// The screens that the parts of a moment open.
import type { Moment } from '@/api/answers/home'
import { NavigationService } from '@/navigation/NavigationService'
import { ECommentTypeData } from '@/slices/commentKinds'
import { momentIdOf } from '@/slices/home'

export const openArticle = ({ momentId }: Moment) => NavigationService.push('ArticleDetail', { articleId: momentId })

export const openAnswer = ({ momentId }: Moment) => NavigationService.navigate('QaDetail', { quotaId: momentId })

/**
 * Just the exact type `MICRO_COURSE` opens `MicroCourse`; a moment of another type falls through
 * to `CourseDetail`. Both screens get the moment's id as `courseId`.
 */
export const openCourse = ({ type, momentId }: Moment) =>
  NavigationService.push(type === 'MICRO_COURSE' ? 'MicroCourse' : 'CourseDetail', { courseId: momentId })

/**
 * The topic's id is in `extendId`, not in `momentId`. A moment without one does nothing when
 * pressed.
 */
export function openTopic({ extendId: topicId }: Moment) {
  if (topicId !== undefined) NavigationService.navigate('TopicDetail', { topicId })
}

export const openReplies = (moment: Moment) =>
  NavigationService.navigate('ReplyCommentList', {
    commentId: momentIdOf(moment),
    commentType: ECommentTypeData.topic,
    outerId: moment.extendId,
  })
