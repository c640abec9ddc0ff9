/*
 * Draws a bar with a one-line box that looks like an input but only opens the comment panel, and
 * beside it optional buttons for the comments, a like and sharing. The bar keeps no text or counts
 * of its own: counts come in as props, and a posted comment goes out through `updateComment`. That
 * callback and `scrollToCommentSec` fall back to app-wide events, so a page may listen instead of
 * passing functions.
 */
import { DeviceEventEmitter, View, type StyleProp, type ViewStyle } from 'react-native'
import type { CommentRecord } from '@/api/answers/comment'
import type { Id } from '@/api/answers/common'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { addPadForiPhoneX } from '@/components/notchPadding'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { CommentType, LikeType } from '@/slices/commentKinds'
import { CommentCom } from './CommentCom'
import { Like } from './Like'
import { useCommentInput } from './useCommentInput'

interface Props {
  commentType: CommentType
  /**
   * What is commented on. It also gets the like, unless `parentCommentId` is set.
   */
  outerId: Id
  /** Above 0, the bar replies to this first-level comment and likes it. */
  parentCommentId?: number
  placeholder?: string
  /** Return false to keep the panel closed. */
  beforeShowCommentPanel?(): boolean
  /** Gets the posted comment. Without it, the event "updateComment" is emitted. */
  updateComment?(commentInfo: CommentRecord): void
  showCommentIcon?: boolean
  commentCount?: number
  /** Without it, the event "scrollToCommentSec" is emitted. */
  scrollToCommentSec?(): void
  showLikeIcon?: boolean
  /**
   * The kind of thing that is liked, so it has to match the id that the bar picks. Without it
   * there is no like button, even with `showLikeIcon` on.
   */
  likeType?: LikeType
  likeCount?: number
  isLike?: boolean
  showShareIcon?: boolean
  handleShare?(): unknown
  contentStyle?: StyleProp<ViewStyle>
  androidOpenKeyboardAvoid?: boolean
}

/** The comment bar. Put it after the page's list: it takes its own room, so the list needs no spacer. */
export function Comment({
  commentType,
  outerId,
  parentCommentId = 0,
  placeholder = '有何看法？展开讲讲',
  beforeShowCommentPanel = () => true,
  updateComment = () => DeviceEventEmitter.emit('updateComment'),
  showCommentIcon = true,
  commentCount,
  scrollToCommentSec = () => DeviceEventEmitter.emit('scrollToCommentSec'),
  showLikeIcon = true,
  likeType,
  likeCount,
  isLike,
  showShareIcon = false,
  handleShare,
  contentStyle,
  androidOpenKeyboardAvoid,
}: Props) {
  const openInput = useCommentInput()

  function write() {
    if (!beforeShowCommentPanel()) return
    const address = { commentType, outerId, parentCommentId }
    // The default `updateComment` ignores its argument, so listeners of the event learn that
    // something was posted, but not what.
    openInput({ address, placeholder, onPosted: updateComment, androidOpenKeyboardAvoid })
  }

  // A parent id of 0 is falsy, so the like falls back to the outer id: with `outerId` 70 and no
  // parent it goes to 70, with parent 5 it goes to 5.
  return (
    <View style={[styles.bar, contentStyle]}>
      <Touchable style={styles.box} onPress={write}>
        <Text numberOfLines={1} style={styles.placeholder}>
          {placeholder}
        </Text>
      </Touchable>
      {showCommentIcon && <CommentCom commentCount={commentCount} onPress={scrollToCommentSec} />}
      {showLikeIcon && likeType && (
        <Like likeType={likeType} outerId={parentCommentId || outerId} likeCount={likeCount} isLike={isLike} />
      )}
      {showShareIcon && (
        <BlockButton text="分享" btnCellStyle={styles.share} btnTextStyle={styles.shareText} onPress={handleShare} />
      )}
    </View>
  )
}

/**
 * Padding counts within a view's height, so the bar's height and bottom padding both go through
 * `addPadForiPhoneX` and should change together. The negative shadow offset casts the shadow
 * upwards, onto the list.
 */
const styles = StyleSheet.create({
  bar: {
    height: addPadForiPhoneX('120px'),
    flexDirection: 'row',
    alignItems: 'center',
    gap: '30px',
    paddingHorizontal: '30px',
    paddingBottom: addPadForiPhoneX(),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
    boxShadow: [{ offsetX: 0, offsetY: '-4px', blurRadius: '16px', color: Color._000_05 }],
  },
  box: {
    flex: 1,
    height: '72px',
    justifyContent: 'center',
    paddingHorizontal: '30px',
    borderRadius: '36px',
    backgroundColor: Color.page,
  },
  placeholder: { fontSize: '26px', color: Color.lightTextColor },
  share: { width: '150px', height: '72px', borderRadius: '36px', backgroundColor: Color._323232 },
  shareText: { fontSize: '28px', color: Color._fff },
})
