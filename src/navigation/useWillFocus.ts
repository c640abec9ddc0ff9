import { useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'

/** Runs the callback once, the next time that the screen comes back into view. */
export type AddWillFocusListener = (callback: () => void) => void

/** For a screen that opens a panel from which other screens are opened. The panel waits out of sight meanwhile. */
export function useWillFocus(): AddWillFocusListener {
  const navigation = useNavigation()

  return useCallback(
    (callback) => {
      const stopListening = navigation.addListener('focus', () => {
        stopListening()
        callback()
      })
    },
    [navigation],
  )
}
