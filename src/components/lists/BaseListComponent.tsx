import { useEffect, useEffectEvent } from 'react'
import { PagedList, type PagedListProps } from './PagedList'

export interface PageLoad {
  pageNo: number
  refresh: boolean
  showLoading: boolean
}

interface Props<Row> extends Omit<PagedListProps<Row>, 'data' | 'onRefresh' | 'onLoadMore' | 'onRetry'> {
  dataList?: readonly Row[]
  /** The last page that has come. */
  pageNo?: number
  fetchData(load: PageLoad): void
}

const firstLoad = { pageNo: 1, refresh: false, showLoading: true }

/** A `PagedList` of numbered pages that loads itself: spread a slice's paging fields into it. */
export function BaseListComponent<Row>({ dataList, pageNo = 1, isFetched = false, fetchData, ...list }: Props<Row>) {
  const open = useEffectEvent(() => fetchData(firstLoad))
  useEffect(() => void open(), [])

  return (
    <PagedList
      {...list}
      data={dataList}
      isFetched={isFetched}
      onRetry={() => fetchData(firstLoad)}
      onRefresh={() => fetchData({ pageNo: 1, refresh: true, showLoading: false })}
      onLoadMore={() => fetchData({ pageNo: pageNo + 1, refresh: false, showLoading: false })}
    />
  )
}
