/*
 * Fetches the three personal lists of eavesdropped questions, followed advisers and coupons, and
 * passes each page to the my state together with its page number and refresh flags. Merging pages
 * is left to the setters. Two of the workers also feed shared state: question rows go through
 * keepQuestions, and followed advisers are marked in followObject.
 */
import { put } from 'typed-redux-saga'
import { mainApi } from '@/api/client'
import { groupOf, type CouponRequest, type EavesdropRequest, type FollowRequest } from '@/slices/my'
import { Actions } from '@/store/actions'
import { rowsOf } from '@/store/merge'
import { keepQuestions } from './question'
import { latest, load, personal } from './workers'

/**
 * The three flags are taken out so that they are not sent as parameters; the two refresh flags go
 * to the setter instead.
 */
function* fetchMyEavesdrop({ showLoading, refresh, softRefresh, ...params }: EavesdropRequest) {
  const data = yield* load(mainApi.quota.get_my_eavesdrop, { params, showLoading })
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
  const data = yield* load(mainApi.follow.my_follow, { params, showLoading })
  // Builds one single-key object per adviser, such as { 7: { uid: 7, isFollow: true } } for uid 7.
  // An answer without masters gives an empty array, and the follow marks are then left alone.
  const follows = rowsOf(data.masters).map(({ uid }) => ({ [uid]: { uid, isFollow: true } }))
  if (follows.length > 0) yield* put(Actions.followObject.setMasterFollow(follows))
  yield* put(Actions.my.setMyFollow({ data, pageNo: params.page, refresh, softRefresh }))
}

function* fetchMyCoupon({ showLoading, refresh, softRefresh, ...params }: CouponRequest) {
  const data = yield* load(mainApi.coupon.get_user_coupon, { params, showLoading })
  yield* put(Actions.my.setMyCoupon({ data, state: params.state, pageNo: params.pageNum, refresh, softRefresh }))
}

export function* myFlow() {
  yield* latest(Actions.my.fetchMyEavesdrop, personal(fetchMyEavesdrop), { failed: Actions.my.setMyEavesdrop })
  yield* latest(Actions.my.fetchMyFollow, personal(fetchMyFollow), { failed: Actions.my.setMyFollow })
  // Keyed by coupon group, since each group pages separately; the other two lists have a single
  // sequence of pages each.
  yield* latest(Actions.my.fetchMyCoupon, personal(fetchMyCoupon), { per: groupOf, failed: Actions.my.setMyCoupon })
}
