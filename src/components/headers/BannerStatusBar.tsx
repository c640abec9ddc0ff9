import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import type { Animated } from 'react-native'
import { HeaderStatusBar } from './PageHeader'

interface Props {
  scrollY: Animated.Value
  /** In device units. */
  bannerHeight: number
}

/** The status bar of a page that begins with a picture: light until the picture has scrolled away. */
export function BannerStatusBar({ scrollY, bannerHeight }: Props) {
  const isFocused = useIsFocused()
  const [isWhiteBar, setWhiteBar] = useState(bannerHeight > 0)

  useEffect(() => {
    const listener = scrollY.addListener(({ value }) => setWhiteBar(value < bannerHeight))
    return () => scrollY.removeListener(listener)
  }, [scrollY, bannerHeight])

  return <HeaderStatusBar barStyle={isWhiteBar && isFocused ? 'light-content' : 'dark-content'} />
}
