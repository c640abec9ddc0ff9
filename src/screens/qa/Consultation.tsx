/*
 * Lists the user's booked consultations under a filter that is chosen from the header's title. The
 * filter's index is the only local state: it selects the title, goes along with each request and,
 * as reloadKey, tells OrderList to start over. The rows themselves come from the store.
 */
import { useCallback, useState } from 'react'
import { useHeader } from '@/components/headers/useHeader'
import { blueHeader } from '@/features/questions/orders/blueHeader'
import { OrderList } from '@/features/questions/orders/OrderList'
import { LIST_STATUS } from '@/slices/orders'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { showCommentPopup } from './CommentPopup'
import { ConsultationNavTitle } from './ConsultationNavTitle'
import { deleteConsultation } from './deleteConsultation'
import { MyConsultationCard } from './MyConsultationCard'

const { fetchMyConsult } = Actions.myQuestions

/** The server knows a filter by its index. */
const filters = ['全部咨询', '待服务', '待确认', '已完成', '已取消']

/** The consultations that the user has booked. */
export default function Consultation() {
  const list = useStore((state) => state.myQuestions.consultList)
  const dispatch = useDispatch()
  // An index into filters that is also sent with the requests, so the order of the titles must
  // match the server's: 2 is 待确认.
  const [type, setType] = useState(0)

  // Keeps its identity until the filter changes. A successful evaluation refreshes the list under
  // the filter that was active when the popup opened.
  const evaluate = useCallback(
    (orderId: string) => {
      const commentSuccess = () => dispatch(fetchMyConsult({ type, status: LIST_STATUS.Refreshing }))
      showCommentPopup({ orderId, commentSuccess })
    },
    [dispatch, type],
  )

  // Choosing the current filter again acts as a reload. It has to be requested here, because
  // setting the same index changes neither the state nor reloadKey.
  function choose(index: number) {
    // The list loads another filter by itself.
    if (index === type) dispatch(fetchMyConsult({ type, status: LIST_STATUS.Loading }))
    setType(index)
  }

  useHeader({ ...blueHeader, title: <ConsultationNavTitle titles={filters} selected={type} onSelect={choose} /> })

  return (
    <OrderList
      list={list}
      fetchPage={(request) => dispatch(fetchMyConsult({ ...request, type }))}
      reloadKey={type}
      renderItem={({ item }) => <MyConsultationCard item={item} onEvaluate={evaluate} onDelete={deleteConsultation} />}
      emptyText="暂无咨询"
    />
  )
}
