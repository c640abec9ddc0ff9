import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { Color } from '@/components/Color'
import { useFadeSnap } from '@/components/headers/fades'
import { PageHeader, type HeaderItem } from '@/components/headers/PageHeader'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'

/** The scroll offset at which the header has fully come. */
export const FADE_END = HEADER_HEIGHT + px(96)
const DARK_TOP_HEIGHT = 100

interface Props {
  scrollY: Animated.Value
  /** The page has a top bar of its own, so this header fades in only once that has scrolled away. */
  hasPageBar: boolean
  /** The page begins with a dark picture, over which the status bar is light. */
  hasDarkTop: boolean
  title: string
  right: HeaderItem
}

export function DailyHeader({ scrollY, hasPageBar, hasDarkTop, title, right }: Props) {
  const [isAtTop, setAtTop] = useState(true)
  const [isWhiteBar, setWhiteBar] = useState(true)
  useFadeSnap(scrollY, [HEADER_HEIGHT, FADE_END])

  useEffect(() => {
    const listener = scrollY.addListener(({ value }) => {
      setAtTop(value <= HEADER_HEIGHT)
      setWhiteBar(value < DARK_TOP_HEIGHT)
    })
    return () => scrollY.removeListener(listener)
  }, [scrollY])

  const isHidden = hasPageBar && isAtTop
  const opacity = scrollY.interpolate({
    inputRange: [HEADER_HEIGHT, FADE_END],
    outputRange: [hasPageBar ? 0 : 1, 1],
    extrapolate: 'clamp',
  })

  return (
    <Animated.View aria-hidden={isHidden} style={[styles.header, { opacity }, isHidden && styles.inert]}>
      <PageHeader
        bottomLine
        title={title}
        right={right}
        background={Color.card}
        barStyle={hasPageBar && hasDarkTop && isWhiteBar ? 'light-content' : 'dark-content'}
      />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, right: 0, left: 0 },
  inert: { pointerEvents: 'none' },
})
