/*
 * Replays actions on the device preferences and checks the search history's order and limit, and
 * what a sign-out leaves alone.
 */
import { Actions } from '@/store/actions'
import type { Action } from '@/store/catalog'
import { global } from './global'

/**
 * The empty action type matches no handler, so the replay starts from the initial state.
 */
const after = (...actions: Action[]) => actions.reduce(global, global(undefined, { type: '' }))

test.each([
  ['a text that is searched again moves to the front', [...'cbab'], [...'bac']],
  ['the eleventh text drops the oldest', [...'abcdefghijk'], [...'kjihgfedcb']],
  ['a full history loses nothing to a repeated text', [...'abcdefghije'], [...'ejihgfdcba']],
])('%s', (_, searched, history) => {
  expect(after(...searched.map((text) => Actions.search.saveSearchHistory(text))).searchHistory).toEqual(history)
})

test('device preferences do not overwrite each other, and survive a sign-out', () => {
  // Cleaning one history must spare the other, and dismissing tip 7 twice must store it once.
  const state = after(
    Actions.search.saveShopSearchHistory('保险'),
    Actions.search.cleanSearchHistory(),
    Actions.app.setHideCourseTip({ hideCourseTip: 7 }),
    Actions.app.setHideCourseTip({ hideCourseTip: 7 }),
    Actions.app.setAgreedProtocol({ agreedProtocal: true }),
    Actions.user.clear(),
  )
  expect(state).toMatchObject({ shopSearchHistory: ['保险'], hideCourseTip: [7], agreedProtocal: true })
})
