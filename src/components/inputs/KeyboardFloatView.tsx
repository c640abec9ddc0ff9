/*
 * Shows the count of a text field, and a button that closes the keyboard, on a bar at the lower
 * end of a full-size layer. The field passes in its length and limit, and the bar neither changes
 * nor cuts the text. Once the text is too long, the count turns red and the button is disabled
 * until it is shortened.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { dismissKeyboard, keepsFocus } from '@/platform/keyboard'

interface Props extends LayerProps {
  /**
   * Must be in the same unit as `maxLength`; `CountedTextInput` passes `text.length`.
   */
  currentLength: number
  maxLength: number
  /**
   * Leaves the count alone on the bar.
   */
  hideFinishButton?: boolean
}

function Bar({ currentLength, maxLength, hideFinishButton = false }: Props) {
  // Reaching the limit is still fine: 4/4 keeps the button enabled, 5/4 disables it.
  const isOver = currentLength > maxLength
  return (
    <KeyboardAvoider style={styles.screen}>
      <View {...keepsFocus} role="toolbar" style={styles.bar}>
        <Text style={styles.count}>
          <Text style={isOver && styles.overCount}>{currentLength}</Text>/{maxLength}
        </Text>
        {!hideFinishButton && (
          <Touchable disabled={isOver} style={styles.finish} onPress={dismissKeyboard}>
            <Text style={[styles.finishText, isOver && styles.overFinishText]}>完成</Text>
          </Touchable>
        )}
      </View>
    </KeyboardAvoider>
  )
}

/** The bar on top of the keyboard, with the count of the field that has the focus. */
export const KeyboardFloatView = FixedComponent(Bar, { isPassive: true })

/**
 * The layer covers the space above the bar as well, and `box-none` lets touches there through to
 * the form.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  bar: {
    height: '88px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '#CECECE',
    backgroundColor: Color._f8f8f8,
  },
  count: { paddingHorizontal: '30px', fontSize: '24px', color: Color.descTextColor },
  overCount: { color: '#FF4100' },
  finish: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: '30px' },
  finishText: { fontSize: '30px', color: Color._000_85 },
  // A browser's disabled button swallows the press, and the field would lose the focus.
  overFinishText: { color: Color._000_25, pointerEvents: 'none' },
})
