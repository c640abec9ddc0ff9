/*
 * Provides the bubble that names a share's earnings and, separately, the animated style that makes
 * it come and go. `ShareEarnBadge` decides from the store whether the user sees it at all.
 * `useBubble` belongs in the component that wraps the badge in an `Animated.View`, and its timing
 * starts when that component mounts, even if the badge renders nothing.
 */
import { useEffect, useState } from 'react'
import { Animated, View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { useNativeDriver } from '@/platform/animation'
import { useStore } from '@/store/hooks'
import { isUserAudit } from '@/store/reviewMode'
import { isLogin } from '@/store/session'

interface Props {
  /** In yuan. */
  price: number | string
  /**
   * Goes on the outer view, which holds the tip and the coloured cell, not on the cell itself.
   */
  cellStyle?: StyleProp<ViewStyle>
}

/** The bubble under a share button that tells what a share earns. */
export function ShareEarnBadge({ price, cellStyle }: Props) {
  const mayEarn = useStore(() => isLogin() && !isUserAudit())

  if (!mayEarn) return null
  return (
    <View style={cellStyle}>
      <Icon name="course_triangle" style={styles.tip} />
      <View style={styles.cell}>
        <Text numberOfLines={1} style={styles.text}>
          分享赚{price}元
        </Text>
      </View>
    </View>
  )
}

/** The style of a bubble that drops in once, a second after the page opens, and stays for five. */
export function useBubble() {
  // The initialiser function keeps one value for the component's whole life; a new one per render
  // would restart the effect.
  const [shown] = useState(() => new Animated.Value(0))

  useEffect(() => {
    const fade = (toValue: number, delay: number) =>
      Animated.timing(shown, { toValue, delay, duration: 1000, useNativeDriver, isInteraction: false })
    // Each delay precedes its own fade: the bubble is fully visible from second 2 to second 7 and
    // gone at second 8.
    const animation = Animated.sequence([fade(1, 1000), fade(0, 5000)])
    animation.start()
    return () => animation.stop()
  }, [shown])

  // Position follows opacity: at 0.5 the bubble sits 5 units above its place, and it rises again
  // as it fades out.
  return {
    opacity: shown,
    transform: [{ translateY: shown.interpolate({ inputRange: [0, 1], outputRange: [-10, 0] }) }],
  }
}

const styles = StyleSheet.create({
  tip: { position: 'absolute', top: '-22px', right: '30px' },
  cell: {
    alignItems: 'center',
    paddingHorizontal: '20px',
    paddingVertical: '15px',
    borderRadius: '11px',
    backgroundColor: Color.priceColor,
  },
  text: { fontSize: '26px', fontWeight: 'bold', color: Color._fff },
})
