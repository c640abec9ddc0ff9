/*
 * Lets a signed-in user comment on a community post under a name that is reserved on the server
 * while the input is open. Opening runs in a fixed order: check the sign-in, obtain the name,
 * check that the user is still on the same screen, then show the panel. The panel's page keeps the
 * typed text and calls back to `onPublish`, which posts it, raises the stored comment count and
 * informs the caller. A name that ends up without a comment is handed back, whether the user left
 * early or closed the panel.
 */
import { useState } from 'react'
import { View } from 'react-native'
import type { CommentRecord } from '@/api/answers/comment'
import type { NicknameAvatar } from '@/api/answers/community'
import { execApi, mainApi, unseen } from '@/api/client'
import { askToSignIn } from '@/api/feedback'
import { Color } from '@/components/Color'
import { isBlank } from '@/components/format/blank'
import { withoutLineBreaks } from '@/components/format/lineBreaks'
import { cutToLength } from '@/components/format/textCutting'
import { addPadForiPhoneX } from '@/components/notchPadding'
import { Avatar } from '@/components/pictures/Avatar'
import { PopupPanel } from '@/components/popups/PopupPanel'
import type { PanelPageProps } from '@/components/popups/SwitchPanel'
import { SwitchPanelHeader } from '@/components/popups/SwitchPanelHeader'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import { NavigationService } from '@/navigation/NavigationService'
import { whenClosed } from '@/overlays/FixedComponent'
import { Toast } from '@/overlays/Toast'
import { ECommentTypeData } from '@/slices/commentKinds'
import { addToCount } from '@/slices/counts'
import { Actions } from '@/store/actions'
import { isLogin } from '@/store/session'
import { getStore } from '@/store/store'
import { MAX_COMMENT_LENGTH, postComment, replyIdsFor, replyPlaceholder } from './commentRequests'

const commentType = ECommentTypeData.community

/**
 * `communityId` is the post, also when a comment below it is answered. `replyIdsFor` turns the two
 * ids of `commentData` into the address: 0 and 0 stay 0 and 0, which makes a first-level comment.
 */
export interface CommunityReply {
  communityId: number
  /** What is answered. Both ids are 0 for the post itself. */
  commentData: { commentId: number; parentCommentId: number; replyCommentName?: string }
  /**
   * Called only if the response contains the new comment. A post can succeed without it, and then
   * the count and the toast are the only signs.
   */
  onPublishSuccess?(published: { communityId: number; commentInfo: CommentRecord }): void
}

/**
 * Opens the input for a comment in the community, under the anonymous name that the server hands out for the post.
 * Resolves once it is open, or the user has gone to another screen.
 */
export async function showCommunityCommentInput(reply: CommunityReply, knownIdentity?: NicknameAvatar) {
  // Comes before the request for a name, so a visitor reserves none.
  if (!isLogin()) return void askToSignIn()
  const { communityId, commentData, onPublishSuccess } = reply
  const params = { communityId }
  const handBackName = () => execApi(mainApi.comment.free_nickname, { params, ...unseen })
  // Has to be taken before the wait for the name below, because it records the screen from which
  // the input was asked for.
  const isStillHere = NavigationService.rememberScreen()
  // A name that the caller already holds saves the request. From here on it is treated like a
  // fetched one, including being handed back.
  const identity =
    knownIdentity ?? (await execApi(mainApi.comment.get_nickname, { params, showLogin: true }))?.nicknameAvatar
  // Without an identity there is nothing to hand back, so this simply stops.
  if (!identity) return
  // The user moved on while the name was being fetched. Opening the panel now would put it over
  // another screen, so the name is released instead.
  if (!isStillHere()) return void handBackName()

  // Shared by `onPublish`, which sets it, and the `whenClosed` handler, which reads it to decide
  // about the name.
  let isPublished = false
  async function onPublish(text: string) {
    // `false` means that the text was blank or the post failed. Returning it keeps the panel open
    // with its text.
    const posted = await postComment({ commentType, outerId: communityId, ...replyIdsFor(commentData) }, text)
    if (!posted) return false
    // Must be set before `true` is returned: that result closes the panel, and the handler below
    // would otherwise release a name that is in use.
    isPublished = true
    raiseCommentCount(communityId)
    Toast.show({ message: '评论成功' })
    if (posted.commentInfo) onPublishSuccess?.({ communityId, commentInfo: posted.commentInfo })
    return true
  }

  const panel = PopupPanel.show({
    routes: { CommunityCommentInput },
    initRouteParams: { ...identity, placeholder: replyPlaceholder(commentData.replyCommentName), onPublish },
    style: styles.panel,
    overlayStyle: styles.overlay,
    enableKeyboardAvoid: true,
    enableOverlayClose: true,
  })
  // Not awaited, so `showCommunityCommentInput` resolves while the panel is still open.
  whenClosed(panel).then(() => {
    // A name that has been used stays with its comment.
    if (!isPublished) handBackName()
  })
}

