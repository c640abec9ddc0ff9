/*
 * Draws pulsing grey bars in the shape of a text, with a title and byline above them on request. A
 * single animated opacity covers all the bars, so they fade together from mount to unmount.
 */
import { useEffect, useState } from 'react'
import { Animated, View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { useNativeDriver } from '@/platform/animation'

interface Props {
  /** Stands for the whole page, not for the body alone. */
  withHead?: boolean
  /**
   * Comes after the page's own style and can therefore override its padding, flex or background.
   */
  style?: StyleProp<ViewStyle>
}

/** Grey lines where an article is about to stand. */
export function Placeholder({ withHead, style }: Props) {
  // The initialiser runs once, so the same animated value survives re-rendering and the effect
  // does not restart.
  const [opacity] = useState(() => new Animated.Value(1))

  useEffect(() => {
    // Not counted as an interaction, because an endless loop would hold back work that waits for
    // interactions to finish.
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 800, useNativeDriver, isInteraction: false })
    // One round fades from 1 to 0.45 and back, 800 ms each way, and ends where it began, so the
    // loop repeats without a jump.
    const breath = Animated.loop(Animated.sequence([fade(0.45), fade(1)]))
    breath.start()
    return () => breath.stop()
  }, [opacity])

  return (
    <View accessible aria-busy aria-label="文章加载中" style={[styles.page, style]}>
      <Animated.View style={{ opacity }}>
        {withHead && (
          <View style={styles.head}>
            <View style={[styles.bar, styles.title]} />
            <View style={[styles.bar, styles.byline]} />
          </View>
        )}
        {[0, 1, 2, 3, 4].map((line) => (
          <View key={line} style={[styles.bar, line === 2 && styles.short]} />
        ))}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: '40px', backgroundColor: Color._fff },
  head: { paddingTop: '16px', paddingBottom: '30px' },
  bar: { height: '30px', marginVertical: '14px', borderRadius: '6px', backgroundColor: Color._f0f0f0 },
  title: { height: '42px', width: '88%' },
  byline: { height: '24px', width: '30%' },
  short: { width: '50%' },
})
