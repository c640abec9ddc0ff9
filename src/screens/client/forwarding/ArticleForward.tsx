/*
 * Lets an adviser browse articles by scene and forward them, with a search field above the tabs
 * and an import button in the header. The screen puts two fixed scenes beside those from the store
 * and tells HeaderTab which one to open. HeaderTab renders a SceneArticles for a scene, which
 * reads its own store entry and requests its own pages. Each response leaves a cursor in that
 * entry, and the next page's request is built from it, so the scenes page independently.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import type { Scene } from '@/api/answers/article'
import type { Id } from '@/api/answers/common'
import { unseen } from '@/api/client'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import Icon from '@/components/icons/Icon'
import { BaseListComponent, type ListHandle, type PageLoad } from '@/components/lists/BaseListComponent'
import { LoadStatus } from '@/components/lists/ListFooters'
import { TrianglePopMenu } from '@/components/popups/TrianglePopMenu'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { EmptyList } from '@/components/states/EmptyList'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { HeaderTab } from '@/features/advisers/HeaderTab'
import { ArticleShareCell } from '@/features/feed/ShareCells'
import { EWeShareType } from '@/features/feed/weShare'
import { addBackgroundTimeoutListener } from '@/navigation/backgroundTimeout'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useVisit } from '@/navigation/useVisit'
import { isSameId, PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { addLoginSuccess } from '@/store/session'
import { entry } from '@/store/slice'

/** The scene of the editors' selection, which opens first. */
export const ForwardRec = 'select'

/**
 * One id is a string and the other a number, while the route delivers text. That is why the ids
 * are compared with isSameId: the param "1000" finds the scene 1000, and the number goes into the
 * request.
 */
const fixedScenes: readonly Scene[] = [
  { sceneId: ForwardRec, sceneName: '热门', iconLink: '', sceneType: 'SCENE_TYPE_DEFAULT' },
  { sceneId: 1000, sceneName: '推荐', iconLink: '', sceneType: 'SCENE_TYPE_DEFAULT' },
]

const openImportHelp = () => NavigationService.navigate('ImportHelp')

function showImportMenu() {
  TrianglePopMenu.show({
    offsetX: '12px',
    triangleOffset: '20px',
    menuList: [{ menuIcon: 'article_menuImport', menuTxt: '导入文章', onMenuClick: openImportHelp }],
  })
}

/** Where an adviser picks an article to forward. */
export default function ArticleForward({ route }: ScreenProps<'ArticleForward'>) {
  // Serves as HeaderTab's key, so that a new visit value remounts the tabs and the wanted scene is
  // applied again.
  const visit = useVisit(route.params)
  const wantedId = textParam(route.params.sceneId) ?? ForwardRec
  const scenes = useStore((state) => state.sceneList.sceneList) ?? []
  const mayWrite = useStore((state) => state.user.userMy?.writeArticle)
  const dispatch = useDispatch()

  // Requests the user's own data again after a login, because the right to write articles decides
  // which header button is shown. The returned remove ends the subscription when the screen
  // unmounts.
  useEffect(() => addLoginSuccess(() => dispatch(Actions.user.my(unseen))).remove, [dispatch])

  // With the right to write, the icon opens a menu; without it, the text button goes straight to
  // the help page that the menu's item also opens.
  useHeader({
    right: mayWrite
      ? { icon: 'article_import', 'aria-label': '导入文章', onPress: showImportMenu }
      : { title: '导入文章', titleStyle: styles.importText, onPress: openImportHelp },
  })

  // The search field waits until the store has scenes. An id that matches no scene, fixed or
  // loaded, falls back to ForwardRec, so a scene that is still to be loaded is not found on this
  // render.
  return (
    <>
      {scenes.length > 0 && (
        <Touchable
          style={styles.search}
          onPress={() => NavigationService.navigate('Search', { currentPageKey: 'article' })}
        >
          <Icon name="searchGray" size={styles.searchIcon} />
          <Text style={styles.searchText}>输入你感兴趣的内容</Text>
        </Touchable>
      )}
      <HeaderTab
        key={visit}
        extraScene={fixedScenes}
        sceneId={[...fixedScenes, ...scenes].find(({ sceneId }) => isSameId(sceneId, wantedId))?.sceneId ?? ForwardRec}
        renderFlatList={({ sceneId }, isActive) => <SceneArticles sceneId={sceneId} isActive={isActive} />}
        line={styles.line}
      />
    </>
  )
}

