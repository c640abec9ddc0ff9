/*
 * Loads the free offers and the course discounts. Questions among the free offers go through
 * `keepQuestions`, and discounts are split by time into running and coming ones.
 */
import { put } from 'typed-redux-saga'
import { callApiSaga, getServerTime, mainApi } from '@/api/client'
import type { LoadFlags } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { keepQuestions } from './question'
import { latest, load } from './workers'

function* fetchFree({ showLoading }: LoadFlags) {
  const data = yield* load(mainApi.recommend.time_limit_free, { showLoading })
  const quotas = yield* keepQuestions(data.quotas)
  yield* put(Actions.benefit.setFree({ ...data, courses: rowsOf(data.courses), quotas }))
}

function* fetchCourseDiscount({ showLoading }: LoadFlags) {
  // `load` is not used here because the server's `time` stands beside `data` in the body.
  const { data: body } = yield* callApiSaga(mainApi.recommend.time_limit_discount, { showLoading })
  if (!body?.data) throw requestFailed

  // Without a time in the body the app's server clock serves, divided by 1000 and rounded down.
  const currentTime = body.time ?? Math.floor(getServerTime() / 1000)
  const courses = rowsOf(body.data.courses)
  const courseWillBeginList = courses.filter(({ discountStartTime = 0 }) => currentTime < discountStartTime)
  // At 200, a discount from 100 to 200 is in neither list. A missing end counts as 0, so such a
  // course is not shown as running.
  const courseInProgressList = courses.filter(
    ({ discountStartTime = 0, discountEndTime = 0 }) =>
      discountStartTime <= currentTime && currentTime < discountEndTime,
  )
  yield* put(Actions.benefit.setCourseDiscount({ courseInProgressList, courseWillBeginList, currentTime }))
}

export function* benefitFlow() {
  yield* latest(Actions.benefit.fetchFree, fetchFree, { failed: Actions.benefit.setFree })
  yield* latest(Actions.benefit.fetchCourseDiscount, fetchCourseDiscount, { failed: Actions.benefit.setCourseDiscount })
}
