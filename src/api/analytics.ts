/*
 * Sends named events and page visits to Umeng, and starts that SDK and push. An event passes
 * through `stats`, which checks its id against the values of `EEventId`; page starts and ends go
 * straight to `UmengAnalytics`.
 */
import { Push } from '@/platform/push'
import { quietly } from '@/platform/quietly'
import { UmengAnalytics } from '@/platform/UmengAnalytics'

export const EEventId = {
  Home: 'Home',
  HomeA: 'HomeA',
  KezCollege: 'KezCollege',
  Login: 'Login',
  Search: 'Search',
  act625: 'Active625',
  AppBottomTab: 'AppBottomTab',
  QuickQuestion: 'QuickQuestion',
  QaOnline: 'QaOnline',
  QuestionResult: 'QuestionResult',
  QaDetail: 'QaDetail',
  ConsultDetail: 'ConsultDetail',
  QuestionOrderDetail: 'QuestionOrderDetail',
  Advert: 'Advert',
  AdvertAMode: 'AdvertAMode',
  Mine: 'Mine',
  Payment: 'Payment',
  LumoAccount: 'LumoAccount',
  PutinMarket: 'PutinMarket',
  AdvisorHome: 'AdvisorHome',
  Businesscard: 'Businesscard',
  Morningpaper: 'Morningpaper',
  MarketReview: 'MarketReview',
  BedtimeClass: 'bedtimeClass',
  Articalshare: 'Articalshare',
  newsflashes: 'newsflashes',
  ImportHelp: 'ImportHelp',
} as const

export type EventId = (typeof EEventId)[keyof typeof EEventId]

const eventIds: readonly string[] = Object.values(EEventId)

/** The event attribute that holds the label of a press. */
export const Click = 'Click'

/**
 * The check compares values, not keys: 'Active625' passes, while 'act625' throws. It also catches
 * an id that got past the compiler through a cast.
 */
export function stats(eventId: EventId, attributes: Record<string, string>) {
  if (!eventIds.includes(eventId)) throw new Error('eventId not in EEventId.values')
  UmengAnalytics.onEventWithMap(eventId, attributes)
}

/**
 * Taken off their object, these run without `this`, so their implementation must not rely on it.
 */
export const { onPageStart, onPageEnd } = UmengAnalytics

/** Starts analytics and push. Both identify the phone, so only once the privacy policy is accepted. */
export function sdkInit() {
  quietly(async () => {
    // Push registers only after this resolves; a rejection skips it.
    await UmengAnalytics.init()
    await Push.register()
  })
}
