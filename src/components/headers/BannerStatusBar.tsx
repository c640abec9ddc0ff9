import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import type { Animated } from 'react-native'
import { HeaderStatusBar } from './PageHeader'

interface Props {
  scrollY: Animated.Value
  /** In device units; 0 while there is no picture. */
  bannerHeight: number
}

/** The status bar of a page that begins with a picture: light until the picture has scrolled away. */
export function BannerStatusBar({ scrollY, bannerHeight }: Props) {
  const isFocused = useIsFocused()
  const [isPastBanner, setPastBanner] = useState(false)

  useEffect(() => {
    const listener = scrollY.addListener(({ value }) => setPastBanner(value >= bannerHeight))
    return () => scrollY.removeListener(listener)
  }, [scrollY, bannerHeight])

  const isOverBanner = bannerHeight > 0 && !isPastBanner
  return <HeaderStatusBar barStyle={isOverBanner && isFocused ? 'light-content' : 'dark-content'} />
}
