import { useRef, useState } from 'react'
import type { GestureResponderEvent, ViewProps } from 'react-native'

/** A finger that moves further than this does not tap. */
const TAP_RANGE = 10
/** A swipe further than this turns the page. */
const TURN_RANGE = 40

interface Options {
  enabled?: boolean
  onGrab?(): void
  /** The horizontal distance from where the touch started; positive to the right. */
  onDrag(way: number): void
  /** 1: on to the next page; -1: back; 0: the swipe was too short, or broken off. */
  onLetGo(step: number): void
}

/** Sideways swipes over pages that can also be pressed. `handlers` go to the view around the pages. */
export function useSwipe({ enabled = true, onGrab, onDrag, onLetGo }: Options) {
  const [isHeld, setHeld] = useState(false)
  const start = useRef({ pageX: 0, pageY: 0 })

  const wayOf = ({ nativeEvent }: GestureResponderEvent) => ({
    x: nativeEvent.pageX - start.current.pageX,
    y: nativeEvent.pageY - start.current.pageY,
  })

  function letGo(way: number) {
    if (isHeld) onLetGo(Math.abs(way) > TURN_RANGE ? -Math.sign(way) : 0)
    setHeld(false)
  }

  const handlers: ViewProps = {
    onStartShouldSetResponderCapture({ nativeEvent: { pageX, pageY } }) {
      start.current = { pageX, pageY }
      return false
    },
    // Taking over the touch keeps the page from being pressed.
    onMoveShouldSetResponder: (event) => Object.values(wayOf(event)).some((way) => Math.abs(way) > TAP_RANGE),
    onResponderGrant(event) {
      const { x, y } = wayOf(event)
      const isSwipe = enabled && Math.abs(x) > Math.abs(y)
      setHeld(isSwipe)
      if (isSwipe) onGrab?.()
      // On Android, `true` keeps the screen around the pages from scrolling.
      return isSwipe
    },
    onResponderMove: (event) => isHeld && onDrag(wayOf(event).x),
    onResponderTerminationRequest: () => !isHeld,
    onResponderRelease: (event) => letGo(wayOf(event).x),
    onResponderTerminate: () => letGo(0),
  }

  return { isHeld, handlers }
}
