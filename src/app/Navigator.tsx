//  drawer ─ RootNavigator ┬ AppStack ┬ Main (the tabs)
//                         │          └ most screens
//                         └ the four modal stacks
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { createDrawerNavigator, useDrawerStatus } from '@react-navigation/drawer'
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { useEffect, useState, type ComponentType, type ReactNode } from 'react'
import { StatusBar, View } from 'react-native'
import { ScreenLayout } from '@/components/headers/ScreenLayout'
import { cardOptions, modelWithNoAnimationNavigationOptions } from '@/components/headers/screenOptions'
import { deviceWidth } from '@/components/screenMetrics'
import { NavigationService } from '@/navigation/NavigationService'
import { previewScreens } from '@/navigation/previewScreens'
import { loadDrawerContent, modalStacks, screens, type NavigatorName, type ScreenOptions } from '@/navigation/routes'
import { quietly } from '@/platform/quietly'
import { ErrorBoundary, RenderError } from './ErrorBoundary'
import { lazyScreen } from './lazyScreen'
import { onNavigationStateChange } from './navigationChanges'
import { AuditTabBar, tabs } from './TabBar'

/**
 * The one `Stack` serves the root, `AppStack` and the modal stacks. Each `Stack.Navigator` that is
 * rendered keeps a state of its own.
 */
const Drawer = createDrawerNavigator()
const Stack = createStackNavigator()
const Tabs = createBottomTabNavigator()

type AnyScreen = ScreenOptions & { load: () => Promise<{ default: unknown }> }

/**
 * Built once, when the module loads, so that each screen keeps the same component: React would
 * mount a screen again, and lose its state, if the component were a new one. A preview screen
 * replaces a route of the same name, because it is spread last.
 */
const registered = Object.entries<AnyScreen>({ ...screens, ...previewScreens }).map(([name, { load, ...options }]) => ({
  name,
  inside: options.inside ?? 'AppStack',
  // A screen in landscape says so in its parameters. The back swipe is disabled meanwhile.
  options: ({ route: { params } }: { route: { params?: object } }) => {
    // Only the boolean counts; the string "true" leaves the swipe on.
    const isLandscape = params && 'isLandscape' in params && params.isLandscape === true
    // An empty object keeps the stack's own setting. A route with `gestures: false` has no swipe
    // in portrait either.
    return options.gestures === false || isLandscape ? { gestureEnabled: false } : {}
  },
  layout: ({ children }: { children: ReactNode }) => (
    <ScreenLayout header={options.header} largeTitle={options.largeTitle}>
      {children}
    </ScreenLayout>
  ),
  // The route table has checked each screen against its own parameters.
  component: lazyScreen(load as () => Promise<{ default: ComponentType }>),
}))

/**
 * The name must be in the route table. For an unknown one `find` returns undefined, and reading
 * `component` throws.
 */
const componentOf = (route: string) => registered.find(({ name }) => name === route)!.component

/** So that a screen that is opened without parameters can still read them. */
const noParams = {}

/**
 * Called as a function and not rendered as a component, because a navigator accepts only screens,
 * groups and fragments as its children.
 */
const screensInside = (stack: NavigatorName) =>
  registered
    .filter(({ inside }) => inside === stack)
    .map(({ name, component, options, layout }) => (
      <Stack.Screen
        key={name}
        name={name}
        component={component}
        options={options}
        layout={layout}
        initialParams={noParams}
      />
    ))

function Main() {
  // A tab takes just the component from its route, so a header or gesture setting in the route
  // table has no effect on it here.
  return (
    <Tabs.Navigator tabBar={(props) => <AuditTabBar {...props} />} screenOptions={{ headerShown: false }}>
      {Object.keys(tabs).map((name) => (
        <Tabs.Screen key={name} name={name} component={componentOf(name)} initialParams={noParams} />
      ))}
    </Tabs.Navigator>
  )
}

function AppStack() {
  // `Main` is written out because it is a navigator and not a lazy route. Without an animation,
  // the tabs replace `Splash` at once.
  return (
    <Stack.Navigator initialRouteName="Splash" screenOptions={cardOptions}>
      <Stack.Screen name="Main" component={Main} options={{ animation: 'none' }} />
      {screensInside('AppStack')}
    </Stack.Navigator>
  )
}

