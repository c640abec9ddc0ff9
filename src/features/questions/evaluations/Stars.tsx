import { View } from 'react-native'
import Icon from '@/components/icons/Icon'
import { StyleSheet, type Px } from '@/components/StyleSheet'

export const SCORES = [1, 2, 3, 4, 5]

export function Star({ isLit, size }: { isLit: boolean; size: Px }) {
  return <Icon name={isLit ? 'course_star' : 'course_emptyStar'} size={{ width: size, height: size }} />
}

/** Five stars, of which the first `score` are lit. */
export function Stars({ score, size }: { score: number; size: Px }) {
  return (
    <View accessible role="img" aria-label={`${score}星`} style={styles.row}>
      {SCORES.map((star) => (
        <Star key={star} isLit={star <= score} size={size} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: '8px' },
})
