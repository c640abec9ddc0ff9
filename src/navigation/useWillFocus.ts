import { useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'

/**
 * Runs `onFocus` once, the next time that the screen comes back into view. If the screen is removed before that, as by
 * a link or a reset, or comes back with another record, runs `onRemove` instead.
 */
export type AddWillFocusListener = (onFocus: () => void, onRemove?: () => void) => void

/** For a screen that opens a panel from which other screens are opened. The panel waits out of sight meanwhile. */
export function useWillFocus(): AddWillFocusListener {
  const navigation = useNavigation()
  const isMounted = useRef(false)

  useEffect(() => {
    isMounted.current = true
    return () => void (isMounted.current = false)
  }, [])

  return useCallback(
    (onFocus, onRemove) => {
      const listeners = [
        navigation.addListener('focus', () => finish(isMounted.current ? onFocus : onRemove)),
        navigation.addListener('beforeRemove', (event) => {
          // A form with changes may have stopped the removal.
          if (!event.defaultPrevented) finish(onRemove)
        }),
      ]
      function finish(callback?: () => void) {
        listeners.forEach((stopListening) => stopListening())
        callback?.()
      }
    },
    [navigation],
  )
}
