/*
 * Lists a signed-in user's coupons in two tabs, unused and expired. Each tab reads its own group
 * from the store and fills it page by page through one action. The unused list also listens for
 * payment results and reloads after a successful one.
 */
import { useEffect, useRef } from 'react'
import { Color } from '@/components/Color'
import { BaseListComponent, type ListHandle, type PageLoad } from '@/components/lists/BaseListComponent'
import { HasMore } from '@/components/lists/ListFooters'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { CustomTabBar } from '@/components/tabs/CustomTabBar'
import { TabView } from '@/components/tabs/TabView'
import { Text } from '@/components/Text'
import { addCouponListener } from '@/features/pay/coupons'
import { PayResultType } from '@/features/pay/payTypes'
import { ECouponState, type CouponState } from '@/slices/coupons'
import { groupOf } from '@/slices/my'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { CouponCard } from './CouponCard'

export default function MyCoupon() {
  const uid = useStore(({ user }) => user.uid)

  if (!uid) return <SignInFirst />
  return (
    <TabView
      key={uid}
      tabs={['未使用', '已过期']}
      renderTabBar={(bar) => (
        <>
          <CustomTabBar {...bar} backgroundColor={Color.card} />
          <Text style={styles.notice}>平台所有优惠券不可交易和购买，仅限于本人使用。</Text>
        </>
      )}
      renderPage={(index) => <CouponList couponState={index === 0 ? ECouponState.valid : ECouponState.expire} />}
    />
  )
}

/**
 * The state picks the group to read and is sent with each request, so a page lands in the list
 * that asked for it.
 */
function CouponList({ couponState: state }: { couponState: CouponState }) {
  const coupons = useStore(({ myCoupon }) => myCoupon[groupOf({ state })])
  const dispatch = useDispatch()
  const list = useRef<ListHandle>(null)

  // A payment can use up a coupon, so the unused list must not stay as it was. The expired tab
  // leaves before subscribing. The returned remove ends the subscription on unmount or when the
  // state changes.
  useEffect(() => {
    if (state !== ECouponState.valid) return
    return addCouponListener(({ payResult }) => {
      // Results other than success are ignored, and without a mounted list the call is skipped.
      if (payResult === PayResultType.success) list.current?.reload()
    }).remove
  }, [state])

  // The list's showLoading becomes softRefresh, while the action's own showLoading is always
  // false. Mixing up the two would change which kind of loading the action is asked for.
  function fetchData({ pageNo: pageNum, showLoading: softRefresh, refresh, isLoadMore }: PageLoad) {
    const page = { state, pageNum, pageSize: PAGE_SIZE }
    dispatch(Actions.my.fetchMyCoupon({ ...page, showLoading: false, refresh, softRefresh, isLoadMore }))
  }

  return (
    <BaseListComponent
      ref={list}
      dataList={coupons.userCouponList}
      paging={coupons}
      fetchData={fetchData}
      waitsForScroll
      keyExtractor={({ couponSerialNo }) => couponSerialNo}
      renderItem={({ item }) => <CouponCard couponData={item} />}
      ListFooterComponent={<HasMore hasData hasNext={coupons.hasMore} />}
      emptyText="暂无记录"
    />
  )
}

const styles = StyleSheet.create({
  notice: {
    paddingVertical: '16px',
    fontSize: '24px',
    textAlign: 'center',
    color: Color.cA89050,
    backgroundColor: Color._fff7d9,
  },
})
