/*
 * Tests comment lists, reply threads and likes from the request action to the stored state. Lists
 * and threads hold ids, while the comments themselves lie in `commentObject` by kind and id, so
 * one change has to show in several places. `list`, `thread` and `written` build the requests and
 * the new comment that the tests vary. Refused, dropped and held responses cover the failures, and
 * some tests ask the server again to see that it agrees with the local state.
 */
import type { CommentRecord } from '@/api/answers/comment'
import { execApi, mainApi } from '@/api/client'
import type { RootState } from '@/slices'
import { getKey, type CommentType, type LikeType } from '@/slices/commentKinds'
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { answer, drop, hold, refuse, sentTo } from '@/testing/backEnd'

const { comment } = Actions

/** Target 1 has 23 comments. The second has 13 replies. */
const HEAD = 1004

/**
 * Asks for a page of target 1; `flags` adds to the defaults or overrides them.
 */
const list = (pageNo: number, flags = {}, commentType: CommentType = 'ARTICLE') =>
  comment.fetchCommentList({ commentType, outerId: 1, pageNo, pageSize: 10, orderBy: 'ORDER_BY_TIME', ...flags })

/**
 * The same for the replies to `HEAD`.
 */
const thread = (pageNo: number, flags = {}, commentType: CommentType = 'ARTICLE') =>
  comment.fetchReplyCommentList({ commentType, commentId: HEAD, pageNo, pageSize: 10, ...flags })

/**
 * A new comment with an id of its own, 1999. Parent 0 makes it a comment of the list, parent
 * `HEAD` a reply.
 */
const written = (parentCommentId: number): CommentRecord => ({
  commentId: 1999,
  commentType: 'ARTICLE',
  outerId: 1,
  parentCommentId,
  content: '学习了',
  createTime: 1,
  userInfo: { uid: '10001', nickname: '陈嘉树' },
  likeType: 'LIKE_TYPE_ARTICLE_COMMENT',
  likeCount: 0,
  isLike: false,
})

// 'constructor' is a name that every plain object inherits. A bare property lookup would return a
// function for it instead of undefined.
test.each([
  ['COMMUNITY', 'community'],
  ['constructor', undefined],
])('the key of %s is %s', (type, key) => expect(getKey(type)).toBe(key))

describe('a comment list', () => {
  test('loses its old counts when a refresh has none', async () => {
    const { dispatch, state } = await startStore()
    await dispatch(list(1))
    // An answer without rows or counts: what the first load stored must not show through.
    answer('comment/comment_list', {})
    await dispatch(list(1, { refresh: true }))
    const cleared = { commentList: [], total: undefined, commentCount: undefined, hasMore: false }
    expect(state().comment.article?.[1]).toMatchObject(cleared)
  })

  test('is stored as ids, with the first replies as separate records', async () => {
    const { dispatch, state } = await startStore()
    // Both flags steer only the app; the expected request below lacks them.
    await dispatch(list(1, { isLoadMore: true, showLoading: true }))
    expect(sentTo('comment/comment_list')).toEqual([
      { commentType: 'ARTICLE', outerId: 1, pageNo: 1, pageSize: 10, orderBy: 'ORDER_BY_TIME' },
    ])
    expect(state().comment.article?.[1]).toMatchObject({
      commentList: { 1: HEAD },
      total: 23,
      authorUid: expect.any(String),
    })
    const records = state().commentObject.article
    // The ids in `replyList` lead to records in the same map, each pointing back to its parent.
    expect(records?.[HEAD]?.replyList?.map((id) => records[id]?.parentCommentId)).toEqual([HEAD, HEAD])
  })

  // Every case starts from pages 1 and 2, thus 20 rows. Page 3 adds the last 3 of 23, page 2 again
  // adds none, and a soft refresh leaves 10. In the last case the refusal is set up first, by the
  // comma expression, and the rows stay.
  test.each([
    ['a further page is added', () => list(3), 23],
    ['a repeated page adds nothing', () => list(2), 20],
    ['a soft refresh replaces', () => list(1, { softRefresh: true }), 10],
    ['a refusal ends the spinners', () => (refuse('comment/comment_list'), list(1, { refresh: true })), 20],
  ])('%s', async (_, request, length) => {
    const { dispatch, state } = await startStore()
    await dispatch(list(1))
    await dispatch(list(2))
    await dispatch(request())
    expect(state().comment.article?.[1]).toMatchObject({ commentList: { length }, total: 23, refreshing: false })
  })

  test('a page request that is cancelled by another list can be repeated', async () => {
    const { dispatch, state } = await startStore()
    // Page 2 is still waiting when a list of another kind is requested, which cancels it.
    const arrive = hold('comment/comment_list')
    await dispatch(list(2, { isLoadMore: true }))
    await dispatch(list(1, {}, 'TOPIC'))
    await arrive()
    // If the flag stayed true after the cancelled request, the list would seem to be loading for
    // good.
    expect(state().comment.article?.[1]?.isLoadMore).toBe(false)
    expect(entry(state().topicObj, 1)?.canComment).toBe(true)
  })

  test('a new comment goes to the top; a deleted one leaves the list and keeps its record', async () => {
    const { dispatch, state } = await startStore()
    await dispatch(list(1))
    await dispatch(comment.commentListAdd(written(0)))
    // The new id is at index 0, and the total goes from 23 to 24.
    expect(state().comment.article?.[1]).toMatchObject({ commentList: { 0: 1999 }, total: 24 })
    // The ids are given as text here and must still match the numbers in the list.
    await dispatch(comment.commentListDelete({ commentType: 'ARTICLE', outerId: '1', commentId: '1999' }))
    expect(state().comment.article?.[1]).toMatchObject({ commentList: { length: 10 }, total: 23 })
    // The record stays because other places may refer to it by its id.
    expect(state().commentObject.article?.[1999]).toEqual(written(0))
  })
})

