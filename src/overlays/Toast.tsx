/*
 * Shows a short text as a layer that waits, fades in, stays, fades out and then removes itself.
 * Each phase starts a timer or a fade whose end sets the next phase, and this keeps the callbacks
 * in order. The open toasts also share the list `places`: a toast enters its position there once
 * it is laid out, reads its offset back from it, and leaves it on unmount. The order of that list
 * decides which of two equal messages is visible.
 */
import { useEffect, useEffectEvent, useId, useState, useSyncExternalStore, type ReactNode } from 'react'
import { Animated, Easing, Pressable, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { useNativeDriver } from '@/platform/animation'
import { createListeners } from '@/platform/listeners'
import { FixedComponent, type LayerProps } from './FixedComponent'

const DURATIONS = { SHORT: 2000, LONG: 3500 } as const
const FADE = 200

interface Props extends LayerProps {
  message?: string
  /**
   * Used only if `message` is null or undefined.
   */
  children?: ReactNode
  /** How long it stays fully shown; with 0, until it is pressed. */
  duration?: number
  delay?: number
  animation?: boolean
  /**
   * Applies to the whole box, text included, once it has faded in.
   */
  opacity?: number
  hideOnPress?: boolean
  numberOfLines?: number
  backgroundColor?: string
  textColor?: string
  /**
   * Goes on the overlay around the toast, while `containerStyle` goes on the coloured box.
   */
  style?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  onShow?(): void
  onShown?(): void
  onHide?(): void
  onHidden?(): void
}

/**
 * The phases follow each other in this order. A press can only end `shown` early.
 */
type Phase = 'waiting' | 'fadingIn' | 'shown' | 'fadingOut'

/** The height of a toast with the two lines that it can have by default. */
export const TOAST_HEIGHT = px(120)

const GAP = px(16)

/** Where an open toast is, measured from the middle of the screen. */
interface Place {
  readonly id: string
  readonly message?: string
  /**
   * Negative values lie above the middle: a centred toast 80 high has `top` -40 and `bottom` 40.
   */
  readonly top: number
  readonly bottom: number
}

/** The latest toast is the last. */
let places: readonly Place[] = []
const placeListeners = createListeners()
const subscribeToPlaces = (listener: () => void) => placeListeners.add(listener).remove

/**
 * The list must be replaced and not changed in place, because `useSyncExternalStore` compares
 * snapshots by identity.
 */
function setPlaces(next: readonly Place[]) {
  places = next
  placeListeners.emit()
}

/** The middle of the screen, or else the first room above it. */
function findTop(height: number, others: readonly Place[]) {
  let top = -height / 2
  // Going from the lowest toast up makes one pass enough: `top` only moves up, away from those
  // already passed. For a height of 80 and one toast from -40 to 40, `top` goes from -40 to -120
  // less the gap.
  for (const other of [...others].sort((a, b) => b.top - a.top)) {
    const isInTheWay = other.top < top + height + GAP && top < other.bottom + GAP
    if (isInTheWay) top = other.top - GAP - height
  }
  return top
}

/** Keeps open toasts from lying over each other. A repeated message takes the place of the earlier one. */
function usePlace(message: string | undefined) {
  const id = useId()
  const open = useSyncExternalStore(subscribeToPlaces, () => places)
  // This is -1 until the first layout, which leaves `own` undefined and the offset 0.
  const index = open.findIndex((place) => place.id === id)
  const own = open[index]
  // Toasts without a message never count as repeated.
  const isSame = (other: Place) => message !== undefined && other.message === message

  // Filters the list as it is at unmount, since the `open` of an earlier render could lack newer
  // toasts.
  useEffect(() => () => setPlaces(places.filter((place) => place.id !== id)), [id])

  function take(height: number) {
    // Its own entry is left out, or a new layout would measure the toast against itself.
    const others = places.filter((place) => place.id !== id)
    const top = others.find(isSame)?.top ?? findTop(height, others)
    setPlaces([...others, { id, message, top, bottom: top + height }])
  }

  // The overlay centres the toast before the offset shifts it, so the offset is the middle of the
  // place: -120 to -40 gives -80. Only a later equal message replaces a toast, which shows again
  // when that one leaves the list.
  return { take, offset: own ? (own.top + own.bottom) / 2 : 0, isReplaced: own && open.slice(index + 1).some(isSame) }
}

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
  const place = usePlace(props.message)

  // As an effect event, this reads the props when a phase begins, and a new `duration` or callback
  // does not restart the timer that is running.
  const enter = useEffectEvent((entered: Phase) => {
    function after(ms: number, next: Phase) {
      const timer = setTimeout(() => setPhase(next), ms)
      return () => clearTimeout(timer)
    }
    function fadeTo(toValue: number, easing: (t: number) => number, then: () => void) {
      const fading = Animated.timing(fade, { toValue, easing, duration: animation ? FADE : 0, useNativeDriver })
      // A stopped fade reports `finished` as false, so a toast hidden in the middle of a fade runs
      // neither the next phase nor `onHidden`.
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
  // Returns the cleanup of the phase, so a press while the toast is shown also clears its timer.
  useEffect(() => enter(phase), [phase])

  // A toast that is fading in takes touches, although a press does nothing yet, so that a tap on
  // it does not reach what lies beneath. In the other cases taps pass through.
  const isTouchable = (phase === 'fadingIn' || phase === 'shown') && !place.isReplaced
  return (
    <View style={[styles.overlay, props.style]}>
      <Pressable
        tabIndex={-1}
        style={[
          styles.container,
          { top: place.offset },
          !isTouchable && styles.untouchable,
          place.isReplaced && styles.replaced,
        ]}
        onLayout={({ nativeEvent }) => place.take(nativeEvent.layout.height)}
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
  replaced: { opacity: 0 },
  box: { paddingHorizontal: '30px', paddingVertical: '20px', borderRadius: '12px' },
  text: { fontSize: '28px', lineHeight: '40px' },
})
