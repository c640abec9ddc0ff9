/*
 * Checks how an institution's detail and its article list reach the store, with the paging rules
 * for a next page, a refresh and an empty answer.
 */
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { answer } from '@/testing/backEnd'

const { fetchList } = Actions.instArticleList

const firstPage = { instituteModuleId: 400012, pageNo: 1, pageSize: 10 }

test('an institution’s detail is stored with the advisers', async () => {
  const { state, dispatch } = await startStore()
  await dispatch(Actions.masterObj.fetchMasterDetail({ instituteId: '40001' }))
  // The id was requested as a string and is read back as a number; both must lead to the same
  // entry.
  const { isDetail, detail, fansCount } = entry(state().masterObj, 40001) ?? {}
  expect(isDetail).toBe(true)
  expect(detail).toContainEqual(expect.objectContaining({ moduleId: firstPage.instituteModuleId }))
  expect(state().followObject[40001]).toEqual({ uid: '40001', isFollow: false, fansCount })
})

// Each case starts from a loaded first page of ten, so a second page makes twenty, while a
// refresh, even an empty one, leaves ten.
test.each([
  ['a next page is appended', { pageNo: 2 }, () => {}, 20, true],
  ['a refresh replaces the articles', { refresh: true }, () => {}, 10, true],
  ['an empty refresh keeps them', { refresh: true }, () => answer('article/institute_list', {}), 10, false],
])('%s', async (_, request, prepare, length, hasMore) => {
  const { state, dispatch } = await startStore()
  await dispatch(fetchList(firstPage))
  prepare()
  await dispatch(fetchList({ ...firstPage, ...request }))
  expect(state().instArticleList).toMatchObject({
    [firstPage.instituteModuleId]: { articleList: { length }, hasMore, isFetching: false },
  })
})
