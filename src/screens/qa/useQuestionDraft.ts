import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { EEventId, stats } from '@/api/analytics'
import { Dialog } from '@/overlays/Dialog'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

const record = (label: string) => stats(EEventId.QaOnline, { 'restoreDialog-click': label })

/** The typed question, which is saved on every change. One from an earlier visit is offered once `canOffer` is set. */
export function useQuestionDraft(canOffer: boolean) {
  const [earlierText] = useState(useStore((state) => state.global.cacheQa))
  const dispatch = useDispatch()
  const [text, setText] = useState('')
  const hasTyped = useRef(false)

  function changeText(typed: string) {
    hasTyped.current = true
    setText(typed)
    dispatch(Actions.quotaDetail.setQaInput({ cacheQa: typed }))
  }

  function forget() {
    record('恢复输入内容对话框-点击取消按钮')
    // What was typed meanwhile has taken the earlier text's place.
    if (!hasTyped.current) dispatch(Actions.quotaDetail.clearQaInput())
  }

  function restore() {
    record('恢复输入内容对话框-点击恢复内容按钮')
    changeText(earlierText)
  }

  const offer = useEffectEvent(() =>
    Dialog.show({
      title: '是否恢复之前输⼊的问题?',
      buttons: [
        { text: '取消', onPress: forget },
        { text: '恢复内容', onPress: restore },
      ],
    }),
  )
  useEffect(() => {
    if (!canOffer || !earlierText) return
    const dialog = offer()
    return () => Dialog.hide(dialog)
  }, [canOffer, earlierText])

  return [text, changeText] as const
}
