import { memo } from 'react'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'
import { CommentItem, type CommentItemProps } from './CommentItem'
import { useComment } from './useComments'

interface Props extends Omit<CommentItemProps, 'commentData'> {
  commentId: number
}

/**
 * The `CommentItem` of a stored first-level comment; nothing for an id without a record. A deletion and a new reply go
 * into the store, before `onDeleteComment` and `onAddComment` hear of them.
 */
export const CommentRow = memo(function CommentRow({ commentId, onDeleteComment, onAddComment, ...props }: Props) {
  const { commentType } = props
  const comment = useComment(commentType, commentId)
  const dispatch = useDispatch()
  if (!comment) return null

  return (
    <CommentItem
      {...props}
      commentData={comment}
      onDeleteComment={(deleted) => {
        dispatch(Actions.comment.commentListDelete({ commentType, outerId: deleted.outerId, commentId }))
        onDeleteComment?.(deleted)
      }}
      onAddComment={(replyData) => {
        dispatch(Actions.comment.commentReplyListAdd({ commentType, commentId, replyData }))
        onAddComment?.(replyData)
      }}
    />
  )
})
