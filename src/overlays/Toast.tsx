import { useEffect, useEffectEvent, useState, type ReactNode } from 'react'
import { Animated, Easing, Pressable, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { useNativeDriver } from '@/platform/animation'
import { FixedComponent, type LayerProps } from './FixedComponent'

const DURATIONS = { SHORT: 2000, LONG: 3500 } as const
const FADE = 200

interface Props extends LayerProps {
  message?: string
  children?: ReactNode
  /** How long it stays fully shown; with 0, until it is pressed. */
  duration?: number
  delay?: number
  animation?: boolean
  opacity?: number
  hideOnPress?: boolean
  numberOfLines?: number
  backgroundColor?: string
  textColor?: string
  style?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  onShow?(): void
  onShown?(): void
  onHide?(): void
  onHidden?(): void
}

type Phase = 'waiting' | 'fadingIn' | 'shown' | 'fadingOut'

function ToastOverlay({
  duration = DURATIONS.SHORT,
  delay = 0,
  animation = true,
  opacity = 0.7,
  hideOnPress = true,
  numberOfLines = 2,
  backgroundColor = Color.black,
  textColor = Color._fff,
  ...props
}: Props) {
  const [phase, setPhase] = useState<Phase>('waiting')
  const [fade] = useState(() => new Animated.Value(0))

  const enter = useEffectEvent((entered: Phase) => {
    function after(ms: number, next: Phase) {
      const timer = setTimeout(() => setPhase(next), ms)
      return () => clearTimeout(timer)
    }
    function fadeTo(toValue: number, easing: (t: number) => number, then: () => void) {
      const fading = Animated.timing(fade, { toValue, easing, duration: animation ? FADE : 0, useNativeDriver })
      fading.start(({ finished }) => finished && then())
      return () => fading.stop()
    }

    switch (entered) {
      case 'waiting':
        return after(delay, 'fadingIn')
      case 'fadingIn':
        props.onShow?.()
        return fadeTo(opacity, Easing.out(Easing.ease), () => setPhase('shown'))
      case 'shown':
        props.onShown?.()
        return duration > 0 ? after(duration, 'fadingOut') : undefined
      case 'fadingOut':
        props.onHide?.()
        return fadeTo(0, Easing.in(Easing.ease), () => {
          props.onHidden?.()
          props.removeComponent()
        })
    }
  })
  useEffect(() => enter(phase), [phase])

  const isTouchable = phase === 'fadingIn' || phase === 'shown'
  return (
    <View style={[styles.overlay, props.style]}>
      <Pressable
        tabIndex={-1}
        style={[styles.container, !isTouchable && styles.untouchable]}
        onPress={() => hideOnPress && phase === 'shown' && setPhase('fadingOut')}
      >
        <Animated.View role="alert" style={[styles.box, { backgroundColor }, props.containerStyle, { opacity: fade }]}>
          <Text numberOfLines={numberOfLines} style={[styles.text, { color: textColor }, props.textStyle]}>
            {props.message ?? props.children}
          </Text>
        </Animated.View>
      </Pressable>
    </View>
  )
}

/** A short text over the screen that closes by itself. */
export const Toast = FixedComponent(ToastOverlay, { DURATIONS, isPassive: true })

const styles = StyleSheet.create({
  overlay: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  container: { maxWidth: '600px' },
  untouchable: { pointerEvents: 'none' },
  box: { paddingHorizontal: '30px', paddingVertical: '20px', borderRadius: '12px' },
  text: { fontSize: '28px', lineHeight: '40px' },
})
