import { useState } from 'react'
import type { StyleProp, TextStyle } from 'react-native'
import { DiscountCountDown } from '@/features/courses/DiscountCountDown'
import { currentPriceE2 } from '@/features/courses/price'

/** Prices are in hundredths of a coin, times in seconds. */
export interface Offer {
  priceE2?: number
  isDiscount?: boolean
  discountData: { discountPriceE2?: number; discountEndTime?: number | string }
  /** The server's clock when the course was fetched. */
  nowTimeStamp?: number
}

/** The price that a buy bar shows, and the countdown at whose end it returns to the full one. */
export function useDiscount(offer: Offer, txtStyle?: StyleProp<TextStyle>) {
  const { priceE2, isDiscount, discountData, nowTimeStamp } = offer
  const { discountPriceE2, discountEndTime } = discountData
  // Each fetch brings a new server time, and with it a new countdown.
  const countDownId = `${discountEndTime}/${nowTimeStamp}`
  const [endedCountDownId, setEndedCountDownId] = useState<string>()

  const showDiscount = Boolean(isDiscount) && endedCountDownId !== countDownId
  const canCount = Number(discountEndTime) > 0 && Number(nowTimeStamp) > 0

  return {
    showDiscount,
    shownPriceE2: currentPriceE2({ isDiscount: showDiscount, discountPriceE2, priceE2 }),
    countDown: showDiscount && canCount && (
      <DiscountCountDown
        key={countDownId}
        showDiscount
        millisUntilFinished={1000 * (Number(discountEndTime) - Number(nowTimeStamp))}
        txtStyle={txtStyle}
        refreshData={() => setEndedCountDownId(countDownId)}
      />
    ),
  }
}
