/*
 * Draws a rounded, outlined button whose border, text and spinner share one colour, which changes
 * when it is disabled.
 */
import { ButtonContent } from '@/components/buttons/ButtonContent'
import { Color } from '@/components/Color'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

interface Props {
  text: string
  disabled?: boolean
  onPress(): unknown
}

/** The outlined button at the right of a header. */
export function PillButton({ text, disabled, onPress }: Props) {
  const color = disabled ? Color.disabled : Color.defaultTextColor
  // Goes by the number of characters, not by measured text: "发布" has two and gets 96, "下一步" has
  // three and gets 125.
  const width = px(text.length > 2 ? 125 : 96)
  // The arrow function keeps the press event from the handler but returns its result, so a promise
  // still reaches Touchable.
  return (
    <Touchable
      disabled={disabled}
      hitSlop={slop(10)}
      style={[styles.pill, { width, borderColor: color }]}
      onPress={() => onPress()}
    >
      <ButtonContent spinnerColor={color}>
        <Text style={[styles.text, { color }]}>{text}</Text>
      </ButtonContent>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  pill: { height: '54px', alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: '27px' },
  text: { fontSize: '30px', fontWeight: '500' },
})
