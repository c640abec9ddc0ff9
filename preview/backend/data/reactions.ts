// The comments and likes in a person's inbox. They name real sample records, so that each can be opened and answered.
import type { Reaction, RelatedContent } from '@/api/answers/message'
import type { CommentType } from '@/slices/commentKinds'
import { hoursAgo, pick, times } from '../samples'
import { articles } from './articles'
import { bedtimeLessons } from './bedtimeClass'
import { commentFor, commentsOn } from './comments'
import { posts } from './community'
import { courseOf } from './courses'
import { papers } from './home'
import { questions } from './questions'
import { topics } from './topics'

interface Subject extends RelatedContent {
  /** The kind of a like on a comment there, and of one on the content itself. */
  readonly likes: readonly [onComment: string, onContent?: string]
}

function subjects(): Subject[] {
  const subject = (relativeType: CommentType, relativeId: number, title = '', ...likes: Subject['likes']) => ({
    relativeType,
    relativeId,
    relativeTitle: title,
    likes,
  })
  const course = (type: CommentType, id: number) => subject(type, id, courseOf(id)?.card.title, 'LESSON_COMMENT_LIKE')
  const article = pick(articles(), 0)
  const topic = pick(topics(), 0)
  const question = pick(questions(), 0)
  const post = pick(posts(), 2)
  const lesson = pick(bedtimeLessons, 0)
  const { morningPaper: paper, marketReview: review } = papers()

  return [
    subject('ARTICLE', article.articleId, article.title, 'ARTICLE_COMMENT_LIKE', 'ARTICLE_LIKE'),
    subject('TOPIC', topic.topicId, topic.title, 'TOPIC_COMMENT_LIKE'),
    subject('COMMUNITY', post.communityId, post.content, 'COMMUNITY_COMMENT_LIKE', 'COMMUNITY_LIKE'),
    subject('QUOTA', question.quotaId, question.title, 'QUOTA_COMMENT_LIKE', 'QUOTA_LIKE'),
    course('LESSON', 102),
    { ...course('LESSON', 303), isAgentCourse: true },
    course('MICRO_COURSE', 203),
    subject('MORNING_PAPER', paper?.morningPaperId ?? 0, paper?.title, 'MORNING_PAPER_COMMENT_LIKE'),
    subject('MARKET_REVIEW', review?.marketReviewId ?? 0, review?.title, 'MARKET_REVIEW_COMMENT_LIKE'),
    subject('BEDTIME_CLASS', lesson.bedtimeClassId, lesson.title, 'BEDTIME_CLASS_COMMENT_LIKE'),
  ]
}

/** A first-level comment, or a reply to the user's own one. Some are deleted, or on deleted content. */
function reactionAt(index: number, isReply: boolean): Reaction[] {
  const { likes, ...content } = pick(subjects(), index)
  const comments = commentsOn(content.relativeType, content.relativeId)
  const sample = comments.filter(({ parentCommentId }) => parentCommentId > 0 === isReply).at(index % 3)
  if (!sample) return []

  const { commentId, parentCommentId, commentType, outerId } = sample
  const parent = comments.find((other) => other.commentId === parentCommentId)
  const commentDelete = index % 9 === 4
  const reaction: Reaction = {
    time: hoursAgo(0.4 + index * index * 0.8),
    userInfo: commentFor(sample).userInfo,
    commentInfo: { commentId, parentCommentId, commentType, outerId, commentContent: sample.content, commentDelete },
    relativeInfo: {
      ...content,
      relativeDelete: index % 8 === 5,
      commentInfo: parent && {
        content: parent.content,
        commentDelete: index % 7 === 6,
        replyUserName: sample.answered && commentFor(parent).userInfo.nickname,
      },
    },
  }
  return [reaction]
}

/** Only an article, an answer or a post can be the user's own, and get a first-level comment or a like itself. */
const likeOnContentAt = (index: number) => (index >= subjects().length ? pick(subjects(), index).likes[1] : undefined)

export const receivedComments = () => times(24, (index) => reactionAt(index, !likeOnContentAt(index))).flat()

export const receivedLikes = () =>
  times(16, (index) => {
    const onContent = likeOnContentAt(index)
    return reactionAt(index, !onContent).map((reaction) => ({
      ...reaction,
      commentLikeStatus: onContent ?? pick(subjects(), index).likes[0],
      commentInfo: onContent ? undefined : reaction.commentInfo,
    }))
  }).flat()
