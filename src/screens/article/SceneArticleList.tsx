/*
 * Shows articles in tabs, with two fixed scenes in front of those from the store's scene list.
 * Mounting requests that list and the first page of 'all', the tab that opens first; the other
 * scenes are loaded when their tab is opened. The rows are kept in the store by scene id.
 */
import { useCallback, useLayoutEffect, useRef } from 'react'
import type { Id } from '@/api/answers/common'
import { FIRST_LOAD } from '@/components/lists/BaseListComponent'
import { EmptyList } from '@/components/states/EmptyList'
import { ErrorState } from '@/components/states/ErrorState'
import { Waiting } from '@/components/states/Waiting'
import { BlueTabBar } from '@/components/tabs/BlueTabBar'
import { TabView } from '@/components/tabs/TabView'
import { fetchScenePage, SceneArticles } from '@/features/articles/SceneArticles'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { entry } from '@/store/slice'

/**
 * The order matters: 'all' stands at index 1, which is the initialPage below.
 */
const fixedScenes = [
  { sceneId: 'select', sceneName: '精选' },
  { sceneId: 'all', sceneName: '全部' },
]

export default function SceneArticleList() {
  const { sceneList, isError } = useStore((state) => state.sceneList)
  const lists = useStore((state) => state.articleList)
  const dispatch = useDispatch()
  // Starts with 'all' because load already requests it on mount. A ref is enough, as a change here
  // needs no new render.
  const openedScenes = useRef(new Set<Id>(['all']))

  const load = useCallback(() => {
    dispatch(Actions.sceneList.fetchSceneList())
    dispatch(fetchScenePage('all', FIRST_LOAD))
  }, [dispatch])
  useLayoutEffect(load, [load])

  // An error replaces the screen only while there is no scene list; once one is in the store, the
  // tabs stay.
  if (!sceneList) return isError ? <ErrorState onRetry={load} /> : <Waiting />
  if (sceneList.length === 0) return <EmptyList desc="暂无文章" />

  const scenes = [...fixedScenes, ...sceneList]
  const sceneAt = (index: number) => scenes[index]?.sceneId ?? 'all'

  function openScene(sceneId: Id) {
    // The forwarding screen keeps its own choice of articles under the same ids, so rows from before do not count.
    const isFirstTime = !openedScenes.current.has(sceneId)
    openedScenes.current.add(sceneId)
    // A scene opened before is requested again if it has no rows, for example after a load that
    // brought none.
    if (isFirstTime || !entry(lists, sceneId)?.list?.length) dispatch(fetchScenePage(sceneId, FIRST_LOAD))
  }

  return (
    <TabView
      tabs={scenes.map(({ sceneName }) => sceneName)}
      initialPage={1}
      renderTabBar={(bar) => <BlueTabBar {...bar} />}
      renderPage={(index) => <SceneArticles sceneId={sceneAt(index)} emptyText="暂无文章" />}
      onChangeTab={(index) => openScene(sceneAt(index))}
    />
  )
}
