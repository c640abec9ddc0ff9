import { useEffect, useEffectEvent, useState } from 'react'
import { removeEmojis } from '@/components/format/removeEmojis'
import { cutToLength } from '@/components/format/textCutting'
import { TextInput, type TextInputProps } from '@/components/TextInput'
import { KeyboardFloatView } from './KeyboardFloatView'

/** A phone takes this long to report that the field has lost the focus, which is when the text is cut to the limit. */
export const BLUR_TIME = 500

interface Props extends Omit<TextInputProps, 'onFocus' | 'onBlur'> {
  /** In UTF-16 units. Typing may exceed it; the text is cut when the field loses the focus. */
  maxLength: number
  /** How a text that is too long is cut. */
  cut?: typeof cutToLength
  enableFloatView?: { hideFinishButton?: boolean; enableRemoveEmojis?: boolean }
  onFocus?(): void
  /** Gets the final text, and once more when the field is removed. */
  onBlur?(text: string): void
}

/** A `TextInput` that shows its count on a bar above the keyboard while it has the focus. */
export function CountedTextInput({
  maxLength,
  cut = cutToLength,
  enableFloatView = {},
  defaultValue,
  value,
  ...props
}: Props) {
  const outerText = defaultValue || value || ''
  const [lastOuterText, setLastOuterText] = useState(outerText)
  const [text, setText] = useState(outerText)
  const [hasFocus, setHasFocus] = useState(false)
  if (outerText !== lastOuterText) {
    setLastOuterText(outerText)
    setText(outerText)
  }

  function change(typed: string) {
    const changed = enableFloatView.enableRemoveEmojis ? removeEmojis(typed) : typed
    setText(changed)
    props.onChangeText?.(changed)
  }

  function focus() {
    setHasFocus(true)
    props.onFocus?.()
  }

  function blur() {
    const finalText = cut(text, maxLength)
    if (finalText !== text) change(finalText)
    setHasFocus(false)
    props.onBlur?.(finalText)
  }

  const leave = useEffectEvent(blur)
  useEffect(() => () => leave(), [])

  return (
    <>
      <TextInput {...props} value={text} onChangeText={change} onFocus={focus} onBlur={blur} />
      {hasFocus && (
        <KeyboardFloatView
          currentLength={text.length}
          maxLength={maxLength}
          hideFinishButton={enableFloatView.hideFinishButton}
        />
      )}
    </>
  )
}
