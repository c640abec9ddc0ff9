import type { Course } from '@/api/answers/course'
import { formatMoneyShort } from '@/components/format/money'

export type Priced = Pick<Course, 'priceE2' | 'isDiscount' | 'discountPriceE2'>

/** 990 is "9.9Varno币". */
export const coins = (amountE2: number | undefined) => `${formatMoneyShort(amountE2)}Varno币`

/** As `coins`, but a price of 0 is "免费". */
export const priceLabel = (amountE2: number | undefined) => (amountE2 === 0 ? '免费' : coins(amountE2))

export const currentPriceE2 = ({ isDiscount, discountPriceE2, priceE2 }: Priced) =>
  isDiscount ? discountPriceE2 : priceE2

export const hasPrice = ({ priceE2, discountPriceE2 }: Priced) => (priceE2 ?? -1) >= 0 || (discountPriceE2 ?? -1) >= 0

/** The label of a buy button until the server has confirmed a payment. */
export const PAYING_LABEL = '支付确认中，请稍后…'
