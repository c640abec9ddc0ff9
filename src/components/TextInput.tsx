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

/**
 * An iPhone counts the letters of pinyin that is still being typed, so the last characters of a Chinese text could not
 * be typed at all. There a text with letters may exceed the limit until the field is left. The owner always gets the
 * text cut to it.
 */
function useLateLimit(props: NativeProps): NativeProps {
  const { maxLength, value, onChangeText, onBlur } = props
  const [tooLong, setTooLong] = useState('')
  const isChinese = !props.keyboardType && !props.inputMode
  if (os !== 'ios' || !isChinese || maxLength === undefined || value === undefined) return props

  const cut = (text: string) => cutToLength(text, maxLength)
  // Some owners trim what they get. Any other difference means that they have set a text of their own.
  const isUnchanged = tooLong !== '' && cut(tooLong).trim() === value.trim()
  return {
    ...props,
    maxLength: undefined,
    value: isUnchanged ? tooLong : value,
    onChangeText(text) {
      setTooLong(text.length > maxLength && /[a-z]/i.test(text) ? text : '')
      onChangeText?.(cut(text))
    },
    onBlur(event) {
      setTooLong('')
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
