import type { ServeStatus } from '@/slices/orders'
import type { AdviserSummary } from './adviser'
import type { Buyer, Evaluation } from './consultation'
import type { Question } from './question'
import type { Kyc } from './user'

/** 1 waits for the answer, 2 timed out, 3 waits for the payment, 4 is answered, 5 was declined. */
export type QuotaState = 1 | 2 | 3 | 4 | 5

/** 1 WeChat, 3 coins on iOS, 4 coins on Android, 5 free. */
export type OrderPayType = 1 | 3 | 4 | 5

/** What a paid question and a booked consultation have in common, for the buyer and for the adviser. */
export interface Order {
  readonly orderId: string
  /** The question, or the service's name. */
  readonly title?: string
  /** The payment state: "REFUNDING" and "SUCCESS_REFUND" among others. */
  readonly state?: string
  /** The order's state as a short label, and as a longer explanation. */
  readonly titleDesc?: string
  readonly prompt?: string
  readonly masterDetail?: AdviserSummary
  readonly userDetail?: Buyer
}

export interface QuestionOrder extends Order {
  readonly quotaId: number
  readonly quotaState: QuotaState
  readonly categoryId?: number
  readonly askTime?: number
  /** How long the adviser still has. */
  readonly timeoutDesc?: string
}

export interface ConsultationOrder extends Order {
  readonly consultState: ServeStatus
  readonly priceE2?: number
  /** Each step's title and the text beneath it. */
  readonly stepMap?: readonly { readonly k: string; readonly v: string }[]
  /** The step that is reached, from 1. */
  readonly step?: number
}

interface Receipt {
  readonly orderId: string
  readonly title?: string
  readonly payType?: OrderPayType
  readonly payTypeName?: string
  readonly priceE2?: number
  readonly couponPriceE2?: number
  /** What was paid in the end. */
  readonly rebatePriceE2?: number
  readonly createTime?: number
  readonly payTime?: number
  readonly answerTime?: number
  readonly serveFinishTime?: number
  readonly commentConfirmTime?: number
  readonly serveCancelTime?: number
}

interface Refund {
  readonly refundTime?: number
  readonly refundTypeName?: string
  readonly refundPriceE2?: number
}

export interface OrderDetail {
  readonly orderDetail?: Receipt
  readonly refundDetail?: Refund
  readonly isDel?: boolean
}

export type QuestionOrderDetail = Partial<QuestionOrder> & OrderDetail

interface CallDay {
  readonly day: string
  /** `isGet`: the call was taken. */
  readonly dayLog: readonly { readonly time: string; readonly desc: string; readonly isGet: boolean }[]
}

export interface ConsultationOrderDetail extends Partial<ConsultationOrder>, OrderDetail {
  /** What the buyer wrote when booking. */
  readonly consultDesc?: string
  readonly callLog?: readonly CallDay[]
  readonly commentList?: readonly Evaluation[]
}

export interface BuyerProfile {
  /** Missing when the buyer has never filled it in. */
  readonly userKyc?: Kyc
  readonly userInternal?: { readonly avatar?: string }
}

export interface Cursor {
  /** The cursor of the next page. */
  readonly lastId?: string
  readonly hasNext?: boolean
}

/** What comes with each page of an adviser's orders. */
export interface WorkbenchExtras {
  readonly masterDetail?: AdviserSummary
  /** A notice above the consultations. */
  readonly banner?: object
}

export interface OrderAnswers {
  'quota/get_my_quota': Cursor & { getMyQuota?: readonly QuestionOrder[]; total?: number }
  'quota/get_my_quota_detail': QuestionOrderDetail
  'consult/get_my_consult': Cursor & { getMyConsult?: readonly ConsultationOrder[] }
  'consult/get_my_consult_detail': ConsultationOrderDetail
  'order/get_quota_consult_count': { quotaTotal?: number; consultTotal?: number }
  'quota/get_my_quota_for_master': Cursor & WorkbenchExtras & { getMyQuotaForMaster?: readonly QuestionOrder[] }
  'quota/get_my_quota_detail_for_master': QuestionOrderDetail
  'quota/get_quota_history': Cursor & { list?: readonly Question[] }
  'consult/get_my_consult_for_master': Cursor &
    WorkbenchExtras & { getMyConsultForMaster?: readonly ConsultationOrder[] }
  'consult/get_my_consult_detail_for_master': ConsultationOrderDetail
  'order/get_remark': { remark?: string }
  'order/get_virtual_no': { phone?: string }
  'order/get_user_profile': BuyerProfile
}
