import type { CommentCounts, CommentRecord } from '@/api/answers/comment'
import type { Id } from '@/api/answers/common'
import { Actions } from '@/store/actions'
import { deepMerge, rowsOf, type Patch } from '@/store/merge'
import { keyBy, slice, type ById } from '@/store/slice'
import { getKey, type CommentKey, type CommentOrder, type CommentType } from './commentKinds'
import { addToCount } from './counts'
import {
  appendOnce,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  hasFewerRows,
  putFirst,
  replaceWith,
  withoutId,
  type PageRequest,
  type Paging,
} from './paging'
import { withoutReactions } from './userMarks'

/** A comment as it is stored: its replies are separate records, and it keeps their ids. */
export type StoredComment = Omit<CommentRecord, 'replyList'> & { readonly replyList?: readonly number[] }

/** The following feed and the likes know only the counters of a comment, so any member may be missing. */
export type Comments = ById<Partial<StoredComment>>

/** What is commented on. */
export interface Target {
  commentType: CommentType
  outerId: Id
}

/** A first-level comment, as the head of its replies. */
export interface Thread {
  commentType: CommentType
  commentId: Id
}

export interface Reply {
  commentType: CommentType
  parentCommentId: Id
  commentId: Id
}

interface Reload {
  refresh?: boolean
  /** The page replaces the list as in a refresh, without the spinner. */
  softRefresh?: boolean
}

type Request = PageRequest & Reload & { orderBy?: CommentOrder }

export type ListRequest = Target & Request
export type ListPage = Target & Reload & CommentCounts & { commentListKeys: readonly number[]; pageNo: number }

/** `stickCommentId` is a reply that the server is to put first. */
export type ThreadRequest = Thread & Request & { stickCommentId?: Id }
export type ThreadPage = Thread & Reload & ThreadCounts & { replyListKeys: readonly number[]; pageNo: number }

type ThreadCounts = Pick<CommentCounts, 'total' | 'authorUid'>

interface ShiftingPages extends Paging {
  /** The rows deleted since the last page arrived. The server's pages have moved up by as many. */
  readonly deletedCount?: number
}

export interface CommentList extends ShiftingPages, CommentCounts {
  readonly commentList?: readonly number[]
}

interface ReplyList extends ShiftingPages, ThreadCounts {
  readonly replyList?: readonly number[]
  /** The server's message, when it has refused the first page. */
  readonly refusal?: string
}

/** Records by the key of their kind, then by id. */
type ByKind<Row> = { readonly [Key in CommentKey]?: ById<Row> }

const recordOf = <Row>(state: ByKind<Row>, type: CommentType, id: Id) => state[getKey(type)]?.[id]

const withRecord = <Row>(state: ByKind<Row>, type: CommentType, id: Id, patch: NoInfer<Patch<Row>>) =>
  deepMerge(state, { [getKey(type)]: { [id]: patch } })

const idOf = ({ commentId }: CommentRecord) => commentId

const toStored = ({ replyList, ...record }: CommentRecord): StoredComment =>
  replyList ? { ...record, replyList: rowsOf(replyList).map(idOf) } : record

const byId = (records: readonly CommentRecord[]): Comments => keyBy(records.map(toStored), 'commentId')

/** Normalizes a list response into the ordered ids, the comments by id, and their first replies by id. */
export function normalizeComments(list: readonly CommentRecord[] | null | undefined) {
  const records = rowsOf(list)
  return {
    ids: records.map(idOf),
    comments: byId(records),
    replies: byId(records.flatMap(({ replyList }) => rowsOf(replyList))),
  }
}

const pageArrived = { ...fetchSucceeded, deletedCount: 0 }

const firstKinds = { article: {}, topic: {}, lesson: {}, microCourse: {} }
const kinds = { ...firstKinds, quota: {}, morningPaper: {}, marketReview: {}, bedtimeClass: {} }

