/*
 * Connects one scene's entry in the store with a paged list of article rows. Further pages are
 * requested through fetchScenePage, which the screen can use for the first one too.
 */
import { memo } from 'react'
import type { Id } from '@/api/answers/common'
import { Color } from '@/components/Color'
import { BaseListComponent, type PageLoad } from '@/components/lists/BaseListComponent'
import { StyleSheet } from '@/components/StyleSheet'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { entry } from '@/store/slice'
import { NewsItem } from './NewsItem'

/**
 * The scene and the page size come after the spread, so they win over fields of the same name in
 * the load.
 */
export const fetchScenePage = (sceneId: Id, load: PageLoad) =>
  Actions.article.fetchArticleList({ ...load, sceneId, pageSize: PAGE_SIZE })

/** The articles of one scene, as the page of a tab. Its screen requests the first page. */
export const SceneArticles = memo(function SceneArticles({ sceneId, emptyText }: { sceneId: Id; emptyText?: string }) {
  // There may be no entry before the first page was requested, hence the optional access to its
  // list below.
  const articles = useStore((state) => entry(state.articleList, sceneId))
  const dispatch = useDispatch()

  // The list must not load by itself, as the screen requests the first page and it would be
  // fetched twice.
  return (
    <BaseListComponent
      dataList={articles?.list}
      paging={articles}
      fetchData={(load) => dispatch(fetchScenePage(sceneId, load))}
      autoLoad={false}
      waitsForScroll
      keyExtractor={({ articleId }) => String(articleId)}
      renderItem={({ item }) => <NewsItem topicData={item} />}
      emptyText={emptyText}
      style={styles.list}
    />
  )
})

const styles = StyleSheet.create({
  list: { backgroundColor: Color.card },
})
