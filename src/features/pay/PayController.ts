import type { Id } from '@/api/answers/common'
import type { PayConfig } from '@/api/answers/pay'
import { Color } from '@/components/Color'
import { PopupPanel } from '@/components/popups/PopupPanel'
import { StyleSheet } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import { whenClosed } from '@/overlays/FixedComponent'
import { createSignal } from '@/platform/timing'
import { rowsOf } from '@/store/merge'
import { getUid } from '@/store/session'
import { askBuyerToSignIn } from './askBuyerToSignIn'
import { findEarlierPayment } from './earlierOrders'
import { forgetOrder, getOpenOrders, purchaseOf } from './openOrders'
import { businessOf, type PayBusiness } from './payBusinessTable'
import { PayCouponView } from './PayCouponView'
import { PayRechargeView } from './PayRechargeView'
import { checkBuyer, getPayConfig, isOrderPaid } from './payRequests'
import { PayService, type OrderFields, type Payment } from './PayService'
import { PayType, type BusinessType, type PayResult } from './payTypes'
import { PayView } from './PayView'

export { BusinessType, PayResultType, type PayResult } from './payTypes'

/** Longer than a poll's: no overlay waits for it, and without a response the item stays locked. */
const OUTCOME_TIMEOUT_MS = 20_000

/** WeChat where it is offered, else coins. */
function getSelectedPayType({ payList }: PayConfig) {
  const offered = rowsOf(payList).map(({ payType }) => payType)
  const selected = [PayType.wechat, PayType.shell].find((payType) => offered.includes(payType))
  if (!selected) throw new Error('未获取到默认选中的支付类型')
  return selected
}

/**
 * Sells one item in the pay sheet. Create a controller for each press, check the sign-in first, and return the promise
 * of `checkout` from `onPress`: the button is then busy for as long as the sheet is open.
 *
 * @example
 * function buy() {
 *   if (!isLogin()) return askToSignIn()
 *   const controller = new PayController(BusinessType.course, courseId)
 *   return controller.checkout({ classId }, (payResult) => {
 *     if (payResult !== PayResultType.processing) return reload()
 *     if (!controller.isUserStillHere()) return
 *     NavigationService.navigate('PayResult', { type: BusinessType.course, payResult, completeTo })
 *   })
 * }
 */
export class PayController {
  private readonly config: PayBusiness
  private readonly closing = createSignal()
  /** Whether the result may open a screen: a payment can take long, and the user may have followed a push meanwhile. */
  readonly isUserStillHere = NavigationService.rememberScreen()

  /** `item` is what the user buys, if that is not the one with this id. */
  constructor(
    readonly businessType: BusinessType,
    readonly id: Id,
    private readonly item = id,
  ) {
    this.config = businessOf(businessType)
  }

  /**
   * Opens the sheet, and resolves when it is gone or could not open. Never rejects.
   *
   * @param options The further fields of the order.
   * @param onResult Called at most once, and not at all when the user does not pay. It comes after the closing if the
   *   user closes the sheet while a WeChat payment is under way.
   */
  checkout(options: OrderFields, onResult: (payResult: PayResult) => unknown) {
    const buyer = getUid()
    this.show(options).then(
      ({ payResult, needsSignIn }) => {
        onResult(payResult)
        if (needsSignIn) askBuyerToSignIn(buyer)
      },
      () => this.closing.emit(),
    )
    return this.closing.promise
  }

  /** For a payment that was `processing`: whether the item is paid by now. Undefined while that is not certain. */
  async isPaid() {
    const order = this.findOrder()
    const isPaid = order && (await isOrderPaid(order, OUTCOME_TIMEOUT_MS))
    // Somebody else may have signed in meanwhile.
    if (order?.uid !== getUid()) return undefined
    if (isPaid) forgetOrder(order)
    return isPaid
  }

  /** Whether the server can be asked about a payment that was `processing`. If not, only the item shows the outcome. */
  hasOrderNumber = () => Boolean(this.findOrder()?.orderSerialNo)

  private findOrder() {
    const purchase = purchaseOf(this.businessType, this.item)
    return getOpenOrders().find((order) => order.purchase === purchase)
  }

  /** Resolves with the result of a payment, stays pending without one, and rejects when the sheet cannot open. */
  async show(options: OrderFields = {}): Promise<Payment> {
    const { businessType, id, config: business } = this
    const payService = new PayService(businessType, id, options, this.item)
    // Asked first, because the server offers nothing for what the user owns already. The sheet would also ask for a
    // recharge because of the coins that this very purchase took, and then charge them again.
    const earlier = await findEarlierPayment(payService, 'open')
    checkBuyer(payService.buyer)
    if (earlier) {
      this.closing.emit()
      return earlier
    }

    const payConfig = await getPayConfig(id, businessType)
    const selectedPayType = getSelectedPayType(payConfig)
    if (!this.isUserStillHere()) throw new Error('The user has gone to another screen.')

    return new Promise<Payment>((onSuccess) => {
      const sheet = PopupPanel.show({
        routes: { Pay: PayView, Coupon: PayCouponView, Recharge: PayRechargeView },
        initRouteName: 'Pay',
        initRouteParams: { business, payConfig: { ...payConfig, selectedPayType }, payService, onSuccess },
        style: styles.sheet,
      })
      whenClosed(sheet).then(this.closing.emit)
    })
  }
}

const styles = StyleSheet.create({
  sheet: { height: '1144px', backgroundColor: Color.card },
})
