// What the adviser's published articles and the drafts have in common.
import { useLayoutEffect, useRef } from 'react'
import type { Article } from '@/api/answers/article'
import { Color } from '@/components/Color'
import { BaseListComponent, type ListHandle, type ListProps, type PageLoad } from '@/components/lists/BaseListComponent'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { branchOf, type Kind } from '@/slices/ownArticles'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

type Props = Kind & Pick<ListProps<Article>, 'renderItem' | 'emptyText' | 'ItemSeparatorComponent' | 'onScroll'>

/** The signed-in person's articles of one kind. It loads itself. */
export function OwnArticles({ articleType, ...props }: Props) {
  const uid = useStore((state) => state.user.uid)
  const articles = useStore((state) => state.articleMasterList[branchOf(articleType)])
  const dispatch = useDispatch()
  const list = useRef<ListHandle>(null)

  function fetchData(load: PageLoad) {
    const softRefresh = load.showLoading
    dispatch(Actions.article.fetchArticleMasterList({ ...load, uid, articleType, pageSize: PAGE_SIZE, softRefresh }))
  }

  // When every loaded row has been deleted, no scroll can ask for those that the server still has.
  const hasOnlyUnloadedRows = articles.list?.length === 0 && Boolean(articles.total)
  useLayoutEffect(() => {
    if (hasOnlyUnloadedRows) list.current?.reload()
  }, [hasOnlyUnloadedRows])

  if (uid === '') return <SignInFirst />
  return (
    <BaseListComponent
      {...props}
      ref={list}
      dataList={articles.list}
      paging={articles}
      fetchData={fetchData}
      reloadKey={uid}
      waitsForScroll
      keyExtractor={({ articleId }) => String(articleId)}
      style={styles.list}
    />
  )
}

const styles = StyleSheet.create({
  list: { backgroundColor: Color._f8f8f8 },
})
