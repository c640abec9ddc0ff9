import type { Id } from '@/api/answers/common'
import type { PageLoad } from '@/components/lists/BaseListComponent'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

/** One product list of the shop, to be spread into `BaseListComponent`. The screen starts its first load. */
export function useShopProducts(shopId: Id, typeId: Id) {
  const products = useStore((state) => state.shop.productList[typeId])
  // A first page that was to follow the shop's record is never requested when that has failed.
  const hasShopFailed = useStore((state) => state.shop.homepagePaging?.isError)
  const dispatch = useDispatch()

  return {
    dataList: products?.list,
    paging: products ?? { isError: hasShopFailed },
    fetchData: ({ pageNo, refresh }: PageLoad) =>
      dispatch(Actions.shop.fetchProductList({ shopId, typeId, pageNo, refresh })),
    autoLoad: false,
    onEndReachedThreshold: 0.5,
  }
}
