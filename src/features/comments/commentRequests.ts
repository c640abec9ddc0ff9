// Posting and deleting a comment, wherever it is shown.
import type { CommentRecord, PostedComment } from '@/api/answers/comment'
import type { Id } from '@/api/answers/common'
import { callApiBase, mainApi, submitApi } from '@/api/client'
import { isBlank } from '@/components/format/blank'
import { Toast } from '@/overlays/Toast'
import type { Target } from '@/slices/comment'
import type { CommentType } from '@/slices/commentKinds'

/** In UTF-16 units. */
export const MAX_COMMENT_LENGTH = 140

/** Where a new comment goes. */
export interface CommentAddress extends Target {
  parentCommentId?: Id
  replyCommentId?: Id
}

export const replyPlaceholder = (nickname?: string) => `回复：${nickname ?? ''}`

/** Every reply hangs under its first-level comment. `replyCommentId` names the reply that it answers, if any. */
export function replyIdsFor({ commentId, parentCommentId }: Pick<CommentRecord, 'commentId' | 'parentCommentId'>) {
  if (parentCommentId) return { parentCommentId, replyCommentId: commentId }
  return { parentCommentId: commentId, replyCommentId: 0 }
}

/** Resolves to the response's data (maybe empty), or to false once the user has been told what is wrong. */
export async function postComment(address: CommentAddress, text: string): Promise<PostedComment | false> {
  if (isBlank(text)) {
    Toast.show({ message: '未输入评论内容, 不能发表' })
    return false
  }
  const params = { ...address, content: text.trim() }
  const call = { params, showLoading: true, showToast: true, showLogin: true }
  const { data: body } = await callApiBase(mainApi.comment.comment_add, call)
  return body?.code === 0 && (body.data ?? {})
}

/** Resolves to whether the comment was deleted. */
export async function deleteComment(commentType: CommentType, commentId: Id) {
  const call = { params: { commentType, commentId }, showLoading: false }
  const isDeleted = await submitApi(mainApi.comment.comment_delete, call)
  if (isDeleted) Toast.show({ message: '删除成功' })
  return isDeleted
}
