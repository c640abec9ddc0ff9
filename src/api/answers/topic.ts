import type { CommentRecord } from './comment'
import type { Course } from './course'
import type { Question } from './question'

export interface TopicOption {
  readonly id: number
  readonly optionName: string
  /** Its share of the votes, in per cent. */
  readonly ratioE2: number
  readonly isSelected?: boolean
}

/** The current result of the vote on a topic. */
export interface Poll {
  readonly options?: readonly TopicOption[]
  readonly partakeNum?: number
  readonly voteExpired?: boolean
  /** The experts who chose as the user did: how many, and the pictures of a few. */
  readonly agreedMasterNum?: number
  readonly avatarUrls?: readonly string[]
}

/** A question with two options, which people vote on and discuss. */
export interface Topic extends Poll {
  readonly topicId: number
  readonly title: string
  readonly desc?: string
  readonly imageUrl?: string
  readonly commentCount?: number
}

export interface Discussion {
  readonly hottestComments?: readonly CommentRecord[]
  readonly newestComments?: readonly CommentRecord[]
}

export interface RelatedArticle {
  readonly articleId: number
  readonly title: string
  /** The author's picture and name. */
  readonly Avatar?: string
  readonly showName?: string
}

export interface RelatedCourse extends Course {
  /** Above 0 when one lesson of the course is meant. */
  readonly lessonId?: number
}

/** What a topic's page shows beside the topic and its discussion. */
export interface TopicExtras {
  readonly canComment?: boolean
  readonly commentCount?: number
  readonly quotaList?: readonly Question[]
  readonly articles?: readonly RelatedArticle[]
  readonly courses?: readonly RelatedCourse[]
}

export interface TopicAnswers {
  'topic/list': { topics?: readonly (Topic & Discussion)[] }
  'topic/detail': Discussion & TopicExtras & { detail?: Topic }
  'topic/vote': Poll
}
