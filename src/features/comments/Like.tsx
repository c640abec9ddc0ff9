/*
 * Renders a like button from the state that its parent passes in, in a small form with a counted
 * icon or a large round one. A press reports the analytics event and dispatches `toggleLike` with
 * that same state. The component stores nothing, so the parent has to pass new values before the
 * button looks different.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { stats, type EventId } from '@/api/analytics'
import type { Id } from '@/api/answers/common'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ELikeType, type LikeType } from '@/slices/commentKinds'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { CountedIcon } from './CountedIcon'
import { likeLabel, toggleLike } from './likes'

/**
 * Names the liked thing in one of two ways: by like type and id, or as a quota by `quotaId` alone.
 * Leaving out `isQuota` means the first. The type checker then demands the ids that belong to the
 * chosen way and refuses a mixture.
 */
type Liked = { isQuota?: false; likeType: LikeType; outerId: Id } | { isQuota: true; quotaId: Id }

interface Props {
  isLike?: boolean
  /**
   * The two forms treat a missing count differently: the small one shows no number, while the
   * large one shows 0. A count of 0 becomes the word for "like" in the small form.
   */
  likeCount?: number
  /** 1: large and round, for the end of a page. */
  likeStyle?: 1
  style?: StyleProp<ViewStyle>
  /** The analytics event of a press, and its labels. */
  EEventKey?: EventId
  EEventObj?: Record<string, string>
}

/** A like button that shows what it is given, which changes once the server has taken the like. */
export function Like({ isLike = false, likeCount, ...props }: Props & Liked) {
  function press() {
    if (props.EEventKey) stats(props.EEventKey, props.EEventObj ?? {})
    // A quota gets its like type here, as its caller gives none. `isQuota` is tested on `props`
    // itself, which lets the type checker know which ids exist on each side.
    const [likeType, id] = props.isQuota ? [ELikeType.quota, props.quotaId] : [props.likeType, props.outerId]
    return dispatchAndWait(toggleLike(likeType, id, isLike, likeCount))
  }

  // Both forms share this icon. The large one is gold in either state, so there the icon's shape
  // alone shows whether the item is liked.
  const icon = isLike ? 'liked' : 'like'
  return (
    <Touchable
      aria-label={likeLabel(isLike, likeCount)}
      activeOpacity={0.5}
      hitSlop={slop(24)}
      style={props.style}
      onPress={press}
    >
      {props.likeStyle === 1 ? (
        <View style={styles.large}>
          <View style={styles.circle}>
            <Icon name={icon} fill={Color.gold} />
          </View>
          <Text style={styles.caption}>赞({likeCount ?? 0})</Text>
        </View>
      ) : (
        <CountedIcon name={icon} count={likeCount === 0 ? '赞' : likeCount} color={isLike ? Color.gold : undefined} />
      )}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  large: { alignItems: 'center', gap: '12px' },
  circle: {
    width: '88px',
    height: '88px',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: '2px',
    borderRadius: '44px',
    borderColor: Color.gold,
    backgroundColor: '#E6F5FF',
  },
  caption: { fontSize: '24px', color: Color.descTextColor },
})
