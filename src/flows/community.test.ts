/*
 * Drives the community actions through a started store and a simulated back end, then checks the
 * requests sent, the stored state and the callbacks. Each test starts a store of its own, and sets
 * up an unusual answer before dispatching the request that is to receive it.
 */
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { answer, drop, hold, refuse, sentTo } from '@/testing/backEnd'

const { fetchCommunityList, fetchMycommunityList, fetchCommunityDel, fetchCommunityDetail } = Actions.community

test('the feed goes on after its last post, and an empty page keeps the cursor', async () => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  await dispatch(fetchCommunityList({ pageSize: 10 }))
  await dispatch(fetchCommunityList({ pageSize: 10, lastId: state().community.communityList.lastId }))
  // The first request has no cursor. Its page ends at post 528, which the second request sends.
  expect(sentTo('comment/app_community_list')).toEqual([{ pageSize: 10 }, { pageSize: 10, lastId: 528 }])

  answer('comment/app_community_list', { hasNext: false })
  await dispatch(fetchCommunityList({ pageSize: 10, lastId: 518 }))
  // The empty answer brings neither rows nor a cursor, so the 20 rows of the two earlier pages and
  // the cursor 518 must survive it.
  expect(state().community.communityList).toMatchObject({ list: { length: 20 }, lastId: 518, hasNext: false })
})

test.each([
  ['communityList', fetchCommunityList, 'comment/app_community_list'],
  ['mycommunityList', fetchMycommunityList, 'comment/my_community_list'],
] as const)('%s is fetching until its failure, of which the callback hears nothing', async (list, fetch, path) => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  const callBack = jest.fn()
  drop(path)
  // Holding the request keeps it open until release is called; otherwise the fetching state would
  // be over before it could be checked.
  const release = hold(path)
  await dispatch(fetch({ callBack }))
  expect(state().community[list].isFetching).toBe(true)
  await release()
  expect(state().community[list].isFetching).toBe(false)
  expect(callBack).not.toHaveBeenCalled()
})

test('a post is removed from both lists once the server has deleted it', async () => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  const lengths = () => [state().community.communityList, state().community.mycommunityList].map((l) => l.list?.length)
  const callBack = jest.fn()
  await dispatch(fetchCommunityList({}), fetchMycommunityList({}))
  // The refusal is used up by the first deletion, so the same action succeeds the second time: 10
  // posts stay 10, then become 9.
  refuse('comment/app_community_del')
  await dispatch(fetchCommunityDel({ communityId: '535', callBack }))
  expect(lengths()).toEqual([10, 10])

  await dispatch(fetchCommunityDel({ communityId: '535', callBack }))
  expect(lengths()).toEqual([9, 9])
  // One call in all shows that the refused deletion did not reach the callback.
  expect(callBack.mock.calls).toEqual([[{ communityId: '535' }]])
})

test('a like changes a post’s like count and keeps its comment count', async () => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  await dispatch(fetchCommunityDetail({ communityId: '530' }))
  // Carries no comment count on purpose: the one stored with the detail must survive the merge.
  const liked = { communityId: 530, isLike: true, likeCount: 6 }
  await dispatch(Actions.community.setCommentObject({ commentType: 'COMMUNITY', objs: { 530: liked } }))
  // NaN makes the test fail if the detail has no comment count, where undefined on both sides
  // would pass unnoticed.
  expect(state().community.commentObject?.community[530]).toEqual({
    ...liked,
    commentCount: state().community.detail?.[530]?.commentCount ?? NaN,
  })
})

test('a bound tag is stored at once, and cleared on sign-out', async () => {
  const { state, dispatch } = await startStore({ as: 'promoter' })
  const callBack = jest.fn()
  await dispatch(Actions.community.fetchHasTag(), Actions.community.fetchCommunityTags({ callBack }))
  expect(state().community.has).toBe(false)

  // Tags are handed to the callback and not stored, so the test takes one from the callback's
  // argument.
  const [tag] = callBack.mock.calls[0][0].tags
  await dispatch(Actions.community.fetchTagBind(tag))
  expect(sentTo('comment/community_tag_bind')).toEqual([{ tagId: 1 }])
  expect(state().community).toMatchObject({ has: true, tag: { tagId: 1, tagName: '银行' } })

  await dispatch(Actions.user.clear())
  // Expecting the whole state shows that the tag and its flag are gone, not merely that the lists
  // are empty.
  expect(state().community).toEqual({ communityList: {}, mycommunityList: {} })
})
