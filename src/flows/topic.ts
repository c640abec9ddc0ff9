/*
 * Loads topics and their details and sends votes. Responses hold comments inside topics; these are
 * split up, so that comments go to the comment state and the topic keeps only their ids. Lists,
 * details and votes all write to the same stored topics, each with the fields it knows. A vote is
 * sent first and shown after its animation, so a refused one has nothing to take back.
 */
import { delay, put } from 'typed-redux-saga'
import type { Discussion } from '@/api/answers/topic'
import { callApiSaga, execApiSaga, mainApi, unseen } from '@/api/client'
import { toastFailure } from '@/api/feedback'
import { isKickedOut } from '@/api/refusal'
import { Toast } from '@/overlays/Toast'
import { normalizeComments } from '@/slices/comment'
import { addToCount } from '@/slices/counts'
import { PAGE_SIZE } from '@/slices/paging'
import type { DetailRequest, ListRequest, Vote } from '@/slices/topic'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { entry } from '@/store/slice'
import { closeIfOnTop } from './closeIfOnTop'
import { keepQuestions } from './question'
import { latest, read } from './workers'

const VOTING_CLOSED = 9034007
const TOPIC_GONE = 9034010

/** How long the vote bar moves before it may show the result. */
const VOTE_ANIMATION_MS = 1500

/**
 * Replaces the comments by their ids, in the same order. A missing list becomes an empty one.
 */
const commentIdsOf = ({ hottestComments, newestComments }: Discussion) => ({
  hottestComments: rowsOf(hottestComments).map(({ commentId }) => commentId),
  newestComments: rowsOf(newestComments).map(({ commentId }) => commentId),
})

/** Of two copies of a comment, the one among the newest wins. */
function setComments(discussions: readonly Discussion[]) {
  // All hottest comments go before all newest ones, across every topic given, and this order
  // decides which copy is kept. Gathering them topic by topic would let a hottest copy from a
  // later topic come after a newest one.
  const { comments, replies } = normalizeComments([
    ...discussions.flatMap(({ hottestComments }) => rowsOf(hottestComments)),
    ...discussions.flatMap(({ newestComments }) => rowsOf(newestComments)),
  ])
  return Actions.comment.setCommentObject({ commentType: 'TOPIC', objs: { ...comments, ...replies } })
}

/** Does not throw after a failure, because another worker calls it and goes on. */
function* fetchTopicList(request: ListRequest) {
  const { pageNo, pageSize, showLoading } = request
  const data = yield* execApiSaga(mainApi.topic.list, { params: { pageNo, pageSize }, showLoading })
  if (!data) return yield* put(Actions.topicList.setTopicList(requestFailed))

  const topics = rowsOf(data.topics).map((topic) => ({ ...topic, ...commentIdsOf(topic) }))
  // Comments go in first, then the topics that refer to them, then the list that refers to the
  // topics. In another order, a screen could find an id whose object is not stored yet.
  yield* put(setComments(rowsOf(data.topics)))
  yield* put(Actions.topicObj.setTopicDetail({ topics }))
  // The request is passed along because the page number and flags such as `needClear` tell the
  // state how to combine these topics with the old ones.
  yield* put(Actions.topicList.setTopicList({ ...request, topics }))
}

function* fetchTopicDetail({ topicId, showLoading }: DetailRequest) {
  const { data: body } = yield* callApiSaga(mainApi.topic.detail, {
    params: { topicId },
    showLoading,
    showToast: false,
  })
  // A topic that is gone is announced, its page is closed if it is on top, and the list is
  // reloaded to drop it. The code is not 0, so the next check then throws, which ends the loading
  // state of the detail as well.
  if (body?.code === TOPIC_GONE) {
    Toast.show({ message: '该话题已下架' })
    closeIfOnTop('TopicDetail', { topicId })
    yield* fetchTopicList({ pageNo: 1, pageSize: PAGE_SIZE, refresh: true, showLoading: false })
  }
  // A missing body, a refusal and an answer without a topic all count as failures. No toast is
  // shown for them, since the request turned it off.
  if (body?.code !== 0 || !body.data?.detail) throw requestFailed

  const { detail, hottestComments, newestComments, canComment, commentCount, quotaList, articles, courses } = body.data
  yield* keepQuestions(quotaList)
  const hottest = rowsOf(hottestComments).map((comment) => ({ ...comment, isHot: true }))
  yield* put(setComments([{ hottestComments: hottest, newestComments }]))
  const extras = { canComment, commentCount, quotaList, articles, courses, fetched: true }
  // The order of the spreads matters: the ids must replace any comment lists in `detail`, and the
  // values next to it in the body win over fields of the same name.
  yield* put(Actions.topicObj.setTopicDetail({ topics: [{ ...detail, ...commentIdsOf(body.data), ...extras }] }))
}

/** The stored shares with the user's choice, for a response without the new ones. */
function* markChoice({ topicId, optionId }: Vote) {
  // Called after the animation, so it starts from the options as they are stored by then. A topic
  // that is not stored gives an empty list.
  const topic = yield* read((state) => entry(state.topicObj, topicId))
  return { options: rowsOf(topic?.options).map((option) => ({ ...option, isSelected: option.id === optionId })) }
}

/** Returns whether the vote has counted. */
function* selected(vote: Vote) {
  const { topicId, optionId, partakeNum } = vote
  const { data: body } = yield* callApiSaga(mainApi.topic.vote, {
    params: { topicId, optionId },
    ...unseen,
    showLogin: true,
  })
  if (body?.code === VOTING_CLOSED) {
    // Only the id and the flag are given, so the rest of the stored topic stays as it is.
    yield* put(Actions.topicObj.setTopicDetail({ topics: [{ topicId, voteExpired: true }] }))
    return false
  }
  // This also catches a lost connection: without a body the code is undefined, which is not 0, and
  // the toast gets no message of its own. A user who was kicked out sees no toast from here.
  if (body?.code !== 0) {
    if (!isKickedOut(body?.code)) toastFailure(body?.message)
    return false
  }

  // Starts when the answer has arrived. Storing the result earlier would show it while the bar is
  // still moving.
  yield* delay(VOTE_ANIMATION_MS)
  const result = body.data ?? (yield* markChoice(vote))
  // The choice and the count come after the result and so win over its fields. The count is the
  // one the screen passed in, plus one: 40 becomes 41.
  const voted = { ...result, optionId, topicId, partakeNum: addToCount(partakeNum, 1) }
  yield* put(Actions.topicObj.setTopicDetail({ topics: [voted] }))
  return true
}

/**
 * Votes are kept apart by topic because each one waits for its animation: a vote on topic 2 within
 * that time would otherwise cancel the stored result of topic 1. `selected` needs no `failed`
 * action, since it handles a refused or lost vote itself.
 */
export function* topicFlow() {
  yield* latest(Actions.topicList.fetchTopicList, fetchTopicList, { failed: Actions.topicList.setTopicList })
  yield* latest(Actions.topicObj.fetchTopicDetail, fetchTopicDetail, { failed: Actions.topicObj.setTopicDetail })
  yield* latest(Actions.topicObj.selected, selected, { per: 'topicId' })
}
