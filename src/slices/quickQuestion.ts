/*
 * Holds two slices for quick questions: one with the categories and the adviser matched to a
 * category, the other with the result page of an adviser. In the first slice every answer is
 * merged into `quickQuestion`, so categories and match survive each other's updates. In the second
 * a result replaces the whole state.
 */
import type { Id } from '@/api/answers/common'
import type { Category, QuestionResult } from '@/api/answers/question'
import { Actions } from '@/store/actions'
import { deepMerge, rowsOf } from '@/store/merge'
import { slice } from '@/store/slice'
import { fetchFailed, fetchStarted, fetchSucceeded, type Paging } from './paging'

/**
 * The flag is stored as each action gives it, so the action that brings an answer has to carry the
 * value that ends the loading.
 */
interface Loading {
  readonly showLoading?: boolean
}

export interface CategoriesRequest extends Loading {
  /** Gets an empty list after a failure. */
  readonly callback?: (categoryList: readonly Category[]) => void
}

export interface Categories extends Loading {
  readonly categoryList: readonly Category[]
}

export interface MatchRequest extends Loading {
  readonly categoryId: Id
  /** Gets the uid of the adviser who will answer; an empty text after a failure. */
  readonly callBack?: (masterId: string) => void
}

export interface Match extends Loading {
  readonly masterId?: Id
}

export interface ResultRequest extends Loading {
  readonly masterId: Id
  readonly categoryId?: Id
}

export interface Result extends QuestionResult, Match {}

const initial: { readonly quickQuestion: Categories & Match & Paging } = {
  quickQuestion: { showLoading: false, categoryList: [], masterId: '' },
}

export const quickQuestion = slice(initial, (on) => [
  on(Actions.quickQuestion.fetchFastQuotaCategory, (state, { showLoading }) =>
    deepMerge(state, { quickQuestion: { showLoading, ...fetchStarted() } }),
  ),
  on(Actions.quickQuestion.setFastQuotaCategory, {
    next: (state, categories) => deepMerge(state, { quickQuestion: { ...categories, ...fetchSucceeded } }),
    // Sets the flag to false itself, as nothing is read from the failed action. Categories loaded
    // earlier are kept.
    throw: (state) => deepMerge(state, { quickQuestion: { showLoading: false, ...fetchFailed } }),
  }),
  on(Actions.quickQuestion.getFastQuotaCategoryMasterId, (state, { showLoading }) =>
    deepMerge(state, { quickQuestion: { showLoading } }),
  ),
  on(Actions.quickQuestion.setFastQuotaCategoryMasterId, (state, { showLoading, masterId }) =>
    deepMerge(state, { quickQuestion: { showLoading, masterId } }),
  ),
])

/**
 * Both the initial state and the base for a failed result, which thereby shows empty lists.
 */
const noResult: Result & Paging = { showLoading: false, isFollow: false, consultList: [], quotaList: [] }

export const questionResult = slice(noResult, (on) => [
  on(Actions.questionResult.fastQuotaResultPage, (state, { showLoading }) =>
    deepMerge(state, { showLoading, ...fetchStarted() }),
  ),
  on(Actions.questionResult.setFastQuotaResultPage, {
    // Not merged, so that an adviser without an introduction does not get the last one's.
    next: (_, { showLoading, masterId, masterDetail, isFollow = false, ...lists }) => {
      const consultList = rowsOf(lists.consultList)
      const quotaList = rowsOf(lists.quotaList)
      return { ...fetchSucceeded, showLoading, masterId, masterDetail, isFollow, consultList, quotaList }
    },
    // Drops the previous adviser's result but keeps the `masterId` of the failed request, so the
    // state still tells whose result is lacking.
    throw: (_, { masterId }) => ({ ...noResult, ...fetchFailed, masterId }),
  }),
])
