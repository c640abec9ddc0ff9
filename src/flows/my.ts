import { put } from 'typed-redux-saga'
import { execApiSaga, mainApi } from '@/api/client'
import { groupOf, type CouponRequest, type EavesdropRequest, type FollowRequest } from '@/slices/my'
import { Actions } from '@/store/actions'
import { failed, requestFailed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { keepQuestions } from './question'
import { latest, personal } from './workers'

function* fetchMyEavesdrop({ showLoading, refresh, softRefresh, ...params }: EavesdropRequest) {
  const data = yield* execApiSaga(mainApi.quota.get_my_eavesdrop, { params, showLoading })
  if (!data) return yield* put(Actions.my.setMyEavesdrop(requestFailed))
  const getFrontList = yield* keepQuestions(data.getFrontList)
  yield* put(
    Actions.my.setMyEavesdrop({
      data: { getFrontList, total: data.total },
      pageNo: params.pageNo,
      refresh,
      softRefresh,
    }),
  )
}

function* fetchMyFollow({ showLoading, refresh, softRefresh, ...params }: FollowRequest) {
  const data = yield* execApiSaga(mainApi.follow.my_follow, { params, showLoading })
  if (!data) return yield* put(Actions.my.setMyFollow(requestFailed))
  const follows = rowsOf(data.masters).map(({ uid }) => ({ [uid]: { uid, isFollow: true } }))
  if (follows.length > 0) yield* put(Actions.followObject.setMasterFollow(follows))
  yield* put(Actions.my.setMyFollow({ data, pageNo: params.page, refresh, softRefresh }))
}

function* fetchMyCoupon({ showLoading, refresh, softRefresh, ...params }: CouponRequest) {
  const data = yield* execApiSaga(mainApi.coupon.get_user_coupon, { params, showLoading })
  if (!data) return yield* put(Actions.my.setMyCoupon(failed(params)))
  yield* put(Actions.my.setMyCoupon({ data, state: params.state, pageNo: params.pageNum, refresh, softRefresh }))
}

export function* myFlow() {
  yield* latest(Actions.my.fetchMyEavesdrop, personal(fetchMyEavesdrop), { failed: Actions.my.setMyEavesdrop })
  yield* latest(Actions.my.fetchMyFollow, personal(fetchMyFollow), { failed: Actions.my.setMyFollow })
  yield* latest(Actions.my.fetchMyCoupon, personal(fetchMyCoupon), { per: groupOf, failed: Actions.my.setMyCoupon })
}
