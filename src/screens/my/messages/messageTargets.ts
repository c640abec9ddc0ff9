// What a message, a received comment and the content that it belongs to open.
import type { Message, ReceivedComment, RelatedContent } from '@/api/answers/message'
import { isAppLink } from '@/navigation/linkFormat'
import { NavigationService } from '@/navigation/NavigationService'
import { handleNotificationUri } from '@/navigation/openLink'

function openLink(link: string | undefined, title: string | undefined) {
  if (isAppLink(link)) handleNotificationUri(link)
  else if (link) NavigationService.navigate('WebView', { source: { uri: link }, headerProps: { title } })
}

export function openMessage({ typeStatus, jumpUrl, messageTitle, msgId }: Message) {
  switch (typeStatus) {
    case 'SYSTEM_ACTIVITY':
      return openLink(jumpUrl, messageTitle)
    case 'SYSTEM_WELCOME_NEW':
      return openLink(jumpUrl, 'Varnolo功能介绍与使用指南')
    case 'SYSTEM_COUPON_EXPIRES':
    case 'SYSTEM_COUPON_ARRIVAL':
    case 'SYSTEM_EAVESDROP_ARRIVAL':
    case 'SYSTEM_QUESTION_UNUSED':
      return NavigationService.navigate('MyCoupon')
    default:
      return NavigationService.navigate('MessageDetail', { messageTitle, msgId })
  }
}

export function openContent({ relativeType, relativeId: id, isAgentCourse }: RelatedContent) {
  switch (relativeType) {
    case 'ARTICLE':
      return NavigationService.navigate('ArticleDetail', { articleId: id })
    case 'QUOTA':
      return NavigationService.navigate('QaDetail', { quotaId: id })
    case 'TOPIC':
      return NavigationService.navigate('TopicDetail', { topicId: id })
    case 'MICRO_COURSE':
      return NavigationService.navigate('MicroCourse', { courseId: id })
    case 'LESSON':
      return NavigationService.navigate(isAgentCourse ? 'KezCoursePlay' : 'CourseDetail', { courseId: id })
    case 'MORNING_PAPER':
      return NavigationService.navigate('MorningPage', { morningPaperId: id })
    case 'MARKET_REVIEW':
      return NavigationService.navigate('MarketReview', { marketReviewId: id })
    case 'BEDTIME_CLASS':
      return NavigationService.navigate('BedtimeClass', { bedtimeClassId: id })
    case 'COMMUNITY':
      return NavigationService.navigate('CommunityDetail', { communityId: id })
  }
}

/** Opens the thread of a reply, with that reply at the top. A first-level comment has none. */
export function openThread({ commentType = 'TOPIC', outerId, commentId, parentCommentId }: ReceivedComment) {
  if (!parentCommentId) return
  const thread = { commentId: parentCommentId, stickCommentId: commentId, highlightCommentId: commentId }
  if (commentType === 'COMMUNITY') {
    return NavigationService.navigate('CommunityComment', { ...thread, communityId: outerId })
  }
  const showLike = commentType !== 'LESSON' && commentType !== 'MICRO_COURSE'
  NavigationService.navigate('ReplyCommentList', { ...thread, commentType, showLike })
}
