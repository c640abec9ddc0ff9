/*
 * Holds the settings that stack navigators share, and turns a route's entry into the settings of
 * its screen. `cardOptions` describes a sliding stack with the navigator's own header, and
 * `modelWithNoAnimationNavigationOptions` one with neither motion nor header. `optionsOf` yields
 * just the differences of a single route, to be laid over such a base.
 */
import { TransitionPresets, type StackNavigationOptions } from '@react-navigation/stack'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { HEADER_HEIGHT, headerBackground, STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import type { ScreenOptions } from '@/navigation/routes'
import { os } from '@/platform/device'
import { PageHeader } from './PageHeader'

const ANDROID_TRANSITION = { animation: 'timing', config: { duration: 212.5 } } as const

const styles = StyleSheet.create({
  card: { flex: 1, backgroundColor: Color.page, elevation: 1 },
  header: { height: HEADER_HEIGHT },
  title: { fontSize: '36px', fontWeight: '600' },
  titleRoom: { maxWidth: '480px' },
  back: { width: '40px', height: '40px', marginHorizontal: '19px' },
})

/**
 * Every system other than iOS takes the second branch. The spread must come first, so that the
 * timing below replaces the preset's own for both opening and closing.
 */
const transition =
  os === 'ios'
    ? TransitionPresets.SlideFromRightIOS
    : {
        ...TransitionPresets.DefaultTransition,
        transitionSpec: { open: ANDROID_TRANSITION, close: ANDROID_TRANSITION },
      }

/** For stacks whose screens slide over each other, each with a header of its own. */
export const cardOptions: StackNavigationOptions = {
  ...transition,
  animation: 'default',
  cardStyle: styles.card,
  title: '',
  headerMode: 'screen',
  headerStyle: styles.header,
  headerStatusBarHeight: STATUSBAR_HEIGHT,
  headerBackground,
  headerTintColor: Color.defaultTextColor,
  headerTitleAlign: 'center',
  headerTitleAllowFontScaling: false,
  headerTitleStyle: styles.title,
  headerTitleContainerStyle: styles.titleRoom,
  headerBackButtonDisplayMode: 'minimal',
  headerBackAccessibilityLabel: '返回',
  // `Icon` reads only width and height from `size`, so the same style is passed again as `style`
  // to bring in the side margins.
  headerBackImage: () => <Icon name="back" size={styles.back} style={styles.back} />,
}

/** For stacks whose screens appear and go at once. */
export const modelWithNoAnimationNavigationOptions: StackNavigationOptions = {
  cardStyle: styles.card,
  animation: 'none',
  headerShown: false,
}

/**
 * Spreading `false` adds no key, so whatever a route leaves out keeps the stack's value.
 * `gestures` acts only when it is `false`; `true` changes nothing. A `pageHeader` replaces the
 * navigator's header with a `PageHeader`, so the title style and back image above no longer apply
 * to that screen.
 */
export const optionsOf = ({ header, pageHeader, gestures }: ScreenOptions): StackNavigationOptions => ({
  ...(header === false && { headerShown: false }),
  ...(header && { title: header }),
  ...(pageHeader !== undefined && { header: () => <PageHeader title={pageHeader} /> }),
  ...(gestures === false && { gestureEnabled: false }),
})
