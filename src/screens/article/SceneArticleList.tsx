import { memo, useCallback, useLayoutEffect } from 'react'
import type { Id } from '@/api/answers/common'
import { Color } from '@/components/Color'
import { BaseListComponent, FIRST_LOAD, type PageLoad } from '@/components/lists/BaseListComponent'
import { EmptyList } from '@/components/states/EmptyList'
import { ErrorState } from '@/components/states/ErrorState'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { BlueTabBar } from '@/components/tabs/BlueTabBar'
import { TabView } from '@/components/tabs/TabView'
import { NewsItem } from '@/features/articles/NewsItem'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { entry } from '@/store/slice'

const fixedScenes = [
  { sceneId: 'select', sceneName: '精选' },
  { sceneId: 'all', sceneName: '全部' },
]

const fetchPage = (sceneId: Id, load: PageLoad) =>
  Actions.article.fetchArticleList({ ...load, sceneId, pageSize: PAGE_SIZE })

export default function SceneArticleList() {
  const { sceneList, isError } = useStore((state) => state.sceneList)
  const lists = useStore((state) => state.articleList)
  const dispatch = useDispatch()

  const load = useCallback(() => {
    dispatch(Actions.sceneList.fetchSceneList())
    dispatch(fetchPage('all', FIRST_LOAD))
  }, [dispatch])
  useLayoutEffect(load, [load])

  if (!sceneList) return isError ? <ErrorState onRetry={load} /> : <Waiting />
  if (sceneList.length === 0) return <EmptyList desc="暂无文章" />

  const scenes = [...fixedScenes, ...sceneList]
  const sceneAt = (index: number) => scenes[index]?.sceneId ?? 'all'

  return (
    <TabView
      tabs={scenes.map(({ sceneName }) => sceneName)}
      initialPage={1}
      renderTabBar={(bar) => <BlueTabBar {...bar} />}
      renderPage={(index) => <SceneArticles sceneId={sceneAt(index)} />}
      onChangeTab={(index) => {
        if (!entry(lists, sceneAt(index))?.list?.length) dispatch(fetchPage(sceneAt(index), FIRST_LOAD))
      }}
    />
  )
}

const SceneArticles = memo(function SceneArticles({ sceneId }: { sceneId: Id }) {
  const articles = useStore((state) => entry(state.articleList, sceneId))
  const dispatch = useDispatch()

  return (
    <BaseListComponent
      dataList={articles?.list}
      paging={articles}
      fetchData={(load) => dispatch(fetchPage(sceneId, load))}
      autoLoad={false}
      waitsForScroll
      keyExtractor={({ articleId }) => String(articleId)}
      renderItem={({ item }) => <NewsItem topicData={item} />}
      emptyText="暂无文章"
      style={styles.list}
    />
  )
})

const styles = StyleSheet.create({
  list: { backgroundColor: Color.card },
})