// The expected lengths follow from one deletion: 22 comments are left, of which two pages show 20,
// and 12 replies, which two pages show in full.
test.each([
  ['comments', list, (state: RootState) => state.comment.article?.[1]?.commentList, 20],
  ['replies', thread, (state: RootState) => state.replyComment.article?.[HEAD]?.replyList, 12],
])('after a deletion the next page of %s skips no row and repeats none', async (kind, page, idsIn, length) => {
  const { dispatch, state } = await startStore({ as: 'staff' })
  await dispatch(page(1))
  const deleted = {
    commentType: 'ARTICLE',
    outerId: 1,
    parentCommentId: HEAD,
    commentId: idsIn(state())?.[0] ?? 0,
  } as const
  // Deleted on the server first, then in the store. The server's rows now move up by one: the old
  // row 11 becomes row 10, and a plain request for page 2 would miss it.
  await execApi(mainApi.comment.comment_delete, { params: deleted })
  await dispatch(kind === 'comments' ? comment.commentListDelete(deleted) : comment.replyCommentListDelete(deleted))
  await dispatch(page(2))
  const shown = idsIn(state())

  // A fresh load of both pages gives the order that the patched list must equal.
  await dispatch(page(1, { refresh: true }))
  await dispatch(page(2))
  expect(shown).toEqual(idsIn(state()))
  expect(shown).toHaveLength(length)
})

describe('a thread', () => {
  // The same reply can be reported in two ways: to the thread that is open, or to the short list
  // under its parent.
  const inThread = comment.replyCommentListAdd(written(HEAD))
  const underParent = comment.commentReplyListAdd({ commentType: 'ARTICLE', commentId: HEAD, replyData: written(HEAD) })
  const deletion = comment.replyCommentListDelete({ commentType: 'ARTICLE', parentCommentId: HEAD, commentId: 1999 })

  // The start is 13 replies, 2 of them shown under the parent and 10 loaded in the thread. The
  // numbers are the parent's count, the rows under it and the thread's total.
  test.each([
    ['a reply in the thread', [inThread], 14, 2, 14],
    ['a reply under its parent', [underParent], 14, 3, 13],
    ['a reply reported to both counts once', [inThread, underParent], 14, 3, 14],
    ['a deleted reply leaves both', [underParent, inThread, deletion], 13, 2, 13],
  ])('%s', async (_, actions, replyCount, shown, total) => {
    const { dispatch, state } = await startStore()
    await dispatch(list(1), thread(1))
    await dispatch(...actions)
    expect(state().commentObject.article?.[HEAD]).toMatchObject({ replyCount, replyList: { length: shown } })
    // The thread had loaded 10 of 13, so its rows stay 3 behind its total: 14 gives 11.
    expect(state().replyComment.article?.[HEAD]).toMatchObject({ total, replyList: { length: total - 3 } })
  })

  // A refusal is an answer from the server and empties a refreshed thread. A dropped response says
  // nothing about the thread, so its rows stay. In each case both loading flags must end as false.
  test.each([
    ['a refused refresh empties it', refuse, thread(1, { refresh: true }), { replyList: [] }],
    [
      'a refused further page keeps it',
      refuse,
      thread(2, { isLoadMore: true }),
      { replyList: { length: 10 }, total: 13 },
    ],
    ['a refresh without a response keeps it', drop, thread(1, { refresh: true }), { replyList: { length: 10 } }],
  ])('%s', async (_, fail, request, expected) => {
    const { dispatch, state } = await startStore()
    await dispatch(thread(1))
    fail('comment/reply_comment_list')
    await dispatch(request)
    expect(state().replyComment.article?.[HEAD]).toMatchObject({ ...expected, refreshing: false, isLoadMore: false })
  })

  // The answer is the same in both cases and only the kind differs. For a community the user's uid
  // must not become a key of `followObject`, since that would tie the name to a person.
  test.each([
    ['the expert who started it is stored', 'TOPIC', ['7']],
    ['an anonymous name is never stored under its uid', 'COMMUNITY', []],
  ] as const)('%s', async (_, commentType, filed) => {
    const { dispatch, state } = await startStore()
    answer('comment/reply_comment_list', { commentInfo: { commentId: HEAD, userInfo: { uid: '7', isMaster: true } } })
    await dispatch(thread(1, {}, commentType))
    expect(Object.keys(state().followObject)).toEqual(filed)
  })
})

