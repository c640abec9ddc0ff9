/*
 * Shows a full-screen picture with one button over it, and a press on the button tells the store
 * about the first launch and leaves the screen. The press dispatches two app actions first and
 * pops the screen last. The button's place depends on the platform, because `styles[os]` measures
 * it from the top on iOS and from the bottom on Android.
 */
import { Image } from 'expo-image'
import { Pressable, StatusBar, View } from 'react-native'
import button from '@/assets/welcome/btn.png'
import slide from '@/assets/welcome/slide3.png'
import { Color } from '@/components/Color'
import { deviceHeight, deviceWidth } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import { useBackPress } from '@/overlays/backPress'
import { os } from '@/platform/device'
import { isIPhoneX } from '@/platform/deviceTraits'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'

export default function Welcome() {
  const dispatch = useDispatch()

  useBackPress()

  function start() {
    dispatch(Actions.app.flagFirstLaunch())
    dispatch(Actions.app.skipSplash())
    // Only a link opens this screen, so start-up is over and waits for no skip.
    NavigationService.pop()
  }

  return (
    <View style={styles.page}>
      <StatusBar hidden />
      <Image source={slide} contentFit="contain" style={styles.page} />
      <Pressable role="button" aria-label="立即体验" style={[styles.buttonPosition, styles[os]]} onPress={start}>
        <Image source={button} style={styles.button} />
      </Pressable>
    </View>
  )
}

/**
 * The Android offset grows on longer screens: at 750:1334 it is px(130), and at a ratio of 0.45 it
 * is 130 - 260 * (0.45 - 0.562), about px(159).
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  buttonPosition: { position: 'absolute', alignSelf: 'center' },
  ios: { top: px(1100) + (isIPhoneX() ? 73 : 0) },
  android: { bottom: px(130 - 260 * (deviceWidth / deviceHeight - 750 / 1334)) },
  button: { width: '450px', height: '215px' },
})
