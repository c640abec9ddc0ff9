import {
  CommonActions,
  DrawerActions,
  StackActions,
  type NavigationAction,
  type NavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  type PartialState,
} from '@react-navigation/native'
import { shallowEqual } from 'react-redux'
import { dismissLayers } from '@/overlays/FixedComponent'
import { quietly } from '@/platform/quietly'
import { createSignal } from '@/platform/timing'
import { isLogin } from '@/store/session'
import { isAskingToLeave, isFormOpen, isMoveStopped, runMove } from './leaveGuard'
import { isAppLink, parseLink } from './linkFormat'
import { previewScreens } from './previewScreens'
import { modalStacks, screens, type NavigatorName, type RouteName, type Routes } from './routes'

type Params = object

/** Any route can be opened with `needLogin`: then the sign-in opens in its place while nobody is signed in. */
type ParamsOf<Name extends RouteName> = (Routes[Name] extends object ? Routes[Name] : object) & { needLogin?: boolean }

export type Target<Name extends RouteName> =
  object extends ParamsOf<Name> ? [name: Name, params?: ParamsOf<Name>] : [name: Name, params: ParamsOf<Name>]

type Tab = 'Home' | 'KezCollege' | 'Client' | 'Product'

let navigator: NavigationContainerRef<ParamListBase> | null = null
let navigatorReady = createSignal()
let mainReady = createSignal()
let pushReady = createSignal<true>()

function dispatch(action: NavigationAction, target?: string) {
  if (navigator?.isReady() && !isMoveStopped()) navigator.dispatch({ ...action, target })
}

const isKey = <Table extends object>(table: Table, key: string): key is string & keyof Table =>
  Object.hasOwn(table, key)

/** Resolves a name to a screen or the tabs, and its navigator. A modal stack's name resolves to its first screen. */
function locate(name: string): { name: string; inside: NavigatorName } | undefined {
  if (name === 'Main' || Object.hasOwn(previewScreens, name)) return { name, inside: 'AppStack' }
  if (isKey(modalStacks, name)) return locate(modalStacks[name])
  // `Splash` cannot be opened: only start-up navigates away from it, so the user would be stuck there.
  if (isKey(screens, name) && name !== 'Splash') return { name, inside: screens[name].inside ?? 'AppStack' }
}

const isInner = (name: string) => isKey(screens, name) && screens[name].inner === true

/** The parameters of a link, push or web page, without those that the route takes only from our own code. */
function linkParamsFor(name: string, params?: Params) {
  const accepted: readonly string[] | undefined = isKey(screens, name) ? screens[name].linkParams : undefined
  if (!accepted || !params) return params
  return Object.fromEntries(Object.entries(params).filter(([key]) => key === 'needLogin' || accepted.includes(key)))
}

/** The modal root stack: `AppStack`, and the modal stacks that are open over it. */
const rootStack = () => (navigator?.isReady() ? navigator.getRootState()?.routes[0]?.state : undefined)

const hasRoute = (state: NavigationState | PartialState<NavigationState> | undefined, key: string): boolean =>
  state?.routes.some((route) => route.key === key || hasRoute(route.state, key)) ?? false

const activeStack = () => rootStack()?.routes.at(-1)

function toSignIn(request: { params?: object; showDialog?: boolean } = {}) {
  return quietly(async () => {
    const { SignInManager } = await import('@/features/signIn/SignInManager')
    await SignInManager.getInstance().toSignIn(request)
  })
}

/** Opens the sign-in instead, and returns false, when the route needs a user and nobody is signed in. */
function passesSignInCheck(params?: Params) {
  if (!(params && 'needLogin' in params && params.needLogin) || isLogin()) return true
  toSignIn({ params, showDialog: true })
  return false
}

/** Brings the stack that holds the route to the top, and sends it the action. */
function open(route: string, params: Params | undefined, action: (name: string, params?: Params) => NavigationAction) {
  runMove(() => {
    const location = locate(route)
    const root = rootStack()
    if (!location || !root || !passesSignInCheck(params)) return
    const { name, inside } = location
    NavigationService.closeDrawer()
    if (inside === 'Main') return open('Main', { screen: name, params }, bringToTop)

    const stack = root.routes.find((entry) => entry.name === inside)
    if (!stack) {
      // Beneath another modal stack it would still count as open, and the user could not sign in.
      NavigationService.dismiss('SmsSignInStack')
      return dispatch(StackActions.push(inside, { screen: name, params }), root.key)
    }
    if (stack !== root.routes.at(-1)) dispatch(StackActions.popTo(inside, undefined, { merge: true }), root.key)
    // A stack that was opened a moment ago has no state yet: this is the second of two quick presses.
    if (!stack.state) return
    const isOpen = stack.state.routes.some((entry) => entry.name === name)
    if (isOpen && !params && action === bringToTop) popTo(name, stack.state)
    else dispatch(action(name, params), stack.state.key)
  })
}

