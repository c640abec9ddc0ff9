/*
 * Sets up the header from the scroll position: one range drives both the snapping and the opacity
 * of the title. The caller owns the animated value and passes it in.
 */
import { Animated } from 'react-native'
import { Color } from '@/components/Color'
import { useFadeSnap, type FadeRange } from '@/components/headers/fades'
import { shareButton } from '@/components/headers/headerItems'
import { useHeader } from '@/components/headers/useHeader'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Options {
  title?: string
  /** How far the page has scrolled. */
  yOffset?: Animated.Value
  onShare?(): void
}

/** The header of an article's screen. Its title fades in as the article's own title scrolls away. */
export function useArticleHeader({ title, yOffset, onShare }: Options) {
  // The title is invisible until the page has scrolled by one header height and full at two;
  // halfway, at 1.5, its opacity is 0.5. Clamping holds it at 0 or 1 outside the range.
  const inputRange: FadeRange = [HEADER_HEIGHT, 2 * HEADER_HEIGHT]
  useFadeSnap(yOffset, inputRange)
  // Without a yOffset the opacity is undefined, so the title simply shows.
  const opacity = yOffset?.interpolate({ inputRange, outputRange: [0, 1], extrapolate: 'clamp' })

  useHeader({
    background: Color.card,
    title: (
      <Animated.View aria-hidden testID="header-title" style={[styles.titleBox, { opacity }]}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      </Animated.View>
    ),
    right: onShare && shareButton(onShare),
  })
}

const styles = StyleSheet.create({
  titleBox: { maxWidth: '100%' },
  title: { fontSize: '36px', fontWeight: 'bold', color: Color.defaultTextColor },
})
