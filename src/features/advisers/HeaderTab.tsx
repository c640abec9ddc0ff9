import { useLayoutEffect, type ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import type { Scene } from '@/api/answers/article'
import type { Id } from '@/api/answers/common'
import { Color } from '@/components/Color'
import { CloseType } from '@/components/popups/ChoiceMenus'
import { EmptyList } from '@/components/states/EmptyList'
import { ErrorState } from '@/components/states/ErrorState'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { CustomScrollableTabBar } from '@/components/tabs/CustomScrollableTabBar'
import { TabView } from '@/components/tabs/TabView'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

/** The headings of the menu's groups, in their order. */
export const ESceneTypeGroup = {
  SCENE_TYPE_DEFAULT: '',
  INVEST_INCREMENT: '投资增值',
  LIFE_ACCUMULATION: '人生积累',
  RISK_PREVENTION: '风险防范',
} as const

interface Props {
  /** Scenes that stand before the server's, or a function that makes the whole list out of the server's. */
  extraScene?: readonly Scene[] | ((scenes: Scene[]) => readonly Scene[])
  /** The page of one scene. It is built when it is first shown. */
  renderFlatList(scene: Scene, isActive: boolean): ReactNode
  /** Not called for the page that opens first. */
  onChangeTab?(tab: { sceneId: Id; tagIndex: number }): void
  /** The scenes had failed to load and are requested again: so must be a first page that the host loads itself. */
  onRetry?(): void
  /** The scene that opens first. `0` and `'0'` are different ids. */
  sceneId?: Id
  /** For the line under the active tab. */
  line?: StyleProp<ViewStyle>
}

/** A page for each of the server's scenes, under a scrolling tab bar with a menu of all scenes. */
export function HeaderTab({
  extraScene = [],
  renderFlatList,
  onChangeTab,
  onRetry,
  sceneId = 0,
  line = styles.line,
}: Props) {
  const { sceneList, isError } = useStore((state) => state.sceneList)
  const dispatch = useDispatch()

  useLayoutEffect(() => {
    dispatch(Actions.sceneList.fetchSceneList())
  }, [dispatch])

  function retry() {
    dispatch(Actions.sceneList.fetchSceneList())
    onRetry?.()
  }

  if (!sceneList && isError) return <ErrorState onRetry={retry} />
  if (!sceneList) return <Waiting />
  if (sceneList.length === 0) return <EmptyList desc="暂无内容" />

  const allScenes = typeof extraScene === 'function' ? extraScene([...sceneList]) : [...extraScene, ...sceneList]
  const scenes = allScenes.filter(({ sceneName }) => sceneName)
  const menusData = Object.entries(ESceneTypeGroup).map(([type, groupName]) => ({
    groupName,
    groups: scenes.filter(({ sceneType }) => sceneType === type),
  }))

  function renderPage(index: number, isActive: boolean) {
    const scene = scenes[index]
    if (!scene) return null
    return (
      <View key={scene.sceneId} style={styles.page}>
        {renderFlatList(scene, isActive)}
      </View>
    )
  }

  function reportChange(tagIndex: number) {
    const scene = scenes[tagIndex]
    if (scene) onChangeTab?.({ sceneId: scene.sceneId, tagIndex })
  }

  return (
    <TabView
      tabs={scenes.map(({ sceneName }) => sceneName)}
      initialPage={scenes.findIndex((scene) => scene.sceneId === sceneId)}
      renderTabBar={(bar) => (
        <CustomScrollableTabBar
          {...bar}
          endWhiteMask
          showChoiceMenu
          menusData={menusData}
          closeType={CloseType.AnotherLine}
          backgroundColor={Color.card}
          style={styles.bar}
          line={line}
        />
      )}
      renderPage={renderPage}
      onChangeTab={reportChange}
    />
  )
}

const styles = StyleSheet.create({
  bar: { height: '96px', borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  line: { width: '42px', height: '8px', borderRadius: '4px', backgroundColor: Color.gold },
  page: { flex: 1, backgroundColor: '#fdfdfd' },
})