const bringToTop = (name: string, params?: Params) => CommonActions.navigate(name, params, { pop: true })

/** Unlike the navigator's own action, leaves the route its parameters: a copy of them would count as a new visit. */
function popTo(name: string, { key, routes }: NavigationState | PartialState<NavigationState>) {
  const count = routes.length - 1 - routes.findLastIndex((entry) => entry.name === name)
  if (count > 0) dispatch(StackActions.pop(count), key)
}

type Entry = PartialState<NavigationState>['routes'][number]

/** A player's screen writes this parameter itself when the phone is turned. */
const upright = (params?: Params) => ({ ...params, isLandscape: false })

/** The screen that `push` opened last. */
let pushed: { key?: string; time: number } = { time: 0 }

let lastKey = 0

/** Closes every screen, and fills `AppStack` with new ones. */
function resetTo(...entries: Entry[]) {
  runMove(() => {
    const root = rootStack()
    const stack = root?.routes[0]?.state
    if (!root || stack?.stale !== false) return
    dismissLayers()
    NavigationService.closeDrawer()
    if (root.routes.length > 1) dispatch(StackActions.popToTop(), root.key)
    // Reuse the stack, so that it can handle the next action at once, such as the push that launched the app.
    const routes = entries.map((entry) => ({ ...entry, key: `${entry.name}-${++lastKey}`, params: entry.params ?? {} }))
    dispatch(CommonActions.reset({ ...stack, index: routes.length - 1, routes }), stack.key)
  })
}

