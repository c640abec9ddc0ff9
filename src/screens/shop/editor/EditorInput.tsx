/*
 * Gives the counted text input the look and the defaults of an editor field. Most defaults stand
 * before the spread, so a caller's props override them, while the style and the size handler stand
 * after it.
 */
import { useState, type ComponentProps } from 'react'
import { CountedTextInput } from '@/components/inputs/CountedTextInput'
import { StyleSheet } from '@/components/StyleSheet'

const WITHOUT_EMOJIS = { enableRemoveEmojis: true }

/** A field of the editor. With `multiline` it grows with its text. */
export function EditorInput({ style, ...props }: ComponentProps<typeof CountedTextInput>) {
  // Starts at 0, where `minHeight` still keeps one line of 44px until the first size report.
  const [textHeight, setTextHeight] = useState(0)

  return (
    <CountedTextInput
      aria-label={props.placeholder}
      enableFloatView={WITHOUT_EMOJIS}
      clearButtonMode="never"
      returnKeyLabel={props.multiline ? '换行' : undefined}
      {...props}
      style={[styles.input, style, props.multiline && { height: textHeight }]}
      onContentSizeChange={({ nativeEvent }) => setTextHeight(nativeEvent.contentSize.height)}
    />
  )
}

const styles = StyleSheet.create({
  input: {
    height: '44px',
    minHeight: '44px',
    padding: 0,
    fontSize: '28px',
    lineHeight: '44px',
    textAlignVertical: 'top',
    backgroundColor: 'transparent',
  },
})
