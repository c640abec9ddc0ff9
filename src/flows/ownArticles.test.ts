/*
 * Runs the adviser's two article lists, published and drafts, against the test back end. Each case
 * starts from page 1 of both lists, so it can check that a change to one leaves the other alone.
 * The cases cover deletion, the paging that follows it, saving, repeated rows and the end of the
 * session.
 */
import type { ArticleType } from '@/api/answers/article'
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { answer, drop, refuse } from '@/testing/backEnd'

const { fetchArticleMasterList, addMasterListArticle, articleMasterDelete, articleMasterDeleteAllDraft } =
  Actions.article

const page = (articleType: ArticleType, pageNo: number) =>
  fetchArticleMasterList({
    uid: '10001',
    articleType,
    pageNo,
    pageSize: 10,
    softRefresh: pageNo === 1,
    isLoadMore: pageNo > 1,
  })

async function openBothLists() {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  await dispatch(page('MASTER', 1))
  await dispatch(page('MASTER_DRAFT', 1))
  return { dispatch, lists: () => state().articleMasterList }
}

test('after a deletion every other article can still be reached', async () => {
  const { dispatch, lists } = await openBothLists()
  await dispatch(articleMasterDelete('801', 'MASTER_DRAFT'))
  expect(lists().draft).toMatchObject({ list: { length: 9 }, total: 11 })
  // With one of ten rows deleted, the draft that was 11th is now 10th and belongs to page 1 on the
  // server. Fetching page 2 alone would miss it and end with 10 rows instead of 11.
  await dispatch(page('MASTER_DRAFT', 2))
  expect(lists().draft).toMatchObject({ list: { length: 11 }, total: 11, isLoadMore: false })
})

test('a refused deletion and a failed page change no list', async () => {
  const { dispatch, lists } = await openBothLists()
  const before = lists()
  refuse('article/master_delete')
  drop('article/master_list')
  await dispatch(articleMasterDelete(801, 'MASTER_DRAFT'), page('MASTER', 2))
  // The error mark on the published list is the one difference allowed; its rows and the drafts
  // stay equal.
  expect(lists()).toEqual({ ...before, master: { ...before.master, isError: true } })
})

test('clearing the drafts leaves the published articles', async () => {
  const { dispatch, lists } = await openBothLists()
  const { master } = lists()
  await dispatch(articleMasterDeleteAllDraft('MASTER_DRAFT'))
  expect(lists().draft).toMatchObject({ list: [], total: 0 })
  // toBe compares identity, so the published branch must be the same object and not merely an
  // equal one.
  expect(lists().master).toBe(master)
})

// Id 999 is new, so it lands at index 0 and raises the total from 12 to 13. Id 803 is already
// stored at index 1, so neither its place nor the total changes.
test.each([
  ['a new draft goes to the top', 999, 0, 13],
  ['an edited draft keeps its position', 803, 1, 12],
])('%s', async (_, articleId, place, total) => {
  const { dispatch, lists } = await openBothLists()
  await dispatch(addMasterListArticle({ articleType: 'MASTER_DRAFT', articleId, title: '新标题' }))
  expect(lists().draft).toMatchObject({ list: { [place]: { articleId, title: '新标题' } }, total })
})

test('a page that repeats an article keeps the stored one', async () => {
  const { dispatch, lists } = await openBothLists()
  const { list } = lists().draft
  answer('article/master_list', { list: [{ articleId: 801, title: 'stale' }], total: 12 })
  await dispatch(page('MASTER_DRAFT', 2))
  expect(lists().draft.list).toBe(list)
})

test('the lists are cleared when the session ends', async () => {
  const { dispatch, lists } = await openBothLists()
  // Only the published list is requested here, yet the drafts must be emptied too.
  refuse('article/master_list', 1000002)
  await dispatch(page('MASTER', 2))
  expect([lists().master.list, lists().draft.list]).toEqual([undefined, undefined])
})