/** "Main/Client" and "Client" both name the tabs with that one selected. */
function tabsFor(route: string, params?: Params) {
  const tab = locate(route.replace(/^Main\//, ''))
  if (tab?.inside === 'Main') return { name: 'Main', params, state: { routes: [{ name: tab.name, params }] } }
  return route === 'Main' ? { name: 'Main', params } : undefined
}

function reset(route: string, params?: Params) {
  const tabs = tabsFor(route, params)
  if (tabs) resetTo(tabs)
  else if (locate(route)?.inside === 'AppStack') resetTo({ name: route, params })
}

/** Resets to the tabs with the route on top of them, so that going back lands on the tabs. */
function goTargetRoute(route: string, params?: Params) {
  const location = locate(route)
  if (tabsFor(route)) return reset(route, params)
  if (!location || isInner(location.name) || !passesSignInCheck(params)) return leaveSplash()
  const accepted = linkParamsFor(location.name, params)
  if (location.inside === 'AppStack') return resetTo({ name: 'Main' }, { name: location.name, params: accepted })
  runMove(() => {
    resetTo({ name: 'Main' })
    open(route, accepted, bringToTop)
  })
}

/** Start-up must leave the splash screen even when its link is invalid. */
function leaveSplash() {
  if (navigator?.getCurrentRoute()?.name === 'Splash') reset('Main')
}

/** Navigates by route name from anywhere in the app. An unknown name changes nothing. */
export const NavigationService = {
  /** Each start of the app waits for its own signals: the scripts can outlive its window. */
  beginStart() {
    navigatorReady = createSignal()
    mainReady = createSignal()
    pushReady = createSignal()
  },

  setTopLevelNavigator(container: typeof navigator) {
    // The last window's navigator may go only after the new one has come.
    if (container) navigator = container
  },

  /**
   * Opens the route. One that is open already comes back to the top: with only the new parameters, so that nothing of an
   * earlier visit is left, or unchanged if none are given.
   */
  navigate: <Name extends RouteName>(...[name, params]: Target<Name>) => open(name, params, bringToTop),

  /** `navigate` for a name that comes from outside: a link, a push, a banner or a web page. Refuses inner routes. */
  navigateByName(name: string, params?: Params) {
    const target = locate(name)?.name
    if (!target || isInner(target)) return
    const accepted = linkParamsFor(target, params)
    runMove(() => {
      // A link can arrive at any moment, and what is open over the last screen must not cover the new one.
      dismissLayers()
      if (!isFormOpen(target)) return open(target, accepted, bringToTop)
      // Giving the open form another id would save the typed text over another record.
      open(target, undefined, bringToTop)
      open(target, accepted, StackActions.replace)
    })
  },

  /** Opens one more screen of the route, even if one is open already. */
  push<Name extends RouteName>(...[name, params]: Target<Name>) {
    const top = NavigationService.currentRoute()
    // On a slow phone, the second tap of a double tap can arrive before the new screen takes it.
    if (top?.name === name && top.key === pushed.key && Math.abs(Date.now() - pushed.time) < 500) return
    open(name, params, StackActions.push)
    pushed = { key: NavigationService.currentKey(), time: Date.now() }
  },

  /** Puts the route in place of the current screen. */
  replace<Name extends RouteName>(...[name, params]: Target<Name>) {
    // The tabs stay beneath everything, and a route of another stack has no screen here to replace.
    const stack = activeStack()
    const canReplace = locate(name)?.inside === stack?.name && stack?.state?.routes.at(-1)?.name !== 'Main'
    open(name, params, canReplace ? StackActions.replace : bringToTop)
  },

  /** The focused screen, with its parameters. */
  currentRoute: () => navigator?.getCurrentRoute(),

  /** The focused screen's key, for `back`. */
  currentKey: () => NavigationService.currentRoute()?.key,

  /**
   * For code that waits before it opens something. The function that it gives tells whether the user is still on the
   * same screen, and no form asks whether to leave it.
   *
   *     const isStillHere = NavigationService.rememberScreen()
   *     const ids = await getShareParams(…)
   *     if (isStillHere()) await ShareService.share(…)
   */
  rememberScreen() {
    const { currentRoute } = NavigationService
    const start = currentRoute()
    return () => {
      const now = currentRoute()
      // An open screen is reused for the next record, with other parameters.
      return now?.key === start?.key && shallowEqual(upright(now?.params), upright(start?.params)) && !isAskingToLeave()
    }
  },

  /** Gives a function that returns the keys of those screens, open over the tabs now, that are still open. */
  rememberOpenScreens() {
    const routes = (rootStack()?.routes ?? []).flatMap(({ state }) => [...(state?.routes ?? [])])
    const keys = routes.flatMap(({ name, key }) => (name === 'Main' || !key ? [] : key))
    return () => keys.filter((key) => hasRoute(rootStack(), key))
  },

  /** Leaves the screen with that key, if it is still open. Without a key, leaves the focused one. */
  back(key?: string) {
    if (!navigator?.isReady() || !navigator.canGoBack()) return
    if (key && !hasRoute(navigator.getRootState(), key)) return
    const stack = rootStack()?.routes.find(({ state }) => key && state?.routes.some((route) => route.key === key))
    const routes = stack?.state?.routes ?? []
    // A modal stack closes with its only screen.
    if (stack && isKey(modalStacks, stack.name) && routes.length === 1) return NavigationService.dismiss(stack.name)
    // A stack removes a screen below its top one only when the action targets that stack.
    const isAboveAnother = routes.slice(1).some((route) => route.key === key)
    dispatch({ ...CommonActions.goBack(), source: key }, isAboveAnother ? stack?.state?.key : undefined)
  },

  /** At a modal stack's first screen this closes the stack. */
  pop(count = 1) {
    const root = rootStack()
    const stack = activeStack()?.state
    if (stack && stack.routes.length > 1) dispatch(StackActions.pop(count), stack.key)
    else if (root && root.routes.length > 1) dispatch(StackActions.pop(), root.key)
  },

  popToTop() {
    const stack = activeStack()?.state
    if (stack && stack.routes.length > 1) dispatch(StackActions.popToTop(), stack.key)
  },

  /** Closes a modal stack, whichever of its screens is showing. */
  dismiss(stack: keyof typeof modalStacks) {
    const root = rootStack()
    const entry = root?.routes.find(({ name }) => name === stack)
    if (entry) dispatch({ ...StackActions.pop(), source: entry.key }, root?.key)
  },

  isOpen: (stack: keyof typeof modalStacks) => rootStack()?.routes.some(({ name }) => name === stack) ?? false,

  /** Leaves nothing but that screen. "Main/Client" is the tabs with `Client` selected. */
  reset: (route: RouteName | 'Main' | `Main/${Tab}` = 'Main', params?: Params) => reset(route, params),

  /** `reset` for a name that comes from outside. Refuses inner routes. */
  resetByName(name: string, params?: Params) {
    if (!isInner(name)) reset(name, params)
  },

  goTargetRoute,

  /** Opens a link over the tabs: one of the app's own by its route, any other in the web screen. */
  goTargetRouteByUrl(link?: string | null) {
    if (!link) return false
    const { name, params } = isAppLink(link) ? parseLink(link) : { name: 'WebView', params: { source: { uri: link } } }
    if (params) goTargetRoute(name, params)
    else leaveSplash()
    return true
  },

  goSplashAct: ({ source }: { source: { uri: string } }) => void NavigationService.goTargetRouteByUrl(source.uri),

  openDrawer: () => dispatch(DrawerActions.openDrawer()),
  closeDrawer: () => dispatch(DrawerActions.closeDrawer()),

  /** Loads the sign-in manager on demand, and starts a sign-in. */
  toSignIn,

  /** Resolves once the navigators have rendered, and can take a first screen. */
  onNavigatorReady: () => navigatorReady.promise,
  emitNavigatorReady: () => navigatorReady.emit(),

  /** Start-up has opened the first screen after the splash. */
  onMainReady: () => mainReady.promise,
  emitMainReady: () => mainReady.emit(),

  /** A push, a link or a store campaign has been followed. */
  onPushReady: () => pushReady.promise,
  emitPushReady: () => pushReady.emit(true),
}
