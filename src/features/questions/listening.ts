// How a user comes by the right to hear an answer.
import { askToSignIn } from '@/api/feedback'
import { BusinessType, PayController, PayResultType } from '@/features/pay/PayController'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { ECouponState, ECouponType } from '@/slices/coupons'
import type { StoredQuestion } from '@/slices/question'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { isLogin } from '@/store/session'
import { FreePay } from './FreePay'
import { useAnswerPlayer } from './useAnswerPlayer'

const { fetchQuotaDetail, listenState, payingState, setQuotaDetail, updateQaIsFree } = Actions.quotaDetail

export const fetchListenCouponCount = () => Actions.user.fetchUserCouponCount(ECouponType.listen, ECouponState.valid)

/** The answer can be played, or claimed for nothing. */
export const isUnlocked = ({ canEavesdrop, isFree }: StoredQuestion) => Boolean(canEavesdrop || isFree)

/** The player of an unlocked answer. Its `press` first claims one that is free. */
export function useListening({ quotaId, canEavesdrop, eavesdropNum }: StoredQuestion) {
  const { doPlay, ...player } = useAnswerPlayer(quotaId)
  const dispatch = useDispatch()

  async function press() {
    if (canEavesdrop) return doPlay()
    if (!isLogin()) return void askToSignIn()

    const payResult = await new FreePay(BusinessType.interest, quotaId).pay()
    if (payResult === PayResultType.isFreeChange) dispatch(updateQaIsFree({ quotaId, isFree: false }))
    if (payResult !== PayResultType.success) return
    dispatch(listenState({ quotaId, eavesdropNum }))
    await doPlay()
  }

  return { ...player, press }
}

interface PurchaseOptions {
  /** Chooses the hint on the screen of a payment that is still being confirmed. */
  serviceType?: 'eavesdrop'
  onPaid(): void
}

/** The offer of a locked answer. The promise of `buy` lasts for as long as the pay sheet is open. */
export function usePurchase(question: StoredQuestion, { serviceType, onPaid }: PurchaseOptions) {
  const { quotaId, eavesdropNum, eavesdropDesc, isPaying } = question
  const hasEavesdropCoupon = useStore(({ user }) => (user.userCoupon?.listen?.valid ?? 0) > 0)
  const dispatch = useDispatch()

  function buy() {
    if (isPaying) return void Toast.show({ message: '支付确认中，请稍等' })
    if (!isLogin()) return void askToSignIn()

    const controller = new PayController(BusinessType.interest, quotaId)

    async function completeTo() {
      NavigationService.pop()
      const isPaid = await controller.isPaid()
      if (isPaid) dispatch(listenState({ quotaId, eavesdropNum }))
      else if (isPaid === false) dispatch(setQuotaDetail({ quotaList: [{ quotaId, eavesdropDesc, isPaying: false }] }))
      else if (!controller.hasOrderNumber()) dispatch(fetchQuotaDetail({ quotaId, showLoading: false }))
    }

    dispatch(fetchListenCouponCount())
    return controller.checkout({}, (payResult) => {
      if (payResult === PayResultType.success) {
        dispatch(listenState({ quotaId, eavesdropNum }))
        dispatch(fetchListenCouponCount())
        if (controller.isUserStillHere()) onPaid()
      } else if (payResult === PayResultType.processing) {
        // Elsewhere a toast has told the user, and the next press asks for the outcome.
        if (!controller.isUserStillHere()) return
        // Whoever signs in next may be somebody else.
        if (isLogin()) dispatch(payingState({ quotaId }))
        NavigationService.navigate('PayProcessing', { serviceType, completeTo })
      } else {
        dispatch(updateQaIsFree({ quotaId, isFree: true }))
      }
    })
  }

  return { offer: hasEavesdropCoupon ? '用优惠券偷听' : eavesdropDesc, buy }
}
