/*
 * Draws a modal box with optional texts, custom content and a row of buttons, and makes it a layer
 * that code opens and closes by handle. The back key and a tap on the veil go through `cancel`,
 * while a button or the custom content closes the layer directly. All of them end in
 * `removeComponent`, which takes the layer out of the host's list, and `showAlert` waits for that
 * removal rather than for a press.
 */
import type { ReactNode } from 'react'
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { useBackPress } from './backPress'
import { FixedComponent, whenClosed, type LayerProps } from './FixedComponent'

export interface DialogButton {
  text: string
  /**
   * Wins over the label's usual colour, also over the theme colour of the last button.
   */
  color?: string
  /** Runs once the dialog has closed. */
  onPress?(): unknown
}

interface Props extends LayerProps {
  /**
   * Also the dialog's name for a screen reader.
   */
  title?: string
  subTitle?: string
  /** Custom content, under the texts. A function receives a callback that closes the dialog. */
  content?: ReactNode | ((close: () => void) => ReactNode)
  /**
   * In display order. The last one gets the bold label in the theme colour.
   */
  buttons?: readonly DialogButton[]
  /** Whether the back key and a tap outside close it. */
  cancelable?: boolean
  /**
   * Runs after the back key or a tap outside has closed the dialog, but not after a button press
   * or `Dialog.hide`.
   */
  onCancel?(): void
  /**
   * Applied after the box's own style, so it can replace the width, for example.
   */
  style?: StyleProp<ViewStyle>
}

function DialogOverlay({ title, subTitle, content, buttons = [], cancelable = true, ...props }: Props) {
  const { removeComponent: close } = props

  function cancel() {
    if (!cancelable) return
    close()
    props.onCancel?.()
  }
  // Registered even if the dialog is not cancelable, because a layer is modal by taking the back
  // key. `cancel` then returns without closing anything.
  useBackPress(cancel)

  // The veil comes before the box and so lies beneath it, getting only the taps beside it.
  return (
    <KeyboardAvoider style={styles.overlay}>
      <Pressable style={styles.veil} accessible={false} tabIndex={-1} onPress={cancel} />
      <View role="dialog" aria-modal aria-label={title} style={[styles.box, props.style]}>
        {Boolean(title || subTitle) && (
          <ScrollView
            showsVerticalScrollIndicator
            bounces={false}
            style={styles.scroller}
            contentContainerStyle={styles.texts}
          >
            {Boolean(title) && <Text style={styles.title}>{title}</Text>}
            {Boolean(subTitle) && <Text style={styles.subTitle}>{subTitle}</Text>}
          </ScrollView>
        )}
        {typeof content === 'function' ? content(close) : content}
        {buttons.length > 0 && (
          <View style={styles.buttons}>
            {buttons.map(({ text, color, onPress }, index) => (
              <Pressable
                key={index}
                role="button"
                style={({ pressed }) => [styles.button, index > 0 && styles.laterButton, pressed && styles.pressed]}
                onPress={() => {
                  // The layer leaves the list at once, so inside `onPress` this dialog is no
                  // longer counted in `Dialog.size`. A promise that `onPress` returns is not
                  // awaited.
                  close()
                  onPress?.()
                }}
              >
                <Text
                  style={[styles.label, index === buttons.length - 1 && styles.lastLabel, color ? { color } : null]}
                >
                  {text}
                </Text>
              </Pressable>
            ))}
          </View>
        )}
      </View>
    </KeyboardAvoider>
  )
}

/** The modal dialog. Each of its buttons closes it. */
export const Dialog = FixedComponent(DialogOverlay)

/** A dialog that the user can close only by its one button. Resolves once it has closed, whoever closes it. */
export const showAlert = (message: string, button: string, title = '提示') =>
  whenClosed(Dialog.show({ title, subTitle: message, cancelable: false, buttons: [{ text: button }] }))

const line = { borderColor: Color._ddd }

/**
 * The scroller does not grow, so short texts make a low box. Long ones scroll when the box reaches
 * 86% of the height.
 */
const styles = StyleSheet.create({
  overlay: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: Color._000_60, cursor: 'auto' },
  box: { width: '580px', maxHeight: '86%', borderRadius: '24px', backgroundColor: Color.card, overflow: 'hidden' },
  scroller: { flexGrow: 0 },
  texts: { gap: '20px', paddingHorizontal: '44px', paddingVertical: '48px' },
  title: {
    fontSize: '34px',
    lineHeight: '48px',
    fontWeight: '600',
    color: Color.defaultTextColor,
    textAlign: 'center',
  },
  subTitle: { fontSize: '28px', lineHeight: '44px', color: Color.descTextColor, textAlign: 'center' },
  buttons: { ...line, flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth },
  button: { flex: 1, minHeight: '100px', paddingHorizontal: '12px', alignItems: 'center', justifyContent: 'center' },
  laterButton: { ...line, borderLeftWidth: StyleSheet.hairlineWidth },
  pressed: { backgroundColor: Color._f4f4f4 },
  label: { fontSize: '32px', color: Color.descTextColor, textAlign: 'center' },
  lastLabel: { fontWeight: '600', color: Color.themeColor },
})
