/*
 * Starts stores on prepared storage and checks what comes back: which slices survive, where the
 * session key is kept, and when an expiring member returns to its initial value. `leaveInStorage`
 * writes the stored form by hand, and `restore` builds a store with the test's own expiry rules.
 * `persist:root` is read only after a flush, since writes to it are delayed.
 */
import { createAppStore } from '@/app/createAppStore'
import { secureStorage, storage } from '@/platform/storage'
import { startStore } from '@/testing/app'
import { settled } from '@/testing/backEnd'
import { Actions } from './actions'
import type { ExpiryRules } from './expiry'
import { createPersistConfig } from './persistence'
import { isLogin } from './session'

const HOUR = 3_600_000

/**
 * Encodes twice, as redux-persist does: each slice becomes a JSON text, and the object of those
 * texts becomes the stored value.
 */
function leaveInStorage(slices: Record<string, unknown>) {
  const texts = Object.entries(slices).map(([key, slice]) => [key, JSON.stringify(slice)])
  return storage.setItem('persist:root', JSON.stringify(Object.fromEntries(texts)))
}

test('a restart keeps the user and the settings, and the session key never reaches plain storage', async () => {
  const first = await startStore({ as: 'adviser' })
  await first.dispatch(
    Actions.app.flagFirstLaunch(),
    Actions.search.saveSearchHistory('基金'),
    Actions.message.setRedDot({ redDot: { SYSTEM: true } }),
  )
  await first.persistor.flush()
  expect(await storage.getItem('persist:root')).not.toContain('preview-adviser')

  // Started without a user, so what it holds of the adviser must come from storage.
  const { state } = await startStore()
  // The red dot is back to false because `message` is not among the persisted slices.
  expect(state()).toMatchObject({
    app: { skey: 'preview-adviser' },
    user: { uid: '10001' },
    global: { searchHistory: ['基金'] },
    message: { redDot: { SYSTEM: false } },
  })
})

test('a sign-out takes the key out of the secure storage', async () => {
  const { dispatch } = await startStore({ as: 'adviser' })
  await dispatch(Actions.user.clear())
  expect(await secureStorage.getItem('skey')).toBeNull()
})

test('a key that an older version left in plain storage moves to the secure storage', async () => {
  // Without `_persist` the stored version cannot match, so `app` returns only if the settings let
  // it survive a version change.
  await leaveInStorage({ app: { launched: true, skey: 'old-key' } })
  const { state, persistor } = await startStore()
  await persistor.flush()
  expect(state().app.skey).toBe('old-key')
  expect(await secureStorage.getItem('skey')).toBe('old-key')
  expect(await storage.getItem('persist:root')).not.toContain('old-key')
})

test.each([
  ['a new installation', async () => {}],
  ['storage that cannot be read', () => storage.setItem('persist:root', '{"app":')],
  ['slices that are no records', () => leaveInStorage({ app: null, user: [], global: 'x' })],
])('%s starts afresh, without the key that the keychain kept', async (_, prepare) => {
  // None of the three cases yields a usable `app` record, so the key is restored without one and
  // has to be dropped.
  await secureStorage.setItem('skey', 'left-over')
  await prepare()
  const { state } = await startStore()
  expect(state()).toMatchObject({ app: { skey: '', launched: false }, user: { uid: '' }, global: { cacheQa: '' } })
  expect(await secureStorage.getItem('skey')).toBeNull()
})

test('a restored user without an id is not signed in', async () => {
  await leaveInStorage({ user: { nickname: '陈嘉树' }, _persist: { version: 1 } })
  const { state } = await startStore()
  // A restored slice replaces the initial one whole, so `uid` is missing here rather than empty.
  expect(state().user).toEqual({ nickname: '陈嘉树' })
  expect(isLogin()).toBe(false)
})

describe('a member that expires', () => {
  const aDay = { duration: 24 * HOUR }

  async function restore(rules: ExpiryRules) {
    const created = createAppStore(createPersistConfig(rules))
    await settled()
    // Writes the restored slice back with its ages, from which a second `restore` starts. The
    // pause then keeps this store from writing over what the next one stores.
    await created.persistor.flush()
    created.persistor.pause()
    return created.store.getState().global
  }

  test.each([
    ['stays while it is young', { cacheQa: aDay }, 23, 'typed'],
    ['goes when it is old', { cacheQa: aDay }, 25, ''],
    ['goes at every restore without a duration', { cacheQa: {} }, 0, ''],
    ['goes when its function says so', { cacheQa: (_: number, __: number, text: unknown) => text === 'typed' }, 0, ''],
    ['goes when its age is unknown', { cacheQa: aDay }, undefined, ''],
    ['goes when its rule is gone', {}, 1, ''],
  ])('%s', async (_, global, hours, cacheQa) => {
    // With a duration of 24 hours, an age of 23 leaves one hour to go and the text stays, while 25
    // is one hour past and it goes.
    const _cache = hours === undefined ? {} : { cacheQa: { modifyTime: Date.now() - hours * HOUR } }
    await leaveInStorage({ global: { cacheQa: 'typed', autoWay: 'all', _cache } })
    // `autoWay` has no rule and stays, and `_cache` is taken out before the slice reaches the
    // state.
    expect(await restore({ global })).toEqual({ cacheQa, autoWay: 'all' })
  })

  test('keeps its age through later writes', async () => {
    const _cache = { cacheQa: { modifyTime: Date.now() - 23 * HOUR } }
    await leaveInStorage({ global: { cacheQa: 'typed', _cache } })
    await restore({ global: { cacheQa: aDay } })
    // The text is now 25 hours old and expires. Had the first restore stamped it anew, its age
    // would be two hours and it would stay.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * HOUR)
    expect(await restore({ global: { cacheQa: aDay } })).toEqual({ cacheQa: '' })
  })
})
