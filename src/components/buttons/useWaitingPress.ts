import { useRef } from 'react'

/** A handler that drops further presses until the work of the first one is over. */
export function useWaitingPress<Args extends unknown[]>(onPress: (...args: Args) => unknown) {
  const isBusy = useRef(false)
  return async (...args: Args) => {
    if (isBusy.current) return
    isBusy.current = true
    try {
      await onPress(...args)
    } finally {
      isBusy.current = false
    }
  }
}
