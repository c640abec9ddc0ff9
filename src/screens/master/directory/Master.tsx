/*
 * Shows advisers and institutions under a row of scene tabs, with one paged list for each scene.
 * Master loads scene 0 when it mounts and another scene when its tab is chosen; SceneAdvisers has
 * autoLoad off and asks only for what its list requests. Both use fetchPage, which picks the
 * endpoint by scene id. The key in specialLists must name the place where that endpoint's rows are
 * stored.
 */
import { memo, useCallback, useLayoutEffect } from 'react'
import type { Scene } from '@/api/answers/article'
import type { Id } from '@/api/answers/common'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent, FIRST_LOAD } from '@/components/lists/BaseListComponent'
import { HeaderTab } from '@/features/advisers/HeaderTab'
import { NavigationService } from '@/navigation/NavigationService'
import type { ListRequest } from '@/slices/adviserLists'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { MasterListItem } from './MasterListItem'

const fixedScenes: readonly Scene[] = [
  { sceneId: 0, sceneName: '全部', sceneType: 'SCENE_TYPE_DEFAULT' },
  { sceneId: '-1', sceneName: '机构号', sceneType: 'SCENE_TYPE_DEFAULT' },
]

/** The scenes that have an endpoint and a list key of their own. */
const specialLists = new Map([
  ['-1', { key: 'institute', fetch: Actions.masterList.fetchInstituteList }],
  ['-2', { key: 'lcs', fetch: Actions.masterList.fetchLcsList }],
])

/**
 * Scene ids come as numbers and as texts, so they are looked up as text: -1 and '-1' both find the
 * institute list. A scene without an entry sends its id as tagId, for example '12' as 12.
 */
const fetchPage = (sceneId: Id, load: ListRequest) =>
  specialLists.get(String(sceneId))?.fetch(load) ??
  Actions.masterList.fetchMasterList({ ...load, tagId: Number(sceneId) })

const openSearch = () => NavigationService.navigate('Search', { currentPageKey: 'master' })

/** The directory of advisers and institutions. */
export default function Master() {
  const lists = useStore((state) => state.masterList)
  const dispatch = useDispatch()

  useHeader({ background: Color.card, right: { icon: 'search', 'aria-label': '搜索', onPress: openSearch } })
  // Memoized so that the layout effect does not fetch again on every render. It is the tabs' retry
  // too.
  const loadFirstPage = useCallback(() => void dispatch(fetchPage(0, FIRST_LOAD)), [dispatch])
  useLayoutEffect(loadFirstPage, [loadFirstPage])

  // The special lists are not stored under their scene's id, so they start anew whenever they are chosen.
  function loadUnlessStored({ sceneId }: { sceneId: Id }) {
    // Rows already there are kept with their paging; a missing or empty list is fetched.
    if (lists[sceneId]?.list?.length) return
    dispatch(fetchPage(sceneId, { pageNo: 1, refresh: false, showLoading: false, needClear: true }))
  }

  return (
    <HeaderTab
      extraScene={fixedScenes}
      renderFlatList={({ sceneId }) => <SceneAdvisers sceneId={sceneId} />}
      onChangeTab={loadUnlessStored}
      onRetry={loadFirstPage}
    />
  )
}

/**
 * Master renders again on any change in masterList. With memo a scene does so only when its own
 * list or id changes.
 */
const SceneAdvisers = memo(function SceneAdvisers({ sceneId }: { sceneId: Id }) {
  const advisers = useStore((state) => state.masterList[specialLists.get(String(sceneId))?.key ?? sceneId])
  const dispatch = useDispatch()

  return (
    <BaseListComponent
      dataList={advisers?.list}
      paging={advisers}
      fetchData={(load) => dispatch(fetchPage(sceneId, load))}
      autoLoad={false}
      onEndReachedThreshold={0.3}
      // An adviser who slid onto the next page is in the list twice.
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <MasterListItem uid={item} />}
      emptyText="理财师入驻中，敬请期待"
    />
  )
})
