/*
 * Connects a cursor-paged order list held by the caller to the general list component, for whoever
 * is signed in. The list component reports why it wants data, fetchData translates that into a
 * request status, and the caller's fetchPage carries it out. The result returns through the list
 * prop, which supplies both the rows and the paging state.
 */
import { View } from 'react-native'
import type { Order } from '@/api/answers/order'
import { BaseListComponent, type ListProps, type PageLoad } from '@/components/lists/BaseListComponent'
import { HasMore } from '@/components/lists/ListFooters'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { LIST_STATUS, type CursorList, type CursorRequest } from '@/slices/orders'
import { useStore } from '@/store/hooks'

interface Props<Row> extends Pick<ListProps<Row>, 'renderItem' | 'emptyText' | 'reloadKey'> {
  list: CursorList<Row>
  fetchPage(request: CursorRequest): void
}

/** The signed-in user's orders, as buyer or as adviser, paged by cursor. */
export function OrderList<Row extends Order>({ list, fetchPage, reloadKey = '', ...props }: Props<Row>) {
  // Becomes part of the reload key, so another user gives another key even when the caller's part
  // is unchanged: 7/ turns into 8/.
  const uid = useStore((state) => state.user.uid)

  // The first load wins over loading more, and anything else counts as a refresh. A refresh is
  // dropped unless the list is idle, so it cannot overlap a running request. Loading more
  // continues from the lastId of the current render.
  function fetchData({ showLoading, isLoadMore }: PageLoad) {
    if (showLoading) fetchPage({ status: LIST_STATUS.Loading })
    else if (isLoadMore) fetchPage({ status: LIST_STATUS.LoadMore, lastId: list.lastId })
    else if (list.status === LIST_STATUS.IDLE) fetchPage({ status: LIST_STATUS.Refreshing })
  }

  // Without a user the list is not mounted, so it asks for no page.
  if (!uid) return <SignInFirst />
  return (
    <BaseListComponent
      {...props}
      dataList={list.dataList}
      paging={list}
      fetchData={fetchData}
      reloadKey={`${uid}/${reloadKey}`}
      keyExtractor={({ orderId }, index) => orderId ?? String(index)}
      ItemSeparatorComponent={CardGap}
      ListFooterComponent={<HasMore hasData hasNext={list.hasNext} />}
      contentContainerStyle={styles.content}
    />
  )
}

export const CardGap = () => <View style={styles.gap} />

const styles = StyleSheet.create({
  content: { paddingTop: '20px', paddingBottom: BOTTOM_INSET },
  gap: { height: '30px' },
})
