/*
 * Shows one consultation order to its buyer, who can confirm and rate the service or delete the
 * order. The route's id drives the load, while the order itself is read from a single place in the
 * store, and a placeholder stands in until it is filled. Returning to the app or sending a comment
 * loads the order again. When the route asks for the calls, the layout of that section reports its
 * position and an effect then scrolls to it.
 */
import { useEffect, useRef, useState } from 'react'
import type { ScrollViewInstance } from 'react-native'
import { unseen } from '@/api/client'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { MyComment } from '@/features/questions/evaluations/MyComment'
import { CallLog } from '@/features/questions/orders/CallLog'
import { OrderConsultHeader } from '@/features/questions/orders/OrderConsultHeader'
import { OrderInfo } from '@/features/questions/orders/OrderInfo'
import { OrderPage, useOrderHeader } from '@/features/questions/orders/OrderPage'
import { canDeleteConsultation, MY_CONSULT_STATE } from '@/features/questions/states'
import { flagParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useLastPush } from '@/navigation/useLastPush'
import { useAppReturn } from '@/platform/appReturn'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { isEmpty, rowsOf } from '@/store/merge'
import { showCommentPopup } from './CommentPopup'
import { deleteConsultation } from './deleteConsultation'
import { Foldable } from './Foldable'
import { consultationOrderRows, consultationRefundRows } from './receipts'

const { fetchCommentTags, fetchMyConsultDetail } = Actions.myQuestions
const SCROLL_DELAY_MS = 100

/** A consultation's order, as its buyer sees it. */
export default function MyConsultationDetail({ route }: ScreenProps<'MyConsultationDetail'>) {
  const orderId = textParam(route.params.orderId) ?? ''
  const showsCalls = flagParam(route.params.tagCall)
  // Changes with the order and with the last push, so a position measured for an earlier visit can
  // be told from a present one.
  const visit = `${orderId}/${useLastPush()}`
  const order = useStore((state) => state.myQuestions.consultDetail)
  const tags = useStore((state) => state.myQuestions.commentTags.tag)
  const dispatch = useDispatch()
  const page = useRef<ScrollViewInstance>(null)
  // The position is kept together with the visit it was measured in.
  const [callLog, setCallLog] = useState<{ visit: string; top: number }>()
  const { placeholder, reload } = useRecordLoad({
    id: orderId,
    isPersonal: true,
    request: (onRefused) => fetchMyConsultDetail({ orderId, onRefused }),
  })

  // The adviser may have called. Not during the first load, which this request would cancel.
  useAppReturn(() => isEmpty(order) || dispatch(fetchMyConsultDetail({ orderId, softRefresh: true, ...unseen })))

  // The tags are requested on opening, because the comment popup is handed whatever the store
  // holds when the button is pressed.
  useEffect(() => {
    dispatch(fetchCommentTags())
  }, [dispatch])

  // Needs both the route's flag and a position from this visit. A later layout in the same visit
  // returns the same state object, so this effect does not run again and the user's own scrolling
  // is left alone.
  useEffect(() => {
    if (!showsCalls || callLog?.visit !== visit) return
    const timer = setTimeout(() => page.current?.scrollTo({ y: callLog.top }), SCROLL_DELAY_MS)
    // Drops a scroll that is still pending when the visit changes or the screen goes.
    return () => clearTimeout(timer)
  }, [callLog, visit, showsCalls])

  // Once for each order or push, so that a reload does not scroll the page again.
  const locateCallLog = (top: number) => setCallLog((last) => (last?.visit === visit ? last : { visit, top }))

  // This runs before the check for an empty order, so canDeleteConsultation has to cope with one.
  // Without permission the header gets false instead of a handler.
  useOrderHeader(canDeleteConsultation(order) && (() => deleteConsultation(orderId, true)))

  // The hooks all stand above this return, since React needs the same ones in each render.
  if (isEmpty(order)) return placeholder

  // Only the first comment is shown; an empty list gives undefined and leaves the section out.
  const [evaluation] = rowsOf(order.commentList)
  return (
    <>
      <OrderPage ref={page}>
        <OrderConsultHeader {...order} isUser />
        {Boolean(order.consultDesc) && (
          <OrderInfo title="我的简述">
            <BriefInfo consultDesc={order.consultDesc} />
          </OrderInfo>
        )}
        <OrderInfo title="通话记录" onLayout={({ nativeEvent: { layout } }) => locateCallLog(layout.y)}>
          <CallLog callLog={order.callLog} isUser />
        </OrderInfo>
        <OrderInfo title="订单信息" items={consultationOrderRows(order)} />
        <OrderInfo title="退款信息" items={consultationRefundRows(order)} />
        {evaluation && <MyComment comment={evaluation} />}
      </OrderPage>
      {order.consultState === MY_CONSULT_STATE.MASTER_FINISH && (
        <BlockButton
          text="确认并评价服务"
          btnCellStyle={styles.confirm}
          btnTextStyle={styles.confirmText}
          onPress={() => showCommentPopup({ orderId, tags, commentSuccess: reload })}
        />
      )}
    </>
  )
}

/**
 * At a line height of 36px, three lines take 108px and stay open, while four take 144px, reach the
 * limit of 112px and are cut at 122px.
 */
function BriefInfo({ consultDesc }: { consultDesc?: string }) {
  return (
    <Foldable foldsFrom="112px" fades>
      <Text selectable style={styles.brief}>
        {consultDesc}
      </Text>
    </Foldable>
  )
}

/**
 * The bottom inset is added to the height and again as padding, so the label is centred in the
 * 98px above it.
 */
const styles = StyleSheet.create({
  brief: { fontSize: '24px', lineHeight: '36px', textAlign: 'justify', color: Color.descTextColor },
  confirm: {
    height: px(98) + BOTTOM_INSET,
    paddingBottom: BOTTOM_INSET,
    borderRadius: 0,
    backgroundColor: Color.priceColor,
  },
  confirmText: { color: Color._fff },
})
