import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { Color } from '@/components/Color'
import { useFadeSnap } from '@/components/headers/fades'
import { PageHeader, type HeaderItem } from '@/components/headers/PageHeader'
import { StyleSheet } from '@/components/StyleSheet'

/** The scroll offset at which the header has fully come. The page's own bar is then about to go under the clock. */
export const FADE_END = 24

interface Props {
  scrollY: Animated.Value
  /** The page has a top bar of its own, so this header fades in only as that scrolls away. */
  hasPageBar: boolean
  /** The page begins with a dark picture, over which the status bar is light. */
  hasDarkTop: boolean
  title: string
  right: HeaderItem
}

export function DailyHeader({ scrollY, hasPageBar, hasDarkTop, title, right }: Props) {
  const [isAtTop, setAtTop] = useState(true)
  useFadeSnap(scrollY, [0, FADE_END])

  useEffect(() => {
    const listener = scrollY.addListener(({ value }) => setAtTop(value <= 0))
    return () => scrollY.removeListener(listener)
  }, [scrollY])

  const isHidden = hasPageBar && isAtTop
  const opacity = scrollY.interpolate({
    inputRange: [0, FADE_END],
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
        barStyle={isHidden && hasDarkTop ? 'light-content' : 'dark-content'}
      />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, right: 0, left: 0 },
  inert: { pointerEvents: 'none' },
})
