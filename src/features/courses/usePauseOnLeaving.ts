import { NavigationContext } from '@react-navigation/native'
import { use, useEffect } from 'react'
import { onAppStateChange } from '@/platform/lifecycle'
import { removeAll } from '@/platform/listeners'

/** Pauses a video that nobody can see: when the app goes to the background, or another screen covers this one. */
export function usePauseOnLeaving(pause: () => void) {
  const screen = use(NavigationContext)

  useEffect(() => removeAll(onAppStateChange((state) => state === 'background' && pause())), [pause])
  useEffect(() => screen?.addListener('blur', () => pause()), [screen, pause])
}
