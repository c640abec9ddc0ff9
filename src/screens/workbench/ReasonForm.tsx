/*
 * A radio list of reasons with a submit button, shared by screens that supply their own wording.
 * The last reason adds a text field, which must then be filled in. Submitting checks the choice,
 * then the text, then asks for confirmation, and only after that calls onSubmit; what follows is
 * up to the caller.
 */
import { useRef, useState } from 'react'
import type { ScrollViewInstance, TextInputInstance } from 'react-native'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import { Touchable } from '@/components/Touchable'
import { confirm } from '@/overlays/confirm'
import { Toast } from '@/overlays/Toast'
import { dismissKeyboard } from '@/platform/keyboard'

/**
 * The type doubles as the React key, so it has to be unique within one list.
 */
export interface Reason {
  readonly type: number
  readonly desc: string
}

interface Props {
  /** The last one needs a typed text. */
  reasons: readonly Reason[]
  placeholder: string
  /** The toast for a submission without a choice. Without it, the button waits for a choice. */
  noChoiceMessage?: string
  noTextMessage: string
  confirmTitle: string
  /** The text is kept when another reason is chosen after typing. */
  onSubmit(choice: { type: number; text: string; isTyped: boolean }): Promise<unknown>
}

/** Asks why an order is declined or cancelled. */
export function ReasonForm({ reasons, placeholder, noChoiceMessage, noTextMessage, confirmTitle, onSubmit }: Props) {
  // Holds the Reason object itself, and the rows compare it by reference. The caller should keep
  // its reasons in a constant: equal but newly built objects on a later render would no longer
  // match, and the choice would look lost.
  const [chosen, setChosen] = useState<Reason>()
  const [text, setText] = useState('')
  const list = useRef<ScrollViewInstance>(null)
  const input = useRef<TextInputInstance>(null)
  // Position decides, not the type: with types 1, 2 and 3, only choosing the entry of type 3 opens
  // the field. Reordering the list changes which reason needs a text.
  const isTyped = chosen === reasons.at(-1)
  const showInput = () => list.current?.scrollToEnd()

  // Each failed check ends with a toast and leaves the form as it was. An empty text also brings
  // the field back into focus and view, as it may have been scrolled away.
  async function submit() {
    if (!chosen) return Toast.show({ message: noChoiceMessage })
    if (isTyped && text === '') {
      input.current?.focus()
      showInput()
      return Toast.show({ message: noTextMessage })
    }
    // Closes the keyboard first, so that it is not open under the confirmation.
    dismissKeyboard()
    if (await confirm({ title: confirmTitle, confirmText: '确认提交' }))
      await onSubmit({ type: chosen.type, text, isTyped })
  }

  // The field does not exist yet when its reason is pressed, so scrolling waits for onLayout, when
  // its height is known. Taps are handled while the keyboard is open, so another reason can be
  // chosen with one tap.
  return (
    <>
      <ScrollView
        ref={list}
        role="radiogroup"
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        style={styles.list}
      >
        {reasons.map((reason) => (
          <Touchable
            key={reason.type}
            role="radio"
            aria-checked={reason === chosen}
            style={styles.row}
            onPress={() => setChosen(reason)}
          >
            <Text style={[styles.reason, reason === chosen && styles.chosen]}>{reason.desc}</Text>
            <Icon name={reason === chosen ? 'master_checkOn' : 'master_checkOff'} />
          </Touchable>
        ))}
        {isTyped && (
          <TextInput
            ref={input}
            multiline
            autoFocus
            maxLength={50}
            value={text}
            placeholder={placeholder}
            style={styles.input}
            onChangeText={setText}
            onLayout={showInput}
          />
        )}
      </ScrollView>
      <ThemeButton
        text="提交"
        disabled={!chosen && !noChoiceMessage}
        buttonWrapStyle={styles.submit}
        onPress={submit}
      />
    </>
  )
}

/**
 * The list takes the remaining height and the submit button stays below it. This needs a parent of
 * bounded height.
 */
const styles = StyleSheet.create({
  list: { flex: 1, paddingHorizontal: '30px' },
  row: {
    height: '100px',
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  reason: { flex: 1, fontSize: '28px', color: Color.defaultTextColor },
  chosen: { color: Color.themeColor },
  input: {
    flex: 0,
    flexBasis: 'auto',
    height: '140px',
    marginTop: '20px',
    padding: '20px',
    borderRadius: '8px',
    fontSize: '28px',
    textAlignVertical: 'top',
    backgroundColor: Color._f8f8f8,
  },
  submit: { marginVertical: '24px', marginHorizontal: '30px' },
})
