/*
 * Loads the details of a share, of one visit to it and of a visitor, and merges them into one
 * slice under the share id, the visit key or the union id. The paging state is written together
 * with the data, and a failure goes to the entry that a success would have filled. Remarks found
 * in responses, and remarks the user edits, end up in a single map by union id, so a change shows
 * wherever that visitor is listed.
 */
import { put } from 'typed-redux-saga'
import { mainApi, submitApiSaga } from '@/api/client'
import {
  forwardRef,
  shareRef,
  viewRef,
  visitKey,
  visitorRef,
  type RemarkChange,
  type ShareRequest,
  type TrackRequest,
  type VisitorRequest,
  type VisitorRows,
  type VisitRequest,
} from '@/slices/ifaDetail'
import { fetchSucceeded } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { failed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { latest, load, personal } from './workers'

const { setShareDetail, setTrackList, setRemarkList } = Actions.ifaDetail

/**
 * These four rebuild the entry's address from the request alone, since a failed load has no
 * response to take an id from.
 */
const shareFailed = (request: ShareRequest) => setShareDetail(failed(shareRef(request)))
const visitorFailed = (request: VisitorRequest) => setShareDetail(failed(visitorRef(request)))
const viewFailed = (request: VisitRequest) => setShareDetail(failed(viewRef(request)))
const forwardFailed = (request: VisitRequest) => setShareDetail(failed(forwardRef(request)))

function* saveRemarkList(rows: VisitorRows) {
  // Rows without a visitor yield no pair. When a visitor occurs twice, the remark of the later row
  // wins.
  const remarks = rowsOf(rows).flatMap(({ visitor }) => (visitor ? [[visitor.unionId, visitor.remark] as const] : []))
  yield* put(setRemarkList({ remarkList: Object.fromEntries(remarks) }))
}

function* fetchShareDetail(request: ShareRequest) {
  const { shareId, sort, showLoading } = request
  const shareDetail = yield* load(mainApi.ifa.share_detail, { params: { shareId, sort }, showLoading })
  // Remarks go in first, so they are already there when the list of visitors appears.
  yield* saveRemarkList(shareDetail.visitors)
  yield* put(setShareDetail({ [shareId]: { shareDetail, shareDetailPaging: fetchSucceeded } }))
}

function* fetchViewDetail(request: VisitRequest) {
  const { unionId, openId, shareId, contentType, showLoading } = request
  // One object serves as the query and as the source of the key, so the two can't drift apart.
  const params = { unionId, openId, shareId, contentType }
  const viewDetail = yield* load(mainApi.ifa.view_detail, { params, showLoading })
  yield* put(setShareDetail({ [visitKey(params)]: { viewDetail, viewDetailPaging: fetchSucceeded } }))
}

function* fetchForwardDetail(request: VisitRequest) {
  const { unionId, openId, shareId, showLoading } = request
  const params = { unionId, openId, shareId }
  const forwardDetail = yield* load(mainApi.ifa.forward_detail, { params, showLoading })
  const details = { forwardDetail, forwardDetailFetched: true, forwardDetailPaging: fetchSucceeded }
  // Views of the same visit live in this entry too, under other field names, so the setter has to
  // merge and not replace.
  yield* put(setShareDetail({ [visitKey(params)]: details }))
}

function* fetchVisitorDetail(request: VisitorRequest) {
  const { unionId, openId, showLoading } = request
  const visitorDetail = yield* load(mainApi.ifa.visitor_detail, { params: { unionId, openId }, showLoading })
  yield* put(setShareDetail({ [unionId]: { visitorDetail, visitorDetailPaging: fetchSucceeded } }))
  // The single visitor is wrapped as a list of one; without a visitor, the missing value is passed
  // on as it is.
  yield* saveRemarkList(visitorDetail.visitor && [visitorDetail.visitor])
}

function* fetchTrackList({ unionId, showLoading }: TrackRequest) {
  const track = yield* load(mainApi.ifa.visitor_track_list, { params: { unionId }, showLoading })
  // The flags are spread last, so they win over fields of the same name in the response.
  yield* put(setTrackList({ trackList: { [unionId]: { ...track, ...fetchSucceeded } } }))
}

function* updateVisitorRemark({ unionId, remark, showLoading = true }: RemarkChange) {
  const params = { unionId, remark }
  const isSaved = yield* submitApiSaga(mainApi.ifa.update_visitor_remark, { params, showLoading })
  // The new remark is stored only once the back end has accepted it, so a failed save leaves the
  // old one visible.
  if (isSaved) yield* put(setRemarkList({ remarkList: { [unionId]: remark } }))
}

export function* ifaDetailFlow() {
  yield* latest(Actions.ifaDetail.saveRemarkList, saveRemarkList)
  yield* latest(Actions.ifaDetail.fetchShareDetail, personal(fetchShareDetail), { per: 'shareId', failed: shareFailed })
  // The key function that names the entry also separates the requests, so loading one visit
  // doesn't cancel another.
  yield* latest(Actions.ifaDetail.fetchViewDetail, personal(fetchViewDetail), { per: visitKey, failed: viewFailed })
  yield* latest(Actions.ifaDetail.fetchForwardDetail, personal(fetchForwardDetail), {
    per: visitKey,
    failed: forwardFailed,
  })
  yield* latest(Actions.ifaDetail.fetchVisitorDetail, personal(fetchVisitorDetail), {
    per: 'unionId',
    failed: visitorFailed,
  })
  yield* latest(Actions.ifaDetail.fetchTrackList, personal(fetchTrackList), { per: 'unionId', failed: setTrackList })
  yield* latest(Actions.ifaDetail.updateVisitorRemark, personal(updateVisitorRemark))
}
