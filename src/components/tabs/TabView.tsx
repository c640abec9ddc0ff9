import { useState, type ReactNode } from 'react'
import type { Animated, StyleProp, ViewStyle } from 'react-native'
import { TabView as Pager } from 'react-native-tab-view'
import { deviceWidth } from '@/components/screenMetrics'

/** The props that a tab view passes to its bar. */
export interface TabBarProps {
  tabs: readonly string[]
  activeTab: number
  goToPage(index: number): void
  /** The scroll position in pages: 1.5 is half-way between the second and the third. */
  scrollValue: Animated.AnimatedInterpolation<number>
}

interface Props {
  /** The labels. */
  tabs: readonly string[]
  renderTabBar(bar: TabBarProps): ReactNode
  renderPage(index: number, isActive: boolean): ReactNode
  initialPage?: number
  /** For an owner that keeps the choice itself. */
  page?: number
  /** Not called for the page that it opens on. */
  onChangeTab?(index: number, from: number): void
  /** `false`: all pages are rendered at once. */
  lazy?: boolean
  swipeEnabled?: boolean
  style?: StyleProp<ViewStyle>
}

/** Pages side by side under a tab bar. Each is rendered when it is first shown, and stays mounted. */
export function TabView({ tabs, renderTabBar, renderPage, initialPage = 0, page, onChangeTab, ...pager }: Props) {
  const [chosen, choose] = useState(initialPage)
  const activeTab = Math.max(0, Math.min(page ?? chosen, tabs.length - 1))

  function goToPage(index: number) {
    if (index === activeTab) return
    choose(index)
    onChangeTab?.(index, activeTab)
  }

  if (tabs.length === 0) return null
  return (
    <Pager
      lazy
      {...pager}
      // Keyed by index, not by label: labels repeat, and some hold a count.
      navigationState={{ index: activeTab, routes: tabs.map((_, index) => ({ key: String(index) })) }}
      initialLayout={{ width: deviceWidth }}
      renderTabBar={({ position }) => renderTabBar({ tabs, activeTab, goToPage, scrollValue: position })}
      renderScene={({ route }) => renderPage(Number(route.key), Number(route.key) === activeTab)}
      onIndexChange={goToPage}
    />
  )
}
