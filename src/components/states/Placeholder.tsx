import { createContext, useContext, useEffect, useState, type ReactNode } from 'react'
import { Animated, View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { useNativeDriver } from '@/platform/animation'

const Pulse = createContext<ReactNode>(null)

/** A grey line or block that stands in for content that is loading. Inside a `CustomFade` it pulses. */
export function Placeholder({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.block, style]}>{useContext(Pulse)}</View>
}

interface Props {
  /** The duration of each half of a pulse. */
  duration?: number
  /** The opacity to which the pulse returns. */
  startValue?: number
  /** The style of the pulsing layer. */
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Makes all placeholders inside it pulse in step. */
export function CustomFade({ duration, startValue, style, children }: Props) {
  const [opacity] = useState(() => new Animated.Value(0.3))

  useEffect(() => {
    const fadeTo = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: duration || 500, useNativeDriver, isInteraction: false })
    const pulse = Animated.loop(Animated.sequence([fadeTo(1), fadeTo(startValue || 0.3)]), {
      iterations: -1,
      resetBeforeIteration: false,
    })
    pulse.start()
    return () => pulse.stop()
  }, [opacity, duration, startValue])

  return <Pulse value={<Animated.View style={[styles.pulse, style, { opacity }]} />}>{children}</Pulse>
}

const styles = StyleSheet.create({
  block: { backgroundColor: Color._f0f0f0, overflow: 'hidden' },
  pulse: { height: '100%', backgroundColor: '#dfdfdf' },
})
