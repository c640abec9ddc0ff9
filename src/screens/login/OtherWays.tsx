/*
 * Offers WeChat and Apple as further ways to sign in and hands the chosen provider to the caller,
 * which does the signing in. Whether WeChat is installed is learnt asynchronously after mounting,
 * so its button can appear a moment after the first render. With nothing to offer, the whole block
 * is left out, caption included.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { LineHeng } from '@/components/Line'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { has1KeyAblity, hasAppleSignAbility } from '@/features/signIn/abilities'
import { LoginType, type Provider } from '@/features/signIn/accounts'
import { isWeChatInstalled } from '@/platform/WeChatAPI'

interface Props {
  showWx: boolean
  showApple: boolean
  onPress(provider: Provider): void
}

/** WeChat and Apple, as far as this phone has them. */
export function OtherWays({ showWx, showApple, onPress }: Props) {
  const [hasWxAbility, setHasWxAbility] = useState(false)
  // An effect may return nothing but a cleanup function, so void drops the promise.
  useEffect(() => void isWeChatInstalled().then(setHasWxAbility), [])

  // An installed WeChat is offered when the caller asks for it or when one-key sign-in is not
  // available. With showWx false and no one-key ability, the button still appears.
  const offersWx = hasWxAbility && (showWx || !has1KeyAblity())
  if (!offersWx && !(showApple && hasAppleSignAbility())) return null
  return (
    <View style={styles.block}>
      <View style={[styles.row, styles.caption]}>
        <LineHeng length="90px" />
        <Text style={styles.text}>其他方式登录</Text>
        <LineHeng length="90px" />
      </View>
      <View style={styles.row}>
        {offersWx && <LoginIcon name="wxGreen" label="微信登录" onPress={() => onPress(LoginType.wechat)} />}
        {hasAppleSignAbility() && (
          <LoginIcon name="appleBlack" label="Apple登录" onPress={() => onPress(LoginType.apple)} />
        )}
      </View>
    </View>
  )
}

// The button does not wait for the sign-in: WeChat never answers when the user leaves it by the app switcher.
function LoginIcon({ name, label, onPress }: { name: 'wxGreen' | 'appleBlack'; label: string; onPress(): void }) {
  // The caller's handler is async and returns a promise despite the void type; void keeps it from
  // Touchable. The throttle is what holds back quick repeated presses.
  return (
    <Touchable aria-label={label} style={styles.button} throttleMs={1000} onPress={() => void onPress()}>
      <Icon name={name} size={styles.icon} />
    </Touchable>
  )
}

/**
 * The automatic top margin pushes the block to the bottom of the page, which works because
 * SignInPage lets its content grow to the full height.
 */
const styles = StyleSheet.create({
  block: { marginTop: 'auto', paddingTop: '40px', paddingBottom: px(70) + BOTTOM_INSET },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  caption: { gap: '24px', marginBottom: '40px' },
  text: { fontSize: '24px', color: Color.lightTextColor },
  button: { marginHorizontal: '30px' },
  icon: { width: '88px', height: '88px' },
})
