import type { CommentType, LikeType } from '@/slices/commentKinds'

/** In the community this is the writer's anonymous identity. */
export interface Commenter {
  readonly uid: string
  readonly nickname: string
  readonly avatar?: string
  readonly isMaster?: boolean
  readonly isLCS?: boolean
  readonly briefIntro?: string
}

/** A first-level comment or a reply. */
export interface CommentRecord {
  readonly commentId: number
  readonly commentType: CommentType
  /** The id of what is commented on. */
  readonly outerId: number
  /** The first-level comment that a reply belongs to; 0 for that comment itself. */
  readonly parentCommentId: number
  readonly content: string
  readonly createTime: number
  readonly userInfo: Commenter
  /** Who is answered, in a reply to a reply. */
  readonly replyUserInfo?: Pick<Commenter, 'uid' | 'nickname'>
  readonly likeType: LikeType
  readonly likeCount: number
  readonly isLike: boolean
  readonly replyCount?: number
  /** The first few replies. */
  readonly replyList?: readonly CommentRecord[]
  readonly imageList?: readonly string[]
  /** Pinned to the top. */
  readonly selection?: boolean
  readonly isHot?: boolean
  /** The writer's line of business, in the community. */
  readonly tagName?: string
}

export interface CommentCounts {
  /** The first-level comments. */
  readonly total?: number
  /** The comments with their replies. */
  readonly commentCount?: number
  readonly canComment?: boolean
  /** The author of what is commented on. */
  readonly authorUid?: string
}

export interface PostedComment {
  readonly commentInfo?: CommentRecord
}

export interface CommentAnswers {
  'comment/comment_add': PostedComment
  'comment/comment_list': CommentCounts & { commentList?: readonly CommentRecord[] }
  'comment/reply_comment_list': {
    commentInfo?: CommentRecord
    replyList?: readonly CommentRecord[]
    total?: number
    authorUid?: string
  }
  'comment/course_selection_comment_list': { commentList?: readonly CommentRecord[] }
}
