/*
 * Shows answered questions for one scene at a time, with tabs to switch scene and a row of
 * recommended advisers among them. One list component serves all scenes: the chosen scene id
 * selects which stored rows it gets, and fetchPage asks for more of them. A set of scene ids
 * remembers what was requested since the last login, so going back to a scene can reuse its rows.
 * The scroll offset decides when a second copy of the search row and tabs covers the top.
 */
import { Image } from 'expo-image'
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import type { Id } from '@/api/answers/common'
import qaBanner from '@/assets/qa/qaBanner.png'
import { usePress } from '@/components/buttons/usePress'
import { Color } from '@/components/Color'
import { HeaderButton } from '@/components/headers/HeaderButton'
import { HeaderStatusBar } from '@/components/headers/PageHeader'
import { BaseListComponent, FIRST_LOAD, type ListHandle, type PageLoad } from '@/components/lists/BaseListComponent'
import { BOTTOM_INSET, STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { fetchListenCouponCount } from '@/features/questions/listening'
import { CardGap } from '@/features/questions/orders/OrderList'
import { StoredQaItem } from '@/features/questions/QaItem'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useVisit } from '@/navigation/useVisit'
import { isSameId, PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { addLoginSuccess } from '@/store/session'
import { ALL_SCENES } from './allScenes'
import { QaRegionSearchBar, SceneBar } from './QaRegionBars'
import { QaRegionMasterRecommend } from './QaRegionMasterRecommend'

/** The row of the recommended advisers, and how many questions stand before it. */
const ADVISERS = 'advisers'
const ADVISERS_INDEX = 3

/** Beyond this offset, the search row reaches the back button, and makes room for it. */
const BESIDE_BACK_OFFSET = px(100)

/** Beyond this offset, the search row and the tabs are pinned to the top. The page's own tabs have just arrived there. */
const PIN_OFFSET = px(184)

/** The answered questions of all advisers, by scene. */
export default function QaRegion({ route }: ScreenProps<'QaRegion'>) {
  // The visit is the key of Region, so a new value mounts it afresh. Region reads firstSceneId
  // only as its initial state, and without the key a changed parameter would leave the old scene
  // selected.
  const visit = useVisit(route.params)
  const firstSceneId = numberParam(route.params.sceneId) ?? 0
  return <Region key={visit} firstSceneId={firstSceneId} />
}

function Region({ firstSceneId }: { firstSceneId: number }) {
  const [sceneId, setSceneId] = useState<Id>(firstSceneId)
  const serverScenes = rowsOf(useStore((state) => state.sceneList.sceneList))
  const lists = useStore((state) => state.home.recommend?.qaRegionList)
  const advisers = rowsOf(useStore((state) => state.masterList.recommend?.list))
  const dispatch = useDispatch()
  const [isBesideBack, setBesideBack] = useState(false)
  const [isPinned, setPinned] = useState(false)
  const list = useRef<ListHandle>(null)
  /** Loaded for the present user. The stored rows of another scene may offer them an answer that is theirs. */
  const loadedScenes = useRef(new Set<Id>())
  // Until the server's scenes are there, the list is empty and SceneBar draws nothing, rather than
  // a single tab for all scenes.
  const scenes = serverScenes.length > 0 ? [ALL_SCENES, ...serverScenes] : []

  // The id defaults to the scene of this render. changeScene must pass its own, because the state
  // it has just set is not visible here yet. The scene is marked when it is requested, not when
  // rows arrive, so the mark alone doesn't prove that there is anything to show.
  function fetchPage(load: PageLoad, id = sceneId) {
    loadedScenes.current.add(id)
    dispatch(Actions.home.fetchQaRegionList({ ...load, sceneId: id, pageSize: PAGE_SIZE }))
    // Pulling to refresh renews the advisers too, as their row is part of this list.
    if (load.refresh) dispatch(Actions.masterList.fetchMasterRecommend({ refresh: true, showLoading: false }))
  }

  useLayoutEffect(() => {
    dispatch(Actions.sceneList.fetchSceneList())
    dispatch(Actions.masterList.fetchMasterRecommend({ refresh: false, showLoading: false }))
    dispatch(fetchListenCouponCount())
  }, [dispatch])

  // An effect event sees the scene selected at the time of the login, though the effect below
  // subscribes once. The set is cleared first, because fetchPage puts the present scene back into
  // it. The other scenes are then fetched again when they are next chosen.
  const reloadForUser = useEffectEvent(() => {
    loadedScenes.current.clear()
    fetchPage({ ...FIRST_LOAD, showLoading: false, refresh: true })
  })
  useEffect(() => addLoginSuccess(() => reloadForUser()).remove, [])

  const { press: changeScene } = usePress((index: number) => {
    const id = scenes[index]?.sceneId ?? 0
    setSceneId(id)
    // The scenes share one list, so the offset of the last one would otherwise carry over to the
    // new rows.
    list.current?.scrollToOffset(0, false)
    // Reuse needs both the mark and stored rows. Going from scene 0 to 5 and back fetches 5, but
    // not 0 again if it has rows. A scene that came back empty is requested each time it is
    // chosen.
    const isLoaded = loadedScenes.current.has(id) && Boolean(lists?.[id]?.getFrontList?.length)
    if (!isLoaded) fetchPage({ ...FIRST_LOAD, showLoading: false }, id)
  }, 100)

  const questionIds = rowsOf(lists?.[sceneId]?.getFrontList)
  // The advisers need at least one question after them. With 3 questions there is no such row;
  // with 5, it takes index 3 and the last two questions move to 4 and 5.
  const hasAdvisers = sceneId === 0 && questionIds.length > ADVISERS_INDEX && advisers.length > 0
  const rows: readonly (number | typeof ADVISERS)[] = hasAdvisers
    ? [...questionIds.slice(0, ADVISERS_INDEX), ADVISERS, ...questionIds.slice(ADVISERS_INDEX)]
    : questionIds

  // No match gives -1, as it does before the scenes have loaded. The first tab is then shown as
  // active.
  const activeTab = scenes.findIndex((scene) => isSameId(scene.sceneId, sceneId))
  // The same element is used in the list's header and in the pinned bar. Each place mounts its own
  // SceneBar, and both follow the one sceneId.
  const tabs = <SceneBar scenes={scenes} activeTab={Math.max(activeTab, 0)} onChange={changeScene} />

  // The pinned block lies over the list and doesn't push it down. While it is not needed, an empty
  // strip as high as the status bar takes its place, so rows don't show through there. String
  // works as the key for both kinds of row, since a number never turns into the text of ADVISERS.
  return (
    <>
      <HeaderStatusBar />
      <BaseListComponent
        ref={list}
        dataList={rows}
        paging={lists?.[sceneId]}
        fetchData={fetchPage}
        keyExtractor={String}
        renderItem={({ item }) =>
          item === ADVISERS ? <QaRegionMasterRecommend uids={advisers} /> : <StoredQaItem quotaId={item} hasMastIcon />
        }
        ListHeaderComponent={
          <View style={styles.top}>
            <Image source={qaBanner} alt="问答" style={styles.banner} />
            <View style={[styles.searchRow, isBesideBack && styles.besideBack]}>
              <QaRegionSearchBar />
            </View>
            {tabs}
          </View>
        }
        ItemSeparatorComponent={CardGap}
        emptyText="暂无问答"
        progressViewOffset={STATUSBAR_HEIGHT}
        contentContainerStyle={styles.content}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
          // A browser reports the offset 0 for a list that another screen has covered.
          if (layoutMeasurement.height === 0) return
          // Runs on every scroll event, but setting a boolean to the value it already has changes
          // nothing. A new layout comes only when an offset is crossed.
          setBesideBack(contentOffset.y > BESIDE_BACK_OFFSET)
          setPinned(contentOffset.y > PIN_OFFSET)
        }}
      />
      {isPinned ? (
        <View style={[styles.top, styles.pinned]}>
          <View style={styles.searchRow}>
            <BackButton />
            <QaRegionSearchBar isSmall />
          </View>
          {tabs}
        </View>
      ) : (
        <>
          <View style={[styles.top, styles.pinned]} />
          <View style={styles.corner}>
            <BackButton />
          </View>
        </>
      )}
    </>
  )
}

const BackButton = () => (
  <HeaderButton aria-label="返回" icon="back" iconSize={styles.back} onPress={() => NavigationService.back()} />
)

/**
 * The 90px of besideBack are the row's 30px padding, 40px for the back icon and a 20px gap. The
 * search bar thus starts where it does in the pinned row.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: BOTTOM_INSET },
  top: { paddingTop: STATUSBAR_HEIGHT, backgroundColor: Color.card },
  pinned: { position: 'absolute', top: 0, right: 0, left: 0 },
  banner: { width: '460px', height: '142px', alignSelf: 'center', marginTop: '20px' },
  corner: { position: 'absolute', top: STATUSBAR_HEIGHT + px(24), left: '30px' },
  back: { width: '40px', height: '40px' },
  searchRow: { flexDirection: 'row', gap: '20px', paddingVertical: '16px', paddingHorizontal: '30px' },
  besideBack: { paddingLeft: '90px' },
})
