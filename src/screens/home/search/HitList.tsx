import { BaseListComponent, type ListProps } from '@/components/lists/BaseListComponent'
import { HasMore } from '@/components/lists/ListFooters'
import type { TabResult, TabType } from '@/slices/search'
import { useStore } from '@/store/hooks'

interface Props<Hit> extends Omit<ListProps<Hit>, 'dataList' | 'paging'> {
  type: TabType
  result: TabResult<Hit> | undefined
}

/** The hits of one type, page by page. The result screen starts the first load. */
export function HitList<Hit>({ type, result, ...props }: Props<Hit>) {
  const isError = useStore((state) => state.search.requests[type] === 'failed')

  return (
    <BaseListComponent
      {...props}
      dataList={result?.data}
      paging={{
        isError,
        isFetching: result?.isFetching,
        isFetched: Boolean(result?.data),
        hasMore: result?.hasNext,
        pageNo: result?.curPage,
      }}
      autoLoad={false}
      pullToRefresh={false}
      bounces={false}
      ListFooterComponent={<HasMore hasData hasNext={result?.hasNext} />}
    />
  )
}
