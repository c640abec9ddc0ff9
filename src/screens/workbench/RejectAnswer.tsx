/*
 * Puts the shared reason form into a popup panel and sends the result to the server. The
 * parameters of showRejectAnswer reach the panel's page as nav.params, and the caller's onSuccess
 * runs only after the server has accepted.
 */
import { mainApi, submitApi } from '@/api/client'
import { PopupPanel } from '@/components/popups/PopupPanel'
import type { PanelPageProps } from '@/components/popups/SwitchPanel'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Toast } from '@/overlays/Toast'
import { ReasonForm, type Reason } from './ReasonForm'

/**
 * These numbers are sent as unAnswerType, so they must keep their meaning. The last entry is the
 * one for which ReasonForm asks for a text.
 */
const unAnswerReasons: readonly Reason[] = [
  { type: 1, desc: '不在我的擅长领域范围内' },
  { type: 2, desc: '内容无效/无法回答' },
  { type: 3, desc: '其他' },
]

interface Params {
  quotaId: number
  onSuccess(): void
}

/** Opens the panel in which the adviser declines a question. */
export function showRejectAnswer(params: Params) {
  PopupPanel.show({
    routes: { RejectAnswer },
    initRouteParams: params,
    enableKeyboardAvoid: true,
    enableOverlayClose: true,
    style: styles.panel,
  })
}

function RejectAnswer({ nav }: PanelPageProps<Params>) {
  const { quotaId, onSuccess } = nav.params

  // On failure it returns early: the panel stays open with the choice and text intact, so the user
  // can submit again.
  async function decline({ type, text }: { type: number; text: string }) {
    const params = { quotaId, unAnswerType: type, unAnswerReason: text }
    if (!(await submitApi(mainApi.quota.un_answer, { params }))) return
    Toast.show({ message: '提交成功！' })
    onSuccess()
    nav.close()
  }

  return (
    <ReasonForm
      reasons={unAnswerReasons}
      placeholder="请输入原因告知提问人…"
      noChoiceMessage="请选择无法解答的原因"
      noTextMessage="请输入无法解答的原因"
      confirmTitle="是否确认提交无法解答原因"
      onSubmit={decline}
    />
  )
}

RejectAnswer.navOptions = { title: '请选择无法解答的原因' }

/**
 * The fixed height gives the form's flexible list something to fill.
 */
const styles = StyleSheet.create({
  panel: { height: '700px', paddingBottom: BOTTOM_INSET },
})