/** Both lists: a refresh of either kind replaces, a further page adds each id once. There is more below `total`. */
export const comment = slice<ByKind<CommentList>>(kinds, (on) => [
  on(Actions.comment.fetchCommentList, (state, { commentType, outerId, ...request }) =>
    withRecord(state, commentType, outerId, fetchStarted(request)),
  ),
  on(Actions.comment.setCommentList, {
    next: (state, page) => {
      const { commentType, outerId, commentListKeys: ids, refresh, softRefresh, total, commentCount, ...others } = page
      const stored = recordOf(state, commentType, outerId)
      const isReload = refresh || softRefresh
      const commentList = isReload ? replaceWith(ids) : appendOnce(stored?.commentList, ids)
      const hasMore = hasFewerRows(commentList, total, ids)
      // The counts are set explicitly, so that a response without them clears the old ones.
      const list = { ...others, ...pageArrived, commentList, hasMore, total, commentCount }
      return withRecord(state, commentType, outerId, list)
    },
    throw: (state, { commentType, outerId }) => withRecord(state, commentType, outerId, fetchFailed),
  }),
  on(Actions.comment.commentListAdd, (state, { commentType, outerId, commentId }) => {
    const stored = recordOf(state, commentType, outerId)
    const commentList = putFirst(stored?.commentList, commentId)
    const total = addToCount(stored?.total, 1)
    return withRecord(state, commentType, outerId, { commentList, total })
  }),
  on(Actions.comment.commentListDelete, (state, { commentType, outerId, commentId }) => {
    const stored = recordOf(state, commentType, outerId)
    const commentList = withoutId(stored?.commentList, commentId)
    const total = addToCount(stored?.total, -1)
    const deletedCount = addToCount(stored?.deletedCount, 1)
    return withRecord(state, commentType, outerId, { commentList, total, deletedCount })
  }),
])

export const replyComment = slice<ByKind<ReplyList>>(firstKinds, (on) => [
  on(Actions.comment.fetchReplyCommentList, (state, { commentType, commentId, ...request }) =>
    withRecord(state, commentType, commentId, { ...fetchStarted(request), refusal: undefined }),
  ),
  on(Actions.comment.setReplyCommentList, {
    next: (state, page) => {
      const { commentType, commentId, replyListKeys: ids, refresh, softRefresh, total, authorUid, pageNo } = page
      const stored = recordOf(state, commentType, commentId)
      const isReload = refresh || softRefresh
      const replyList = isReload ? replaceWith(ids) : appendOnce(stored?.replyList, ids)
      const hasMore = hasFewerRows(replyList, total, ids)
      return withRecord(state, commentType, commentId, { ...pageArrived, replyList, hasMore, pageNo, total, authorUid })
    },
    throw: (state, { commentType, commentId, refusal }) =>
      withRecord(state, commentType, commentId, { ...fetchFailed, refusal }),
  }),
  on(Actions.comment.replyCommentListAdd, (state, { commentType, parentCommentId, commentId }) => {
    const stored = recordOf(state, commentType, parentCommentId)
    const replyList = putFirst(stored?.replyList, commentId)
    const total = addToCount(stored?.total, 1)
    return withRecord(state, commentType, parentCommentId, { replyList, total })
  }),
  on(Actions.comment.replyCommentListDelete, (state, { commentType, parentCommentId, commentId }) => {
    const stored = recordOf(state, commentType, parentCommentId)
    const replyList = withoutId(stored?.replyList, commentId)
    const total = addToCount(stored?.total, -1)
    const deletedCount = addToCount(stored?.deletedCount, 1)
    return withRecord(state, commentType, parentCommentId, { replyList, total, deletedCount })
  }),
])

type Records = ByKind<Partial<StoredComment>>

const keep = (state: Records, record: CommentRecord) =>
  withRecord(state, record.commentType, record.commentId, toStored(record))

/** A screen may report one reply both to its thread and to its parent: it counts once. */
function keepReply(state: Records, { commentType, commentId }: Thread, reply: CommentRecord) {
  const isNew = !recordOf(state, commentType, reply.commentId)
  const kept = withRecord(state, commentType, reply.commentId, toStored(reply))
  const parent = recordOf(kept, commentType, commentId)
  return withRecord(kept, commentType, commentId, { replyCount: addToCount(parent?.replyCount, isNew ? 1 : 0) })
}

export const commentObject = slice<Records>(kinds, (on) => [
  on(Actions.comment.setCommentObject, (state, { commentType, objs }) =>
    deepMerge(state, { [getKey(commentType)]: objs }),
  ),
  on(Actions.comment.commentListAdd, keep),
  on(Actions.comment.addTopicNewComment, keep),
  on(Actions.comment.commentReplyListAdd, (state, { commentType, commentId, replyData }) => {
    const kept = keepReply(state, { commentType, commentId }, replyData)
    const parent = recordOf(kept, commentType, commentId)
    return withRecord(kept, commentType, commentId, { replyList: putFirst(parent?.replyList, replyData.commentId) })
  }),
  on(Actions.comment.replyCommentListAdd, (state, reply) =>
    keepReply(state, { commentType: reply.commentType, commentId: reply.parentCommentId }, reply),
  ),
  on(Actions.comment.replyCommentListDelete, (state, { commentType, parentCommentId, commentId }) => {
    const parent = recordOf(state, commentType, parentCommentId)
    const replyList = withoutId(parent?.replyList, commentId)
    const replyCount = addToCount(parent?.replyCount, -1)
    return withRecord(state, commentType, parentCommentId, { replyList, replyCount })
  }),
  on(Actions.user.clear, withoutReactions),
])
