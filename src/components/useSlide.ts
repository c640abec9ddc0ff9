/*
 * Animates showing and hiding, and delays unmounting until the way back to 0 has finished.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Animated } from 'react-native'
import { useNativeDriver } from '@/platform/animation'
import { Easings } from './Easings'

/** `progress` runs to 1 while something is shown and back to 0 when not; `isVisible` holds until it is there. */
export function useSlide(isShown: boolean, onHidden?: () => void, { showMs = 250, hideMs = 250 } = {}) {
  // Starts at 0 even if shown from the outset, so the first appearance slides in too.
  const [progress] = useState(() => new Animated.Value(0))
  const [isVisible, setVisible] = useState(isShown)
  if (isShown && !isVisible) setVisible(true)

  // Reads the latest `onHidden` without making it a dependency, which would restart the animation
  // for each new callback.
  const finishHiding = useEffectEvent(() => {
    setVisible(false)
    onHidden?.()
  })

  useEffect(() => {
    const sliding = Animated.timing(progress, {
      toValue: isShown ? 1 : 0,
      duration: isShown ? showMs : hideMs,
      easing: Easings.easeOutCubic,
      useNativeDriver,
    })
    // Stopping reports `finished` as false, so a hide that is interrupted by a new show does not
    // end in `setVisible(false)`.
    sliding.start(({ finished }) => finished && !isShown && finishHiding())
    return () => sliding.stop()
  }, [progress, isShown, showMs, hideMs])

  return { progress, isVisible }
}
