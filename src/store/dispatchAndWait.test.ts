/*
 * Checks against a started store that `dispatchAndWait` gives true once a worker has succeeded,
 * and false, rather than a rejection or an endless wait, for the other endings listed here.
 */
import { startStore } from '@/testing/app'
import { refuse } from '@/testing/backEnd'
import { Actions } from './actions'
import { dispatchAndWait } from './dispatchAndWait'
import { getStore } from './store'

/**
 * The callback travels with the action, which lets a case throw from inside the worker.
 */
const save = (callback?: () => void) =>
  dispatchAndWait(Actions.article.saveUserOpinion(12, '值得一读', false, callback))

test('resolves to true once the worker has stored its result', async () => {
  const { state } = await startStore({ as: 'adviser' })
  expect(await save()).toBe(true)
  expect(state().articleObj[12]?.userOpinion).toBe('值得一读')
})

function saveAndBeRefused() {
  refuse('article/save_user_opinion')
  return save()
}

function saveAndSignOut() {
  // Not awaited yet: the save has to be under way when the sign-out arrives.
  const saving = save()
  getStore()?.dispatch(Actions.user.clear())
  return saving
}

test.each([
  ['the server refuses', saveAndBeRefused],
  ['the worker throws', () => save(() => JSON.parse('not JSON'))],
  ['a newer action cancels the worker', () => Promise.race([save(), save()])],
  ['the user signs out meanwhile', saveAndSignOut],
  ['no worker handles the action', () => dispatchAndWait({ type: 'UNKNOWN', payload: undefined })],
])('resolves to false when %s', async (_, run) => {
  jest.spyOn(console, 'warn').mockImplementation()
  await startStore({ as: 'adviser' })
  expect(await run()).toBe(false)
})
