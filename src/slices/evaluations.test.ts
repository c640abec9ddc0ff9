/*
 * Runs the comment list reducer through a first page, the start of a second request and then one
 * outcome per case, to check which rows and flags remain.
 */
import { Actions } from '@/store/actions'
import { failed } from '@/store/catalog'
import { commentsList } from './evaluations'

const { fetchCommentList, setCommentList } = Actions.commentsList

const request = { consultId: 5, pageNo: 2, pageSize: 2 }
/**
 * With a `pageSize` of 2, one id makes a short page and two ids make a full one.
 */
const comments = (...ids: number[]) => ({ getCommentList: ids.map((commentId) => ({ commentId })), total: 3 })

test.each([
  ['a short page ends the list', setCommentList({ ...request, comments: comments(3) }), 3, { hasMore: false }],
  [
    'a refresh replaces it',
    setCommentList({ ...request, comments: comments(3, 4), refresh: true }),
    2,
    { hasMore: true },
  ],
  [
    'a response without a list keeps the summary',
    setCommentList({ ...request, comments: {} }),
    2,
    { hasMore: false, total: 3 },
  ],
  [
    'after a failure the same page can be requested again',
    setCommentList(failed({ masterId: '5' })),
    2,
    { hasMore: true, isError: true, pageNo: 1 },
  ],
])('%s', (_, result, length, expected) => {
  const first = setCommentList({ ...request, pageNo: 1, comments: comments(1, 2) })
  const state = [fetchCommentList({ ...request, refresh: true }), result].reduce(
    commentsList,
    commentsList(undefined, first),
  )
  // Every case lands under key 5: `ownerKey` falls back to `consultId` 5, and the failure's
  // `masterId` '5' is the same object key.
  expect(state).toMatchObject({ 5: { ...expected, commentsList: { length }, isFetching: false } })
})
