import type { Ref } from 'react'
import { FlatList, type FlatListProps } from 'react-native'
import { scrollDefaults } from '@/components/ScrollView'
import { EmptyList } from '@/components/states/EmptyList'
import { ErrorState } from '@/components/states/ErrorState'
import { LoadStatus } from './ListFooters'
import { RefreshControl } from './RefreshControl'
import { useNextPage } from './useNextPage'

export type PagedList<Row> = FlatList<Row>

export interface PagedListProps<Row> extends Omit<FlatListProps<Row>, 'onEndReached'> {
  keyExtractor(row: Row, index: number): string
  hasMore?: boolean
  isFetching?: boolean
  /** `false` until the first answer: so long, a list without rows does not call itself empty. */
  isFetched?: boolean
  isError?: boolean
  /** Asks for the next page. Without it the list has no footer of its own. */
  onLoadMore?(): void
  /** What "重试" does after a first page has failed, where that is not `onRefresh`. */
  onRetry?(): void
  /** A first page that does not fill the list brings no second until the user scrolls. */
  waitsForScroll?: boolean
  emptyText?: string
  noMoreText?: string
  ref?: Ref<PagedList<Row>>
}

/**
 * A list with pull to refresh, a next page at its end, a footer, and faces for "empty" and "failed".
 * `ListFooterComponent` and `ListEmptyComponent` stand in place of its own footer and empty face.
 */
export function PagedList<Row>(props: PagedListProps<Row>) {
  const { hasMore = false, isFetching, isFetched = true, isError = false, waitsForScroll = false, ...rest } = props
  const { refreshing, onRefresh, onLoadMore, onRetry = onRefresh, emptyText = '暂无内容', noMoreText, ...list } = rest
  const canLoad = hasMore && !isFetching && !refreshing

  const nextPage = useNextPage(list, {
    canLoad,
    waitsForScroll: waitsForScroll || isError,
    refreshing: Boolean(refreshing),
    load: () => onLoadMore?.(),
  })

  const footer = onLoadMore && Boolean(list.data?.length) && (
    <LoadStatus
      hasMore={hasMore}
      isError={isError && !isFetching}
      noMoreText={noMoreText}
      loadNextPage={canLoad ? onLoadMore : undefined}
    />
  )

  function emptyFace() {
    if (isError && onRetry) return <ErrorState onRetry={onRetry} />
    if (!isFetched) return null
    return list.ListEmptyComponent === undefined ? <EmptyList desc={emptyText} /> : list.ListEmptyComponent
  }

  return (
    <FlatList
      {...scrollDefaults}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      ListFooterComponent={footer || null}
      {...list}
      {...nextPage}
      ListEmptyComponent={emptyFace()}
      refreshControl={
        onRefresh ? (
          <RefreshControl
            refreshing={Boolean(refreshing)}
            progressViewOffset={list.progressViewOffset}
            onRefresh={() => onRefresh()}
          />
        ) : undefined
      }
    />
  )
}
