/*
 * Draws the comment icon with its count as one button, and leaves it to the caller what a press
 * does.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { slop } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { CountedIcon } from './CountedIcon'

interface Props {
  commentCount?: number
  style?: StyleProp<ViewStyle>
  onPress(): void
}

/** The button that opens the comments, with their count. */
export function CommentCom({ commentCount, style, onPress }: Props) {
  // The wrapper keeps the press event from the caller's function, which is declared without
  // arguments.
  return (
    <Touchable aria-label={`评论 ${commentCount ?? 0}`} hitSlop={slop(24)} style={style} onPress={() => onPress()}>
      <CountedIcon name="comment" count={commentCount} />
    </Touchable>
  )
}
