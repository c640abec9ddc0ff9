/*
 * Loads comment lists, reply threads and a course's selected comments, and sends likes, putting
 * the outcome into the store. The flow at the end binds each action to its worker, with a key that
 * tells which requests concern the same thing. A list or thread request becomes a run of page
 * numbers, and each page is fetched, then split into ids for the list and records kept by comment
 * type. The stored list steers the run: its deleted count sets the first page, and what a page
 * leaves there decides whether the next is fetched.
 */
import { put } from 'typed-redux-saga'
import type { CommentRecord } from '@/api/answers/comment'
import type { Id } from '@/api/answers/common'
import { callApiSaga, mainApi, submitApiSaga } from '@/api/client'
import { refusalOf } from '@/api/refusal'
import {
  normalizeComments,
  type Comments,
  type ListRequest,
  type Target,
  type Thread,
  type ThreadRequest,
} from '@/slices/comment'
import {
  ECommentTypeData,
  ELikeType,
  getKey,
  type CommentKey,
  type CommentType,
  type LikeType,
} from '@/slices/commentKinds'
import { addToCount } from '@/slices/counts'
import { PAGE_SIZE, type PageRequest } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { failed, requestFailed } from '@/store/catalog'
import { latest, load, personal, read } from './workers'

/**
 * The type belongs in the key because ids are unique only within one type: TOPIC/101 and
 * LESSON/101 are different lists.
 */
const targetKey = ({ commentType, outerId }: Target) => `${commentType}/${outerId}`
const threadKey = ({ commentType, commentId }: Thread) => `${commentType}/${commentId}`

/**
 * An empty set dispatches no action, so callers can pass on whatever normalizing gave them.
 */
function* keep(commentType: CommentType, objs: Comments) {
  if (Object.keys(objs).length > 0) yield* put(Actions.comment.setCommentObject({ commentType, objs }))
}

/** The server's pages move up when rows are deleted, so first reload the pages onto which unseen rows have moved. */
function pagesToFetch({ pageNo, pageSize = PAGE_SIZE }: PageRequest, deletedCount = 0) {
  // With page 3 wanted, 10 rows a page and 12 deletions, ceil(12 / 10) = 2 gives first page 1, so
  // pages 1, 2 and 3 are fetched. With no deletions only page 3 is. The lower bound of 1 matters
  // when more pages' worth of rows are gone than precede the wanted one.
  const firstPageNo = Math.max(1, pageNo - Math.ceil(deletedCount / pageSize))
  return Array.from({ length: pageNo - firstPageNo + 1 }, (_, index) => firstPageNo + index)
}

function* fetchCommentList(request: ListRequest) {
  // A function, not a value, because the list must be read afresh after every stored page. The
  // deleted count is taken once, before the loop, so the run of pages stays fixed while the store
  // changes.
  const readList = () => read((state) => state.comment[getKey(request.commentType)]?.[request.outerId])
  const stored = yield* readList()
  for (const pageNo of pagesToFetch(request, stored?.deletedCount)) {
    yield* fetchCommentPage({ ...request, pageNo })
    const list = yield* readList()
    if (!list?.hasMore) return
  }
}

function* fetchReplyCommentList(request: ThreadRequest) {
  const readList = () => read((state) => state.replyComment[getKey(request.commentType)]?.[request.commentId])
  const stored = yield* readList()
  for (const pageNo of pagesToFetch(request, stored?.deletedCount)) {
    yield* fetchReplyPage({ ...request, pageNo })
    const list = yield* readList()
    // A refused reply page does not throw; it puts a failed list and returns. The error mark
    // therefore has to be checked here, or the loop would go on to the next page.
    if (list?.isError || !list?.hasMore) return
  }
}

/**
 * The flags are split off so that they are not sent as request parameters. The two refresh flags
 * travel on with the page into the store.
 */
function* fetchCommentPage({ showLoading, refresh, softRefresh, isLoadMore, ...params }: ListRequest) {
  const { commentType, outerId, pageNo } = params
  const { data: body } = yield* callApiSaga(mainApi.comment.comment_list, { params, showLoading })
  // A missing body also fails this test. The throw leaves the loop in fetchCommentList too, so no
  // later page is requested.
  if (body?.code !== 0) throw requestFailed

  const { commentList, ...counts } = body.data ?? {}
  const { ids, comments, replies } = normalizeComments(commentList)
  const page = { ...counts, commentListKeys: ids, pageNo, refresh, softRefresh }
  yield* put(Actions.comment.setCommentList({ ...page, commentType, outerId }))
  yield* keep(commentType, comments)
  yield* keep(commentType, replies)
  // The answer for a topic's comments also says whether one may comment, which is copied to the
  // topic's own record. That record takes a numeric id, while outerId may be a string.
  if (commentType === ECommentTypeData.topic) {
    const topic = { topicId: Number(outerId), canComment: counts.canComment }
    yield* put(Actions.topicObj.setTopicDetail({ topics: [topic] }))
  }
}

/** Stores the comment that opens a thread, and its writer if that is an expert. */
function* keepThreadHead(commentType: CommentType, commentId: Id, { replyList, ...head }: CommentRecord) {
  // The head is stored without its replyList, since a thread holds its replies as ids.
  yield* keep(commentType, { [commentId]: head })
  const writer = head.userInfo
  // The anonymous name of the community must never be stored under a real uid.
  if (writer?.isMaster && commentType !== ECommentTypeData.community) {
    yield* put(Actions.followObject.setMasterFollow({ [writer.uid]: writer }))
  }
}

