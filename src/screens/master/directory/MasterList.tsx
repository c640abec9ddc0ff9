/*
 * Lists experts under scene tabs, either to open their pages or, for the type QA_LIST, to ask them
 * a question. The scenes and the first experts are requested together when the screen mounts.
 * Until the scenes arrive there are no tabs, only a waiting or an error state. Each SceneExperts
 * reads the rows stored under its tagId and leaves the first load to its parent.
 */
import { memo, useCallback, useLayoutEffect } from 'react'
import { Color } from '@/components/Color'
import { BaseListComponent, FIRST_LOAD } from '@/components/lists/BaseListComponent'
import { EmptyList } from '@/components/states/EmptyList'
import { ErrorState } from '@/components/states/ErrorState'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { BlueTabBar } from '@/components/tabs/BlueTabBar'
import { TabView } from '@/components/tabs/TabView'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { MasterListItem } from './MasterListItem'

const EMPTY_TEXT = '金牌理财师入驻中，敬请期待'

const { fetchMasterList } = Actions.qaMasterList

/** The certified experts, by scene. */
export default function MasterList({ route }: ScreenProps<'MasterList'>) {
  // An empty text also gives the default, as || is used here.
  const listType = textParam(route.params.listType) || 'MASTER_LIST'
  const { sceneList, isError } = useStore((state) => state.sceneList)
  const dispatch = useDispatch()

  // The two requests do not wait for each other. A retry sends both again, and so does a new
  // listType through the effect below.
  const load = useCallback(() => {
    dispatch(Actions.sceneList.fetchSceneList())
    dispatch(fetchMasterList({ ...FIRST_LOAD, tagId: 0, listType }))
  }, [dispatch, listType])
  useLayoutEffect(load, [load])

  // The error shows only while there are no scenes; once they are stored, a later failure does not
  // take the tabs away.
  if (!sceneList) return isError ? <ErrorState onRetry={load} /> : <Waiting />
  if (sceneList.length === 0) return <EmptyList desc={EMPTY_TEXT} />

  // The added tab moves the others by one: index 0 gives tagId 0, and index 1 gives the id of
  // sceneList[0].
  const scenes = [{ sceneId: 0, sceneName: '全部' }, ...sceneList]
  const tagIdAt = (index: number) => Number(scenes[index]?.sceneId)

  // Choosing a tab fetches its list from the start, even when rows are stored for it.
  return (
    <TabView
      tabs={scenes.map(({ sceneName }) => sceneName)}
      renderTabBar={(bar) => <BlueTabBar {...bar} />}
      renderPage={(index) => <SceneExperts tagId={tagIdAt(index)} listType={listType} />}
      onChangeTab={(index) => dispatch(fetchMasterList({ ...FIRST_LOAD, tagId: tagIdAt(index), listType }))}
    />
  )
}

/**
 * Both props are plain values, so memo can skip a page when the parent renders with new closures.
 */
const SceneExperts = memo(function SceneExperts({ tagId, listType }: { tagId: number; listType: string }) {
  const experts = useStore((state) => state.qaMasterList[tagId])
  const dispatch = useDispatch()

  return (
    <BaseListComponent
      dataList={experts?.list}
      paging={experts}
      fetchData={(load) => dispatch(fetchMasterList({ ...load, tagId, listType }))}
      autoLoad={false}
      // An adviser who slid onto the next page is in the list twice.
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <MasterListItem uid={item} asksQuestion={listType === 'QA_LIST'} />}
      emptyText={EMPTY_TEXT}
      style={styles.list}
    />
  )
})

const styles = StyleSheet.create({
  list: { backgroundColor: Color.card },
})
