// The two ways to buy coins. Each calls `reloadBalance` when coins may have arrived.
import { EEventId, stats } from '@/api/analytics'
import { callApiBase, execApi, mainApi } from '@/api/client'
import { explainFailure } from '@/api/endedSession'
import { whileLoading } from '@/api/feedback'
import { deviceId, sKeyName } from '@/api/http'
import { checkWx } from '@/api/weChatJump'
import { showAlert } from '@/overlays/Dialog'
import { Toast } from '@/overlays/Toast'
import { Purchase } from '@/platform/Purchase'
import { PurchaseState } from '@/platform/PurchaseState'
import { quietly } from '@/platform/quietly'
import { getSkey, getUid } from '@/store/session'
import { askBuyerToSignIn } from './askBuyerToSignIn'
import { PayResultType } from './payTypes'
import { abandonWeChatPayment, payWithWeChat } from './payWithWeChat'

/**
 * The label comes after the spread, so a `rechargeView-click` inside `details` cannot replace it.
 */
export const trackRecharge = (label: string, details?: Record<string, string>) =>
  stats(EEventId.Payment, { ...details, 'rechargeView-click': label })

const notify = (title: string, message: string) => showAlert(message, '知道了', title)

/**
 * Ends silently when there is no order or the payment rejects. A failed payment shows the server's
 * message and leaves the balance alone; a success or an unconfirmed payment reloads it.
 */
export async function rechargeWithWeChat(productId: string, reloadBalance: () => void) {
  trackRecharge('充值按钮-微信')
  // Read before the first await, so that the payment can tell when somebody else has signed in
  // since the tap.
  const buyer = getUid()
  if (!(await checkWx())) return
  await abandonWeChatPayment()
  const order = await execApi(mainApi.pay.recharge, { params: { productId }, showLogin: true })
  // A cancel, a change of user and a WeChat error all become null here. The WeChat error has
  // already shown its own toast.
  const status = order && (await payWithWeChat(order.paySerialNo, order, buyer).catch(() => null))
  if (!status) return
  if (status.payResult === PayResultType.failure) return void Toast.show({ message: status.payMsg })

  reloadBalance()
  if (status.payResult === PayResultType.success) {
    Toast.show({ message: '充值成功' })
    trackRecharge('充值成功-微信')
  } else {
    notify('支付确认中', '未能获取微信支付结果，请于5分钟后前往Varno币账户查询充值结果。')
    if (status.needsSignIn) askBuyerToSignIn(buyer)
  }
}

export async function rechargeInAppStore(productId: string, reloadBalance: () => void) {
  trackRecharge('充值按钮-IAP')
  const uid = getUid()
  const startPay = async () => Purchase.startPay?.({ uid, headerInfos: { [sKeyName]: getSkey() }, productId })
  // `startPay` is async so that even a synchronous throw becomes a rejection. A rejection gives
  // null and a missing `Purchase.startPay` gives undefined; neither matches a case, so nothing
  // more happens.
  const reply = await whileLoading(true, startPay).catch(() => null)

  switch (reply?.stateCode) {
    case PurchaseState.failed:
      // The module sends its own requests. If the session is over, only one of ours asks for the sign-in.
      await callApiBase(mainApi.coin.get_user_coin, { options: { timeout: 3000 }, showLoading: true, showLogin: true })
      explainFailure('App store支付失败')
      break
    case PurchaseState.serverError:
      await notify('充值操作异常', '因系统繁忙，当前充值操作发生异常，如已完成App store支付操作，请联系客服咨询解决。')
      reloadBalance()
      break
    case PurchaseState.unconfirmed:
      await notify(
        '充值确认中',
        '苹果服务器繁忙，请稍后重启APP并前往Varno币账户查询充值结果。若长时间未能显示结果，请联系客服咨询解决。',
      )
      reloadBalance()
      break
    case PurchaseState.invalidReceipt:
      Toast.show({ message: 'App store支付无效，请重新支付' })
      // Sent as two records, because the device id must be awaited: the uid is reported even if
      // that id never arrives.
      quietly(async () => {
        stats(EEventId.Payment, { iapLog: `uid_${uid}` })
        stats(EEventId.Payment, { iapLog: `udid_${await deviceId}` })
      })
      break
    case PurchaseState.success:
      reloadBalance()
      Toast.show({ message: '充值成功' })
      trackRecharge('充值成功-IAP')
      break
    case PurchaseState.notAllowed:
      notify('购买', '不允许App内购买项目。')
      break
    // Nothing was charged this time, yet the balance is reloaded because the earlier purchase may
    // have added coins.
    case PurchaseState.earlierSettled:
      await notify('充值未完成', '之前一笔未完成的充值已处理，本次没有扣款。如需继续充值，请重新支付。')
      reloadBalance()
  }
}
