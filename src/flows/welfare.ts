import { put } from 'typed-redux-saga'
import { callApiSaga, getServerTime, mainApi } from '@/api/client'
import { SIGN_IN_NEEDED } from '@/api/refusal'
import type { LoadFlags } from '@/slices/paging'
import type { RecordsRequest } from '@/slices/welfare'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { keepQuestions } from './question'
import { latest, load, personal } from './workers'

function* fetchWelfare({ showLoading }: LoadFlags) {
  const data = yield* load(mainApi.act.lucky_draw_page, { showLoading })
  yield* put(Actions.welfare.setWelfare(data))
  return true
}

function* fetchMyRecords(request: RecordsRequest) {
  const { pageNo, showLoading } = request
  const { data: body } = yield* callApiSaga(mainApi.act.user_winning_records, { params: { pageNo }, showLoading })
  // A guest has no records, which is not an error.
  const isGuest = body?.code === SIGN_IN_NEEDED
  if (body?.code !== 0 && !isGuest) throw requestFailed
  yield* put(Actions.welfare.setMyRecords({ ...request, isLogin: !isGuest, userRecords: body.data?.userRecords }))
}

function* fetchFree({ showLoading }: LoadFlags) {
  const data = yield* load(mainApi.recommend.time_limit_free, { showLoading })
  const quotas = yield* keepQuestions(data.quotas)
  yield* put(Actions.benefit.setFree({ ...data, courses: rowsOf(data.courses), quotas }))
}

function* fetchCourseDiscount({ showLoading }: LoadFlags) {
  const { data: body } = yield* callApiSaga(mainApi.recommend.time_limit_discount, { showLoading })
  if (!body?.data) throw requestFailed

  const currentTime = body.time ?? Math.floor(getServerTime() / 1000)
  const courses = rowsOf(body.data.courses)
  const courseWillBeginList = courses.filter(({ discountStartTime = 0 }) => currentTime < discountStartTime)
  const courseInProgressList = courses.filter(
    ({ discountStartTime = 0, discountEndTime = 0 }) =>
      discountStartTime <= currentTime && currentTime < discountEndTime,
  )
  yield* put(Actions.benefit.setCourseDiscount({ courseInProgressList, courseWillBeginList, currentTime }))
}

export function* welfareFlow() {
  yield* latest(Actions.welfare.fetchWelfare, fetchWelfare, { failed: Actions.welfare.setWelfare })
  yield* latest(Actions.welfare.fetchMyRecords, personal(fetchMyRecords), { failed: Actions.welfare.setMyRecords })
  yield* latest(Actions.benefit.fetchFree, fetchFree, { failed: Actions.benefit.setFree })
  yield* latest(Actions.benefit.fetchCourseDiscount, fetchCourseDiscount, { failed: Actions.benefit.setCourseDiscount })
}
