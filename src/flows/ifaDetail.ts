import { put } from 'typed-redux-saga'
import { execApiSaga, mainApi } from '@/api/client'
import {
  visitKey,
  type RemarkChange,
  type ShareRequest,
  type TrackRequest,
  type VisitorRequest,
  type VisitorRows,
  type VisitRequest,
} from '@/slices/ifaDetail'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { latest, personal } from './workers'

const { setShareDetail, setTrackList, setRemarkList } = Actions.ifaDetail

function* saveRemarkList(rows: VisitorRows) {
  const remarks = rowsOf(rows).flatMap(({ visitor }) => (visitor ? [[visitor.unionId, visitor.remark] as const] : []))
  yield* put(setRemarkList({ remarkList: Object.fromEntries(remarks) }))
}

function* fetchShareDetail({ shareId, sort, showLoading }: ShareRequest) {
  const shareDetail = yield* execApiSaga(mainApi.ifa.share_detail, { params: { shareId, sort }, showLoading })
  if (!shareDetail) return yield* put(setShareDetail(requestFailed))
  yield* saveRemarkList(shareDetail.visitors)
  yield* put(setShareDetail({ [shareId]: { shareDetail } }))
}

function* fetchViewDetail({ unionId, openId, shareId, contentType, showLoading }: VisitRequest) {
  const params = { unionId, openId, shareId, contentType }
  const viewDetail = yield* execApiSaga(mainApi.ifa.view_detail, { params, showLoading })
  if (!viewDetail) return yield* put(setShareDetail(requestFailed))
  yield* put(setShareDetail({ [visitKey(params)]: { viewDetail } }))
}

function* fetchForwardDetail({ unionId, openId, shareId, showLoading }: VisitRequest) {
  const params = { unionId, openId, shareId }
  const forwardDetail = yield* execApiSaga(mainApi.ifa.forward_detail, { params, showLoading })
  if (forwardDetail) yield* put(setShareDetail({ [visitKey(params)]: { forwardDetail, forwardDetailFetched: true } }))
}

function* fetchVisitorDetail({ unionId, openId, showLoading }: VisitorRequest) {
  const visitorDetail = yield* execApiSaga(mainApi.ifa.visitor_detail, { params: { unionId, openId }, showLoading })
  if (!visitorDetail) return yield* put(setShareDetail(requestFailed))
  yield* put(setShareDetail({ [unionId]: { visitorDetail } }))
  yield* saveRemarkList(visitorDetail.visitor && [visitorDetail.visitor])
}

function* fetchTrackList({ unionId, showLoading }: TrackRequest) {
  const track = yield* execApiSaga(mainApi.ifa.visitor_track_list, { params: { unionId }, showLoading })
  if (!track) return yield* put(setTrackList(requestFailed))
  yield* put(setTrackList({ trackList: { [unionId]: track } }))
}

function* updateVisitorRemark({ unionId, remark, showLoading = true }: RemarkChange) {
  const data = yield* execApiSaga(mainApi.ifa.update_visitor_remark, { params: { unionId, remark }, showLoading })
  if (data) yield* put(setRemarkList({ remarkList: { [unionId]: remark } }))
}

export function* ifaDetailFlow() {
  yield* latest(Actions.ifaDetail.saveRemarkList, saveRemarkList)
  yield* latest(Actions.ifaDetail.fetchShareDetail, personal(fetchShareDetail), { failed: setShareDetail })
  yield* latest(Actions.ifaDetail.fetchViewDetail, personal(fetchViewDetail), { failed: setShareDetail })
  yield* latest(Actions.ifaDetail.fetchForwardDetail, personal(fetchForwardDetail))
  yield* latest(Actions.ifaDetail.fetchVisitorDetail, personal(fetchVisitorDetail), { failed: setShareDetail })
  yield* latest(Actions.ifaDetail.fetchTrackList, personal(fetchTrackList), { failed: setTrackList })
  yield* latest(Actions.ifaDetail.updateVisitorRemark, personal(updateVisitorRemark))
}