test('the selected comments of a course are stored with those of the lessons', async () => {
  const { dispatch, state } = await startStore()
  await dispatch(comment.fetchCourseSelectionCommentList({ courseId: 101, lessonId: 0 }))
  const ids = state().courseObj[101]?.commentList
  // The course keeps only ids. The records lie under `lesson`, although the request named a
  // course.
  expect(ids?.map((id) => state().commentObject.lesson?.[id]?.commentType)).toEqual(['LESSON', 'LESSON', 'LESSON'])
})

describe('likes', () => {
  // The last column is the count after one like, with 5 handed in. Only the community post starts
  // from that number and gives 5 + 1 = 6; the others give 1.
  const cases: [LikeType, (state: RootState) => unknown, number][] = [
    ['LIKE_TYPE_ARTICLE', (state) => state.articleObj[9], 1],
    ['LIKE_TYPE_COMMUNITY', (state) => state.community.commentObject?.community[9], 6],
    ['LIKE_TYPE_TOPIC_COMMENT', (state) => state.commentObject.topic?.[9], 1],
    ['LIKE_TYPE_COMMUNITY_COMMENT', (state) => state.commentObject.community?.[9], 1],
  ]

  test.each(cases)('%s is given and taken back, never below 0', async (likeType, recordIn, likeCount) => {
    const { dispatch, state } = await startStore({ as: 'adviser' })
    await dispatch(comment.likeAdd(likeType, 9, 5))
    expect(recordIn(state())).toMatchObject({ isLike: true, likeCount })
    await dispatch(comment.likeCancel(likeType, 9, 1))
    // A second cancellation at 0: the count must stay there and not become -1.
    await dispatch(comment.likeCancel(likeType, 9, 0))
    expect(recordIn(state())).toMatchObject({ isLike: false, likeCount: 0 })
  })

  // Nothing in the store shows the topic's like, and a refused like must leave no trace.
  test.each<[string, LikeType, () => void]>([
    ['a like that no record shows', 'LIKE_TYPE_TOPIC', () => {}],
    ['a refused like', 'LIKE_TYPE_ARTICLE', () => refuse('comment/like_add')],
  ])('%s is sent and changes nothing', async (_, likeType, prepare) => {
    const { dispatch, state } = await startStore({ as: 'adviser' })
    const before = state()
    prepare()
    await dispatch(comment.likeAdd(likeType, 9, 5))
    expect(sentTo('comment/like_add')).toEqual([{ likeType, outerId: 9 }])
    // `toBe` asks for the very same state object, so even an equal copy would fail.
    expect(state()).toBe(before)
  })

  test('quick likes of a post and of a comment with its id both show', async () => {
    const { state, dispatch } = await startStore({ as: 'adviser' })
    // Both have the id 9 and are sent together. They must neither cancel each other nor land in
    // the same record.
    await dispatch(comment.likeAdd('LIKE_TYPE_COMMUNITY', 9, 0), comment.likeAdd('LIKE_TYPE_COMMUNITY_COMMENT', 9))
    expect(state().community.commentObject?.community[9]?.isLike).toBe(true)
    expect(state().commentObject.community?.[9]?.isLike).toBe(true)
  })

  test('quick likes of two comments both show, a double press counts once, and the server agrees', async () => {
    const { dispatch, state } = await startStore({ as: 'adviser' })
    await dispatch(list(1))
    // `HEAD` appears twice, as a double press would send it.
    await dispatch(...[1001, HEAD, HEAD].map((id) => comment.likeAdd('LIKE_TYPE_ARTICLE_COMMENT', id)))
    const liked = state().commentObject.article
    expect([liked?.[1001]?.isLike, liked?.[HEAD]?.isLike]).toEqual([true, true])
    await dispatch(list(1, { refresh: true }))
    // After the refresh the records come from the server. If the double press had counted twice
    // locally, the counts would differ here.
    expect(state().commentObject.article).toEqual(liked)
  })
})
