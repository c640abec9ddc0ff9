import type { Ref } from 'react'
import { TextInput as NativeTextInput, type TextInputProps } from 'react-native'
import { Color } from './Color'

export type TextInput = NativeTextInput

export function TextInput(props: TextInputProps & { ref?: Ref<TextInput> }) {
  return <NativeTextInput allowFontScaling={false} selectionColor={Color._ffc900} {...props} />
}
