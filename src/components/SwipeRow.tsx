import { useEffect, useRef, useState, type ReactNode } from 'react'
import { Animated, View, type GestureResponderEvent } from 'react-native'
import { useNativeDriver } from '@/platform/animation'
import { clamp } from './clamp'
import { Easings } from './Easings'
import { StyleSheet } from './StyleSheet'

/** A finger that moves further than this does not tap. */
const TAP_RANGE = 10
/** A swipe further than this opens or closes the row. */
const TURN_RANGE = 30

interface Props {
  /** What a swipe to the left uncovers, and its width in device units. */
  actions: ReactNode
  actionsWidth: number
  isOpen: boolean
  /** A row counts as open from the start of a swipe, so that a list closes its other row right then. */
  onOpenChange(isOpen: boolean): void
  children: ReactNode
}

/** A row with buttons beyond its right end. It needs no gesture root, and follows a mouse as it does a finger. */
export function SwipeRow({ actions, actionsWidth, isOpen, onOpenChange, children }: Props) {
  const [shift] = useState(() => new Animated.Value(0))
  const [isHeld, setHeld] = useState(false)
  const start = useRef({ pageX: 0, pageY: 0, wasOpen: false })

  useEffect(() => {
    if (isHeld) return
    const glide = { duration: 200, easing: Easings.easeOutCubic, useNativeDriver }
    const gliding = Animated.timing(shift, { toValue: isOpen ? -actionsWidth : 0, ...glide })
    gliding.start()
    return () => gliding.stop()
  }, [actionsWidth, isHeld, isOpen, shift])

  const wayOf = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageX - start.current.pageX

  const isSwipe = (event: GestureResponderEvent) =>
    Math.abs(wayOf(event)) > Math.max(TAP_RANGE, Math.abs(event.nativeEvent.pageY - start.current.pageY))

  function grab() {
    setHeld(true)
    onOpenChange(true)
    // On Android, `true` keeps the list from scrolling.
    return true
  }

  function follow(event: GestureResponderEvent) {
    shift.setValue(clamp(wayOf(event) - (start.current.wasOpen ? actionsWidth : 0), -actionsWidth, 0))
  }

  function letGo(way: number) {
    setHeld(false)
    onOpenChange(Math.abs(way) > TURN_RANGE ? way < 0 : start.current.wasOpen)
  }

  return (
    <View
      style={styles.frame}
      onStartShouldSetResponderCapture={({ nativeEvent: { pageX, pageY } }) => {
        start.current = { pageX, pageY, wasOpen: isOpen }
        return false
      }}
      // Taking the touch from the row is what keeps that from being pressed.
      onMoveShouldSetResponder={isSwipe}
      onResponderGrant={grab}
      onResponderMove={follow}
      onResponderTerminationRequest={() => false}
      onResponderRelease={(event) => letGo(wayOf(event))}
      onResponderTerminate={() => letGo(0)}
    >
      <Animated.View
        style={{ marginRight: -actionsWidth, paddingRight: actionsWidth, transform: [{ translateX: shift }] }}
      >
        {children}
        <View aria-hidden={!isOpen} style={[styles.actions, { width: actionsWidth }]}>
          {actions}
        </View>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  actions: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row' },
})
