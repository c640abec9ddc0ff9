import { useRef } from 'react'
import type { CommentRecord } from '@/api/answers/comment'
import { withoutLineBreaks } from '@/components/format/lineBreaks'
import { getUid } from '@/store/session'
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

/** Returns the function that opens the comment panel. An unsent text waits for its writer while the caller is mounted. */
export function useCommentInput() {
  const texts = useRef<Record<string, string>>({})

  return function openInput(options: Options) {
    const { address, placeholder, successText, onPosted, keepsLineBreaks, androidOpenKeyboardAvoid } = options
    const writer = getUid()
    showCommentInput(
      {
        placeholder,
        successText,
        post: () => postComment(address, texts.current[writer] ?? ''),
        postSuccessCallBack: onPosted,
        getCommentTxt: () => texts.current[writer] ?? '',
        updateCommentTxt(text) {
          texts.current[writer] = keepsLineBreaks ? text : withoutLineBreaks(text)
        },
      },
      androidOpenKeyboardAvoid,
    )
  }
}
