/*
 * Lists the domestic policies by connecting the store to the shared order list. The policies and
 * their paging come from the product slice, and the list's callback dispatches the request that is
 * meant to refill them. What is special to this screen is the set of rows on a card.
 */
import { LineHeng } from '@/components/Line'
import { StyleSheet } from '@/components/StyleSheet'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { OrderInfoRow, OrderList } from './OrderList'

/** The domestic policies that the adviser has sold. */
export default function DomesticInsureManage() {
  const policies = useStore((state) => state.product.domesticInsureManageList)
  const paging = useStore((state) => state.product.domesticInsureManageListPaging)
  const dispatch = useDispatch()

  // The request is wrapped in a callback, so rendering this screen sends nothing by itself; the
  // list decides when to call it. For a signed-out user that list is not mounted.
  return (
    <OrderList
      orders={policies}
      paging={paging}
      fetchOrders={() => dispatch(Actions.product.fetchDomesticInsureManageList({ showLoading: true }))}
      renderOrder={(policy) => (
        <>
          <OrderInfoRow title="客户名称" value={policy.customerName} />
          <OrderInfoRow title="险种名称" value={policy.insureName} />
          <OrderInfoRow title="保单号" value={policy.policyNo} />
          <OrderInfoRow title="首年保费" value={policy.premium} />
          <OrderInfoRow title="剩余缴费年期" value={policy.remainderPaymentPeriod} />
          <OrderInfoRow title="保障期间" value={policy.ensuredPeriod} />
          <LineHeng length="100%" style={styles.line} />
          <OrderInfoRow title="保单状态" value={policy.state} valueStyle={styles.state} />
        </>
      )}
    />
  )
}

const styles = StyleSheet.create({
  line: { marginTop: '40px', marginBottom: '36px' },
  state: { fontSize: '32px', fontWeight: 'bold' },
})
