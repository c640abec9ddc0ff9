/*
 * Checks how the codes of activities are kept and how a caller learns that there is none. The
 * requests run against the scripted back end, and the callback is watched along with the slice,
 * because a waiting caller depends on it.
 */
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { drop, refuse, sentTo } from '@/testing/backEnd'

const codeOf = (id: number, callback?: () => void) =>
  Actions.weChat.getWxACode({ id, scene: `a=${id}`, page: 'pages/getAuth/index', callback })

test('each activity keeps its code until the adviser signs out', async () => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  const callback = jest.fn()
  await dispatch(codeOf(1))
  await dispatch(codeOf(2, callback))
  // The id and the callback serve the app itself and must not be sent.
  expect(sentTo('we_chat/get_wx_a_code')[1]).toEqual({ scene: 'a=2', page: 'pages/getAuth/index' })
  expect(state().weChat.aCode).toEqual({ 1: expect.any(String), 2: callback.mock.calls[0][0].aCode })

  await dispatch(Actions.user.clear())
  expect(state().weChat).toEqual({})
})

test.each([
  ['a failure', () => drop('we_chat/get_wx_a_code')],
  ['the end of the session', () => refuse('we_chat/get_wx_a_code', 1000002)],
])('%s calls back once, with nothing', async (_, arrange) => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  const callback = jest.fn()
  arrange()
  await dispatch(codeOf(1, callback))
  // One inner empty list means one call without arguments. Two calls would give two inner lists.
  expect(callback.mock.calls).toEqual([[]])
  expect(state().weChat).toEqual({})
})
