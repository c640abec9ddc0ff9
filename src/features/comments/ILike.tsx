/*
 * Renders a like button whose state comes from the store rather than from its parent. `likeType`
 * and `outerId` serve twice: they find the record to show, and they tell `toggleLike` what to
 * like. A press sends the current state along and changes nothing locally; the button looks
 * different once the store's record does.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import { stats, type EventId } from '@/api/analytics'
import type { Id } from '@/api/answers/common'
import { Color } from '@/components/Color'
import Icon, { type IconSize } from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ECommentTypeKeyData, ELikeType, type CommentType, type LikeType } from '@/slices/commentKinds'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { likeLabel, toggleLike } from './likes'

/** On which side of the count the icon is placed. */
export const ELikeStyle = { left: 'left', right: 'right' } as const

interface Props {
  /**
   * Also selects the branch of the store: the community post type is looked up apart from all the
   * others.
   */
  likeType: LikeType
  outerId: Id
  /** Among which comments the item is kept. */
  commentType: CommentType
  /**
   * Sets the direction of the row together with default sizes and margins; the left side is used
   * if it is omitted.
   */
  likeStyle?: keyof typeof ELikeStyle
  likeIconName?: IconName
  likeActiveIconName?: IconName
  /**
   * Replaces the icon size that belongs to the chosen side.
   */
  likeIconSize?: IconSize
  defaultTintColor?: string
  activeTintColor?: string
  style?: StyleProp<ViewStyle>
  optionTxt?: StyleProp<TextStyle>
  /** The analytics event of a press, and its labels. */
  EEventKey?: EventId
  EEventObj?: Record<string, string>
}

/** The like button of a post or a comment. It changes only once the server has taken the like. */
export function ILike({ likeType, outerId, commentType, likeStyle = ELikeStyle.left, ...props }: Props) {
  const { likeIconName = 'like', likeActiveIconName = 'liked' } = props
  const { defaultTintColor = Color._999, activeTintColor = Color.gold } = props
  // Posts of the community are kept in the `community` slice, other items in `commentObject`,
  // under the key of their comment type and then their id. An item without a record counts as not
  // liked with no count, and the button then shows the word for "like", as it does for 0. A record
  // with `isLike: true` and `likeCount: 3` gives the active icon, the active colour and "3".
  const { isLike = false, likeCount } =
    useStore(({ community, commentObject }) =>
      likeType === ELikeType.community
        ? community.commentObject?.community[outerId]
        : commentObject[ECommentTypeKeyData[commentType]]?.[outerId],
    ) ?? {}

  // The event is reported at the press, before the outcome is known, so refused likes are
  // included. It takes no account of whether the press likes or unlikes.
  function press() {
    if (props.EEventKey) stats(props.EEventKey, props.EEventObj ?? {})
    return dispatchAndWait(toggleLike(likeType, outerId, isLike, likeCount))
  }

  const styles = stylesBySide[likeStyle]
  return (
    <Touchable
      aria-label={likeLabel(isLike, likeCount)}
      activeOpacity={0.5}
      hitSlop={slop(30)}
      style={[styles.row, props.style]}
      onPress={press}
    >
      <Icon name={isLike ? likeActiveIconName : likeIconName} size={props.likeIconSize ?? styles.icon} />
      <Text style={[styles.count, { color: isLike ? activeTintColor : defaultTintColor }, props.optionTxt]}>
        {likeCount || '赞'}
      </Text>
    </Touchable>
  )
}

/**
 * Indexed by `likeStyle`, so both entries need the same three names. `row-reverse` puts the icon
 * on the right without changing the order of the elements, which is why the count's margin changes
 * sides too.
 */
const stylesBySide = {
  left: StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'flex-start' },
    icon: { width: '40px', height: '40px' },
    count: { marginTop: '-6px', marginLeft: '6px', fontSize: '18px' },
  }),
  right: StyleSheet.create({
    row: { flexDirection: 'row-reverse', alignItems: 'center' },
    icon: { width: '32px', height: '32px' },
    count: { marginRight: '8px', fontSize: '22px' },
  }),
}
