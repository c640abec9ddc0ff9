import { useState } from 'react'
import { throttle } from '@/platform/timing'

/** A press handler that takes the first press and drops those of the next second, however often its owner redraws. */
export function useThrottledPress(onPress: (() => unknown) | undefined, ms = 1000) {
  const [gate] = useState(() => throttle((run?: () => unknown) => run?.(), ms))
  return () => gate(onPress)
}
