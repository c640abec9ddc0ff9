import { BaseListComponent, type ListProps } from '@/components/lists/BaseListComponent'
import { HasMore } from '@/components/lists/ListFooters'
import type { TabResult } from '@/slices/search'

interface Props<Hit> extends Omit<ListProps<Hit>, 'dataList' | 'paging'> {
  result: TabResult<Hit> | undefined
}

/** The hits of one type, page by page. The result screen starts the first load. */
export function HitList<Hit>({ result, ...props }: Props<Hit>) {
  return (
    <BaseListComponent
      {...props}
      dataList={result?.data}
      paging={result}
      autoLoad={false}
      pullToRefresh={false}
      bounces={false}
      ListFooterComponent={<HasMore hasData hasNext={result?.hasNext} />}
    />
  )
}
