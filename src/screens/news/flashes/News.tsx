/*
 * Shows the news screen as tabs and decides which of them loads first. The route names a wanted
 * scene, which is checked against the two fixed tabs and the scenes in the store. The first page
 * of that tab is loaded when the tabs mount, and later ones as the user changes tabs. The search
 * button passes on whether flashes or articles are in front.
 */
import { useCallback, useLayoutEffect, useState } from 'react'
import type { Scene } from '@/api/answers/article'
import type { Id } from '@/api/answers/common'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { FIRST_LOAD } from '@/components/lists/BaseListComponent'
import { HeaderTab } from '@/features/advisers/HeaderTab'
import { fetchScenePage, SceneArticles } from '@/features/articles/SceneArticles'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useVisit } from '@/navigation/useVisit'
import { isSameId } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { NewsTimeline } from './NewsTimeline'

const RECOMMENDED = 'select'
const FLASHES = 'news'

const fixedScenes: readonly Scene[] = [
  { sceneId: RECOMMENDED, sceneName: '推荐', sceneType: 'SCENE_TYPE_DEFAULT' },
  { sceneId: FLASHES, sceneName: '7*24快讯', sceneType: 'SCENE_TYPE_DEFAULT' },
]

/**
 * Flashes and articles live in different slices, so the scene id decides which action is built.
 * Both get the same load flags.
 */
function fetchFirstPage(sceneId: Id, showLoading: boolean) {
  const load = { ...FIRST_LOAD, showLoading, softRefresh: true }
  return sceneId === FLASHES ? Actions.news.fetchNewsList(load) : fetchScenePage(sceneId, load)
}

/** Recommended articles, the news flashes, and a tab of articles for each scene. */
export default function NewsScreen({ route }: ScreenProps<'News'>) {
  const visit = useVisit(route.params)
  const wantedId = textParam(route.params.sceneId) ?? RECOMMENDED
  // A changed key mounts NewsTabs anew, which drops chosenId and lets wantedId decide again.
  return <NewsTabs key={visit} wantedId={wantedId} />
}

function NewsTabs({ wantedId }: { wantedId: string }) {
  const sceneList = useStore((state) => state.sceneList.sceneList)
  const dispatch = useDispatch()
  const [chosenId, setChosenId] = useState<Id>()

  // A scene without a name has no tab.
  const scenes = [...fixedScenes, ...(sceneList ?? [])].filter(({ sceneName }) => sceneName)
  const wanted = scenes.find(({ sceneId }) => isSameId(sceneId, wantedId))
  // Until the scene list is there, an unknown id is taken at its word. For a wanted '12' the first
  // load asks for '12'. If the list then arrives without it, firstId becomes 'select' and the
  // effect below loads that instead.
  const firstId = sceneList && !wanted ? RECOMMENDED : wantedId
  const currentPageKey = (chosenId ?? firstId) === FLASHES ? 'news' : 'article'

  useHeader({
    background: Color.card,
    right: {
      icon: 'search',
      'aria-label': '搜索',
      onPress: () => NavigationService.navigate('Search', { currentPageKey }),
    },
  })
  const loadFirstPage = useCallback(() => void dispatch(fetchFirstPage(firstId, true)), [dispatch, firstId])
  // This depends on firstId and not on chosenId, so a tap on a tab doesn't run it. changeTab makes
  // that load itself, with showLoading off.
  useLayoutEffect(loadFirstPage, [loadFirstPage])

  function changeTab({ sceneId }: { sceneId: Id }) {
    setChosenId(sceneId)
    dispatch(fetchFirstPage(sceneId, false))
  }

  return (
    <HeaderTab
      extraScene={fixedScenes}
      sceneId={wanted?.sceneId ?? RECOMMENDED}
      renderFlatList={({ sceneId }) => (sceneId === FLASHES ? <NewsTimeline /> : <SceneArticles sceneId={sceneId} />)}
      onChangeTab={changeTab}
      onRetry={loadFirstPage}
    />
  )
}
