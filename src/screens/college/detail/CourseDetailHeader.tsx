/*
 * Lays two bars over the top of the course page and blends them by scroll offset. Between 0 and
 * HEADER_HEIGHT the round buttons over the cover fade out, and from there to FADE_END the title
 * bar fades in, so the two are not half visible together. The status bar gets the same end point
 * and changes along with them.
 */
import { Animated, View } from 'react-native'
import { Color } from '@/components/Color'
import { nameFormat } from '@/components/format/textCutting'
import { BannerStatusBar } from '@/components/headers/BannerStatusBar'
import { fadeIn, fadeOut, useFadeSnap } from '@/components/headers/fades'
import Icon from '@/components/icons/Icon'
import { HEADER_HEIGHT, STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import { DiscButton } from '@/screens/college/DiscButton'

/** The scroll offset from which the title bar is opaque. */
export const FADE_END = HEADER_HEIGHT + px(96)

interface Props {
  scrollY: Animated.Value
  /**
   * Undefined until the course has loaded; the bar itself is rendered regardless.
   */
  title: string | undefined
  onShare(): unknown
}

/** The buttons over the cover fade out, then a title bar fades in. Touches always go to the former. */
export function CourseDetailHeader({ scrollY, title, onShare }: Props) {
  // Covers both fades as one range, from the first change to the last.
  useFadeSnap(scrollY, [0, FADE_END])

  // The button bar comes last and has the same zIndex, so it lies on top and receives the touches
  // even when it can hardly be seen. Swapping the two would leave the back and share icons dead.
  return (
    <>
      <BannerStatusBar scrollY={scrollY} bannerHeight={FADE_END} />
      <Animated.View style={[styles.bar, styles.titleBar, fadeIn(scrollY, [HEADER_HEIGHT, FADE_END])]}>
        <BarIcon name="back" />
        <Text numberOfLines={1} style={styles.title}>
          {nameFormat(title, 20)}
        </Text>
        <BarIcon name="share" />
      </Animated.View>
      {/* Not quite to 0: iOS gives no touches to a view whose opacity is 0.01 or less. */}
      <Animated.View style={[styles.bar, fadeOut(scrollY, [0, HEADER_HEIGHT], 0.011)]}>
        <DiscButton icon="back" onPress={() => NavigationService.back()} />
        <DiscButton icon="share" onPress={onShare} />
      </Animated.View>
    </>
  )
}

/**
 * A picture without a handler: the nearly transparent button above it does the work.
 */
function BarIcon({ name }: { name: 'back' | 'share' }) {
  return (
    <View style={styles.iconBox}>
      <Icon name={name} size={styles.icon} fill={Color.defaultTextColor} />
    </View>
  )
}

/**
 * Both bars use the same base style, which keeps the icons under the buttons that answer for them.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    zIndex: 1,
    top: 0,
    right: 0,
    left: 0,
    height: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: STATUSBAR_HEIGHT,
    paddingHorizontal: '30px',
  },
  titleBar: { backgroundColor: '#f9f9f9' },
  title: { flexShrink: 1, fontSize: '32px', fontWeight: '600', color: Color.defaultTextColor },
  iconBox: { width: '60px', alignItems: 'center' },
  icon: { width: '34px', height: '34px' },
})
