import { TransitionPresets, type StackNavigationOptions } from '@react-navigation/stack'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { os } from '@/platform/device'

const ANDROID_TRANSITION = { animation: 'timing', config: { duration: 212.5 } } as const

const styles = StyleSheet.create({
  card: { flex: 1, backgroundColor: Color.page, elevation: 1 },
})

const transition =
  os === 'ios'
    ? TransitionPresets.SlideFromRightIOS
    : {
        ...TransitionPresets.DefaultTransition,
        transitionSpec: { open: ANDROID_TRANSITION, close: ANDROID_TRANSITION },
      }

/** For stacks whose screens slide over each other, each with the header that `ScreenLayout` gives it. */
export const cardOptions: StackNavigationOptions = {
  ...transition,
  animation: 'default',
  cardStyle: styles.card,
  headerMode: 'screen',
  headerShown: false,
}

/** For stacks whose screens open and close without animation. */
export const modelWithNoAnimationNavigationOptions: StackNavigationOptions = {
  cardStyle: styles.card,
  animation: 'none',
  headerShown: false,
}
