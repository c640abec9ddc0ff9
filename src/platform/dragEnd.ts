import { useRef } from 'react'
import type { ScrollViewProps } from 'react-native'

type Handlers = Pick<ScrollViewProps, 'onScrollBeginDrag' | 'onScrollEndDrag' | 'onTouchStart' | 'onTouchEnd'>

/** The handlers with which a scroll view tells, as the finger lifts, from which offset to which it was dragged. */
export function useDragEnd(axis: 'x' | 'y', onEnd: (from: number, to: number) => void): Handlers {
  const from = useRef(0)
  return {
    onScrollBeginDrag: ({ nativeEvent }) => (from.current = nativeEvent.contentOffset[axis]),
    onScrollEndDrag: ({ nativeEvent }) => onEnd(from.current, nativeEvent.contentOffset[axis]),
  }
}
