// A payment is open until it is paid or has failed. Coins and coupons settle it at once, WeChat through the cashier.
import type { WeChatOrder } from '@/api/answers/pay'
import { memory } from '../memory'
import { now } from '../samples'
import type { Person } from './people'

export interface Payment {
  readonly serialNo: string
  readonly payer: Person
  payState: 'OPEN' | 'SUCCESS' | 'FAILED'
  payMsg?: string
  onPaid(serialNo: string): void
}

export const payments = memory(() => new Map<string, Payment>())

export function openPayment(payer: Person, onPaid: Payment['onPaid']) {
  const payment: Payment = { serialNo: `P${8_300_001 + payments().size}`, payer, payState: 'OPEN', onPaid }
  payments().set(payment.serialNo, payment)
  return payment
}

export function completePayment(payment: Payment) {
  if (payment.payState !== 'OPEN') return
  payment.payState = 'SUCCESS'
  payment.onPaid(payment.serialNo)
}

export function failPayment(payment: Payment, payMsg: string) {
  if (payment.payState === 'OPEN') Object.assign(payment, { payState: 'FAILED', payMsg })
}

export const weChatOrderOf = ({ serialNo }: Payment): WeChatOrder => ({
  prePayId: `wx${serialNo}`,
  paySign: {
    partnerId: '1900000109',
    nonceStr: `nonce-${serialNo}`,
    packageStr: 'Sign=WXPay',
    timeStamp: String(now()),
    sign: 'preview-signature',
  },
})

/** The stand-in phone's WeChat, or its App Store, has taken the money. */
export function completeAtCashier(prepayId: string) {
  const payment = payments().get(prepayId.replace(/^wx/, ''))
  if (payment) completePayment(payment)
  return Boolean(payment)
}
