import { useEffect, useLayoutEffect, useMemo, useRef, useState, type ReactNode } from 'react'
import { Animated, View, type StyleProp, type ViewStyle } from 'react-native'
import { Easings } from '@/components/Easings'
import { deviceWidth } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { blockTaps } from '@/overlays/TapShield'
import { useNativeDriver } from '@/platform/animation'
import { SwitchPanelHeader, type NavOptions } from './SwitchPanelHeader'

const SLIDE_MS = 250

/** `Next` names the pages that this one opens, each with its parameters. */
export interface PanelNav<Params = undefined, Next = object> {
  params: Params
  /** Pushes the page; to one that is open already, it steps back. */
  navigate: (...page: { [Name in keyof Next]: [name: Name, params: Next[Name]] }[keyof Next]) => void
  /** On the first page this closes the panel. */
  goBack(): void
  close(): void
  /** For opening a screen from a page: the hidden panel keeps its pages, and leaves touches and the back key alone. */
  hideToOutside(): void
  showFromOutside(): void
}

export interface PanelPageProps<Params = undefined, Next = object> {
  nav: PanelNav<Params, Next>
}

interface PanelPage<Params, Next> {
  (props: PanelPageProps<Params, Next>): ReactNode
  navOptions?: NavOptions | ((nav: PanelNav<NoInfer<Params>, Next>) => NavOptions)
}

/** `Pages` gives each page's parameters by its name, and follows from `routes`. */
export interface PanelPages<Pages, Start extends keyof Pages> {
  routes: { [Name in keyof Pages]: PanelPage<Pages[Name], NoInfer<Pages>> }
  /** The first of `routes` when left out. */
  initRouteName?: Start
  initRouteParams: NoInfer<Pages[Start]>
  headerStyle?: StyleProp<ViewStyle>
  pageStyle?: StyleProp<ViewStyle>
}

/** What the pages can ask of whatever holds the panel. */
export interface PanelFrame {
  onClose(): void
  hideToOutside?(): void
  showFromOutside?(): void
}

interface Entry<Pages> {
  name: keyof Pages
  params: Pages[keyof Pages]
}

interface Stack<Pages> {
  entries: readonly Entry<Pages>[]
  /** The index of the visible page. Those after it stay mounted until they have slid out. */
  shown: number
}

function startStack<Pages>({ routes, initRouteName, initRouteParams }: PanelPages<Pages, keyof Pages>): Stack<Pages> {
  for (const first in routes) return { entries: [{ name: initRouteName ?? first, params: initRouteParams }], shown: 0 }
  throw new Error('SwtichPanel, props.routes not found')
}

function withPage<Pages>({ entries, shown }: Stack<Pages>, entry: Entry<Pages>): Stack<Pages> {
  const open = entries.slice(0, shown + 1)
  const index = open.findIndex(({ name }) => name === entry.name)
  return index < 0 ? { entries: [...open, entry], shown: shown + 1 } : { entries, shown: index }
}

const withoutLeftPages = <Pages,>(stack: Stack<Pages>) =>
  stack.entries.length > stack.shown + 1 ? { ...stack, entries: stack.entries.slice(0, stack.shown + 1) } : stack

/** A stack of named pages side by side. Only the pages turn it: it cannot be swiped. */
export function SwitchPanel<Pages, Start extends keyof Pages = keyof Pages>(
  props: PanelPages<Pages, Start> & PanelFrame,
) {
  const { routes, onClose, hideToOutside, showFromOutside } = props
  const [{ entries, shown }, setStack] = useState(() => startStack<Pages>(props))
  const [width, setWidth] = useState(deviceWidth)
  const [position] = useState(() => new Animated.Value(0))
  const depth = useRef(1)

  useEffect(() => void (depth.current = entries.length), [entries])

  useEffect(() => {
    const turning = Animated.timing(position, {
      toValue: shown,
      duration: SLIDE_MS,
      easing: Easings.easeOutCubic,
      useNativeDriver,
    })
    turning.start(({ finished }) => finished && setStack(withoutLeftPages))
    return () => turning.stop()
  }, [position, shown])

  useLayoutEffect(() => blockTaps(), [shown])

  const moves = useMemo(
    (): Moves<Pages> => ({
      navigate(...[name, params]) {
        if (name in routes) setStack((stack) => withPage(stack, { name, params }))
      },
      goBack() {
        // Counted from the last page, also while that slides out: two quick presses are one step.
        if (depth.current > 1) setStack(({ entries }) => ({ entries, shown: Math.max(0, entries.length - 2) }))
        else onClose()
      },
      close: () => onClose(),
      hideToOutside: () => hideToOutside?.(),
      showFromOutside: () => showFromOutside?.(),
    }),
    [routes, onClose, hideToOutside, showFromOutside],
  )

  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [0, -width] })
  return (
    <View style={styles.panel} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}>
      <Animated.View style={[styles.pages, { width: width * entries.length, transform: [{ translateX }] }]}>
        {entries.map(({ name, params }, index) => (
          <View
            key={String(name)}
            aria-hidden={index !== shown}
            style={[{ width }, props.pageStyle, index !== shown && styles.away]}
          >
            <Page
              page={routes[name]}
              params={params}
              moves={moves}
              isFirst={index === 0}
              headerStyle={props.headerStyle}
            />
          </View>
        ))}
      </Animated.View>
    </View>
  )
}

type Moves<Pages> = Omit<PanelNav<unknown, Pages>, 'params'>

interface PageProps<Params, Pages> {
  page: PanelPage<Params, Pages>
  params: Params
  moves: Moves<Pages>
  isFirst: boolean
  headerStyle?: StyleProp<ViewStyle>
}

function Page<Params, Pages>({ page: Content, params, moves, ...header }: PageProps<Params, Pages>) {
  const nav = useMemo(() => ({ ...moves, params }), [moves, params])
  const { navOptions = {} } = Content
  const options = typeof navOptions === 'function' ? navOptions(nav) : navOptions
  return (
    <>
      {options.header !== false && <SwitchPanelHeader {...header} navOptions={options} leftBtn={nav.goBack} />}
      <Content nav={nav} />
    </>
  )
}

const styles = StyleSheet.create({
  panel: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  pages: { flexGrow: 1, flexShrink: 1, flexDirection: 'row' },
  away: { pointerEvents: 'none' },
})
