/*
 * Follows topics from the list through their details, votes and comments, in a started store with
 * a simulated back end. `withList` loads the first page, which most tests then change by further
 * actions. Checked are the merged state, the toasts and, for votes, the exact moment of the
 * change. Topics, comments and questions lie in separate parts of the state, so several tests
 * follow ids from one part to another.
 */
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { answer, drop, refuse, sentTo } from '@/testing/backEnd'
import { commentFor, firstLevelOn } from '../../preview/backend/data/comments'
import { pick } from '../../preview/backend/samples'

const { fetchTopicList } = Actions.topicList
const { fetchTopicDetail, selected } = Actions.topicObj

afterEach(() => jest.useRealTimers())

/**
 * `topic` looks the topic up at each call, so a value that is needed for a later comparison must
 * be kept in a variable first.
 */
async function withList() {
  const app = await startStore({ as: 'client' })
  await app.dispatch(fetchTopicList({ pageNo: 1, pageSize: 10, needClear: true }))
  return { ...app, topic: (topicId: number) => entry(app.state().topicObj, topicId) }
}

test('pages are added until a short one comes, and `needClear` resets the list', async () => {
  const { state, dispatch } = await withList()
  expect(state().topicList.hasMore).toBe(true)
  await dispatch(fetchTopicList({ pageNo: 2, pageSize: 10 }))
  // The second page brings 4 topics where 10 were asked for, which makes 14 and ends the paging.
  expect(state().topicList).toMatchObject({ topicList: { length: 14 }, pageNo: 2, hasMore: false })
  await dispatch(fetchTopicList({ pageNo: 1, pageSize: 10, needClear: true }))
  expect(state().topicList.topicList).toHaveLength(10)
})

test('a topic keeps its comment ids and the comments their reply ids, also after a reload of the list', async () => {
  const { state, dispatch, topic } = await withList()
  // The id is a string here and a number below; both must lead to the same topic. The reload that
  // follows brings the topic again without its details, which must not be lost.
  await dispatch(fetchTopicDetail({ topicId: '1' }))
  await dispatch(fetchTopicList({ pageNo: 1, pageSize: 10, needClear: true }))

  const comments = state().commentObject.topic ?? {}
  const hottest = topic(1)?.hottestComments?.map((id) => comments[id]) ?? []
  expect(hottest).toMatchObject([{ isHot: true }, { isHot: true }])
  const replyIds = Object.values(comments).flatMap((comment) => comment?.replyList ?? [])
  // Without this check the next one would also pass if there were no replies at all.
  expect(replyIds.length).toBeGreaterThan(0)
  expect(replyIds.filter((id) => !comments[id])).toEqual([])
  expect(topic(1)).toMatchObject({ fetched: true, canComment: true })
  expect(entry(state().quotaDetail, topic(1)?.quotaList?.[0]?.quotaId ?? 0)).toBeDefined()
})

test('failed refreshes end their spinners, and only the list’s is toasted', async () => {
  const { state, dispatch, toasts } = await withList()
  // The two failures differ: the list gets no answer, while the detail gets a refusal. The list
  // keeps its ten topics, and the refused detail stays silent.
  drop('topic/list')
  refuse('topic/detail')
  await dispatch(fetchTopicList({ pageNo: 1, refresh: true }), fetchTopicDetail({ topicId: 1, refresh: true }))
  expect(state().topicList).toMatchObject({ refreshing: false, isError: true, topicList: { length: 10 } })
  expect(state().topicObj.refreshing).toBe(false)
  expect(toasts()).toEqual(['网络不给力，请稍后再试'])
})

