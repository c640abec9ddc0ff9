import type { Id } from '@/api/answers/common'
import type { PlacedOrder } from '@/api/answers/pay'
import { mainApi, type MainEndpoint } from '@/api/client'
import { BusinessType } from './payTypes'

export interface PayBusiness {
  /** The title of the pay sheet. */
  readonly title: string
  /** The notice under the ways to pay. */
  readonly tip: string
  readonly endpoint: MainEndpoint<PlacedOrder>
  /** The name under which the order carries the item's id. */
  readonly idKey: string
  readonly takesCoupon: boolean
  /** The caller shows the result itself. */
  readonly hideToast?: boolean
}

const payBusinessTable: { readonly [Type in BusinessType]?: PayBusiness } = {
  [BusinessType.question]: {
    title: '提问',
    tip: '提问支付成功后将无法主动申请退款，金牌理财师将在48⼩时内为你解答。 若金牌理财师超过48小时未能解答你的问题，支付金额将会原路退回。',
    endpoint: mainApi.quota.ask,
    idKey: 'masterId',
    takesCoupon: true,
    hideToast: true,
  },
  [BusinessType.interest]: {
    title: '偷听',
    tip: '偷听⽀付成功后将⽆法主动申请退款。',
    endpoint: mainApi.quota.eavesdrop,
    idKey: 'quotaId',
    takesCoupon: true,
  },
  [BusinessType.service]: {
    title: '语音咨询服务预约',
    tip: '语音咨询服务预约支付成功后将无法主动取消和申请退款。',
    endpoint: mainApi.consult.consult_order,
    idKey: 'consultId',
    takesCoupon: false,
  },
  [BusinessType.course]: {
    title: '讲堂',
    tip: '讲堂付费后可永久性使⽤，本产品为虚拟内容服务，购买后不可退款。',
    endpoint: mainApi.course.buy,
    idKey: 'courseId',
    takesCoupon: true,
  },
}

export function businessOf(businessType: BusinessType) {
  const business = payBusinessTable[businessType]
  if (!business) throw new Error(`pay.businessType: ${businessType} not found`)
  return business
}

/** The parameters of an order, without its pay type. */
export function createParams(business: PayBusiness, id: Id, couponId: string | null, fields: object) {
  const coupon = business.takesCoupon ? { couponId } : {}
  return { [business.idKey]: id, ...coupon, ...fields }
}
