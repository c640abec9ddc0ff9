// The browser has no drag events, so the drag is derived from touch events.
import { useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'
import type * as Phone from './dragEnd'

export const useDragEnd: typeof Phone.useDragEnd = (axis, onEnd) => {
  const from = useRef(0)

  const offsetOf = ({ currentTarget }: GestureResponderEvent) =>
    currentTarget instanceof HTMLElement ? currentTarget[axis === 'x' ? 'scrollLeft' : 'scrollTop'] : 0

  return {
    onTouchStart: (event) => (from.current = offsetOf(event)),
    onTouchEnd: (event) => offsetOf(event) !== from.current && onEnd(from.current, offsetOf(event)),
  }
}
