/*
 * Tests that adviser lists hold ids pointing into the shared records, and how a further page is
 * combined with the rows already held. The same directory request is run through two slices, which
 * react differently to the same flags.
 */
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { answer } from '@/testing/backEnd'

const { fetchInstituteList, fetchLcsList, fetchMasterList, fetchMasterRecommend } = Actions.masterList

test.each([
  ['recommend', fetchMasterRecommend(), 'MASTER', false],
  ['0', fetchMasterList({ tagId: 0, pageNo: 1 }), 'MASTER', true],
  ['institute', fetchInstituteList({ pageNo: 1 }), 'INSTITUTE', true],
  ['lcs', fetchLcsList({ pageNo: 1 }), 'LCS', true],
])('the list "%s" points to the shared records', async (key, fetch, identityType, hasMore) => {
  const { state, dispatch } = await startStore()
  await dispatch(fetch)
  const { list = [], ...paging } = state().masterList[key] ?? {}
  expect(paging).toMatchObject({ pageNo: 1, hasMore, isError: false })
  // Looks up every id and collects the identity types. An id without a record would add undefined
  // to the set and fail the comparison.
  expect(new Set(list.map((uid) => entry(state().masterObj, uid)?.identityType))).toEqual(new Set([identityType]))
})

// The pages hold 1, 2 and 2, 3. Appending gives 1, 2, 2, 3 with the repeat kept; replacing leaves
// 2, 3. In masterList, refresh or needClear replaces, while qaMasterList replaces on showLoading
// and ignores needClear.
test.each([
  ['masterList', {}, ['1', '2', '2', '3']],
  ['masterList', { refresh: true }, ['2', '3']],
  ['masterList', { needClear: true }, ['2', '3']],
  ['qaMasterList', { showLoading: true }, ['2', '3']],
  ['qaMasterList', { needClear: true }, ['1', '2', '2', '3']],
] as const)('in %s a page asked for with %j leaves %j', async (name, flags, list) => {
  const { state, dispatch } = await startStore()
  answer('master/list', { masterList: [{ uid: '1' }, { uid: '2' }] })
  answer('master/list', { masterList: [{ uid: '2' }, { uid: '3' }] })
  await dispatch(Actions[name].fetchMasterList({ tagId: 4, pageNo: 1 }))
  // The tag is now a string where the first request had a number. Both must reach the same entry,
  // since object keys are strings.
  await dispatch(Actions[name].fetchMasterList({ tagId: '4', pageNo: 2, ...flags }))
  expect(state()[name][4]).toMatchObject({ list, pageNo: 2, hasMore: false })
})

test('a second load of the recommended advisers repeats none of them', async () => {
  const { state, dispatch } = await startStore()
  await dispatch(fetchMasterRecommend())
  const first = state().masterList.recommend?.list
  // These flags ask for neither a refresh nor a loading state, so only the needClear that the
  // worker adds itself prevents appending.
  await dispatch(fetchMasterRecommend({ refresh: false, showLoading: false }))
  expect(state().masterList.recommend?.list).toEqual(first)
})

test('the scenes for the tabs are fetched', async () => {
  const { state, dispatch } = await startStore()
  await dispatch(Actions.sceneList.fetchSceneList())
  expect(state().sceneList.sceneList?.[0]).toMatchObject({ sceneName: '基金投资', sceneIndex: 1 })
})
