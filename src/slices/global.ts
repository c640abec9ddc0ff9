import type { Id } from '@/api/answers/common'
import { Actions } from '@/store/actions'
import { deepMerge, merge, rowsOf } from '@/store/merge'
import { slice, type ById } from '@/store/slice'
import { appendOnce } from './paging'

/** An omitted value clears the switch. */
export type Switch<Name extends keyof GlobalState> = { readonly [N in Name]?: boolean } | undefined

export interface BannerRecord {
  readonly isShowed?: boolean
  /** The rule as it was when the banner was shown. */
  readonly ruleType?: string
  /** The server's time then, in seconds. */
  readonly time?: number
  readonly noShowAgain?: boolean
}

export interface BannerSeen extends BannerRecord {
  readonly uniqueId: string
  readonly appBannerId: number
}

/** An order whose outcome its buyer does not know yet. */
export interface OpenOrder {
  /** Missing until the server has answered. */
  readonly orderSerialNo?: string
  readonly uid: string
  /** Equal for two orders of the same thing. */
  readonly purchase: string
  readonly isWeChat: boolean
  readonly couponId?: string
  /** By the server's clock, in milliseconds. */
  readonly placedAt: number
  /** The request has failed. Without a response or a failure, the server may still be carrying it out. */
  readonly hasFailed?: boolean
  /** The numbers of the next few orders: what these have cost was not spent on this one. */
  readonly laterOrders?: readonly string[]
  /** The question or the booking that was sent with it. */
  readonly text?: string
  /** The period of a training camp. */
  readonly classId?: number
}

/** Newest first. */
type History = readonly string[] | null

/** A question and a consultation request that were typed but not sent. */
interface Drafts {
  readonly cacheQa: string
  readonly consultCont?: string
}

/** Small preferences of this device. They survive a restart and a sign-out. */
export interface GlobalState extends Drafts {
  /** The day on which the certification prompt was last shown. */
  readonly isShowAuth: string | readonly never[]
  readonly loginShowed: boolean
  /** By user. */
  readonly isFirstRecommendShowed: ById<boolean>
  readonly unLoginBubbleShowed: boolean
  readonly loginBubbleShowed: boolean
  /** By user or device, then by banner. */
  readonly bulletBannerShow: ById<ById<BannerRecord>>
  /** The `uid` of whoever the drafts belong to: the user who is signed in, or was last. */
  readonly draftOwner?: string
  /** The owner's drafts, while nobody is signed in: a visitor must not see them. */
  readonly keptDrafts?: Drafts
  readonly searchHistory: History
  readonly shopSearchHistory?: History
  readonly autoWay: string
  readonly hideProductCover?: boolean
  readonly hideMoreSearch?: boolean
  readonly hideAddProductHeader?: boolean
  readonly hideShopGuide?: boolean
  /** The courses whose share tip was dismissed. */
  readonly hideCourseTip?: readonly Id[]
  readonly userCustomerOpen?: boolean
  readonly isShowCourseTip: boolean
  readonly showInterestDialog?: boolean
  /** Newest first. */
  readonly openOrders?: readonly OpenOrder[]
  /** The agreement checkbox of the sign-in. Stored states spell it so; `agreedProtocol` is not used. */
  readonly agreedProtocal?: boolean
  readonly agreedProtocol: boolean
}

const initial: GlobalState = {
  isShowAuth: [],
  loginShowed: false,
  isFirstRecommendShowed: {},
  unLoginBubbleShowed: false,
  loginBubbleShowed: false,
  bulletBannerShow: {},
  cacheQa: '',
  searchHistory: null,
  autoWay: '',
  hideProductCover: false,
  hideMoreSearch: false,
  hideAddProductHeader: false,
  hideShopGuide: false,
  userCustomerOpen: true,
  isShowCourseTip: true,
  agreedProtocol: false,
}

const noDrafts: Drafts = { cacheQa: '', consultCont: '' }

const HISTORY_LENGTH = 10

function remember(history: History | undefined, text: string) {
  const others = history?.filter((stored) => stored !== text) ?? []
  return [text, ...others].slice(0, HISTORY_LENGTH)
}

const MAX_OPEN_ORDERS = 20

function replaces(order: OpenOrder, other: OpenOrder) {
  // The server has accepted the coupon for this order, so the other one can't use it any more.
  const hasItsCoupon = order.orderSerialNo && order.couponId && order.couponId === other.couponId
  return hasItsCoupon || (order.purchase === other.purchase && order.isWeChat === other.isWeChat)
}

