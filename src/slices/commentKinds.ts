/** What can be commented on. The comment slices keep each kind under its key; the server knows it by its value. */
export const ECommentTypeData = {
  article: 'ARTICLE',
  topic: 'TOPIC',
  lesson: 'LESSON',
  microCourse: 'MICRO_COURSE',
  quota: 'QUOTA',
  morningPaper: 'MORNING_PAPER',
  marketReview: 'MARKET_REVIEW',
  bedtimeClass: 'BEDTIME_CLASS',
  community: 'COMMUNITY',
} as const

export type CommentKey = keyof typeof ECommentTypeData
export type CommentType = (typeof ECommentTypeData)[CommentKey]

export const ECommentTypeKeyData = {
  ARTICLE: 'article',
  TOPIC: 'topic',
  LESSON: 'lesson',
  MICRO_COURSE: 'microCourse',
  QUOTA: 'quota',
  MORNING_PAPER: 'morningPaper',
  MARKET_REVIEW: 'marketReview',
  BEDTIME_CLASS: 'bedtimeClass',
  COMMUNITY: 'community',
} as const satisfies Record<CommentType, CommentKey>

const keys = new Map<string | undefined, CommentKey>(Object.entries(ECommentTypeKeyData))

/** The key of a comment kind; undefined for an unknown value, which a link may contain. */
export function getKey(commentType: CommentType): CommentKey
export function getKey(commentType: string | undefined): CommentKey | undefined
export function getKey(commentType: string | undefined) {
  return keys.get(commentType)
}

export const EOrderByTypeData = { orderByTime: 'ORDER_BY_TIME', orderByLike: 'ORDER_BY_LIKE' } as const

export type CommentOrder = (typeof EOrderByTypeData)[keyof typeof EOrderByTypeData]

/** What can be liked. Mind that `topic` and `lesson` are likes of comments, and `topicComment` is one of the topic. */
export const ELikeType = {
  quota: 'LIKE_TYPE_QA',
  article: 'LIKE_TYPE_ARTICLE',
  articleComment: 'LIKE_TYPE_ARTICLE_COMMENT',
  topic: 'LIKE_TYPE_TOPIC_COMMENT',
  topicComment: 'LIKE_TYPE_TOPIC',
  lesson: 'LIKE_TYPE_LESSON_COMMENT',
  quotaComment: 'LIKE_TYPE_QUOTA_COMMENT',
  morningPaper: 'LIKE_TYPE_MORNING_PAPER',
  morningPaperComment: 'LIKE_TYPE_MORNING_PAPER_COMMENT',
  bedtimeClass: 'LIKE_TYPE_BEDTIME_CLASS',
  bedtimeClassComment: 'LIKE_TYPE_BEDTIME_CLASS_COMMENT',
  marketReview: 'LIKE_TYPE_MARKET_REVIEW',
  marketReviewComment: 'LIKE_TYPE_MARKET_REVIEW_COMMENT',
  community: 'LIKE_TYPE_COMMUNITY',
  communityComment: 'LIKE_TYPE_COMMUNITY_COMMENT',
} as const

export type LikeType = (typeof ELikeType)[keyof typeof ELikeType]
