import type { Id } from '@/api/answers/common'
import { callApiBase } from '@/api/client'
import { toastFailure } from '@/api/feedback'
import { isKickedOut } from '@/api/refusal'
import { businessOf, type PayBusiness } from '@/features/pay/payBusinessTable'
import { FREE_STATE_CHANGED, PayResultType, PayType, type BusinessType } from '@/features/pay/payTypes'

/** Orders a question or a listening that costs nothing, without the pay sheet. */
export class FreePay {
  private readonly business: PayBusiness

  constructor(
    businessType: (typeof BusinessType)['question' | 'interest'],
    private readonly id: Id,
  ) {
    this.business = businessOf(businessType)
  }

  /** Gives nothing after a failure, of which the user has been told. */
  async pay(businessData: object = {}) {
    const params = { [this.business.idKey]: this.id, ...businessData, payType: PayType.free }
    const { data: body } = await callApiBase(this.business.endpoint, { params, showLoading: true, showLogin: true })
    if (body?.code === 0) return PayResultType.success

    if (!isKickedOut(body?.code)) toastFailure(body ? body.message : '网络不给力，请稍后重试')
    return body?.code === FREE_STATE_CHANGED ? PayResultType.isFreeChange : undefined
  }
}
