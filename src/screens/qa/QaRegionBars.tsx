/*
 * Provides the two bars at the top of the question region: the search row and the scene tabs. The
 * search row only navigates. The tabs hold no selection of their own: the parent passes the active
 * index, a press reports another index to it, and the animated line follows once the new index
 * comes back.
 */
import { useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import type { Scene } from '@/api/answers/article'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { CloseType } from '@/components/popups/ChoiceMenus'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { CustomScrollableTabBar } from '@/components/tabs/CustomScrollableTabBar'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ESceneTypeGroup } from '@/features/advisers/HeaderTab'
import { NavigationService } from '@/navigation/NavigationService'
import { useNativeDriver } from '@/platform/animation'

/** The ways to the search and to the quick question. */
export function QaRegionSearchBar({ isSmall = false }: { isSmall?: boolean }) {
  const height = isSmall ? styles.small : styles.large

  return (
    <View style={styles.searchRow}>
      <Touchable style={[styles.search, height]} onPress={() => NavigationService.navigate('Search')}>
        <Icon name="searchV2" size="small" />
        <Text style={styles.searchText}>搜一搜感兴趣的问答</Text>
      </Touchable>
      <BlockButton
        text="快速提问"
        iconName="quickQues"
        iconSize="small"
        gColors={['#E2BF97', '#F0D0A3']}
        btnCellStyle={[styles.ask, height]}
        btnTextStyle={styles.askText}
        onPress={() => NavigationService.navigate('QuickQuestion')}
      />
    </View>
  )
}

/**
 * Both activeTab and the argument of onChange are positions in scenes, not scene ids, so the
 * parent must look them up in the same array.
 */
interface SceneBarProps {
  scenes: readonly Scene[]
  activeTab: number
  onChange(index: number): void
}

/** Tabs without pages: the one list beneath changes its rows. */
export function SceneBar({ scenes, activeTab, onChange }: SceneBarProps) {
  // Created once per mount, already at the active tab. A bar mounted with tab 4 active shows its
  // line there without sliding over from 0.
  const [position] = useState(() => new Animated.Value(activeTab))

  // The cleanup stops a slide that is still running when the tab changes again, and the next one
  // sets off from wherever the line has got to.
  useEffect(() => {
    const slide = Animated.timing(position, { toValue: activeTab, duration: 200, useNativeDriver })
    slide.start()
    return () => slide.stop()
  }, [activeTab, position])

  // This comes after the hooks, since they must run in the same order on every render, with or
  // without scenes.
  if (scenes.length === 0) return null

  // One menu group for each entry of ESceneTypeGroup, even if no scene belongs to it. A scene
  // whose type is not a key there still has its tab, but is in no group.
  const menusData = Object.entries(ESceneTypeGroup).map(([type, groupName]) => ({
    groupName,
    groups: scenes.filter(({ sceneType }) => sceneType === type),
  }))
  return (
    <CustomScrollableTabBar
      tabs={scenes.map(({ sceneName }) => sceneName)}
      activeTab={activeTab}
      goToPage={onChange}
      scrollValue={position}
      endWhiteMask
      showChoiceMenu
      menusData={menusData}
      closeType={CloseType.AnotherLine}
      choiceMenuToTop={HEADER_HEIGHT}
      backgroundColor={Color.card}
      style={styles.tabs}
      line={styles.line}
    />
  )
}

const styles = StyleSheet.create({
  searchRow: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', gap: '20px' },
  large: { height: '76px' },
  small: { height: '54px' },
  search: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: '12px',
    paddingHorizontal: '24px',
    borderRadius: '38px',
    backgroundColor: Color.page,
  },
  searchText: { fontSize: '26px', color: Color.lightTextColor },
  ask: { paddingHorizontal: '26px', borderRadius: '38px' },
  askText: { fontSize: '26px' },
  tabs: { height: '96px', borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  line: { width: '30px', height: '8px', backgroundColor: Color.gold },
})
