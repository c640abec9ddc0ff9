/*
 * Draws the header bar of an article page, with a share button only if a handler is given. The
 * title's opacity is derived from the animated scroll offset, so it follows the scrolling without
 * a React render for each step.
 */
import { Animated } from 'react-native'
import { Color } from '@/components/Color'
import { PageHeader } from '@/components/headers/PageHeader'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  title?: string
  /** How far the page has scrolled. */
  yOffset?: Animated.Value
  onShare?(): void
}

/** Its title fades in as the article's own scrolls away. */
export function ArticleHeader({ title, yOffset, onShare }: Props) {
  // The fade begins at one header height and ends at two. With a height of 50, an offset of 75
  // would give (75 - 50) / 50 = 0.5.
  const inputRange = [HEADER_HEIGHT, 2 * HEADER_HEIGHT]
  // Clamping keeps the opacity at 0 before the range and at 1 after it. Without a yOffset it is
  // undefined, and the title is fully visible.
  const opacity = yOffset?.interpolate({ inputRange, outputRange: [0, 1], extrapolate: 'clamp' })

  return (
    <PageHeader
      imgBgStyle={styles.header}
      titleView={
        <Animated.View aria-hidden testID="header-title" style={[styles.titleBox, { opacity }]}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
        </Animated.View>
      }
      showRight={Boolean(onShare)}
      rightIcon="share"
      rightLabel="分享"
      onRightClick={onShare}
    />
  )
}

const styles = StyleSheet.create({
  header: { backgroundColor: Color.card },
  titleBox: { maxWidth: '100%' },
  title: { fontSize: '36px', fontWeight: 'bold', color: Color.defaultTextColor },
})
