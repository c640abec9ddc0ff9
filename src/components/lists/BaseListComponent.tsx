import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, type ReactElement, type Ref } from 'react'
import { EmptyList } from '@/components/states/EmptyList'
import { ErrorState } from '@/components/states/ErrorState'
import { Waiting } from '@/components/states/Waiting'
import { useLastPush } from '@/navigation/useLastPush'
import { pagingOf, type AnyPaging } from '@/slices/paging'
import { LoadStatus } from './ListFooters'
import { RefreshControl } from './RefreshControl'
import { RowList, type RowListProps, type ScrollHandle } from './RowList'

/** What the list asks for. Exactly one of the three flags is set. */
export interface PageLoad {
  /** A list that pages by cursor ignores this, and sends its cursor when `isLoadMore` is set. */
  pageNo: number
  /** A first load, or its retry. */
  showLoading: boolean
  /** A pull to refresh. */
  refresh: boolean
  /** The next page. */
  isLoadMore: boolean
}

const noFlags = { showLoading: false, refresh: false, isLoadMore: false }

export const FIRST_LOAD: PageLoad = { ...noFlags, pageNo: 1, showLoading: true }

export interface ListHandle extends ScrollHandle {
  /** Repeats the first load. */
  reload(): void
}

export interface ListProps<Row> extends RowListProps<Row> {
  /** The slice's record for this list, as it is. */
  paging?: AnyPaging
  /** Left out for fixed rows: there is then no loading state, no pull to refresh and no footer. */
  fetchData?(load: PageLoad): void
  /**
   * The first load is repeated whenever this changes: a filter, an order, the signed-in user's id. A push that leads to
   * the open screen repeats it too.
   */
  reloadKey?: string | number
  /** `false` where the screen starts the first load itself. */
  autoLoad?: boolean
  pullToRefresh?: boolean
  /** How far below the top the refresh spinner turns, for a list that runs under a header. */
  progressViewOffset?: number
  /** A first page that does not fill the list loads no second one until the user scrolls. */
  waitsForScroll?: boolean
  /** How near the end the next page is requested, in visible lengths. */
  onEndReachedThreshold?: number
  emptyText?: string
  noMoreText?: string
  /** The server's message, when it has refused the first page. The error state then does not blame the network. */
  refusal?: string
  /** Replaces the empty state. */
  ListEmptyComponent?: ReactElement | null
  /** Replaces the footer under the rows, except for the retry after a failure. `null` for none. */
  ListFooterComponent?: ReactElement | null
  ref?: Ref<ListHandle>
}

/**
 * The app's list. It requests the first page, a refresh and each next page through `fetchData`, and shows one of four
 * states: loading, error with a retry, empty, or the rows with a footer.
 */
export function BaseListComponent<Row>({
  paging = {},
  fetchData,
  reloadKey,
  autoLoad = true,
  pullToRefresh = true,
  progressViewOffset,
  waitsForScroll = false,
  onEndReachedThreshold = 0.1,
  emptyText = '暂无内容',
  noMoreText,
  refusal,
  ListEmptyComponent = <EmptyList desc={emptyText} />,
  ListFooterComponent,
  ref,
  ...rowProps
}: ListProps<Row>) {
  const {
    isFetching = false,
    isFetched = !fetchData,
    refreshing = false,
    hasMore = false,
    pageNo = 1,
  } = pagingOf(paging)
  const isBusy = isFetching || refreshing
  const hasFailed = Boolean(paging.isError) && !isBusy
  const lastPush = useLastPush()
  const scroller = useRef<ScrollHandle>(null)
  const isOnFirstLoad = useRef(false)

  function reload() {
    isOnFirstLoad.current = true
    fetchData?.(FIRST_LOAD)
  }

  function refresh() {
    fetchData?.({ ...noFlags, pageNo: 1, refresh: true })
  }

  function loadNextPage() {
    // After a failed first load the rows may be those of another filter, and must not be continued. A list without
    // further pages can only have failed to load anew.
    if (hasFailed && (isOnFirstLoad.current || !hasMore)) return reload()
    isOnFirstLoad.current = false
    fetchData?.({ ...noFlags, pageNo: pageNo + 1, isLoadMore: true })
  }

  // Before the first paint, so that the error or empty state of an earlier visit does not flash.
  const startFirstLoad = useEffectEvent(reload)
  useLayoutEffect(() => {
    if (autoLoad) startFirstLoad()
  }, [autoLoad, reloadKey, lastPush])

  // What a push tells of is usually in the first rows.
  useLayoutEffect(() => {
    if (lastPush !== undefined) scroller.current?.scrollToOffset(0, false)
  }, [lastPush])

  useImperativeHandle(ref, () => ({
    reload,
    scrollToTop: () => scroller.current?.scrollToTop(),
    scrollToOffset: (offset, animated) => scroller.current?.scrollToOffset(offset, animated),
    scrollToRow: (index, edge, animated) => scroller.current?.scrollToRow(index, edge, animated),
  }))

  function renderPlaceholder() {
    if (hasFailed) return <ErrorState text={refusal} icon={refusal ? 'empty' : undefined} onRetry={reload} />
    // The refresh control has a spinner of its own.
    if (refreshing) return null
    if (isFetching || !isFetched) return <Waiting />
    return ListEmptyComponent
  }

  function renderFooter() {
    if (!rowProps.dataList?.length) return null
    if (hasFailed) return <LoadStatus hasMore isError loadNextPage={loadNextPage} />
    if (ListFooterComponent !== undefined) return ListFooterComponent
    return fetchData ? <LoadStatus hasMore={hasMore} noMoreText={noMoreText} /> : null
  }

  function renderRefreshControl() {
    if (!fetchData || !pullToRefresh) return undefined
    return <RefreshControl refreshing={refreshing} progressViewOffset={progressViewOffset} onRefresh={refresh} />
  }

  return (
    <RowList
      {...rowProps}
      ref={scroller}
      placeholder={renderPlaceholder()}
      footer={renderFooter()}
      refreshControl={renderRefreshControl()}
      nextPage={{
        canLoad: hasMore && !isBusy,
        // A failed page is not requested again until the user does something.
        waitsForScroll: waitsForScroll || hasFailed,
        threshold: onEndReachedThreshold,
        refreshing,
        load: loadNextPage,
      }}
    />
  )
}