function SceneArticles({ sceneId, isActive }: { sceneId: Id; isActive: boolean }) {
  // The entry is kept per scene, so an answer for one tab does not replace the rows of another.
  const articles = useStore((state) => entry(state.articleList, sceneId))
  const dispatch = useDispatch()
  const list = useRef<ListHandle>(null)

  // Both the list and the background refresh load through here. After an answer with pageNo 5 and
  // requestParameter "c5", the next page is requested with exactly these two values; 5 is not
  // raised to 6. A first load or a refresh starts with page 1 and an empty parameter.
  function fetchPage(load: PageLoad) {
    // The last response tells what to send for the next page.
    const cursor = load.isLoadMore
      ? { pageNo: articles?.pageNo ?? 1, requestParameter: articles?.requestParameter ?? '' }
      : { pageNo: 1, requestParameter: '' }
    // The cursor is spread after the load, so its pageNo replaces the one that the list has
    // counted.
    const request = { ...load, ...cursor, sceneId, pageSize: PAGE_SIZE }
    dispatch(Actions.article.fetchArticleList({ ...request, recommendType: 'RECOMMEND_A' }))
  }

  // An effect event sees the current isActive and articles, although the effect below subscribes
  // just once. A plain closure would keep the values of the first render and could refresh a tab
  // that is no longer chosen.
  const refreshFromTop = useEffectEvent(() => {
    if (!isActive) return
    // The request goes out without the loading display, and the list then returns to the top,
    // where the new first page will begin.
    fetchPage({ pageNo: 1, refresh: true, showLoading: false, isLoadMore: false })
    list.current?.scrollToOffset(0, false)
  })
  // Every mounted tab has its own listener; the check of isActive inside keeps the hidden ones
  // from sending requests.
  useEffect(() => addBackgroundTimeoutListener(() => refreshFromTop()).remove, [])

  // The footer invites to pull for more while a further page exists and none is being loaded;
  // otherwise LoadStatus gets hasMore and decides for itself.
  return (
    <BaseListComponent
      ref={list}
      dataList={articles?.list}
      paging={articles}
      fetchData={fetchPage}
      // Each change to this tab loads its first page anew.
      autoLoad={isActive}
      waitsForScroll
      keyExtractor={({ articleId }) => String(articleId)}
      renderItem={({ item }) => (
        <ArticleShareCell
          id={item.articleId}
          type={EWeShareType.article}
          title={item.title}
          imgUrl={item.selectionCover || item.cover}
          publishTime={Number(item.releaseTime) || undefined}
          navigateTo={NavigationService.navigateByName}
        />
      )}
      ListEmptyComponent={<EmptyList desc="暂无内容" emptyViewStyle={styles.empty} />}
      ListFooterComponent={
        articles?.hasMore && !articles.isLoadMore ? (
          <LoadStatus noMoreText="上拉加载更多" />
        ) : (
          <LoadStatus hasMore={articles?.hasMore} />
        )
      }
      contentContainerStyle={styles.list}
    />
  )
}

const styles = StyleSheet.create({
  importText: { fontWeight: 'bold' },
  search: {
    height: '60px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '12px',
    margin: '30px',
    borderRadius: '30px',
    backgroundColor: Color.card,
  },
  searchIcon: { width: '26px', height: '27px' },
  searchText: { fontSize: '26px', color: Color.lightTextColor },
  line: { backgroundColor: Color.brand },
  list: { paddingBottom: HEADER_HEIGHT },
  empty: { height: '982px', justifyContent: 'center', paddingTop: 0, paddingBottom: 0, backgroundColor: Color._f8f8f8 },
})
