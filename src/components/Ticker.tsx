/*
 * Keeps a step counter that a timer raises, and slides the lines up by one `lineHeight` for each
 * step. After the first step two lines are drawn, the one that leaves and the one that arrives,
 * both placed by the same `position`. The timer stops when `AutoPlayContext` is false or there are
 * fewer than two items.
 */
import { useContext, useEffect, useState, type ReactNode } from 'react'
import { Animated, View, type StyleProp, type ViewStyle } from 'react-native'
import { useNativeDriver } from '@/platform/animation'
import { AutoPlayContext } from './AutoPlayContext'
import { Easings } from './Easings'
import { StyleSheet } from './StyleSheet'

const PAUSE_MS = 4000
const ROLL_MS = 400

interface Props<Item> {
  items: readonly Item[]
  /** In device units. */
  lineHeight: number
  style?: StyleProp<ViewStyle>
  children(item: Item): ReactNode
}

/** Shows one item at a time, and moves up to the next. */
export function Ticker<Item>({ items, lineHeight, style, children }: Props<Item>) {
  // Counts on past the last item, so that the first one follows it like any other.
  const [step, setStep] = useState(0)
  const [position] = useState(() => new Animated.Value(0))
  const rolls = useContext(AutoPlayContext) && items.length > 1

  useEffect(() => {
    const roll = { duration: ROLL_MS, easing: Easings.easeInOut, useNativeDriver, isInteraction: false }
    if (step > 0) Animated.timing(position, { toValue: step, ...roll }).start()
    // The first item waits 4000 ms. Later steps wait 4400, because the roll takes the first 400.
    const timer = rolls ? setTimeout(() => setStep(step + 1), step === 0 ? PAUSE_MS : ROLL_MS + PAUSE_MS) : undefined
    return () => clearTimeout(timer)
  }, [step, position, rolls])

  return (
    <View style={[styles.window, { height: lineHeight }, style]}>
      {(step === 0 ? [step] : [step - 1, step]).map((at) => {
        // With 3 items, step 3 shows item 0 again. An empty list gives `undefined`, which leaves
        // the line blank.
        const item = items[at % items.length]
        const translateY = position.interpolate({ inputRange: [at, at + 1], outputRange: [0, -lineHeight] })
        return (
          <Animated.View key={at} aria-hidden={at !== step} style={[styles.line, { transform: [{ translateY }] }]}>
            {item !== undefined && children(item)}
          </Animated.View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  line: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
})
