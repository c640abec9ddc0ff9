import { useEffect, useEffectEvent, useState } from 'react'
import { Animated } from 'react-native'
import { StyleSheet } from '@/components/StyleSheet'
import { useNativeDriver } from '@/platform/animation'

/** A tint that fills its parent and fades away. Put it before the content. */
export function Highlight({ delay = 0, onEnd }: { delay?: number; onEnd(): void }) {
  const [opacity] = useState(() => new Animated.Value(1))
  const reportEnd = useEffectEvent(onEnd)

  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: 0, delay, duration: 1500, useNativeDriver, isInteraction: false })
    fade.start(({ finished }) => finished && reportEnd())
    return fade.stop
  }, [opacity, delay])

  return <Animated.View testID="highlight" style={[styles.tint, { opacity }]} />
}

const styles = StyleSheet.create({
  tint: { ...StyleSheet.absoluteFill, backgroundColor: '#FFF6E3', pointerEvents: 'none' },
})
