import { useRef, useState } from 'react'
import type { GestureResponderEvent } from 'react-native'
import { clamp } from '@/components/clamp'
import { deviceHeight } from '@/components/screenMetrics'
import { px } from '@/components/StyleSheet'

/** A finger that moves less than this is pressing, not dragging. */
const DRAG_DISTANCE = 6
const MIN_BOTTOM = px(193)
const MAX_BOTTOM = deviceHeight * 0.8

interface Dock {
  firstBottom: number
  /** Values of `left`: at the right edge, and beyond which a dropped view goes there. */
  rightEdge: number
  middle: number
}

/** The position of a floating view that follows a finger, and snaps to the left or right edge when it is let go. */
export function useDocking({ firstBottom, rightEdge, middle }: Dock) {
  const [position, setPosition] = useState({ bottom: firstBottom, left: 0 })
  const start = useRef({ ...position, pageX: 0, pageY: 0 })

  function positionAt({ nativeEvent }: GestureResponderEvent) {
    const { bottom, left, pageX, pageY } = start.current
    return {
      bottom: clamp(bottom - (nativeEvent.pageY - pageY), MIN_BOTTOM, MAX_BOTTOM),
      left: left + nativeEvent.pageX - pageX,
    }
  }

  function snap({ bottom, left }: typeof position) {
    setPosition({ bottom, left: left > middle ? rightEdge : 0 })
  }

  return {
    position,
    grab({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
      start.current = { ...position, pageX, pageY }
    },
    isDrag: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
      Math.hypot(pageX - start.current.pageX, pageY - start.current.pageY) > DRAG_DISTANCE,
    move: (event: GestureResponderEvent) => setPosition(positionAt(event)),
    drop: (event: GestureResponderEvent) => snap(positionAt(event)),
    cancel: () => snap(position),
  }
}
