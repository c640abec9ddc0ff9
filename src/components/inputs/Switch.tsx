/*
 * Draws an on/off switch that its parent controls. A tap or the space key runs `flip`, which
 * passes the opposite of `value` to `onValueChange` through `usePress`. Nothing moves at that
 * point: once the parent renders a new `value`, the effect animates `position` towards 0 or 1, and
 * both the thumb's offset and the coloured track's opacity follow that number.
 */
import { useEffect, useRef, useState } from 'react'
import { Animated, type StyleProp, type ViewInstance, type ViewStyle } from 'react-native'
import { usePress } from '@/components/buttons/usePress'
import { Color } from '@/components/Color'
import { Easings } from '@/components/Easings'
import { slop, StyleSheet, toUnits, type Length } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { useNativeDriver } from '@/platform/animation'
import { useKeys } from '@/platform/keysAndMouse'

const FLIP = 150
const RIM = 2

interface Props {
  value: boolean
  /** The switch moves only when `value` does. A promise blocks further presses until it has settled. */
  onValueChange?(value: boolean): unknown
  disabled?: boolean
  activeColor?: string
  size?: { width: Length; height: Length }
  'aria-label'?: string
  style?: StyleProp<ViewStyle>
}

export function Switch({
  value,
  onValueChange,
  activeColor = Color.brand,
  size = { width: '96px', height: '56px' },
  style,
  ...props
}: Props) {
  const [position] = useState(() => new Animated.Value(Number(value)))
  const view = useRef<ViewInstance>(null)

  useEffect(() => {
    const flipping = Animated.timing(position, {
      toValue: Number(value),
      duration: FLIP,
      easing: Easings.easeOutCubic,
      useNativeDriver,
    })
    flipping.start()
    // When `value` changes in the middle of a flip, the next one starts from where the thumb
    // stands.
    return () => flipping.stop()
  }, [position, value])

  const { press } = usePress(() => onValueChange?.(!value))
  function flip() {
    // The space key gets here without passing through `Touchable`, so `disabled` has to be checked
    // here too.
    if (!props.disabled) press()
  }
  useKeys(view, { ' ': flip })

  const width = toUnits(size.width)
  const height = toUnits(size.height)
  // The thumb's travel. In a track of 48 by 28 the thumb is 24 wide and has 44 between the rims,
  // which leaves 20, or 48 - 28.
  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [0, width - height] })
  return (
    <Touchable
      {...props}
      ref={view}
      role="switch"
      aria-checked={value}
      activeOpacity={1}
      hitSlop={slop(16)}
      style={[styles.track, { width, height }, props.disabled && styles.disabled, style]}
      onPress={flip}
    >
      <Animated.View style={[styles.activeTrack, { backgroundColor: activeColor, opacity: position }]} />
      <Animated.View style={[styles.thumb, { width: height - 2 * RIM, transform: [{ translateX }] }]} />
    </Touchable>
  )
}

const round = { borderRadius: 999 }

const styles = StyleSheet.create({
  track: { ...round, padding: RIM, backgroundColor: Color._c0c0c0 },
  activeTrack: { ...StyleSheet.absoluteFill, ...round },
  thumb: { ...round, flex: 1, backgroundColor: Color._fff, boxShadow: `0 1px 2px ${Color._000_20}` },
  disabled: { opacity: 0.5 },
})
