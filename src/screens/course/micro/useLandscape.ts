import { CommonActions, useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { lockToPortrait, onOrientationChange, unlockOnceUpright, unlockOrientations } from '@/platform/lifecycle'

/** Lets the screen turn with the phone while it is on top, and tells whether it has. Turned, it cannot be swiped away. */
export function useLandscape() {
  const navigation = useNavigation()
  const [isLandscape, setLandscape] = useState(false)

  useFocusEffect(
    useCallback(() => {
      unlockOrientations()
      const subscription = onOrientationChange((orientation) => {
        // The video's buttons turn the screen back by locking it.
        if (orientation !== 'LANDSCAPE') unlockOnceUpright()
        setLandscape(orientation === 'LANDSCAPE')
      })
      return () => {
        subscription.remove()
        lockToPortrait()
        setLandscape(false)
      }
    }, []),
  )

  useEffect(() => navigation.dispatch(CommonActions.setParams({ isLandscape })), [navigation, isLandscape])

  return isLandscape
}
