/*
 * Loads community posts, deletes them and binds a tag, then stores what the server answered. Posts
 * take two paths: whole into a list or the detail, and as a few counters into a shared record per
 * post, which a like can update without touching the lists. Some workers also report to a callback
 * from the request, and whether it runs before or after the store changes differs between them.
 */
import { put } from 'typed-redux-saga'
import type { CommunityPost } from '@/api/answers/community'
import { callApiSaga, execApiSaga, mainApi, submitApiSaga } from '@/api/client'
import { refusalOf } from '@/api/refusal'
import type {
  BindingRequest,
  BindRequest,
  DeleteRequest,
  DetailRequest,
  ListRequest,
  TagsRequest,
} from '@/slices/community'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { keyBy } from '@/store/slice'
import { latest, load, personal } from './workers'

/**
 * Only builds the action; the caller has to put it. Just these four fields are copied, so the rest
 * of a post lives in the lists and the detail.
 */
function setCounters(posts: readonly CommunityPost[]) {
  const counters = posts.map(({ communityId, likeCount, commentCount, isLike }) => ({
    communityId,
    likeCount,
    commentCount,
    isLike,
  }))
  return Actions.community.setCommentObject({ commentType: 'COMMUNITY', objs: keyBy(counters, 'communityId') })
}

function* fetchCommunityList({ lastId, pageSize, showLoading, callBack }: ListRequest) {
  const params = { lastId, pageSize }
  const data = yield* load(mainApi.comment.app_community_list, { params, showLoading })
  // Runs before the page is stored, so a callback that reads the store still sees the old list.
  callBack?.(data)
  // lastId comes after the spread so that it is the cursor that was sent, undefined for a first
  // page, whatever the answer holds.
  yield* put(Actions.community.setCommunityList({ ...data, lastId }))
  const posts = rowsOf(data.list)
  if (posts.length > 0) yield* put(setCounters(posts))
}

function* fetchMycommunityList({ lastId, pageSize, showLoading, callBack }: ListRequest) {
  const params = { lastId, pageSize }
  const data = yield* load(mainApi.comment.my_community_list, { params, showLoading })
  callBack?.(data)
  yield* put(Actions.community.setMycommunityList({ ...data, lastId }))
  yield* put(setCounters(rowsOf(data.list)))
}

/**
 * Without the callback and the loading flag, the remaining params serve as the request, the
 * callback's argument and the payload of both removals.
 */
function* fetchCommunityDel({ callBack, showLoading, ...params }: DeleteRequest) {
  const isDeleted = yield* submitApiSaga(mainApi.comment.app_community_del, { params, showLoading })
  if (!isDeleted) return
  callBack?.(params)
  // The same post can be in both lists, so it is removed from each.
  yield* put(Actions.community.delCommunityId(params))
  yield* put(Actions.community.delMycommunityId(params))
}

/**
 * The default lets the action be dispatched without a payload.
 */
function* fetchHasTag({ callBack }: BindingRequest = {}) {
  const data = yield* load(mainApi.comment.community_has_tag)
  yield* put(Actions.community.setHasTag(data))
  callBack?.(data)
}

function* fetchCommunityTags({ callBack }: TagsRequest = {}) {
  // The tags go to the callback alone; without data it is not called.
  const data = yield* execApiSaga(mainApi.comment.get_community_tags)
  if (data) callBack?.(data)
}

function* fetchTagBind({ tagId, tagName, callBack }: BindRequest) {
  const isBound = yield* submitApiSaga(mainApi.comment.community_tag_bind, { params: { tagId } })
  if (!isBound) return
  // Built from the request, so the bound tag is in the store without asking for it again.
  yield* put(Actions.community.setHasTag({ has: true, tag: { tagId, tagName } }))
  callBack?.()
}

function* fetchCommunityDetail({ communityId, showLoading, onFailure }: DetailRequest) {
  const result = yield* callApiSaga(mainApi.comment.app_community_detail, { params: { communityId }, showLoading })
  // A post counts as found only if the code is 0 and a detail is present; an answer with code 0
  // but no detail fails too.
  const post = result.data?.code === 0 ? result.data.data?.detail : undefined
  if (!post) {
    // The screen gets the reason first, because the throw ends the worker.
    onFailure?.({ refusal: refusalOf(result) })
    throw requestFailed
  }
  yield* put(Actions.community.setCommunityDetail({ [communityId]: post }))
  yield* put(setCounters([post]))
}

export function* communityFlow() {
  const { community } = Actions
  yield* latest(community.fetchCommunityList, personal(fetchCommunityList), { failed: community.setCommunityList })
  yield* latest(community.fetchMycommunityList, personal(fetchMycommunityList), {
    failed: community.setMycommunityList,
  })
  // Keyed by post, so deleting one post does not displace the deletion of another.
  yield* latest(community.fetchCommunityDel, fetchCommunityDel, { per: 'communityId' })
  yield* latest(community.fetchHasTag, personal(fetchHasTag), { failed: community.setHasTag })
  yield* latest(community.fetchCommunityTags, fetchCommunityTags)
  yield* latest(community.fetchTagBind, personal(fetchTagBind))
  yield* latest(community.fetchCommunityDetail, personal(fetchCommunityDetail), {
    failed: community.setCommunityDetail,
  })
}
