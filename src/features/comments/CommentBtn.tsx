/*
 * Offers two ways into the same community comment input: a small icon with a count, and a wide bar
 * with an avatar. Both gather the props they do not use themselves into `reply` and pass it to
 * `showCommunityCommentInput`. The small button reads its count from the store, while the bar
 * fetches the name and avatar under which the user will comment and passes them along too.
 */
import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import type { NicknameAvatar } from '@/api/answers/community'
import { execApi, mainApi } from '@/api/client'
import defaultAvatar from '@/assets/community/avatar.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Avatar } from '@/components/pictures/Avatar'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ECommentTypeData, ELikeType } from '@/slices/commentKinds'
import { useStore } from '@/store/hooks'
import { showCommunityCommentInput, type CommunityReply } from './CommunityCommentInput'
import { ILike } from './ILike'

/**
 * The keys of this object are the values that `commentStyle` accepts, so a further style has to be
 * added here and in the choice that `CommentBtn` makes.
 */
export const ECommentStyle = { smallBtn: 'smallBtn', inputBtn: 'inputBtn' } as const

interface Props extends CommunityReply {
  commentStyle?: keyof typeof ECommentStyle
  /** Runs before the small button opens the input. */
  onCommentPress?(): void
  placeholder?: string
  /** The bar carries the like button of the comment that it answers. */
  showLike?: boolean
  style?: StyleProp<ViewStyle>
}

/**
 * The community's way to comment: an icon with the post's count, or a bar for the bottom of a screen. To open the
 * input from anything else, call `showCommunityCommentInput`.
 */
export function CommentBtn({ commentStyle = ECommentStyle.smallBtn, ...props }: Props) {
  // The anonymous name belongs to one post.
  return commentStyle === ECommentStyle.inputBtn ? (
    <InputBar key={props.communityId} {...props} />
  ) : (
    <SmallButton {...props} />
  )
}

/**
 * A prop meant for the button alone must be taken out in this parameter list; otherwise it travels
 * on to the input within `reply`.
 */
function SmallButton({ onCommentPress, style, ...reply }: Props) {
  // Undefined as long as the store holds no such post.
  const count = useStore(({ community }) => community.commentObject?.community[reply.communityId]?.commentCount)

  function press() {
    // Its result is ignored, so unlike a guard it cannot keep the input closed.
    onCommentPress?.()
    return showCommunityCommentInput(reply)
  }

  // A count of 0 and an unknown count look alike: both show the word instead of a number, and the
  // label reads 0. A count of 12 shows as 12.
  return (
    <Touchable aria-label={`评论 ${count ?? 0}`} hitSlop={slop(30)} style={[styles.small, style]} onPress={press}>
      <Icon name="comment" size={styles.icon} />
      <Text style={styles.count}>{count || '评论'}</Text>
    </Touchable>
  )
}

function InputBar({ placeholder = '有何看法？展开讲讲', showLike = false, style, ...reply }: Props) {
  const { communityId, commentData } = reply
  // Undefined until the answer is there, and also when the answer has no identity. The bar then
  // shows the default avatar, and a press opens the input without an identity.
  const [identity, setIdentity] = useState<NicknameAvatar>()

  // The bar is keyed by post, so another post starts with a fresh state. An answer that comes late
  // for the former post reaches only the unmounted bar and cannot show the wrong name.
  useEffect(() => {
    execApi(mainApi.comment.get_community_nickname_avatar, { params: { communityId } }).then((data) =>
      setIdentity(data?.nicknameAvatar ?? undefined),
    )
  }, [communityId])

  // The like goes to the comment in `commentData`, not to the post, although both ids are at hand.
  return (
    <View style={[styles.bar, style]}>
      {identity?.avatar ? (
        <Avatar imgUri={identity.avatar} avatarSize="72px" />
      ) : (
        <Image source={defaultAvatar} style={styles.avatar} />
      )}
      <BlockButton
        text={placeholder}
        btnCellStyle={styles.pill}
        btnTextStyle={styles.placeholder}
        onPress={() => showCommunityCommentInput(reply, identity)}
      />
      {showLike && (
        <ILike
          likeType={ELikeType.communityComment}
          commentType={ECommentTypeData.community}
          outerId={commentData.commentId}
        />
      )}
    </View>
  )
}

/**
 * The inset is a number, so the padding has to pass through `px` before the two are added: '20px'
 * + 34 would only join them to the text "20px34". The small count is pulled up by its negative
 * margin, to sit at the icon's upper corner.
 */
const styles = StyleSheet.create({
  small: { flexDirection: 'row', alignItems: 'flex-start' },
  icon: { width: '40px', height: '40px' },
  count: { marginTop: '-6px', marginLeft: '6px', fontSize: '18px', color: Color.lightTextColor },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '20px',
    paddingTop: '20px',
    paddingHorizontal: '30px',
    paddingBottom: px(20) + BOTTOM_INSET,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  avatar: { width: '72px', height: '72px' },
  pill: {
    flex: 1,
    height: '72px',
    justifyContent: 'flex-start',
    paddingHorizontal: '30px',
    borderRadius: '36px',
    backgroundColor: Color.page,
  },
  placeholder: { fontSize: '26px', fontWeight: '400', color: Color.lightTextColor },
})
