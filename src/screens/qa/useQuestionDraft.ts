import { useEffect, useEffectEvent, useState } from 'react'
import { EEventId, stats } from '@/api/analytics'
import { forgetOrder, getOpenOrders, isOfType } from '@/features/pay/openOrders'
import { isOrderPaid } from '@/features/pay/payRequests'
import { BusinessType } from '@/features/pay/payTypes'
import { useUnsavedInput } from '@/navigation/leaveGuard'
import { Dialog } from '@/overlays/Dialog'
import { Toast } from '@/overlays/Toast'
import type { OpenOrder } from '@/slices/global'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { addLoginOutSuccess } from '@/store/session'
import { getStore } from '@/store/store'
import { cleanQuestion } from './questionText'

const record = (label: string) => stats(EEventId.QaOnline, { 'restoreDialog-click': label })

/** The order that is known to have paid for the question by now, if it was still open when the user left. */
async function findPaidOrder(question: string) {
  const order = getOpenOrders().find(
    (other) => isOfType(other, BusinessType.question) && other.text === cleanQuestion(question),
  )
  return order && (await isOrderPaid(order)) ? order : undefined
}

/** The typed question, which is saved on every change. One from an earlier visit is offered once `canOffer` is set. */
export function useQuestionDraft(canOffer: boolean) {
  const draft = useStore((state) => state.global.cacheQa)
  const [earlierText] = useState(draft)
  const dispatch = useDispatch()
  const [text, setText] = useState('')

  // Also the one on offer. Once its writer has gone, it would be saved as a visitor's.
  useUnsavedInput(draft !== '')
  useEffect(() => addLoginOutSuccess(() => setText('')).remove, [])

  function changeText(typed: string) {
    setText(typed)
    dispatch(Actions.quotaDetail.setQaInput({ cacheQa: typed }))
  }

  /** With `keepsDraft`, the next visit offers the text again. */
  function clear({ keepsDraft }: { keepsDraft: boolean }) {
    setText('')
    if (!keepsDraft) forget(text)
  }

  function forget(draftText: string) {
    // What was typed meanwhile, here or in the next form, has taken its place.
    if (getStore()?.getState().global.cacheQa === draftText) dispatch(Actions.quotaDetail.clearQaInput())
  }

  function decline() {
    record('恢复输入内容对话框-点击取消按钮')
    forget(earlierText)
  }

  function restore() {
    record('恢复输入内容对话框-点击恢复内容按钮')
    changeText(earlierText)
  }

  const offer = useEffectEvent(() =>
    Dialog.show({
      title: '是否恢复之前输⼊的问题?',
      buttons: [
        { text: '取消', onPress: decline },
        { text: '恢复内容', onPress: restore },
      ],
    }),
  )
  const reportPaid = useEffectEvent((order: OpenOrder) => {
    forget(earlierText)
    forgetOrder(order)
    Toast.show({ message: '上次的提问已支付成功' })
  })

  useEffect(() => {
    if (!canOffer || !earlierText) return
    let isOpen = true
    let dialog: ReturnType<typeof offer> | undefined
    findPaidOrder(earlierText).then((order) => {
      if (!isOpen) return
      if (order) reportPaid(order)
      // Unless its writer has signed out.
      else if (getStore()?.getState().global.cacheQa) dialog = offer()
    })
    return () => {
      isOpen = false
      Dialog.hide(dialog)
    }
  }, [canOffer, earlierText])

  return { text, changeText, clear }
}
