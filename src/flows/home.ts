/*
 * Loads the home page and its two feeds. The recommendation feed is paged by a cursor from the
 * server, the following feed by page number. Questions, articles, comments and recommended people
 * are also copied into shared records, and this is done before the page itself is stored. Requests
 * carry flags such as refresh on to the reducers, which decide what becomes of the old list.
 */
import { put } from 'typed-redux-saga'
import type { Moment } from '@/api/answers/home'
import { mainApi } from '@/api/client'
import { ECommentTypeData, ELikeType } from '@/slices/commentKinds'
import type { FeedRequest, SpaceRequest } from '@/slices/home'
import { Actions } from '@/store/actions'
import { isEmpty, rowsOf } from '@/store/merge'
import { keyBy } from '@/store/slice'
import { keepQuestions } from './question'
import { latest, load, personal } from './workers'

function* fetchHomeList({ pageNo, pageSize, requestParameter, refresh, showLoading, showToast = true }: FeedRequest) {
  const params = { pageNo, pageSize, requestParameter }
  const data = yield* load(mainApi.recommend.we_share, { params, showLoading, showToast })

  // The next cursor is taken from the answer, not counted up from the request; the following
  // request has to send it back as it is.
  const next = { pageNo: data.pageNo, requestParameter: data.requestParameter, hasMore: data.hasNext }
  yield* put(Actions.home.setHomeList({ homeA: { homeList: data.list, ...next, pageSize, refresh, showLoading } }))
}

function* fetchHomeA() {
  const data = yield* load(mainApi.recommend.home_for_agent, { showLoading: false })
  yield* put(Actions.home.setHomeData({ homeA: { refreshing: false, ...data } }))
}

function* fetchHomeV2({ refreshing }: { refreshing?: boolean }) {
  // A refresh has its own flag in the store, so the loading display is asked for only when this is
  // not a refresh.
  const data = yield* load(mainApi.recommend.home, { showLoading: !refreshing })

  const quotaList = rowsOf(data.subjects)
    .flatMap(({ items }) => rowsOf(items))
    .flatMap(({ key, quota }) => (key === 'quota' && quota ? quota : []))
  yield* keepQuestions(quotaList)
  yield* put(Actions.home.setHomeData({ refreshing: false, ...data }))
}

const articleOf = ({ momentId, likeCount, commentCount, isLike }: Moment) => ({
  articleId: momentId,
  likeCount,
  commentCount,
  isLike,
})

/**
 * Renames a moment's counters to the fields of a question's record, so that both write to the same
 * place.
 */
const questionOf = ({ momentId, eavesdropCount, hasEavesdrop }: Moment) => ({
  quotaId: momentId,
  eavesdropNum: eavesdropCount,
  canEavesdrop: hasEavesdrop,
})

/**
 * For a comment on a topic the moment's id is the comment's own id, and extendId says what it
 * belongs to. Its comments are counted as replies.
 */
const commentOf = ({ momentId, extendId, likeCount, commentCount, isLike }: Moment) => ({
  commentId: momentId,
  commentType: ECommentTypeData.topic,
  outerId: extendId,
  replyCount: commentCount,
  likeType: ELikeType.topic,
  likeCount,
  isLike,
})

/** A moment shows the counters of the shared records, so that a like or a payment anywhere else shows here too. */
function* shareCounters(moments: readonly Moment[]) {
  const ofType = (type: Moment['type']) => moments.filter((moment) => moment.type === type)

  const articles = keyBy(ofType('ARTICLE').map(articleOf), 'articleId')
  // Without articles in the page there is nothing to store, so no action is dispatched.
  if (!isEmpty(articles)) yield* put(Actions.article.setArticleObject(articles))

  yield* keepQuestions(ofType('QUOTA').map(questionOf))

  const comments = keyBy(ofType('COMMENT_TOPIC').map(commentOf), 'commentId')
  if (!isEmpty(comments)) {
    yield* put(Actions.comment.setCommentObject({ commentType: ECommentTypeData.topic, objs: comments }))
  }
}

function* fetchSpace({ page, showLoading, showToast = true, refresh, softRefresh }: SpaceRequest) {
  const data = yield* load(mainApi.follow.space, { params: { page }, showLoading, showToast })

  // Runs before setSpace, so that the records are in place when the moments appear.
  yield* shareCounters(rowsOf(data.moments))
  // The recommended are taken to be people not yet followed: isFollow is set to false here and
  // replaces an earlier true.
  const strangers = rowsOf(data.recommends).map(({ uid, fansCount }) => ({ uid, isFollow: false, fansCount }))
  if (strangers.length > 0) yield* put(Actions.followObject.setMasterFollow(keyBy(strangers, 'uid')))
  yield* put(Actions.home.setSpace({ data, page, refresh, softRefresh }))
}

function* fetchFirstRecommend() {
  const data = yield* load(mainApi.follow.first_recommend)
  yield* put(Actions.home.setFirstRecommend(data.recommends))
}

export function* homeFlow() {
  yield* latest(Actions.home.fetchHomeList, fetchHomeList, { failed: Actions.home.setHomeList })
  yield* latest(Actions.home.fetchHomeA, fetchHomeA, { failed: Actions.home.setHomeData })
  yield* latest(Actions.home.fetchHomeV2, fetchHomeV2, { failed: Actions.home.setHomeData })
  // What a person follows depends on the account, so this feed and the first recommendations are
  // personal, unlike the three loads above.
  yield* latest(Actions.home.fetchSpace, personal(fetchSpace), { failed: Actions.home.setSpace })
  yield* latest(Actions.home.fetchFirstRecommend, personal(fetchFirstRecommend), {
    failed: Actions.home.setFirstRecommend,
  })
}
