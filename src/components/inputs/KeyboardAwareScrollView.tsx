import { useRef, type ReactNode } from 'react'
import {
  View,
  type ScrollViewInstance,
  type StyleProp,
  type TextInputInstance,
  type ViewInstance,
  type ViewStyle,
} from 'react-native'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet, toUnits, type Length } from '@/components/StyleSheet'
import { dismissKeyboard } from '@/platform/keyboard'

type Field = TextInputInstance | null

// Buttons can take the focus too. Only a text field has `isFocused`.
const isTextField = (target: unknown): target is TextInputInstance =>
  typeof target === 'object' && target !== null && 'isFocused' in target

interface Props {
  /** The room to keep between the focused field and the keyboard. */
  extraScrollHeight: Length
  contentStyle?: StyleProp<ViewStyle>
  /** Whether one of its fields has the focus. */
  onFocusChange?(hasFocus: boolean): void
  children: ReactNode
}

/** A form that reaches down to the bottom of the screen. It keeps the focused field above the keyboard. */
export function KeyboardAwareScrollView({ extraScrollHeight, contentStyle, onFocusChange, children }: Props) {
  const scroller = useRef<ScrollViewInstance>(null)
  const content = useRef<ViewInstance>(null)
  const field = useRef<Field>(null)
  const viewport = useRef({ offset: 0, height: 0, fullHeight: 0 })

  function revealField() {
    const { offset, height, fullHeight } = viewport.current
    const isKeyboardShown = height < fullHeight
    if (!isKeyboardShown || !content.current) return
    field.current?.measureLayout(content.current, (_left, top, _width, fieldHeight) => {
      const y = top + fieldHeight + toUnits(extraScrollHeight) - height
      if (y > offset) scroller.current?.scrollTo({ y })
    })
  }

  function handleHeight(height: number) {
    viewport.current.height = height
    viewport.current.fullHeight = Math.max(viewport.current.fullHeight, height)
    revealField()
  }

  function setField(focused: Field) {
    field.current = focused
    onFocusChange?.(Boolean(focused))
    revealField()
  }

  return (
    <KeyboardAvoider style={styles.page}>
      <ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        // In the browser `keyboardDismissMode` would answer every scroll, also our own.
        onScrollBeginDrag={dismissKeyboard}
        onScroll={({ nativeEvent }) => (viewport.current.offset = nativeEvent.contentOffset.y)}
        onLayout={({ nativeEvent }) => handleHeight(nativeEvent.layout.height)}
      >
        <View
          ref={content}
          collapsable={false}
          style={contentStyle}
          onFocus={({ target }) => isTextField(target) && setField(target)}
          onBlur={() => setField(null)}
          onLayout={revealField}
        >
          {children}
        </View>
      </ScrollView>
    </KeyboardAvoider>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
})
