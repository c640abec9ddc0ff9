import type { Ref } from 'react'
import { TextInput as NativeTextInput, type TextInputInstance, type TextInputProps as NativeProps } from 'react-native'
import { Color } from './Color'
import { androidFontWeight } from './fontWeight'
import { StyleSheet } from './StyleSheet'

export type TextInput = NativeTextInput

export interface TextInputProps extends NativeProps {
  ref?: Ref<TextInputInstance>
}

/** Takes the free width of its row. For a field that shows its count above the keyboard, see `CountedTextInput`. */
export function TextInput({ style, ...props }: TextInputProps) {
  return (
    <NativeTextInput
      allowFontScaling={false}
      autoCapitalize="none"
      autoCorrect={false}
      clearButtonMode="while-editing"
      placeholderTextColor="#BBBBBB"
      selectionColor={Color.brand}
      underlineColorAndroid="transparent"
      {...props}
      style={[styles.input, style, androidFontWeight(style), props.editable === false && styles.locked]}
    />
  )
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
