import { useRef, useState } from 'react'
import type { GestureResponderEvent, ViewProps } from 'react-native'

/** A finger that moves further than this does not tap. */
const MAX_TAP_DISTANCE = 10
/** A swipe further than this turns the page. */
const PAGE_SWIPE_DISTANCE = 40

interface Options {
  enabled?: boolean
  onGrab?(): void
  /** The horizontal distance from where the touch started; positive to the right. */
  onDrag(distance: number): void
  /** 1: on to the next page; -1: back; 0: the swipe was too short, or broken off. */
  onRelease(step: number): void
}

/** Sideways swipes over pages that can also be pressed. `handlers` go to the view around the pages. */
export function useSwipe({ enabled = true, onGrab, onDrag, onRelease }: Options) {
  const [isDragging, setDragging] = useState(false)
  const start = useRef({ pageX: 0, pageY: 0 })

  const distanceOf = ({ nativeEvent }: GestureResponderEvent) => ({
    x: nativeEvent.pageX - start.current.pageX,
    y: nativeEvent.pageY - start.current.pageY,
  })

  function release(distance: number) {
    if (isDragging) onRelease(Math.abs(distance) > PAGE_SWIPE_DISTANCE ? -Math.sign(distance) : 0)
    setDragging(false)
  }

  const handlers: ViewProps = {
    onStartShouldSetResponderCapture({ nativeEvent: { pageX, pageY } }) {
      start.current = { pageX, pageY }
      return false
    },
    // Taking over the touch keeps the page from being pressed.
    onMoveShouldSetResponder: (event) =>
      Object.values(distanceOf(event)).some((distance) => Math.abs(distance) > MAX_TAP_DISTANCE),
    onResponderGrant(event) {
      const { x, y } = distanceOf(event)
      const isSwipe = enabled && Math.abs(x) > Math.abs(y)
      setDragging(isSwipe)
      if (isSwipe) onGrab?.()
      // On Android, `true` keeps the screen around the pages from scrolling.
      return isSwipe
    },
    onResponderMove: (event) => isDragging && onDrag(distanceOf(event).x),
    onResponderTerminationRequest: () => !isDragging,
    onResponderRelease: (event) => release(distanceOf(event).x),
    onResponderTerminate: () => release(0),
  }

  return { isDragging, handlers }
}
