import { memo, useCallback, useLayoutEffect } from 'react'
import type { ListRenderItem } from 'react-native'
import type { Article } from '@/api/answers/article'
import type { Id } from '@/api/answers/common'
import { Color } from '@/components/Color'
import { PagedList } from '@/components/lists/PagedList'
import { EmptyList } from '@/components/states/EmptyList'
import { ErrorState } from '@/components/states/ErrorState'
import { StyleSheet } from '@/components/StyleSheet'
import { CustomScrollableTabBar } from '@/components/tabs/CustomScrollableTabBar'
import { TabView, type TabBarProps } from '@/components/tabs/TabView'
import { NewsItem } from '@/features/articles/NewsItem'
import type { SceneRequest } from '@/slices/article'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { entry } from '@/store/slice'

const fixedScenes = [
  { sceneId: 'select', sceneName: '精选' },
  { sceneId: 'all', sceneName: '全部' },
]

const plainPage = { pageSize: PAGE_SIZE, refresh: false, showLoading: false, isLoadMore: false }
const fetchPage = (request: SceneRequest) => Actions.article.fetchArticleList({ ...plainPage, ...request })
const fetchFirstPage = (sceneId: Id) => fetchPage({ sceneId, pageNo: 1, showLoading: true })

export default function SceneArticleList() {
  const { sceneList, isError } = useStore((state) => state.sceneList)
  const lists = useStore((state) => state.articleList)
  const dispatch = useDispatch()

  const load = useCallback(() => {
    dispatch(Actions.sceneList.fetchSceneList())
    dispatch(fetchFirstPage('all'))
  }, [dispatch])
  useLayoutEffect(load, [load])

  if (!sceneList) return isError ? <ErrorState onRetry={load} /> : null
  if (sceneList.length === 0) return <EmptyList desc="暂无文章" />

  const scenes = [...fixedScenes, ...sceneList]
  const sceneAt = (index: number) => scenes[index]?.sceneId ?? 'all'

  return (
    <TabView
      tabs={scenes.map(({ sceneName }) => sceneName)}
      initialPage={1}
      renderTabBar={(bar) => <SceneBar {...bar} />}
      renderPage={(index) => <SceneArticles sceneId={sceneAt(index)} />}
      onChangeTab={(index) => {
        if (!entry(lists, sceneAt(index))?.list?.length) dispatch(fetchFirstPage(sceneAt(index)))
      }}
    />
  )
}

const SceneBar = (bar: TabBarProps) => (
  <CustomScrollableTabBar
    {...bar}
    backgroundColor={Color.themeColor}
    activeTextColor={Color._fff}
    inactiveTextColor={Color._fff_85}
    style={styles.bar}
    line={styles.line}
  />
)

const renderArticle: ListRenderItem<Article> = ({ item }) => <NewsItem topicData={item} />

const SceneArticles = memo(function SceneArticles({ sceneId }: { sceneId: Id }) {
  const { list, total = 0, lastPageNo = 1, ...flags } = useStore((state) => entry(state.articleList, sceneId)) ?? {}
  const dispatch = useDispatch()

  return (
    <PagedList
      waitsForScroll
      style={styles.list}
      data={list}
      keyExtractor={({ articleId }) => String(articleId)}
      renderItem={renderArticle}
      emptyText="暂无文章"
      hasMore={(list?.length ?? 0) < total}
      refreshing={flags.refreshing}
      isFetching={flags.isLoadMore}
      isFetched={Boolean(flags.isFetched)}
      isError={flags.isError}
      onRetry={() => dispatch(fetchFirstPage(sceneId))}
      onRefresh={() => dispatch(fetchPage({ sceneId, pageNo: 1, refresh: true }))}
      onLoadMore={() => dispatch(fetchPage({ sceneId, pageNo: lastPageNo + 1, isLoadMore: true }))}
    />
  )
})

const styles = StyleSheet.create({
  bar: { height: '96px', borderBottomWidth: 0 },
  line: { width: '30px', height: '8px', backgroundColor: Color._fff },
  list: { backgroundColor: Color.card },
})
