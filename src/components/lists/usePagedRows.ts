import { useRef, useState } from 'react'
import { append, replaceWith, type Paging } from '@/slices/paging'
import type { PageLoad } from './BaseListComponent'

export interface Page<Row> {
  rows: readonly Row[] | undefined
  hasMore: boolean
}

interface Options {
  /** The rows stay until a first load replaces them: for another order of the same rows. */
  keepsRowsOnReload?: boolean
}

/**
 * Keeps a list's rows and paging state in the screen, for a list that has no slice. Spread the result into
 * `BaseListComponent`. `requestPage` resolves to `null` for a failure.
 */
export function usePagedRows<Row>(requestPage: (load: PageLoad) => Promise<Page<Row> | null>, options: Options = {}) {
  const [dataList, setDataList] = useState<readonly Row[]>([])
  const [paging, setPaging] = useState<Paging>({})
  const latestRequest = useRef(0)

  async function fetchData(load: PageLoad) {
    const request = ++latestRequest.current
    // A first load may be for another filter.
    if (load.showLoading && !options.keepsRowsOnReload) setDataList([])
    setPaging((current) => ({ ...current, isFetching: true, refreshing: load.refresh, isError: false }))

    const page = await requestPage(load).catch((error: unknown) => {
      if (__DEV__) console.warn(error)
    })
    if (request !== latestRequest.current) return
    if (!page) return setPaging((current) => ({ ...current, isFetching: false, refreshing: false, isError: true }))

    setDataList((rows) => (load.isLoadMore ? append(rows, page.rows) : replaceWith(page.rows)))
    setPaging({ isFetched: true, hasMore: page.hasMore, pageNo: load.pageNo })
  }

  return { dataList, paging, fetchData }
}
