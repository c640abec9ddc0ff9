/*
 * Shows advisers in tabs, one list per scene, all read from the store's consultRegionList by scene
 * id. The screen requests the opening scene itself, and the other scenes are requested when their
 * tab is chosen or their page first appears. Further pages and refreshes come from the list
 * component, through the same fetchPage.
 */
import { useCallback, useLayoutEffect } from 'react'
import type { Id } from '@/api/answers/common'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent, FIRST_LOAD, type PageLoad } from '@/components/lists/BaseListComponent'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { HeaderTab } from '@/features/advisers/HeaderTab'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useVisit } from '@/navigation/useVisit'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { ALL_SCENES } from './allScenes'
import { ConsultRegionItem } from './ConsultRegionItem'

/**
 * Scenes other than the opening one start with this variant, which turns showLoading off.
 */
const QUIET_FIRST_LOAD = { ...FIRST_LOAD, showLoading: false }

/**
 * The scene and page size come after the spread, so they win over equally named fields of the
 * load.
 */
const fetchPage = (sceneId: Id, load: PageLoad) =>
  Actions.home.fetchConsultRegionList({ ...load, sceneId, pageSize: PAGE_SIZE })

/** The advisers who offer consultations, by scene. */
export default function ConsultRegion({ route }: ScreenProps<'ConsultRegion'>) {
  const visit = useVisit(route.params)
  const firstSceneId = numberParam(route.params.sceneId) ?? 0
  const lists = useStore((state) => state.home.recommend?.consultRegionList)
  const dispatch = useDispatch()

  // The callback changes with the scene, so new route parameters run the effect below again. It
  // also serves as the retry.
  const loadFirstPage = useCallback(() => void dispatch(fetchPage(firstSceneId, FIRST_LOAD)), [dispatch, firstSceneId])
  useLayoutEffect(loadFirstPage, [loadFirstPage])

  useHeader({
    background: Color.card,
    right: { icon: 'search', 'aria-label': '搜索', onPress: () => NavigationService.navigate('Search') },
  })

  // An empty scene is asked for again each time its tab is chosen, unless a request is under way.
  // A scene that already has rows is left alone.
  function loadIfEmpty({ sceneId }: { sceneId: Id }) {
    const list = lists?.[sceneId]
    if (!list?.consultList?.length && !list?.isFetching) dispatch(fetchPage(sceneId, QUIET_FIRST_LOAD))
  }

  // A new visit value changes the key and remounts the tabs, so they start again from firstSceneId
  // and not from the tab last used.
  return (
    <HeaderTab
      key={visit}
      extraScene={[ALL_SCENES]}
      sceneId={firstSceneId}
      renderFlatList={({ sceneId }) => <Consultants sceneId={sceneId} />}
      onChangeTab={loadIfEmpty}
      onRetry={loadFirstPage}
    />
  )
}

function Consultants({ sceneId }: { sceneId: Id }) {
  const list = useStore((state) => state.home.recommend?.consultRegionList?.[sceneId])
  const dispatch = useDispatch()
  // Tests for the entry itself and not for its rows. A scene that was answered with no advisers
  // has an entry, so the effect does not request it over and over.
  const wasRequested = list !== undefined

  // A page also comes into view without a change of tab: in a swipe, or in place of a scene that does not exist.
  useLayoutEffect(() => {
    if (!wasRequested) dispatch(fetchPage(sceneId, QUIET_FIRST_LOAD))
  }, [dispatch, sceneId, wasRequested])

  // Automatic loading is off because the effects above and the tab change start the first page.
  // Rows are keyed by position, so an adviser who turns up twice causes no duplicate keys.
  return (
    <BaseListComponent
      dataList={list?.consultList}
      paging={list}
      fetchData={(load) => dispatch(fetchPage(sceneId, load))}
      autoLoad={false}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <ConsultRegionItem consultant={item} />}
      emptyText="暂无咨询"
      contentContainerStyle={styles.list}
    />
  )
}

const styles = StyleSheet.create({
  list: { paddingBottom: BOTTOM_INSET },
})
