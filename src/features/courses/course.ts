// What every course screen asks about a course. Kinds and pay states are in `slices/courseKinds`.
import { ECoursePayStateData } from '@/slices/courseKinds'

export const purchased = (payState: string | undefined) => payState === ECoursePayStateData.paySuccess

/** The price that holds now, in coins: 990 gives 9.9. */
export const handlePrice = (isDiscount: boolean | undefined, discountPriceE2 = 0, priceE2 = 0) =>
  (isDiscount ? discountPriceE2 : priceE2) / 100

/** Whether a business-school course is sold to two who join up. */
export const isGroup = (groupType: string | undefined) => groupType === 'GROUP'
