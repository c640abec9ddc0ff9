/*
 * Draws a score as a row of lit and empty stars, which a screen reader meets as one image with the
 * score as its label.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'
import Icon from './icons/Icon'
import { StyleSheet, type Px } from './StyleSheet'

export const SCORES = [1, 2, 3, 4, 5]

export function StarIcon({ isLit, size }: { isLit: boolean; size: Px }) {
  return <Icon name={isLit ? 'course_star' : 'course_emptyStar'} size={{ width: size, height: size }} />
}

interface Props {
  score: number
  size: Px
  style?: StyleProp<ViewStyle>
}

/** Five stars, of which the first `score` are lit. */
export function Stars({ score, size, style }: Props) {
  // A star is lit once the score reaches its number: 3.5 lights three, and 0 lights none.
  return (
    <View accessible role="img" aria-label={`${score}星`} style={[styles.row, style]}>
      {SCORES.map((star) => (
        <StarIcon key={star} isLit={star <= score} size={size} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: '8px' },
})
