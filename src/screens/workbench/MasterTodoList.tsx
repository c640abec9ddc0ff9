/*
 * Shows the open questions as a list read from the store, with header buttons that lead to two
 * other screens. A row hands its order back to answer or reject; both open an overlay and give it
 * a callback that ends in remove. Reading, fetching and deleting share one queryType, so they work
 * on the same stored list.
 */
import type { QuestionOrder } from '@/api/answers/order'
import { HeaderButton } from '@/components/headers/HeaderButton'
import { useHeader } from '@/components/headers/useHeader'
import { OrderList } from '@/features/questions/orders/OrderList'
import { closeIfOnTop } from '@/flows/closeIfOnTop'
import { NavigationService } from '@/navigation/NavigationService'
import { QUERY_TYPE } from '@/slices/workbench'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { QuestionItemForMaster } from './QuestionItemForMaster'
import { MasterAudioPopup } from './recorder/MasterAudioPopup'
import { showRejectAnswer } from './RejectAnswer'

const queryType = QUERY_TYPE.ANSWER_TODO
const ICON_SIZE = { width: '44px', height: '44px' } as const

/** The questions that wait for the adviser's answer. */
export default function MasterTodoList() {
  const list = useStore((state) => state.masterHandler[queryType])
  const dispatch = useDispatch()

  useHeader({
    right: (
      <>
        <HeaderButton
          aria-label="服务记录"
          icon="record"
          iconSize={ICON_SIZE}
          onPress={() => NavigationService.navigate('MasterRecordList')}
        />
        <HeaderButton
          aria-label="服务开关"
          icon="serviceManage"
          iconSize={ICON_SIZE}
          onPress={() => NavigationService.navigate('ServiceManage')}
        />
      </>
    ),
  })

  // Common end of answering and rejecting. The order id also goes to closeIfOnTop, so the page is
  // matched by its question and not by the route name alone.
  function remove(orderId: string) {
    dispatch(Actions.masterHandler.deleteItemByOrderId({ queryType, orderId }))
    // A push may have opened the question's own page beneath the recorder.
    closeIfOnTop('MasterAnswerDetail', { orderId })
  }

  function answer({ orderId, quotaId, title, categoryId }: QuestionOrder) {
    MasterAudioPopup.show({
      quotaId,
      quotaDetail: title,
      bestFields: list.masterDetail?.bestFields,
      currentCategoryId: categoryId,
      // The popup is given only the quotaId, while remove needs the orderId, so the callback binds
      // it here.
      onSuccess: () => remove(orderId),
    })
  }

  function reject({ orderId, quotaId }: QuestionOrder) {
    showRejectAnswer({ quotaId, onSuccess: () => remove(orderId) })
  }

  // In fetchPage, queryType comes after the spread, so it wins over a field of that name in the
  // request.
  return (
    <OrderList
      list={list}
      fetchPage={(request) => dispatch(Actions.masterHandler.fetchAnswerList({ ...request, queryType }))}
      renderItem={({ item }) => <QuestionItemForMaster itemData={item} doAnswer={answer} rejectAnswer={reject} />}
      emptyText="暂无问答"
    />
  )
}
