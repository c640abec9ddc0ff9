/*
 * Shows product types as tabs in two forms: `ShopTypeTabView` with a page for each type, and
 * `ShopTypeStrip` with the tabs alone. Both draw the same `TypeBar`, and in both the parent owns
 * the selected index and changes it in answer to `onChangeTab`. `TabView` supplies the bar's props
 * in the first form; the strip has no pages to follow, so it animates a position of its own.
 */
import { useEffect, useState, type ReactNode } from 'react'
import { Animated, View } from 'react-native'
import type { Id } from '@/api/answers/common'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { CloseType } from '@/components/popups/ChoiceMenus'
import { StyleSheet } from '@/components/StyleSheet'
import { CustomScrollableTabBar } from '@/components/tabs/CustomScrollableTabBar'
import { TabView, type TabBarProps } from '@/components/tabs/TabView'
import { useNativeDriver } from '@/platform/animation'

export interface ShopTab {
  readonly typeId: Id
  /** Unique among the tabs: the type menu finds a tab by it. */
  readonly typeName: string
}

interface BarOptions {
  /** "#rrggbb" or "transparent". */
  bgColor?: string
  showChoiceMenu?: boolean
  /** With it, a search button stands before the tabs. */
  onSearch?(): void
}

interface StripProps<Tab> extends BarOptions {
  typeList: readonly Tab[]
  selectedTab: number
  onChangeTab?(index: number): void
}

interface Props<Tab> extends StripProps<Tab> {
  renderPageView(tab: Tab, index: number): ReactNode
  /** `false`: all pages are built at once. */
  lazy?: boolean
}

/** A page for each product type, under a strip of tabs with a menu of all types. */
export function ShopTypeTabView<Tab extends ShopTab>(props: Props<Tab>) {
  // `variant` collects what is left, the `BarOptions`, which go on to `TypeBar` untouched. An
  // option added to that interface therefore needs no change here.
  const { typeList, selectedTab, onChangeTab, renderPageView, lazy = true, ...variant } = props

  function renderPage(index: number) {
    const tab = typeList[index]
    // Covers an index beyond the list, such as 3 with three tabs.
    if (!tab) return null
    return (
      <View key={tab.typeId} style={styles.page}>
        {renderPageView(tab, index)}
      </View>
    )
  }

  return (
    <TabView
      lazy={lazy}
      tabs={typeList.map(({ typeName }) => typeName)}
      page={selectedTab}
      onChangeTab={onChangeTab}
      renderTabBar={(bar) => <TypeBar {...bar} {...variant} />}
      renderPage={renderPage}
    />
  )
}

/** The strip alone, for a screen that shows every type in one and the same list. */
export function ShopTypeStrip({ typeList, selectedTab, onChangeTab, ...variant }: StripProps<ShopTab>) {
  // The lazy initializer keeps one animated value for the strip's whole life. It starts at the
  // selected tab, so the underline is in place at once and doesn't slide in from the first tab.
  const [position] = useState(() => new Animated.Value(selectedTab))

  useEffect(() => {
    const sliding = Animated.timing(position, { toValue: selectedTab, duration: 200, useNativeDriver })
    sliding.start()
    // Stops the slide before the next one starts or the strip unmounts. A tab chosen midway
    // continues from the position reached.
    return () => sliding.stop()
  }, [position, selectedTab])

  // A press on the active tab is not reported. For another tab only the parent is told; the
  // underline moves when the new `selectedTab` comes back.
  return (
    <TypeBar
      {...variant}
      tabs={typeList.map(({ typeName }) => typeName)}
      activeTab={selectedTab}
      scrollValue={position}
      goToPage={(index) => index !== selectedTab && onChangeTab?.(index)}
    />
  )
}

/**
 * The mask fades from clear to the bar's colour by adding an alpha of 00: "#f8f8f8" gives
 * "#f8f8f800" and "#f8f8f8". This is why a colour must have six hex digits, and why "transparent"
 * is passed on unchanged.
 */
function TypeBar({ bgColor = Color.card, showChoiceMenu = true, onSearch, ...bar }: TabBarProps & BarOptions) {
  return (
    <View style={[styles.row, { backgroundColor: bgColor }]}>
      {onSearch && (
        <BlockButton
          text="搜索"
          iconName="search"
          iconSize={styles.searchIcon}
          tintColor={Color._999}
          btnCellStyle={styles.search}
          btnTextStyle={styles.searchText}
          onPress={onSearch}
        />
      )}
      <CustomScrollableTabBar
        {...bar}
        maskColors={bgColor === 'transparent' ? [bgColor, bgColor] : [`${bgColor}00`, bgColor]}
        needScreenWidth={false}
        showChoiceMenu={showChoiceMenu}
        closeType={CloseType.AnotherLine}
        menusData={[{ groups: bar.tabs.map((sceneName) => ({ sceneName })) }]}
        style={styles.strip}
        underlineStyle={styles.underline}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  row: { height: '96px', flexDirection: 'row', alignItems: 'center' },
  search: { width: '139px', height: '56px', marginLeft: '30px', backgroundColor: Color._ededed },
  searchIcon: { width: '27px', height: '28px' },
  searchText: { fontSize: '26px', fontWeight: 'normal', color: Color._000_45 },
  strip: { flex: 1, height: '96px', borderBottomWidth: 0 },
  underline: { bottom: '10px' },
})