function withLaterOrder(order: OpenOrder, { orderSerialNo }: OpenOrder): OpenOrder {
  if (!orderSerialNo) return order
  return { ...order, laterOrders: [...rowsOf(order.laterOrders), orderSerialNo].slice(0, MAX_OPEN_ORDERS) }
}

const setting =
  <Name extends keyof GlobalState>(name: Name) =>
  (state: GlobalState, payload: Partial<Pick<GlobalState, Name>> | undefined) =>
    merge(state, { [name]: payload?.[name] })

export const global = slice(initial, (on) => [
  on(Actions.app.setIsShowAuth, (state, { date, loginShowed }) => merge(state, { isShowAuth: date, loginShowed })),
  on(Actions.app.setAgreedProtocol, setting('agreedProtocal')),
  on(Actions.app.setHideProductCover, setting('hideProductCover')),
  on(Actions.app.setHideMoreSearch, setting('hideMoreSearch')),
  on(Actions.app.setHideAddProductHeader, setting('hideAddProductHeader')),
  on(Actions.app.setHideShopGuide, setting('hideShopGuide')),
  on(Actions.app.setProductRecommendSwitch, setting('userCustomerOpen')),
  on(Actions.app.setHideCourseTip, (state, { hideCourseTip: courseId }) =>
    merge(state, { hideCourseTip: appendOnce(state.hideCourseTip, [courseId]) }),
  ),
  on(Actions.quickQuestion.setUnLoginBubbleShowed, setting('unLoginBubbleShowed')),
  on(Actions.quickQuestion.setLoginBubbleShowed, setting('loginBubbleShowed')),
  on(Actions.college.setAutoWay, setting('autoWay')),

  on(Actions.home.setInterest, (state) => merge(state, { showInterestDialog: true })),
  on(Actions.home.setIsFirstRecommendShowed, (state, { isShow, uid }) =>
    deepMerge(state, { isFirstRecommendShowed: { [uid]: isShow } }),
  ),
  on(Actions.home.setHomeBannerShow, (state, { uniqueId, appBannerId, isShowed, ruleType, time, noShowAgain }) => {
    const record = { isShowed, ruleType, time, noShowAgain }
    return deepMerge(state, { bulletBannerShow: { [uniqueId]: { [appBannerId]: record } } })
  }),

  on(Actions.consultDetail.setConsult, (state, { consult }) => merge(state, { consultCont: consult })),
  on(Actions.consultDetail.clearConsult, (state) => merge(state, { consultCont: '' })),
  on(Actions.quotaDetail.setQaInput, setting('cacheQa')),
  on(Actions.quotaDetail.clearQaInput, (state) => merge(state, { cacheQa: '' })),

  on(Actions.user.clear, (state) => {
    const { draftOwner, keptDrafts, cacheQa, consultCont } = state
    // Once they are kept, what is typed is a visitor's.
    if (!draftOwner || keptDrafts) return state
    return merge(state, { keptDrafts: { cacheQa, consultCont }, ...noDrafts })
  }),
  on(Actions.user.set, (state, update) => {
    const uid = update?.user?.uid ?? update?.uid
    if (!uid) return state
    const ownDrafts = (uid === state.draftOwner && state.keptDrafts) || noDrafts
    return merge(state, {
      draftOwner: uid,
      keptDrafts: undefined,
      cacheQa: state.cacheQa || ownDrafts.cacheQa,
      consultCont: state.consultCont || ownDrafts.consultCont,
    })
  }),

  on(Actions.search.saveSearchHistory, (state, text) =>
    merge(state, { searchHistory: remember(state.searchHistory, text) }),
  ),
  on(Actions.search.cleanSearchHistory, (state) => merge(state, { searchHistory: null })),
  on(Actions.search.saveShopSearchHistory, (state, text) =>
    merge(state, { shopSearchHistory: remember(state.shopSearchHistory, text) }),
  ),
  on(Actions.search.cleanShopSearchHistory, (state) => merge(state, { shopSearchHistory: null })),

  on(Actions.pay.rememberOrder, (state, order) => {
    const others = rowsOf(state.openOrders).filter((other) => !replaces(order, other))
    const openOrders = [order, ...others.map((other) => withLaterOrder(other, order))]
    return { ...state, openOrders: openOrders.slice(0, MAX_OPEN_ORDERS) }
  }),
  on(Actions.pay.forgetOrder, (state, id) => {
    const openOrders = rowsOf(state.openOrders).filter((order) => order.orderSerialNo !== id && order.placedAt !== id)
    return { ...state, openOrders }
  }),
])
