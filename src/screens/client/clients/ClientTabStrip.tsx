import { useEffect, useState } from 'react'
import { Animated, View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { useFadeSnap } from '@/components/headers/fades'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { CustomTabBar } from '@/components/tabs/CustomTabBar'
import { useNativeDriver } from '@/platform/animation'

interface ClientTab {
  readonly title: string
  readonly key: string
}

interface Props {
  tabList: readonly ClientTab[]
  /** The caller owns the choice. */
  page: number
  onChangeTab(index: number): void
  style?: StyleProp<ViewStyle>
}

const BAR_WIDTH = px(402)
const HEIGHT = px(96)

/** The labels of a few tabs, without pages: the list beneath changes its rows instead. */
export function ClientTabStrip({ tabList, page, onChangeTab, style }: Props) {
  const [position] = useState(() => new Animated.Value(page))

  useEffect(() => {
    const slide = Animated.timing(position, { toValue: page, duration: 200, useNativeDriver })
    slide.start()
    return slide.stop
  }, [page, position])

  if (tabList.length === 0) return null
  return (
    <View style={[styles.strip, style]}>
      <CustomTabBar
        tabs={tabList.map(({ title }) => title)}
        activeTab={page}
        goToPage={(index) => index !== page && onChangeTab(index)}
        scrollValue={position}
        tabContainerWidth={BAR_WIDTH}
        style={styles.bar}
      />
    </View>
  )
}

interface FloatingProps extends Props {
  scrollY: Animated.Value
  /** The list's offset at which this copy is fully visible. */
  shownAt: number
}

/** A copy of the strip over the top of the list. It fades in as the list's own strip scrolls away. */
export function FloatingTabStrip({ scrollY, shownAt, ...strip }: FloatingProps) {
  const follow = (inputRange: number[], outputRange: number[]) =>
    scrollY.interpolate({ inputRange, outputRange, extrapolate: 'clamp' })
  const halfWay = (STATUSBAR_HEIGHT + shownAt) / 2
  useFadeSnap(scrollY, [halfWay, shownAt])
  const opacity = follow([halfWay, shownAt], [0, 1])
  // Until it shows it waits beside the screen, where it takes no taps.
  const translateX = follow([halfWay, halfWay + 1], [-px(750), 0])

  return (
    <Animated.View aria-hidden style={[styles.floating, { opacity, transform: [{ translateX }] }]}>
      <ClientTabStrip {...strip} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  strip: { height: HEIGHT, alignItems: 'center' },
  bar: { width: BAR_WIDTH, height: '76px' },
  floating: { position: 'absolute', top: 0, right: 0, left: 0, backgroundColor: Color.page },
})
