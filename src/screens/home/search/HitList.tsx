import { HasMore } from '@/components/lists/ListFooters'
import { PagedList, type PagedListProps } from '@/components/lists/PagedList'
import type { TabResult, TabType } from '@/slices/search'
import { useStore } from '@/store/hooks'
import { Unanswered } from './faces'

export interface Loaders {
  /** Loads the first page anew. */
  fetchData(): void
  loadNextPage(page: number): void
}

interface Props<Hit> extends Loaders, Omit<PagedListProps<Hit>, 'data'> {
  type: TabType
  result: TabResult<Hit> | undefined
}

/** The hits of one type, page by page. */
export function HitList<Hit>({ type, result, fetchData, loadNextPage, ...list }: Props<Hit>) {
  const hasFailed = useStore((state) => state.search.requests[type] === 'failed')

  if (!result?.data) return <Unanswered type={type} onRetry={fetchData} />
  const { data, hasNext, isFetching, curPage = 0 } = result
  return (
    <PagedList
      {...list}
      // After a failure the list's own footer offers another try.
      {...(!hasFailed && { ListFooterComponent: <HasMore hasNext={hasNext} hasData={data.length > 0} /> })}
      data={data}
      bounces={false}
      hasMore={hasNext}
      isFetching={isFetching}
      isError={hasFailed}
      onLoadMore={() => loadNextPage(curPage + 1)}
    />
  )
}
