/*
 * Shows a request to sign in, and reports each successful sign-in to its owner for as long as it
 * is mounted, whether or not its own button started it.
 */
import { useEffect, useEffectEvent } from 'react'
import { View } from 'react-native'
import { askToSignIn } from '@/api/feedback'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { StyleSheet } from '@/components/StyleSheet'
import { addLoginSuccess } from '@/store/session'
import { EmptyList } from './EmptyList'

/** Shown in place of a personal screen that a link has opened while nobody is signed in. */
export function SignInFirst({ onSignIn }: { onSignIn?(): void }) {
  const latestOnSignIn = useEffectEvent(() => onSignIn?.())
  // Subscribes once and unsubscribes on unmount. The effect event calls the newest `onSignIn`, so
  // a new callback from the parent needs no new subscription.
  useEffect(() => addLoginSuccess(() => latestOnSignIn()).remove, [])

  return (
    <View style={styles.page}>
      <EmptyList desc="请先登录" height={0} />
      <ThemeButton text="去登录" buttonWrapStyle={styles.button} onPress={askToSignIn} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  button: { width: '220px', height: '76px', marginVertical: '12px' },
})
