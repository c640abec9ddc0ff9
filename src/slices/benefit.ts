// What is free or reduced for a while.
import type { FreeContent, Offer } from '@/api/answers/welfare'
import { Actions } from '@/store/actions'
import { deepMerge } from '@/store/merge'
import { slice } from '@/store/slice'
import { fetchFailed, fetchStarted, fetchSucceeded, type Paging } from './paging'

export interface Free extends FreeContent {
  /** The ids of the free answers; their records are in `quotaDetail`. */
  readonly quotas?: readonly number[]
}

export interface Discounts {
  readonly courseInProgressList?: readonly Offer[]
  readonly courseWillBeginList?: readonly Offer[]
  /** The server's clock when it answered, in seconds. */
  readonly currentTime?: number
}

/**
 * Each half carries its own paging, so a load of the free content and a load of the discounts can
 * start, succeed or fail apart from each other.
 */
interface BenefitState {
  readonly free: Free & Paging
  readonly courseDiscount: Discounts & Paging
}

/**
 * An empty half means that nothing has been requested yet. Both halves are present from the start,
 * so a reader needs no check before `state.free.quotas`.
 */
const initial: BenefitState = { free: {}, courseDiscount: {} }

export const benefit = slice(initial, (on) => [
  on(Actions.benefit.fetchFree, (state, request) => deepMerge(state, { free: fetchStarted(request) })),
  on(Actions.benefit.setFree, {
    // `fetchSucceeded` is spread last, so its flags win over members of the same name in the
    // answer.
    next: (state, free) => deepMerge(state, { free: { ...free, ...fetchSucceeded } }),
    throw: (state) => deepMerge(state, { free: fetchFailed }),
  }),
  on(Actions.benefit.fetchCourseDiscount, (state, request) =>
    deepMerge(state, { courseDiscount: fetchStarted(request) }),
  ),
  on(Actions.benefit.setCourseDiscount, {
    next: (state, discounts) => deepMerge(state, { courseDiscount: { ...discounts, ...fetchSucceeded } }),
    throw: (state) => deepMerge(state, { courseDiscount: fetchFailed }),
  }),
])
