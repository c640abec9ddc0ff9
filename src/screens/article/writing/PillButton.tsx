/*
 * Draws an outlined button whose border and text share one colour, grey when disabled. The width
 * comes from the caller, to suit the text.
 */
import { Color } from '@/components/Color'
import { slop, StyleSheet, toUnits, type Px } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

interface Props {
  text: string
  width: Px
  disabled?: boolean
  /**
   * Called without the press event, so a handler with optional parameters doesn't receive it by
   * accident.
   */
  onPress(): void
}

/** The step forward, at the right of a writing screen's header. */
export function PillButton({ text, width, disabled, onPress }: Props) {
  const color = disabled ? '#CCCCCC' : Color.defaultTextColor
  return (
    <Touchable
      disabled={disabled}
      hitSlop={slop(10)}
      style={[styles.pill, { width: toUnits(width), borderColor: color }]}
      onPress={() => onPress()}
    >
      <Text style={[styles.text, { color }]}>{text}</Text>
    </Touchable>
  )
}

/**
 * The radius is half the height, which makes the ends semicircles.
 */
const styles = StyleSheet.create({
  pill: { height: '54px', alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: '27px' },
  text: { fontSize: '30px', fontWeight: '500' },
})
