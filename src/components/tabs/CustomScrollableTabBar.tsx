/*
 * Draws a row of tabs that scrolls sideways, with an optional button for a menu of all tabs. Each
 * tab reports its box through `onLayout`; the boxes give the scroll offset that centres a tab and
 * the stops along which the underline moves. The pager's `scrollValue` drives both during a swipe,
 * while a pressed tab calls `goToPage` and the row scrolls to it in one movement. The underline
 * waits until each tab has reported.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { Fragment, useEffect, useRef, useState, type ReactNode } from 'react'
import {
  View,
  type LayoutChangeEvent,
  type LayoutRectangle,
  type ScrollViewInstance,
  type StyleProp,
  type ViewInstance,
  type ViewStyle,
} from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { ChoiceItemType, ChoiceMenus, type CloseType, type MenuGroup } from '@/components/popups/ChoiceMenus'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { TabBarStyleProps } from './CustomTabBar'
import { TabLine } from './TabLine'
import type { TabBarProps } from './TabView'

type OnLayout = (event: LayoutChangeEvent) => void

interface Props extends TabBarProps, TabBarStyleProps {
  tabsContainerStyle?: StyleProp<ViewStyle>
  /** The rendered tab must call `onLayout`. */
  renderTab?(
    label: string,
    index: number,
    isActive: boolean,
    goToPage: TabBarProps['goToPage'],
    onLayout: OnLayout,
  ): ReactNode
  /** The tabs that are out of sight fade into white, not into blue. */
  endWhiteMask?: boolean
  /** On a bar of another colour: the two ends of that fade. */
  maskColors?: readonly [string, string]
  /** A few tabs are spread over the whole bar. */
  needScreenWidth?: boolean

  /** A button that drops down a menu of all tabs. */
  showChoiceMenu?: boolean
  /** Each entry's `sceneName` is the label of a tab. */
  menusData?: readonly MenuGroup[]
  /** Where on the screen the menu begins, if not at the bar. */
  choiceMenuToTop?: number
  closeType?: (typeof CloseType)[keyof typeof CloseType]
  choiceMenuStyle?: StyleProp<ViewStyle>
  /** Replaces the menu. */
  onChoiceMenuClick?(): void
}

/** A bar for many tabs. It scrolls, and keeps the active one in its middle. */
export function CustomScrollableTabBar(props: Props) {
  const { tabs, activeTab, goToPage, menusData = [] } = props
  const bar = useRef<ViewInstance>(null)

  // Measured at each opening, as the bar may have moved. A `choiceMenuToTop` of 0 counts as not
  // given.
  function openMenu() {
    bar.current?.measureInWindow((_, top) =>
      ChoiceMenus.show({
        tabs: menusData.filter(({ groups }) => groups.length > 0),
        choiceItemType: ChoiceItemType.GROUP,
        selectedItem: { sceneName: tabs[activeTab] },
        toTop: props.choiceMenuToTop || top,
        fullScreen: true,
        showClose: true,
        closeType: props.closeType,
        // A name that is not among the tabs gives -1, which becomes the first page.
        onMenuItemClick: ({ sceneName }) => goToPage(Math.max(tabs.indexOf(sceneName), 0)),
      }),
    )
  }

  return (
    <View ref={bar} style={[styles.bar, { backgroundColor: props.backgroundColor }, props.style]}>
      {/* Other labels need a new strip: the browser reports no tab that has only moved. */}
      <Strip key={JSON.stringify(tabs)} {...props} />
      {props.showChoiceMenu && (
        <Touchable
          aria-label="全部分类"
          activeOpacity={1}
          style={[styles.menuButton, props.choiceMenuStyle]}
          onPress={() => (props.onChoiceMenuClick ?? openMenu)()}
        >
          <Icon name="choiceMenus" size={{ width: '96px', height: '96px' }} />
        </Touchable>
      )}
    </View>
  )
}

const whiteMask = ['rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 1)'] as const
const blueMask = ['rgba(22, 114, 250, 0.2)', 'rgba(22, 114, 250, 1)'] as const