function* fetchReplyPage({ showLoading, refresh, softRefresh, ...params }: ThreadRequest) {
  const { commentType, commentId, pageNo } = params
  const result = yield* callApiSaga(mainApi.comment.reply_comment_list, { params, showLoading })
  if (result.data?.code !== 0) {
    // The server also refuses a thread whose comment has been deleted, so its old replies must not stay on screen.
    const isRefused = result.ok && pageNo === 1
    // Only a refused first page empties the thread. When page 2 fails, no empty list is put, just
    // the failure.
    if (isRefused) {
      const noReplies = { replyListKeys: [], pageNo, refresh, softRefresh }
      yield* put(Actions.comment.setReplyCommentList({ commentType, commentId, ...noReplies }))
    }
    // The && yields false when the page was not refused, and || turns that into undefined.
    const refusal = (isRefused && refusalOf(result)) || undefined
    return yield* put(Actions.comment.setReplyCommentList(failed({ commentType, commentId, refusal })))
  }

  const { commentInfo, replyList, total, authorUid } = result.data.data ?? {}
  // The head is optional in the answer, and is stored under the id that was asked for.
  if (commentInfo?.commentId) yield* keepThreadHead(commentType, commentId, commentInfo)
  const { ids, comments } = normalizeComments(replyList)
  yield* keep(commentType, comments)
  const page = { replyListKeys: ids, total, authorUid, pageNo, refresh, softRefresh }
  yield* put(Actions.comment.setReplyCommentList({ commentType, commentId, ...page }))
}

function* fetchCourseSelectionCommentList({ courseId, lessonId }: { courseId: Id; lessonId?: Id }) {
  const params = { courseId, lessonId }
  const data = yield* load(mainApi.comment.course_selection_comment_list, { params, showLoading: false })

  const { ids, comments, replies } = normalizeComments(data.commentList)
  // The ids belong to the course, but the records go among the lesson comments, where a like of
  // type lesson looks them up.
  yield* put(Actions.course.setCourseSelectionCommentList({ courseId, commentListKeys: ids }))
  yield* keep(ECommentTypeData.lesson, { ...comments, ...replies })
}

/** The comment type under which the liked comment is stored. */
const likedComments: { readonly [Type in LikeType]?: CommentKey } = {
  [ELikeType.articleComment]: 'article',
  [ELikeType.topic]: 'topic',
  [ELikeType.quotaComment]: 'quota',
  [ELikeType.lesson]: 'lesson',
  [ELikeType.morningPaperComment]: 'morningPaper',
  [ELikeType.marketReviewComment]: 'marketReview',
  [ELikeType.bedtimeClassComment]: 'bedtimeClass',
  [ELikeType.communityComment]: 'community',
}

/** A post and a comment may have the same id. */
const likeKey = ({ likeType, outerId }: Like) => `${likeType}/${outerId}`

/**
 * The shown count is used for community posts only; for the other kinds setLike reads the stored
 * count.
 */
interface Like {
  likeType: LikeType
  outerId: Id
  /** The count that the button showed. */
  type?: number
}

/**
 * Nothing changes in the store until the server has accepted, so a refused like needs no undoing.
 */
function* setLike({ likeType, outerId, type: shown }: Like, isLike: boolean) {
  const endpoint = isLike ? mainApi.comment.like_add : mainApi.comment.like_cancel
  const isSaved = yield* submitApiSaga(endpoint, { params: { likeType, outerId }, showLoading: false })
  if (!isSaved) return

  const id = Number(outerId)
  const after = (likeCount?: number) => ({ isLike, likeCount: addToCount(likeCount, isLike ? 1 : -1) })
  // Articles and community posts have no entry and are handled by their own branches. A like type
  // found in neither place is sent to the server but changes no record.
  const key = likedComments[likeType]
  if (likeType === ELikeType.article) {
    // Read after the server's answer, so that the step of 1 is applied to the count as it stands
    // now.
    const stored = yield* read((state) => state.articleObj[id])
    yield* put(Actions.article.setArticleObject({ [id]: { articleId: id, ...after(stored?.likeCount) } }))
  } else if (likeType === ELikeType.community) {
    // Starts from the count on the button: 5 shown and a like pass 5 and 1 to addToCount.
    const objs = { [id]: { communityId: id, ...after(shown) } }
    yield* put(Actions.community.setCommentObject({ commentType: ECommentTypeData.community, objs }))
  } else if (key) {
    const stored = yield* read((state) => state.commentObject[key]?.[id])
    yield* keep(ECommentTypeData[key], { [id]: { commentId: id, ...after(stored?.likeCount) } })
  }
}

/**
 * The setter that stores a fetched list also serves as its failure action, so a list's data and
 * its error end up in the same place.
 */
export function* commentFlow() {
  const { comment } = Actions
  yield* latest(comment.fetchCommentList, fetchCommentList, { per: targetKey, failed: comment.setCommentList })
  yield* latest(comment.fetchReplyCommentList, fetchReplyCommentList, {
    per: threadKey,
    failed: comment.setReplyCommentList,
  })
  yield* latest(comment.fetchCourseSelectionCommentList, fetchCourseSelectionCommentList, {
    per: 'courseId',
    failed: Actions.course.setCourseSelectionCommentList,
  })
  yield* latest(
    comment.likeAdd,
    personal((like: Like) => setLike(like, true)),
    { per: likeKey },
  )
  yield* latest(
    comment.likeCancel,
    personal((like: Like) => setLike(like, false)),
    { per: likeKey },
  )
}
