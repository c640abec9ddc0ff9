import { useEffect, useEffectEvent } from 'react'
import { onAppStateChange } from './lifecycle'
import { removeAll } from './listeners'

/** Runs the callback each time that the app comes back to the front, as after a phone call. */
export function useAppReturn(callback: () => void) {
  const onReturn = useEffectEvent(callback)
  useEffect(() => removeAll(onAppStateChange((state) => state === 'active' && onReturn())), [])
}
