import { useRef } from 'react'
import type { ScrollViewProps } from 'react-native'

type Handlers = Pick<ScrollViewProps, 'onScrollBeginDrag' | 'onScrollEndDrag' | 'onTouchStart' | 'onTouchEnd'>

/** Scroll view handlers that report the start and end offsets of a drag when the finger lifts. */
export function useDragEnd(axis: 'x' | 'y', onEnd: (from: number, to: number) => void): Handlers {
  const from = useRef(0)
  return {
    onScrollBeginDrag: ({ nativeEvent }) => (from.current = nativeEvent.contentOffset[axis]),
    onScrollEndDrag: ({ nativeEvent }) => onEnd(from.current, nativeEvent.contentOffset[axis]),
  }
}