/**
 * The name has two uses: it finds the stack's first screen in `modalStacks`, and it selects the
 * routes whose `inside` equals it.
 */
function ModalStack({ name }: { name: keyof typeof modalStacks }) {
  return (
    <Stack.Navigator
      initialRouteName={modalStacks[name]}
      screenOptions={name === 'SearchStack' ? modelWithNoAnimationNavigationOptions : cardOptions}
    >
      {screensInside(name)}
    </Stack.Navigator>
  )
}

function RootNavigator() {
  // `AppStack` comes first, which makes it the initial route. The modal stacks are given as render
  // functions because they need their name; an inline `component` would be a new type in each
  // render and mount the stack again. `gestureEnabled: false` stops a swipe from closing a whole
  // modal stack, while the screens inside follow their own stack's options.
  return (
    <Stack.Navigator screenOptions={modelWithNoAnimationNavigationOptions}>
      <Stack.Screen name="AppStack" component={AppStack} />
      {(Object.keys(modalStacks) as (keyof typeof modalStacks)[]).map((name) => (
        <Stack.Screen key={name} name={name} options={name === 'SearchStack' ? {} : { gestureEnabled: false }}>
          {() => <ModalStack name={name} />}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  )
}

const PersonalCentre = lazyScreen(loadDrawerContent)

/** Built when the drawer first opens. */
function DrawerContent() {
  const isOpen = useDrawerStatus() === 'open'
  const [wasOpened, setOpened] = useState(false)
  // Setting state while rendering makes React render again at once, and the condition is false by
  // then, so it cannot loop. `wasOpened` never goes back to false: the content keeps its state
  // when the drawer closes, while the status bar returns.
  if (isOpen && !wasOpened) setOpened(true)

  return (
    // A closed drawer only lies off the screen, where a screen reader would still find it.
    <View aria-hidden={!isOpen} style={{ flex: 1 }}>
      {isOpen && <StatusBar hidden />}
      {wasOpened && <PersonalCentre />}
    </View>
  )
}

/** The last error boundary: an exception that no screen, header or tab bar has caught ends here. */
export function Navigator() {
  // Kept outside the boundary, so that it survives when the failed container is unmounted. On the
  // first mount it is false, and start-up itself leaves `Splash`.
  const [hasRestarted, setRestarted] = useState(false)

  // A new navigator starts on `Splash`, and start-up will not run again to leave it.
  const returnToTabs = () => void NavigationService.onMainReady().then(() => NavigationService.reset('Main'))

  return (
    <ErrorBoundary
      fallback={(retry) => (
        <RenderError
          onRetry={() => {
            // React applies both updates together, so the new container has `returnToTabs` from
            // its first render.
            setRestarted(true)
            retry()
          }}
        />
      )}
    >
      <Container onReady={hasRestarted ? returnToTabs : undefined} />
    </ErrorBoundary>
  )
}

function Container({ onReady }: { onReady?(): void }) {
  // Preload the first tab's code while start-up waits for the server.
  useEffect(() => void quietly(componentOf('Home').preload), [])

  // Swiping is off, so the drawer opens only by a call. On a screen 400 wide it takes 340, and a
  // press on the other 60, the overlay, closes it.
  return (
    <NavigationContainer
      ref={(container) => NavigationService.setTopLevelNavigator(container)}
      documentTitle={{ enabled: false }}
      onReady={() => {
        // The ref is already set when `onReady` runs, so those who wait for the navigator can use
        // it. They are told before `returnToTabs` starts its own wait for the tabs.
        NavigationService.emitNavigatorReady()
        onReady?.()
      }}
      onStateChange={onNavigationStateChange}
    >
      <Drawer.Navigator
        drawerContent={() => <DrawerContent />}
        screenOptions={{
          headerShown: false,
          swipeEnabled: false,
          drawerType: 'front',
          drawerStyle: { width: deviceWidth * 0.85, borderTopRightRadius: 0, borderBottomRightRadius: 0 },
          overlayColor: 'rgba(0, 0, 0, 0.3)',
          overlayAccessibilityLabel: '关闭',
        }}
      >
        <Drawer.Screen name="RootNavigator" component={RootNavigator} />
      </Drawer.Navigator>
    </NavigationContainer>
  )
}
