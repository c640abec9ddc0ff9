/*
 * Draws the framed save button that editors put into their header, faded to half opacity while
 * disabled.
 */
import { Color } from '@/components/Color'
import { HeaderButton } from '@/components/headers/HeaderButton'
import { StyleSheet } from '@/components/StyleSheet'

/** "保存" in a frame, for the right side of a header. */
export function OutlinedSave({ disabled, onPress }: { disabled?: boolean; onPress(): unknown }) {
  // onPress may return anything, so an async save function can be passed directly. The arrow keeps
  // the press event from reaching it.
  return (
    <HeaderButton
      title="保存"
      tintColor={Color.defaultTextColor}
      disabled={disabled}
      titleStyle={styles.title}
      style={[styles.frame, disabled && styles.disabled]}
      onPress={() => onPress()}
    />
  )
}

const styles = StyleSheet.create({
  frame: {
    width: '120px',
    height: '50px',
    borderWidth: '3px',
    borderRadius: '27px',
    borderColor: Color.defaultTextColor,
  },
  disabled: { opacity: 0.5 },
  title: { fontSize: '28px', fontWeight: '700' },
})
