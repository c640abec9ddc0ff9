import { useRef, useState } from 'react'
import type { TextInputInstance } from 'react-native'
import type { CommentRecord, PostedComment } from '@/api/answers/comment'
import { askToSignIn } from '@/api/feedback'
import { Color } from '@/components/Color'
import { isBlank } from '@/components/format/blank'
import { cutToLength } from '@/components/format/textCutting'
import { BLUR_TIME, CountedTextInput } from '@/components/inputs/CountedTextInput'
import { PopupPanel } from '@/components/popups/PopupPanel'
import type { PanelPageProps } from '@/components/popups/SwitchPanel'
import { SwitchPanelHeader } from '@/components/popups/SwitchPanelHeader'
import { StyleSheet } from '@/components/StyleSheet'
import { Toast } from '@/overlays/Toast'
import { timeout } from '@/platform/timing'
import { isLogin } from '@/store/session'
import { MAX_COMMENT_LENGTH } from './commentRequests'

/** The caller owns the unsent text, so that it outlives the panel. */
interface CommentInputParams {
  placeholder?: string
  /** Sends the unsent text. Resolves to false after a failure. */
  post(): Promise<PostedComment | boolean>
  /** The toast after a success: "评论成功" by default. */
  successText?: string
  postSuccessCallBack?(commentInfo: CommentRecord): void
  getCommentTxt?(): string
  updateCommentTxt(text: string): void
}

/** The panel page on which a comment is written. */
function CommentInput({ nav }: PanelPageProps<CommentInputParams>) {
  const { placeholder, post, successText, postSuccessCallBack, getCommentTxt, updateCommentTxt } = nav.params
  const [text, setText] = useState(() => getCommentTxt?.() ?? '')
  const input = useRef<TextInputInstance>(null)

  function changeText(typed: string) {
    setText(typed)
    updateCommentTxt(cutToLength(typed, MAX_COMMENT_LENGTH))
  }

  async function publish() {
    input.current?.blur()
    await timeout(BLUR_TIME)
    const result = await post()
    if (!result) return

    Toast.show({ message: successText ?? '评论成功' })
    nav.close()
    if (result !== true && result.commentInfo) postSuccessCallBack?.(result.commentInfo)
    updateCommentTxt('')
  }

  const rightBtn = { text: '发布', textStyle: !isBlank(text) && styles.ready, onPress: publish }
  return (
    <>
      <SwitchPanelHeader isFirst leftBtn={nav.close} navOptions={{ rightBtn }} />
      <CountedTextInput
        ref={input}
        multiline
        autoFocus
        value={text}
        maxLength={MAX_COMMENT_LENGTH}
        enableFloatView={{ hideFinishButton: true }}
        placeholder={placeholder}
        style={styles.input}
        onChangeText={changeText}
      />
    </>
  )
}

CommentInput.navOptions = { header: false }

/** Opens the comment panel, or the sign-in for a visitor. Most callers need only `useCommentInput`. */
export function showCommentInput(params: CommentInputParams, androidOpenKeyboardAvoid?: boolean) {
  if (!isLogin()) return void askToSignIn()
  PopupPanel.show({
    routes: { CommentInput },
    initRouteParams: params,
    style: styles.panel,
    enableKeyboardAvoid: true,
    enableOverlayClose: true,
    androidOpenKeyboardAvoid,
  })
}

const styles = StyleSheet.create({
  panel: { height: '412px' },
  ready: { color: Color.gold },
  // The margin is the room of the counted bar.
  input: { height: 'auto', marginBottom: '88px', padding: '30px', lineHeight: '44px', textAlignVertical: 'top' },
})
