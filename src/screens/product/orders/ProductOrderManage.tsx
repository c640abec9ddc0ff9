import { EmptyList } from '@/components/states/EmptyList'

/** Links still lead here, but no kind of order has its list on this page. */
export default function ProductOrderManage() {
  return <EmptyList desc="暂无产品" />
}
