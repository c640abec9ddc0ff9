import { useState } from 'react'
import { View } from 'react-native'
import { isSignInMissing } from '@/api/endedSession'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import { ClearOfToast } from './ClearOfToast'
import { SignInFirst } from './SignInFirst'

interface Props {
  /** Where the network may not be to blame. */
  text?: string
  icon?: IconName
  onRetry(): void
  /** For a screen without a header, which has no other way out. */
  showBack?: boolean
  /** For a web page, a picture or the screen itself: signing in would not bring it back. */
  noRequest?: boolean
}

/** Shown in place of content that could not be loaded. */
export function ErrorState({
  text = '网络不给力，请稍后再试',
  icon = 'noNetwork',
  onRetry,
  showBack,
  noRequest,
}: Props) {
  // Asked only once: a request that fails later, such as one of the sign-in, says nothing about this content.
  const [needsSignIn] = useState(isSignInMissing)
  // That state has no way back.
  if (needsSignIn && !showBack && !noRequest) return <SignInFirst onSignIn={onRetry} />

  return (
    <ClearOfToast style={styles.content}>
      <Icon name={icon} size={{ width: '240px', height: '200px' }} />
      <Text style={styles.text}>{text}</Text>
      <View style={styles.buttons}>
        {showBack && (
          <ThemeButton
            text="返回"
            buttonTheme="gray"
            buttonWrapStyle={styles.button}
            onPress={() => NavigationService.back()}
          />
        )}
        <ThemeButton text="重试" buttonWrapStyle={styles.button} onPress={onRetry} />
      </View>
    </ClearOfToast>
  )
}

const styles = StyleSheet.create({
  content: { gap: '32px' },
  text: { marginHorizontal: '40px', fontSize: '28px', textAlign: 'center', color: Color.lightTextColor },
  buttons: { flexDirection: 'row', gap: '24px' },
  button: { width: '220px', height: '76px', marginHorizontal: 0, marginVertical: '12px' },
})
