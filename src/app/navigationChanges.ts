import type { NavigationState, PartialState } from '@react-navigation/native'
import { onPageEnd, onPageStart } from '@/api/analytics'
import { emitDrawerChange } from '@/navigation/drawer'
import { screens, type RouteName } from '@/navigation/routes'
import { blockTaps } from '@/overlays/TapShield'
import { setCurrentScreen, setPrevScreen } from '@/store/currentScreen'
import { isRecord } from '@/store/merge'

type State = NavigationState | PartialState<NavigationState>

function activeRouteOf(state: State): { name: string; key?: string } | undefined {
  const route = state.routes[state.index ?? state.routes.length - 1]
  if (route?.state) return activeRouteOf(route.state)
  // Tabs that have not rendered yet have no state of their own.
  return route?.name === 'Main' ? { name: 'Home' } : route
}

const isTab = (name?: string) => screens[name as RouteName]?.inside === 'Main'

const firstRoute = { name: 'Splash' }
let active: ReturnType<typeof activeRouteOf> = firstRoute
let screenBeforeLastChange: string | undefined
let drawerOpen = false

/** Unlike `getPrevScreen`, this also follows a change of parameters. */
export const getScreenBeforeLastChange = () => screenBeforeLastChange
export const isDrawerOpen = () => drawerOpen

/** A new navigator starts on its first screen, without telling. */
export function forgetNavigation() {
  active = firstRoute
  screenBeforeLastChange = undefined
  drawerOpen = false
  setPrevScreen(undefined)
  setCurrentScreen(undefined)
}

/** Records the current screen, reports page visits, and blocks a double tap from reaching the next screen. */
export function onNavigationStateChange(state: NavigationState | undefined) {
  if (!state) return
  const before = active
  const wasDrawerOpen = drawerOpen
  active = activeRouteOf(state)
  drawerOpen = state.history?.some((entry) => isRecord(entry) && entry.type === 'drawer') ?? false

  if (before && active && before.name !== active.name) {
    onPageEnd(before.name)
    onPageStart(active.name)
  }
  screenBeforeLastChange = before?.name
  const hasScreenChanged = before?.key !== active?.key
  const hasDrawerMoved = wasDrawerOpen !== drawerOpen
  if (hasScreenChanged || hasDrawerMoved) setPrevScreen(before?.name)
  setCurrentScreen(active?.name)
  const isTabSwitch = isTab(before?.name) && isTab(active?.name)
  if ((hasScreenChanged && !isTabSwitch) || hasDrawerMoved) blockTaps()
  if (drawerOpen && !wasDrawerOpen) emitDrawerChange()
}
