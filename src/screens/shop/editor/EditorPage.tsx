// What the two pages of the editor have in common.
import { useEffect, useState, type ReactNode } from 'react'
import { LayoutAnimation, View } from 'react-native'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { getCampaignUrl } from '@/components/format/addresses'
import { KeyboardAwareScrollView } from '@/components/inputs/KeyboardAwareScrollView'
import { useKeyboardHeight } from '@/components/KeyboardAvoider'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { px, StyleSheet, type Length } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import { dismissKeyboard, onKeyboard } from '@/platform/keyboard'
import { settings } from '@/settings'

export const helpButton = {
  title: '使用帮助',
  onPress() {
    const uri = getCampaignUrl(settings.shopHelpPageId)
    NavigationService.push('WebView', { source: { uri }, headerProps: { title: '使用帮助' } })
  },
}

export const animateNextLayout = () => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)

interface Props {
  /** The room between the focused field and the keyboard. */
  extraScrollHeight: Length
  buttonText: string
  isButtonDisabled?: boolean
  onSubmit(): Promise<unknown>
  children: ReactNode
}

/** A scrolling form, with a button that floats over it while nothing is being typed. */
export function EditorPage({ extraScrollHeight, buttonText, isButtonDisabled, onSubmit, children }: Props) {
  const [hasFocus, setHasFocus] = useState(false)
  const isTyping = useKeyboardHeight() > 0 || hasFocus

  // Android's back key closes the keyboard and leaves the field focused. A text is cut to its limit only on blur.
  useEffect(() => {
    const listener = onKeyboard('hide', () => {
      dismissKeyboard()
      setHasFocus(false)
    })
    return listener.remove
  }, [])

  return (
    <View style={styles.page}>
      <KeyboardAwareScrollView
        extraScrollHeight={extraScrollHeight}
        contentStyle={styles.content}
        onFocusChange={setHasFocus}
      >
        {children}
      </KeyboardAwareScrollView>
      {!isTyping && (
        <ThemeButton
          text={buttonText}
          disabled={isButtonDisabled}
          buttonWrapStyle={styles.button}
          buttonTxtStyle={styles.buttonText}
          onPress={onSubmit}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color._f8f8f8 },
  content: { gap: '20px', padding: '30px', paddingBottom: '300px' },
  button: {
    position: 'absolute',
    bottom: Math.max(px(40), BOTTOM_INSET),
    width: '582px',
    alignSelf: 'center',
    marginHorizontal: 0,
    marginVertical: 0,
  },
  buttonText: { fontSize: '32px', fontWeight: 'bold' },
})
