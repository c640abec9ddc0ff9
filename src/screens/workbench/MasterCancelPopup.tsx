/*
 * Lets the adviser pick or type a reason and cancels the consultation with it. ReasonForm gathers
 * the reason, cancel submits it, and the caller learns of success through onSuccess.
 */
import { mainApi, submitApi } from '@/api/client'
import { addPadForiPhoneX } from '@/components/notchPadding'
import { TitledSheet } from '@/components/popups/TitledSheet'
import { StyleSheet } from '@/components/StyleSheet'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { Toast } from '@/overlays/Toast'
import { ReasonForm, type Reason } from './ReasonForm'

/**
 * The type is the number that goes to the server as serveCancelType, so it must not be renumbered
 * to follow the list.
 */
const cancelReasons: readonly Reason[] = [
  { type: 1, desc: '已与买家协商取消' },
  { type: 3, desc: '其他原因' },
]

interface Props extends LayerProps {
  orderId: string
  onSuccess(): void
}

function CancelSheet({ orderId, onSuccess, removeComponent }: Props) {
  async function cancel(serveCancelType: number, serveCancelReason: string, close: () => void) {
    const params = { orderId, serveCancelType, serveCancelReason }
    // A refused or failed request stops here: the sheet stays open and the caller is not told.
    if (!(await submitApi(mainApi.order.master_cancel_serve, { params }))) return
    Toast.show({ message: '取消成功！' })
    onSuccess()
    close()
  }

  // Text counts only when it was typed. Picking a reason with type 1 and isTyped false sends 1
  // with an empty serveCancelReason.
  return (
    <TitledSheet title="请选择取消原因" enableKeyboardAvoid style={styles.sheet} onHidden={removeComponent}>
      {(close) => (
        <ReasonForm
          reasons={cancelReasons}
          placeholder="买家会收到您输入的取消原因，请输入…"
          noTextMessage="请输入取消原因"
          confirmTitle="是否确认提交取消原因"
          onSubmit={({ type, text, isTyped }) => cancel(type, isTyped ? text : '', close)}
        />
      )}
    </TitledSheet>
  )
}

/** The adviser cancels a consultation, with a reason. */
export const MasterCancelPopup = FixedComponent(CancelSheet)

const styles = StyleSheet.create({
  sheet: { height: addPadForiPhoneX('700px') },
})
