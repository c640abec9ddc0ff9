import { useState, type Ref } from 'react'
import { TextInput as NativeTextInput, type TextInputInstance, type TextInputProps as NativeProps } from 'react-native'
import { os } from '@/platform/device'
import { Color } from './Color'
import { androidFontWeight } from './fontWeight'
import { cutToLength } from './format/textCutting'
import { StyleSheet } from './StyleSheet'

export interface TextInputProps extends NativeProps {
  ref?: Ref<TextInputInstance>
}

/** Takes the free width of its row. For a field that shows its count above the keyboard, see `CountedTextInput`. */
export function TextInput({ style, ...props }: TextInputProps) {
  const limitedProps = useLateLimit(props)
  return (
    <NativeTextInput
      allowFontScaling={false}
      autoCapitalize="none"
      autoCorrect={false}
      clearButtonMode="while-editing"
      placeholderTextColor="#BBBBBB"
      selectionColor={Color.brand}
      underlineColorAndroid="transparent"
      {...limitedProps}
      style={[styles.input, style, androidFontWeight(style), props.editable === false && styles.locked]}
    />
  )
}

/** While pinyin is being typed, iOS puts U+2006 between its syllables. The keyboard with nine keys shows digits first. */
const PINYIN = /^[a-z➋-➒\u2006'’]+$/
/** No syllable is that long. */
const LATIN_WORD = /[a-z]{7}$/

function commonEnd(a: string, b: string) {
  let length = 0
  while (length < a.length && length < b.length && a.at(-1 - length) === b.at(-1 - length)) length++
  // Two emojis can differ only in their first half.
  return b.slice(b.length - length).replace(/^[\uDC00-\uDFFF]/, '')
}

/**
 * An iPhone counts the letters of pinyin that is still being typed, so the last characters of a Chinese text could not
 * be typed at all. There such letters may exceed the limit until the field is left. The owner always gets the text
 * without them.
 */
function useLateLimit(props: NativeProps): NativeProps {
  const { maxLength, value, onChangeText, onBlur } = props
  const [tooLong, setTooLong] = useState<{ text: string; cut: string }>()
  const isChinese = !props.keyboardType && !props.inputMode
  if (os !== 'ios' || !isChinese || maxLength === undefined || value === undefined) return props

  // Some owners trim what they get. Any other difference means that they have set a text of their own.
  const shownText = tooLong?.cut.trim() === value.trim() ? tooLong.text : value
  return {
    ...props,
    maxLength: undefined,
    value: shownText,
    onChangeText(text) {
      // What follows the caret stays: only the new characters may be too many.
      const end = commonEnd(value, text)
      const typed = text.slice(0, text.length - end.length)
      // A text that has come too long can only get shorter.
      const kept = cutToLength(typed, Math.max(maxLength, value.length) - end.length)
      const cut = kept + end
      const isTypingPinyin = PINYIN.test(typed.slice(kept.length)) && !LATIN_WORD.test(typed)
      setTooLong(isTypingPinyin ? { text, cut } : undefined)
      onChangeText?.(cut)
    },
    onBlur(event) {
      setTooLong(undefined)
      onBlur?.(event)
    },
  }
}

const styles = StyleSheet.create({
  input: {
    flex: 1,
    minWidth: 0,
    height: '88px',
    fontSize: '30px',
    fontWeight: '400',
    color: '#222735',
    backgroundColor: Color.card,
    // The caret is enough to show the focus, so turn off the browser's outline.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  locked: { color: Color.disabled },
})
