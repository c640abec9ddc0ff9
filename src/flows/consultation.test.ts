/*
 * Checks which endpoint and parameters the consultation actions choose, and what they leave in the
 * store. The save cases also follow the navigation back from the form.
 */
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { sentTo } from '@/testing/backEnd'

const { fetchCommentList } = Actions.commentsList

const form = { masterId: '10003', title: '养老金测算', priceE2: 9900, content: '一起算清退休后的收支。' }

test.each([
  ['a new service is created', form, 'consult/consult_create', true],
  ['an own service is updated', { ...form, consultId: 1 }, 'consult/consult_update', true],
  ['0 is an id, and a refusal keeps the editor open', { ...form, consultId: 0 }, 'consult/consult_update', false],
] as const)('%s', async (_, sent, path, saved) => {
  const { state, dispatch } = await startStore({ as: 'expert' })
  // The key changes after the first read, as if the user had moved on while saving. Going back
  // with 'form' proves that the key was read before the request.
  jest.spyOn(NavigationService, 'currentKey').mockReturnValueOnce('form').mockReturnValue('another screen')
  const back = jest.spyOn(NavigationService, 'back')
  await dispatch(Actions.consultDetail.saveConsult(sent))
  expect(sentTo(path)).toEqual([sent])
  // The adviser's record appears only through the reload after a successful save.
  expect(entry(state().masterObj, form.masterId) !== undefined).toBe(saved)
  expect(back.mock.calls).toEqual(saved ? [['form']] : [])
})

// With both ids given, the adviser's wins: consultId is not sent, and the list is stored under
// '10003'.
test.each([
  [{ consultId: 1 }, { consultId: 1 }, 1],
  [{ consultId: 1, masterId: '10003' }, { masterId: '10003' }, '10003'],
])('evaluations of %j are asked for as %j', async (owner, sent, key) => {
  const { state, dispatch } = await startStore()
  const page = { pageNo: 1, pageSize: 10 }
  await dispatch(fetchCommentList({ ...owner, ...page }))
  expect(sentTo('consult/get_comment_list')[0]).toEqual({ ...sent, ...page })
  expect(state().commentsList[key]?.commentsList).toHaveLength(10)
})