// Both rows have the same route parameters and differ only in the screen on top. The id in the
// route is a string and the requested one a number, and they must still match.
test.each([
  ['closes its page', 'TopicDetail', 1],
  ['closes no other screen', 'ReplyCommentList', 0],
])('a topic that was taken down reloads the list and %s', async (_, name, closed) => {
  const { state, dispatch, toasts } = await startStore()
  const leave = jest.spyOn(NavigationService, 'back').mockReset().mockImplementation()
  jest.spyOn(NavigationService, 'currentRoute').mockReturnValue({ key: 'page', name, params: { topicId: '99' } })
  await dispatch(fetchTopicDetail({ topicId: 99 }))
  expect(toasts()).toEqual(['该话题已下架'])
  // No list was requested in this test, so these ten topics come from the reload.
  expect(state().topicList.topicList).toHaveLength(10)
  expect(leave).toHaveBeenCalledTimes(closed)
})

test('votes show once the bars have moved, and one does not cancel another topic’s', async () => {
  const { dispatch, topic } = await withList()
  // Switched on only after the list has loaded, so that the start of the store does not depend on
  // fake time.
  jest.useFakeTimers()
  // The first vote's response has no new shares.
  answer('topic/vote', null)
  await dispatch(
    selected({ topicId: 1, optionId: 12, partakeNum: 40, isDetail: true }),
    selected({ topicId: 2, optionId: 21, partakeNum: 7 }),
  )
  // The number of participants and `isDetail` are meant for the app and must not be sent.
  expect(sentTo('topic/vote')[0]).toEqual({ topicId: 1, optionId: 12 })
  // One millisecond before the end of the animation, the topic must still look as if there were no
  // vote.
  await jest.advanceTimersByTimeAsync(1499)
  expect(topic(1)?.optionId).toBeUndefined()
  await jest.advanceTimersByTimeAsync(1)
  expect(topic(1)).toMatchObject({ optionId: 12, partakeNum: 41, options: [{}, { isSelected: true }] })
  // Topic 2 was voted on right after topic 1, and both results are there. The choice falls on the
  // first option here and on the second above; each count rises by one.
  expect(topic(2)).toMatchObject({ optionId: 21, partakeNum: 8, options: [{ isSelected: true }, {}] })
})

// Each row says how the vote fails, which fields of the topic may change, and which toasts must
// appear.
test.each([
  [
    'too late marks the topic as closed and changes nothing else',
    () => refuse('topic/vote', 9034007),
    { voteExpired: true },
    [],
  ],
  ['refused says why and changes nothing', () => refuse('topic/vote'), {}, ['操作失败']],
  [
    'refused without a message shows no empty toast',
    () => refuse('topic/vote', 9000001, ''),
    {},
    ['网络不给力，请稍后再试'],
  ],
  ['lost on the network shows a toast and changes nothing', () => drop('topic/vote'), {}, ['网络不给力，请稍后再试']],
])('a vote that is %s', async (_, arrange, change, shown) => {
  const { dispatch, topic, toasts } = await withList()
  const before = topic(1)
  arrange()
  await dispatch(selected({ topicId: 1, optionId: 11, partakeNum: 40 }))
  // Comparing the whole topic also shows that neither the choice nor the count was changed in
  // advance.
  expect(topic(1)).toEqual({ ...before, ...change })
  expect(toasts()).toEqual(shown)
})

test('the user’s opinion is listed first until they delete it; other comments leave the topic alone', async () => {
  const { dispatch, topic } = await withList()
  await dispatch(fetchTopicDetail({ topicId: 1 }))
  const before = topic(1)
  // A sample comment under a new id, so that it counts as one the topic does not have yet.
  const view = { ...commentFor(pick(firstLevelOn('TOPIC', 1), 0)), commentId: 7 }

  await dispatch(Actions.comment.commentListAdd({ ...view, commentType: 'LESSON' }))
  // The comment has the same ids but belongs to another kind of subject, so the topic must remain
  // the same object.
  expect(topic(1)).toBe(before)
  await dispatch(Actions.comment.addTopicNewComment(view))
  expect(topic(1)).toMatchObject({ canComment: false, commentCount: 24, hottestComments: { 0: 7 } })
  await dispatch(Actions.comment.commentListDelete(view))
  // The deletion must undo everything the new comment did: its place in the list, the count of 24,
  // and the bar on commenting again.
  expect(topic(1)).toEqual(before)
})
