import { useRef } from 'react'
import type { CommentRecord } from '@/api/answers/comment'
import { withoutLineBreaks } from '@/components/format/lineBreaks'
import { showCommentInput } from './CommentInput'
import { postComment, type CommentAddress } from './commentRequests'

interface Options {
  address: CommentAddress
  placeholder: string
  successText?: string
  onPosted?(commentInfo: CommentRecord): void
  /** By default each line break becomes a space. */
  keepsLineBreaks?: boolean
  androidOpenKeyboardAvoid?: boolean
}

/** Returns the function that opens the comment panel. An unsent text is kept for as long as the caller is mounted. */
export function useCommentInput() {
  const commentTxt = useRef('')

  return ({ address, placeholder, successText, onPosted, keepsLineBreaks, androidOpenKeyboardAvoid }: Options) =>
    showCommentInput(
      {
        placeholder,
        successText,
        post: () => postComment(address, commentTxt.current),
        postSuccessCallBack: onPosted,
        getCommentTxt: () => commentTxt.current,
        updateCommentTxt(text) {
          commentTxt.current = keepsLineBreaks ? text : withoutLineBreaks(text)
        },
      },
      androidOpenKeyboardAvoid,
    )
}
