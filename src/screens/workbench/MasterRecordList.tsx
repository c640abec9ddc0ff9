/*
 * Connects the store's list of finished questions to the shared paged list, with deletion on each
 * row.
 */
import { OrderList } from '@/features/questions/orders/OrderList'
import { QUERY_TYPE } from '@/slices/workbench'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { deleteAnswerRecord } from './deleteAnswerRecord'
import { QuestionItemForMaster } from './QuestionItemForMaster'

/**
 * Selects the list in the store and also goes into each page request. Both must use the same
 * value, or the pages would be fetched for one list and another shown.
 */
const queryType = QUERY_TYPE.ANSWER_RECORD

/** The questions that the adviser has answered, declined or missed. */
export default function MasterRecordList() {
  const list = useStore((state) => state.masterHandler[queryType])
  const dispatch = useDispatch()

  return (
    <OrderList
      list={list}
      fetchPage={(request) => dispatch(Actions.masterHandler.fetchAnswerList({ ...request, queryType }))}
      renderItem={({ item }) => <QuestionItemForMaster itemData={item} doDelete={deleteAnswerRecord} />}
      emptyText="暂无记录"
    />
  )
}
