/*
 * Keeps the profile of the signed-in person at the top level of the slice, with roles, channels,
 * coupon counts, investment data and the list of uncertified advisers beside it. Requests for
 * `userMy` and `audit` first set flags inside that member, and their answers fill it or, on
 * failure, only change the flags. The other answers are written directly. `Actions.user.clear`
 * drops everything at once by returning the initial state.
 */
import type { Id } from '@/api/answers/common'
import type { InvestorChannel, Kyc, Profile, UncertifiedAdviser, UserMy } from '@/api/answers/user'
import type { CallFlags } from '@/api/client'
import { Actions } from '@/store/actions'
import { deepMerge, isRecord, merge } from '@/store/merge'
import { slice } from '@/store/slice'
import {
  ECouponStateKey,
  ECouponTypeKey,
  type CouponState,
  type CouponType,
  type ECouponState,
  type ECouponType,
} from './coupons'
import {
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  mergeById,
  replaceWith,
  type PageRequest,
  type Paging,
  type Reloadable,
} from './paging'
import type { RoleKey } from './roles'

/**
 * Profile fields can come inside `user`, directly at the top level, or both ways in one update.
 */
export type Update = { readonly user?: Partial<Profile>; readonly hasMobile?: boolean } & Partial<Profile>
export type ProfileChange = Pick<Profile, 'nickname' | 'gender' | 'avatar' | 'birthday'>
/** Whether to show the loading overlay, which the reload after an edit does. */
export type RefreshRequest = boolean | ({ uid: Id } & Reloadable)
export type WeChat = Profile['weChat']
export type Channels = readonly InvestorChannel[]
export type My = UserMy
export type InvestForm = Kyc

export interface InvestInfo {
  readonly kyc?: Kyc
}

export interface MyRequest extends CallFlags {
  readonly refresh?: boolean
  readonly callback?: () => void
}

export interface CouponCount {
  readonly data: { readonly total: number }
  readonly couponType: CouponType
  readonly couponState: CouponState
}

export interface UncertifiedPage extends PageRequest {
  readonly list?: readonly UncertifiedAdviser[]
  readonly hasMore: boolean
}

/**
 * Each key is optional, so a count that was never loaded is undefined and can be told from a
 * loaded 0.
 */
type Counts<Key extends string, Value> = { readonly [K in Key]?: Value }

/** The signed-in person. `uid` is empty when there is none. */
export interface UserState extends Profile {
  readonly roleList: readonly RoleKey[]
  readonly channelList: Channels
  readonly hasMobile?: boolean
  readonly userMy?: UserMy & { readonly refreshing: boolean }
  readonly userCoupon?: Counts<keyof typeof ECouponType, Counts<keyof typeof ECouponState, number>>
  readonly investInfo?: InvestInfo
  /** The advisers who wait for their certification. */
  readonly audit?: Partial<UncertifiedPage> & Paging
}

const initial: UserState = { uid: '', roleList: [], channelList: [] }

export const user = slice(initial, (on) => [
  on(Actions.user.set, (state, update) => {
    if (!isRecord(update)) return state
    // `user` is taken out so that it does not become a member of the state. The top-level fields
    // are merged last and win: `{ user: { nickname: 'A' }, nickname: 'B' }` stores 'B'.
    const { user, ...others }: Update = update
    return merge(merge(state, user), others)
  }),
  on(Actions.user.my, (state, { refresh = false } = {}) => deepMerge(state, { userMy: { refreshing: refresh } })),
  // Each member is replaced whole: `course` may be another course than before.
  on(Actions.user.setMy, {
    // Members that the answer lacks keep their former value. `refreshing` comes last, so nothing
    // spread before it can leave the refresh running.
    next: (state, my) => merge(state, { userMy: { ...state.userMy, ...my, refreshing: false } }),
    throw: (state) => deepMerge(state, { userMy: { refreshing: false } }),
  }),
  on(Actions.user.setUserCouponCount, (state, { data, couponType, couponState }) => {
    const typeKey = ECouponTypeKey[couponType]
    const stateKey = ECouponStateKey[couponState]
    // An answer writes the one count that its type and state name, so the counts can be requested
    // side by side and arrive in any order.
    return deepMerge(state, { userCoupon: { [typeKey]: { [stateKey]: data.total } } })
  }),
  on(Actions.user.setWeChatInfo, (state, weChat) => merge(state, { weChat })),
  on(Actions.user.setInvestInfo, (state, investInfo) => merge(state, { investInfo })),
  on(Actions.user.changeKycState, (state) => merge(state, { hasKyc: true })),
  on(Actions.user.fetchUncertifiedLcsList, (state, request) => deepMerge(state, { audit: fetchStarted(request) })),
  on(Actions.user.setUncertifiedLcsList, {
    next: (state, page) => {
      // The page number plays no part here: a first page sent without either flag is merged into
      // the stored list.
      const isReload = page.refresh || page.showLoading
      const list = isReload ? replaceWith(page.list) : mergeById(state.audit?.list, page.list, 'uid')
      // `list` must come after `page`, whose own `list` holds just the new rows and would
      // otherwise replace the merged ones. `hasMore` is taken from the page and not computed.
      return deepMerge(state, { audit: { ...page, ...fetchSucceeded, list } })
    },
    throw: (state) => deepMerge(state, { audit: fetchFailed }),
  }),
  on(Actions.user.setCheckIfaRole, (state, { roleList }) => merge(state, { roleList })),
  on(Actions.user.setSupportChannelByIfa, (state, { channelList }) => merge(state, { channelList })),
  on(Actions.user.clear, () => initial),
])
