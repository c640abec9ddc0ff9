import { useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { usePauseOnLeaving } from '@/features/courses/usePauseOnLeaving'
import type { ScreenProps } from '@/navigation/routes'
import { lockToLandscape, lockToPortrait } from '@/platform/lifecycle'

export type PlayerChrome = ReturnType<typeof usePlayerChrome>

/** What stands around the video. The player changes it, and the play screen's header and content follow. */
export function usePlayerChrome() {
  const screen = useNavigation<ScreenProps<'KezCoursePlay'>['navigation']>()
  const [isFullScreen, setFullScreen] = useState(false)
  const [showControls, setShowControls] = useState(false)
  const [showSettings, setShowSettings] = useState(false)

  useEffect(() => {
    if (!isFullScreen) return
    lockToLandscape()
    return lockToPortrait
  }, [isFullScreen])
  // The navigator reads this, and lets nobody swipe the screen away meanwhile.
  useEffect(() => screen.setParams({ isLandscape: isFullScreen }), [screen, isFullScreen])
  usePauseOnLeaving(useCallback(() => setFullScreen(false), []))

  return { isFullScreen, setFullScreen, showControls, setShowControls, showSettings, setShowSettings }
}
