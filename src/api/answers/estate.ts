import type { ById } from '@/store/slice'

// A member that ends in E2 counts hundredths, and one that ends in E3 thousandths: of a yuan, or of a percent.

/** A country or a city. */
export interface Place {
  readonly id: number
  readonly placeName: string
}

export interface Estate {
  readonly estateId: number
  readonly estateName: string
  readonly developer?: string
  readonly country?: Place
  readonly city?: Place
  readonly imageLink?: string
  readonly roomType?: string
  readonly minPriceE2?: number
  readonly monthlyRentE2?: number
  readonly downPaymentPercentageE2?: number
}

export interface EstateListItem {
  readonly detail: Estate
  readonly roomRange?: string
  /** In square metres. */
  readonly areaRange?: string
  readonly referralFeeE3?: number
  readonly commissionDesc?: string
}

export interface EstateOrder {
  readonly orderId: string
  readonly customerName?: string
  readonly estateName?: string
  readonly layout?: string
  readonly totalPriceE2?: number
  readonly commissionE2?: number
  readonly commissionRateE3?: number
  /** "PAID" once the fee has been paid out. */
  readonly commissionState?: string
}

export interface PlaceList {
  list?: readonly Place[]
}

export interface EstateAnswers {
  'estate/list': { list?: readonly EstateListItem[]; total?: number }
  'estate/place_list': { countryList?: PlaceList; cityList?: ById<PlaceList> }
  'estate/estate_order_list': { list?: readonly EstateOrder[] }
}