function Strip({ tabs, activeTab, goToPage, scrollValue, renderTab, needScreenWidth = true, ...props }: Props) {
  const { activeTextColor = Color._000_85, inactiveTextColor = Color._000_65 } = props
  const scroller = useRef<ScrollViewInstance>(null)
  // The last position heard from the pager. It is a ref because it changes during a swipe without
  // a need to render, and has to outlive the effect below.
  const pagerPosition = useRef(activeTab)
  const [boxes, setBoxes] = useState<Readonly<Record<number, LayoutRectangle>>>({})
  const [visibleWidth, setVisibleWidth] = useState(0)
  const [contentWidth, setContentWidth] = useState(0)
  const [isAtEnd, setAtEnd] = useState(false)

  // Integer keys come out in ascending order whatever the order of the reports, so once all tabs
  // are known the entry at index i belongs to tab i.
  const middles = Object.values(boxes).map(({ x, width }) => x + width / 2)
  const activeBox = middles.length === tabs.length ? boxes[activeTab] : undefined
  // The largest scroll offset: content of 500 in a window of 360 hides 140. It is 0 when
  // everything fits.
  const hiddenWidth = Math.max(contentWidth - visibleWidth, 0)

  useEffect(() => {
    // Between two tabs it aims at a point between their middles. With middles at 140 and 240,
    // position 1.25 from tab 1 gives 0.75 * 140 + 0.25 * 240 = 165; a window of 300 then scrolls
    // to 15. The result stays between 0 and `hiddenWidth`.
    function centre(position: number, animated: boolean) {
      const [from, to] = [boxes[Math.floor(position)], boxes[Math.ceil(position)]]
      // A box is missing before its layout, and beyond either end: position -0.2 would need tab
      // -1.
      if (!from || !to) return
      const share = position % 1
      const middle = (1 - share) * (from.x + from.width / 2) + share * (to.x + to.width / 2)
      scroller.current?.scrollTo({ x: Math.max(0, Math.min(middle - visibleWidth / 2, hiddenWidth)), animated })
    }

    // Runs again when a box or a width changes, so the active tab is centred anew once its layout
    // is known.
    centre(activeTab, true)
    // The strip follows a swipe. To a pressed tab it goes straight, from wherever the user has scrolled it to.
    let isPressed = Math.abs(pagerPosition.current - activeTab) >= 1
    // A press from page 0 to page 2 starts 2 away from its target, so the pager's steps are
    // ignored until it is within 0.01 of page 2; otherwise they would fight the animated scroll. A
    // swipe whose active tab changes at 0.6 is only 0.4 away, and is followed throughout.
    const listener = scrollValue.addListener(({ value }) => {
      pagerPosition.current = value
      if (isPressed) isPressed = Math.abs(value - activeTab) > 0.01
      else centre(value, false)
    })
    // The old listener holds outdated boxes and widths, so it must go before the next one is
    // added.
    return () => scrollValue.removeListener(listener)
  }, [activeTab, boxes, hiddenWidth, scrollValue, visibleWidth])

  // The active label turns bold, which can change its width. The tab then reports a new box, and
  // the underline and the centring follow.
  const plainTab: Props['renderTab'] = (label, index, isActive, _, onLayout) => (
    <Touchable role="tab" aria-selected={isActive} onLayout={onLayout} onPress={() => goToPage(index)}>
      <View style={[styles.tab, props.tabStyle]}>
        <Text
          numberOfLines={1}
          style={[
            styles.label,
            props.textStyle,
            { color: isActive ? activeTextColor : inactiveTextColor, fontWeight: isActive ? 'bold' : 'normal' },
          ]}
        >
          {label}
        </Text>
      </View>
    </Touchable>
  )

  // The underline lies inside the scrolled strip, so it moves along with the tabs. Boxes are
  // merged through the updater function because several tabs can report before the next render.
  // The fade shows only while more than 1 unit is hidden, and goes within 1 unit of the end, which
  // allows for rounding.
  return (
    <View style={styles.window}>
      <ScrollView
        ref={scroller}
        horizontal
        directionalLockEnabled
        bounces={false}
        scrollsToTop={false}
        scrollEventThrottle={16}
        contentContainerStyle={needScreenWidth && styles.spread}
        onLayout={({ nativeEvent }) => setVisibleWidth(nativeEvent.layout.width)}
        onContentSizeChange={(width) => setContentWidth(width)}
        onScroll={({ nativeEvent }) => setAtEnd(nativeEvent.contentOffset.x >= hiddenWidth - 1)}
      >
        <View
          role="tablist"
          style={[styles.strip, props.showChoiceMenu && styles.beforeMenu, props.tabsContainerStyle]}
        >
          {tabs.map((label, index) => (
            <Fragment key={index}>
              {(renderTab ?? plainTab)(label, index, index === activeTab, goToPage, ({ nativeEvent: { layout } }) =>
                setBoxes((known) => ({ ...known, [index]: layout })),
              )}
            </Fragment>
          ))}
          {activeBox && (
            <TabLine
              width={activeBox.width}
              left={scrollValue.interpolate(along(middles.map((middle) => middle - activeBox.width / 2)))}
              underlineStyle={props.underlineStyle}
              line={props.line}
            />
          )}
        </View>
      </ScrollView>
      {hiddenWidth > 1 && !isAtEnd && (
        <LinearGradient
          testID="more-tabs"
          colors={props.maskColors ?? (props.endWhiteMask ? whiteMask : blueMask)}
          start={[0, 0.5]}
          end={[1, 0.5]}
          style={styles.mask}
        />
      )}
    </View>
  )
}

/** Interpolates between one stop for each page, clamped. A range needs two ends, so the first stop is repeated. */
function along(stops: number[]) {
  // Stops of 100 and 200 give the input -1, 0, 1 and the output 100, 100, 200, so position 0.5
  // lies at 150. A single tab gets two equal stops and stands still.
  const outputRange = [...stops.slice(0, 1), ...stops]
  return { inputRange: outputRange.map((_, index) => index - 1), outputRange, extrapolate: 'clamp' } as const
}

/**
 * The window takes the width that the menu button leaves. The mask lets touches through to the tab
 * beneath it.
 */
const styles = StyleSheet.create({
  bar: { height: 50, flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderColor: '#ccc' },
  window: { flex: 1, alignSelf: 'stretch' },
  spread: { flexGrow: 1 },
  strip: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  beforeMenu: { marginRight: '60px' },
  tab: { height: '96px', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20 },
  label: { fontSize: '28px' },
  mask: { position: 'absolute', top: 0, right: 0, bottom: 0, width: '45px', pointerEvents: 'none' },
  menuButton: { alignItems: 'center', justifyContent: 'center', paddingLeft: '20px' },
})
