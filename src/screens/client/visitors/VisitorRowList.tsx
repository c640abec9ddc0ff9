import { useState, type ReactElement } from 'react'
import type { VisitorRow } from '@/api/answers/ifa'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { HasMore } from '@/components/lists/ListFooters'
import type { RenderItem } from '@/components/lists/RowList'
import { usePagedRows } from '@/components/lists/usePagedRows'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { numberParam } from '@/navigation/params'
import { SortSelector, type SortOption } from '@/screens/client/SortSelector'
import { isFullPage } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'

type AnyRow = Pick<VisitorRow, 'visitor'>

/** Null after a failure. */
type Response<Row> = Promise<{ rows: readonly Row[] | undefined; total?: number } | null>

interface Props<Row> {
  requestPage(pageNo: number): Response<Row>
  renderItem: RenderItem<Row>
  reloadKey?: string
  /** Shown only above rows. */
  heading?: ReactElement
}

/** A paged list whose rows each name a visitor. Their remarks go into the store, where every screen reads them. */
export function VisitorRowList<Row extends AnyRow>({ requestPage, heading, ...props }: Props<Row>) {
  const dispatch = useDispatch()
  const list = usePagedRows<Row>(
    async ({ pageNo }) => {
      const page = await requestPage(pageNo)
      if (!page) return null
      dispatch(Actions.ifaDetail.saveRemarkList(page.rows))
      return { rows: page.rows, hasMore: isFullPage(page.rows) }
    },
    { keepsRowsOnReload: true },
  )

  return (
    <BaseListComponent
      // Another order starts at the top.
      key={props.reloadKey}
      {...list}
      {...props}
      keyExtractor={(_, index) => String(index)}
      emptyText="暂无记录"
      ListHeaderComponent={list.dataList.length > 0 ? heading : null}
      ListFooterComponent={<HasMore hasData hasNext={list.paging.hasMore} />}
      contentContainerStyle={styles.list}
    />
  )
}

interface SortedProps<Row> {
  /** The header's title, before the total. */
  title: string
  /** The route's parameter, shown until the server has told the total. */
  knownTotal: number | string | undefined
  /** The first is the default. */
  orders: readonly SortOption[]
  requestPage(params: { sort: string; pageNo: number }): Response<Row>
  renderItem: RenderItem<Row>
}

/** The screen behind one of the three totals: the same list, under a choice of orders. */
export function SortedVisitorList<Row extends AnyRow>({ title, knownTotal, orders, ...props }: SortedProps<Row>) {
  const [sort, setSort] = useState(orders[0]?.key ?? '')
  const [total, setTotal] = useState<number>()

  async function requestPage(pageNo: number) {
    const page = await props.requestPage({ sort, pageNo })
    if (page) setTotal(page.total)
    return page
  }

  const count = total ?? numberParam(knownTotal)
  useHeader({ title: count === undefined ? title : `${title} (${count})` })

  return (
    <>
      <SortSelector options={orders} sort={sort} onChange={setSort} style={styles.sort} />
      <VisitorRowList requestPage={requestPage} reloadKey={sort} renderItem={props.renderItem} />
    </>
  )
}

const styles = StyleSheet.create({
  sort: { margin: '30px' },
  list: { paddingBottom: BOTTOM_INSET },
})
