/*
 * Loads adviser and institution records, timeline pages and question pages, and sends follow and
 * unfollow requests. One response feeds several slices: like and comment counts go to the article
 * and comment slices, the follow state to followObject, and the record or page itself to
 * masterObj. Advisers and institutions share the same record and follow slices, keyed by one id.
 * The flow at the end ties each worker to its action, while the adviser loader is also exported
 * for direct use.
 */
import { put } from 'typed-redux-saga'
import type { CircleItem } from '@/api/answers/adviser'
import type { Id } from '@/api/answers/common'
import { mainApi, submitApiSaga } from '@/api/client'
import { Toast } from '@/overlays/Toast'
import type { CircleRequest, DetailRequest, QuestionsRequest } from '@/slices/adviser'
import { addToCount } from '@/slices/counts'
import { Actions } from '@/store/actions'
import { rowsOf } from '@/store/merge'
import { keyBy } from '@/store/slice'
import { keepQuestions } from './question'
import { loadRecord } from './records'
import { latest, load, personal, read } from './workers'

const { setMasterCircle, setMasterDetail, setMasterQaList } = Actions.masterObj
const { setMasterFollow } = Actions.followObject

const countersOf = ({ likeCount, commentCount, isLike }: CircleItem) => ({ likeCount, commentCount, isLike })

/** Stores the timeline's like and comment counts in the shared slices, which the other screens read too. */
function* keepCounters(circle: readonly CircleItem[] | undefined) {
  // Each article becomes its own one-entry object, with momentId serving as the article id: an
  // item with momentId 12 gives { 12: { articleId: 12, likeCount, commentCount, isLike } }. The
  // rest of the timeline item stays out of the shared slice.
  const articles = rowsOf(circle)
    .filter((item) => item.type === 'ARTICLE')
    .map((item) => ({ [item.momentId]: { articleId: item.momentId, ...countersOf(item) } }))
  if (articles.length > 0) yield* put(Actions.article.setArticleObject(articles))

  // Opinions are identified by commentId, not by the momentId used for articles, and go out as one
  // keyed object rather than a list of objects.
  const opinions = rowsOf(circle)
    .filter((item) => item.type === 'OPINION')
    .map((item) => ({ commentId: item.commentId, ...countersOf(item) }))
  if (opinions.length > 0)
    yield* put(Actions.comment.setCommentObject({ commentType: 'TOPIC', objs: keyBy(opinions, 'commentId') }))
}

/**
 * Destructures the result without a check, so it relies on loadRecord to hand back a record or to
 * end the worker. It returns true only after every slice has been written.
 */
export function* loadAdviser(request: DetailRequest & { uid: Id }) {
  const { uid, detailFrom, showLoading, showToast = true, onRefused } = request
  const call = { params: { uid, detailFrom }, showLoading, showToast }
  const data = yield* loadRecord(mainApi.master.detail, call, onRefused)

  const { quota, masterCircle, profile, isFollow = false } = data
  yield* keepQuestions(quota?.getFrontList)
  yield* keepCounters(masterCircle)
  // Without a profile there is no fan count to trust, so the stored follow entry is left alone
  // rather than reset to 0.
  if (profile) yield* put(setMasterFollow({ [uid]: { uid, isFollow, fansCount: profile.fansCount ?? 0 } }))
  // The uid follows the spread, so the requested id replaces any in the response. It is made a
  // string because the request may carry a number.
  yield* put(setMasterDetail({ masterList: [{ ...data, uid: String(uid) }], isDetail: true }))
  return true
}

/**
 * An institution's follow state and fan count sit at the top level of the response, not under a
 * profile.
 */
function* loadInstitution({ instituteId, showLoading, onRefused }: DetailRequest) {
  const data = yield* loadRecord(mainApi.institute.detail, { params: { instituteId }, showLoading }, onRefused)

  const uid = String(instituteId)
  const { isFollow = false, fansCount = 0 } = data
  yield* put(setMasterDetail({ masterList: [{ ...data, uid }], isDetail: true }))
  yield* put(setMasterFollow({ [uid]: { uid, isFollow, fansCount } }))
  return true
}

/**
 * A uid wins when both ids are given. The delegation covers the whole conditional, so whichever
 * generator is chosen runs to its end and its result is returned.
 */
function* fetchMasterDetail({ uid, ...request }: DetailRequest) {
  return yield* uid ? loadAdviser({ uid, ...request }) : loadInstitution(request)
}

/**
 * The page size is not sent to the server; it only travels on to the reducer along with the page.
 */
function* fetchMasterCircle({ uid, pageNo, pageSize, lastTime }: CircleRequest) {
  const data = yield* load(mainApi.master.get_circle, { params: { pageNo, uid, lastTime }, showLoading: false })
  yield* keepCounters(data.masterCircle)
  yield* put(setMasterCircle({ circleList: data.masterCircle, pageNo, pageSize, uid }))
}

function* fetchMasterQaList(request: QuestionsRequest) {
  const { uid, pageNo, pageSize, showLoading } = request
  const params = { pageNo, pageSize, masterId: uid, isHot: false }
  const data = yield* load(mainApi.quota.get_front_list, { params, showLoading })
  yield* keepQuestions(data.getFrontList)
  // The whole request is passed on, so the reducer also sees the paging flags the screen asked
  // with.
  yield* put(setMasterQaList({ ...request, qaList: data.getFrontList }))
}

function* setFollowing(uidList: readonly Id[], isFollow: boolean) {
  // All counts come from this one snapshot, taken before the put. An id listed twice would
  // therefore be computed twice from the same count and move by one, not two.
  const stored = yield* read((state) => state.followObject)
  const fansOf = (uid: Id) => addToCount(stored[uid]?.fansCount, isFollow ? 1 : -1)
  yield* put(setMasterFollow(uidList.map((uid) => ({ [uid]: { uid, isFollow, fansCount: fansOf(uid) } }))))
}

function* masterFollow(uidList: readonly Id[]) {
  const isFollowed = yield* submitApiSaga(mainApi.follow.follow, { params: { uidList }, showLoading: false })
  if (!isFollowed) return
  yield* setFollowing(uidList, true)
  Toast.show({ message: '关注成功' })
}

function* masterUnFollow(uidList: readonly Id[]) {
  const isUnfollowed = yield* submitApiSaga(mainApi.follow.un_follow, { params: { uidList } })
  if (!isUnfollowed) return
  yield* setFollowing(uidList, false)
}

export function* adviserFlow() {
  yield* latest(Actions.masterObj.fetchMasterDetail, fetchMasterDetail, {
    // An article asks for its reader's own card while the reader may be opening the author's.
    per: ({ uid, instituteId }) => uid ?? instituteId,
    failed: setMasterDetail,
  })
  yield* latest(Actions.masterObj.fetchMasterCircle, fetchMasterCircle, { per: 'uid', failed: setMasterCircle })
  yield* latest(Actions.masterObj.fetchMasterQaList, fetchMasterQaList, { per: 'uid', failed: setMasterQaList })
  yield* latest(Actions.followObject.masterFollow, personal(masterFollow))
  yield* latest(Actions.followObject.masterUnFollow, personal(masterUnFollow))
}