/**
 * Reads the count from the store at the time of posting, not when the input was opened, so changes
 * made in between are kept. `getStore` may give nothing, in which case no count is written.
 */
function raiseCommentCount(communityId: number) {
  const store = getStore()
  const counters = store?.getState().community.commentObject?.community[communityId]
  const objs = { [communityId]: { communityId, commentCount: addToCount(counters?.commentCount, 1) } }
  store?.dispatch(Actions.community.setCommentObject({ commentType, objs }))
}

interface Params extends NicknameAvatar {
  placeholder: string
  onPublish(text: string): Promise<boolean>
}

function CommunityCommentInput({ nav }: PanelPageProps<Params>) {
  const { avatar, nickname, placeholder, onPublish } = nav.params
  const [text, setText] = useState('')

  async function publish() {
    // The field accepts more than the maximum and the surplus is cut here. With 141 units typed,
    // the counter shows 141/140 in the warning colour and the first 140 are posted.
    if (await onPublish(cutToLength(text, MAX_COMMENT_LENGTH))) nav.close()
  }

  const title = (
    <View style={styles.identity}>
      <Avatar imgUri={avatar} avatarSize="48px" />
      <Text numberOfLines={1} style={styles.nickname}>
        {nickname}
      </Text>
    </View>
  )
  // Blank text merely leaves the button without its highlight. A press still goes through to
  // `postComment`, which explains in a toast why nothing is sent.
  const rightBtn = { text: '发布', textStyle: !isBlank(text) && styles.ready, onPress: publish }

  return (
    <>
      <SwitchPanelHeader isFirst leftBtn={nav.close} headerStyle={styles.header} navOptions={{ title, rightBtn }} />
      <View style={styles.box}>
        <TextInput
          multiline
          autoFocus
          value={text}
          placeholder={placeholder}
          style={styles.input}
          onChangeText={(typed) => setText(withoutLineBreaks(typed))}
        />
      </View>
      <Text style={styles.counter}>
        <Text style={text.length > MAX_COMMENT_LENGTH && styles.tooLong}>{text.length}</Text>/{MAX_COMMENT_LENGTH}
      </Text>
    </>
  )
}

// The page draws its own `SwitchPanelHeader`, since the title is built from the avatar and the
// name in its params.
CommunityCommentInput.navOptions = { header: false }

const styles = StyleSheet.create({
  overlay: { backgroundColor: Color._000_10 },
  panel: { minHeight: '236px', paddingBottom: addPadForiPhoneX(), backgroundColor: Color._f5f5f5 },
  header: { borderBottomWidth: 0, backgroundColor: 'transparent' },
  identity: { maxWidth: '460px', flexDirection: 'row', alignItems: 'center', gap: '12px' },
  nickname: { flexShrink: 1, fontSize: '28px', fontWeight: 'bold', color: Color.defaultTextColor },
  ready: { color: Color.gold },
  box: { flexDirection: 'row', marginHorizontal: '30px' },
  input: {
    height: '180px',
    padding: '20px',
    borderRadius: '12px',
    fontSize: '28px',
    lineHeight: '40px',
    textAlignVertical: 'top',
  },
  counter: {
    paddingHorizontal: '30px',
    paddingVertical: '14px',
    fontSize: '22px',
    textAlign: 'right',
    color: Color._999,
  },
  tooLong: { color: '#FF4100' },
})
