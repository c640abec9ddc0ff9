import type { CommentType } from '@/slices/commentKinds'
import type { RedDots, Switches } from '@/slices/message'

/** A notice from the platform. */
export interface Message {
  readonly msgId: number
  /** In seconds. */
  readonly time: number
  /** Its kind, which decides what it opens. */
  readonly typeStatus?: string
  readonly messageTitle?: string
  readonly picUrl?: string
  /** A summary. */
  readonly content?: string
  /** The link that an activity or the welcome message opens. */
  readonly jumpUrl?: string
}

export interface FullMessage {
  readonly title?: string
  readonly time?: number
  /** HTML. */
  readonly content?: string
  readonly picUrl?: string
}

export interface ReceivedComment {
  readonly commentId: number
  /** 0 for a first-level comment. */
  readonly parentCommentId?: number
  readonly commentType?: CommentType
  readonly outerId: number
  readonly commentContent?: string
  readonly commentDelete?: boolean
}

/** The article, topic, course or post on which somebody has reacted. */
export interface RelatedContent {
  readonly relativeId: number
  readonly relativeType: CommentType
  readonly relativeTitle?: string
  readonly relativeDelete?: boolean
  /** A lesson of the business school. */
  readonly isAgentCourse?: boolean
  /** The user's own comment, which was answered or liked. */
  readonly commentInfo?: {
    readonly content?: string
    readonly commentDelete?: boolean
    readonly replyUserName?: string
  }
}

/** A comment or a like that the user has received. */
export interface Reaction extends Partial<Pick<Message, 'msgId'>> {
  /** In seconds. */
  readonly time: number
  readonly userInfo?: {
    readonly nickname?: string
    readonly avatar?: string
    readonly briefIntro?: string
    readonly isMaster?: boolean
    readonly isLCS?: boolean
  }
  readonly commentInfo?: ReceivedComment
  /** What was liked. */
  readonly commentLikeStatus?: string
  readonly relativeInfo?: RelatedContent
}

export interface MessageAnswers {
  'message/get_system_list': { msgList?: readonly Message[] }
  'message/get_service_list': { msgList?: readonly Message[] }
  'message/get_ca_list': { msgList?: readonly Reaction[] }
  'message/detail': { detail?: FullMessage }
  'message/get_red_dot_status': { statusList: RedDots }
  'message/get_msg_config': { cfgList: Switches; isOpenWxPush: boolean }
}
