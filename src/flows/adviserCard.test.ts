/*
 * Tests the edits of an adviser's card and profile against a simulated back end, from the request
 * body to the resulting store. Most cases start from a signed-in adviser whose record is already
 * loaded, then hold, drop or refuse chosen responses to separate what the edit itself writes from
 * what a reload brings. Together they require that a saved edit shows at once, that a failed one
 * leaves no trace, and that neither a late nor a failed reload undoes it.
 */
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { drop, hold, refuse, sentTo } from '@/testing/backEnd'

const { fetchMasterCard, fetchPecList, saveInfoEdit, updateCard } = Actions.masterCard
const { fetchMasterDetail, masterBaseEdit } = Actions.masterObj

const uid = '10001'

/**
 * Loads the record first, because an edit only changes a profile that is already stored. The
 * returned profile is a function, so each call reads the current state and not a snapshot from the
 * start.
 */
async function start() {
  const app = await startStore({ as: 'adviser' })
  await app.dispatch(fetchMasterDetail({ uid }))
  return { ...app, profile: () => entry(app.state().masterObj, uid)?.profile }
}

test('a card edit changes its field and keeps the others', async () => {
  const { state, dispatch, profile } = await start()
  // Built before the edit from everything that was loaded, so the later comparison fails if the
  // merge drops any other card field.
  const cardInfo = { ...profile()?.cardInfo, city: '苏州' }
  const callback = jest.fn()
  expect(await dispatchAndWait(updateCard({ uid, cardInfo: { city: '苏州' }, callback }))).toBe(true)
  expect(sentTo('master/card_edit')).toEqual([
    { masterId: uid, cardInfo: { city: '苏州' }, deleteType: 'DELETE_TYPE_DEFAULT' },
  ])
  expect(profile()?.cardInfo).toEqual(cardInfo)
  // Only the detail was loaded, never the card, so the card entry holds nothing but the edited
  // field.
  expect(entry(state().masterCard, uid)).toEqual({ city: '苏州' })
  // One call with no arguments.
  expect(callback.mock.calls).toEqual([[]])

  // This reload brings the server's own copy, so the city must have been kept there and not just
  // in the store.
  await dispatch(fetchMasterDetail({ uid }))
  expect(profile()?.cardInfo).toEqual(cardInfo)
})

// With no stored record the worker also skips the reload; otherwise the response would create the
// record that this test rules out.
test('a card edit creates no record for an adviser who is not loaded', async () => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  await dispatch(updateCard({ uid, cardInfo: { city: '苏州' } }))
  expect(entry(state().masterObj, uid)).toBeUndefined()
})

test('a card edit outlasts the late response to a request from before it', async () => {
  const { dispatch, profile } = await start()
  // The request made next is held until after the edit. The edit dispatches its own fetch for the
  // same uid, which supersedes the held one, so releasing the old response must not restore the
  // former city.
  const arrive = hold('master/detail')
  await dispatch(fetchMasterDetail({ uid }))
  await dispatch(updateCard({ uid, cardInfo: { city: '苏州' } }))
  await arrive()
  expect(profile()?.cardInfo?.city).toBe('苏州')
})

test.each([
  ['master/card_edit', (callback: jest.Mock) => updateCard({ uid, cardInfo: { job: '' }, callback })],
  ['master/base_edit', () => masterBaseEdit({ uid, baseInfo: { workExp: [] } })],
] as const)('a %s that is refused or overtaken says so and changes nothing', async (path, edit) => {
  const { profile } = await start()
  const before = profile()
  const callback = jest.fn()
  // One refusal for each of the two dispatches below, so neither edit can succeed, whether it is
  // overtaken or runs to its end.
  refuse(path)
  refuse(path)
  const results = await Promise.all([dispatchAndWait(edit(callback)), dispatchAndWait(edit(callback))])
  expect(results).toEqual([false, false])
  expect(callback).not.toHaveBeenCalled()
  // Compares identity, not content: even rewriting the profile with equal values would fail here.
  expect(profile()).toBe(before)
})

test('saved lists are in the profile before it has been reloaded', async () => {
  const { dispatch, profile } = await start()
  const { workExp } = profile() ?? {}
  const pec = [{ selectId: 3, selectName: '特许金融分析师', iconLink: '' }]
  const eduExp = [{ schoolName: '岭海大学' }]
  // The response is never released, so the reload after the edit cannot finish and the lists
  // checked below can only come from the edit itself.
  hold('master/detail')
  await dispatch(masterBaseEdit({ uid, baseInfo: { pec, eduExp } }))
  // The server gets certificates as bare ids, here [3], while the store keeps the full objects
  // under pecList so that they can be shown.
  expect(sentTo('master/base_edit')).toEqual([{ masterId: uid, baseInfo: { pec: [3], eduExp } }])
  expect(profile()).toMatchObject({ pecList: pec, eduExp, workExp })
})

test('a new name updates the profile and the user, and keeps the certificates', async () => {
  const { state, dispatch, profile } = await start()
  const { pecList } = profile() ?? {}
  await dispatch(masterBaseEdit({ uid, baseInfo: { username: '陈嘉' } }))
  // An edit without certificates still sends an empty list. The local update must go by the edit
  // instead of the request body, or it would wipe the stored pecList.
  expect(sentTo('master/base_edit')).toMatchObject([{ baseInfo: { pec: [] } }])
  expect(profile()).toMatchObject({ name: '陈嘉', pecList })
  expect(state().user.nickname).toBe('陈嘉')
})

// Each row names the part of the state where its edit must appear; the base edit writes names to
// the profile and gender to the user.
test.each([
  ['a city', updateCard({ uid, cardInfo: { city: '苏州' } }), { profile: { cardInfo: { city: '苏州' } } }],
  ['a name', masterBaseEdit({ uid, baseInfo: { uid, username: '陈嘉' } }), { profile: { name: '陈嘉' } }],
  ['a gender', masterBaseEdit({ uid, baseInfo: { uid, gender: 'FEMALE' } }), { user: { gender: 'FEMALE' } }],
  ['an introduction', saveInfoEdit({ uid, resume: '你好' }), { card: { intro: '你好' } }],
])('%s that was saved shows, without an error when nothing can be reloaded', async (_, edit, shown) => {
  const { state, dispatch, profile, toasts } = await start()
  // These are the reloads that the various edits trigger. They run with toasts turned off, so
  // their failure must stay silent after a successful save.
  for (const path of ['master/detail', 'master/card', 'user/profile'] as const) drop(path)
  await dispatch(edit)
  expect({ profile: profile(), user: state().user, card: entry(state().masterCard, uid) }).toMatchObject(shown)
  expect(toasts()).toEqual([])
})

test('a saved introduction is on the card, which is then under review', async () => {
  const { state } = await start()
  drop('master/resume_edit')
  expect(await dispatchAndWait(saveInfoEdit({ uid, resume: '你好' }))).toBe(false)
  expect(await dispatchAndWait(saveInfoEdit({ uid, resume: '你好' }))).toBe(true)
  // The edit writes only the introduction to the store. The status comes from the card fetch that
  // the worker waits for before it reports true.
  expect(entry(state().masterCard, uid)).toMatchObject({ intro: '你好', resumeCheckStatus: 'RESUME_UNCHECK' })
})

test('a refresh of the card always ends its spinner', async () => {
  const { state, dispatch } = await start()
  drop('master/card')
  drop('master/get_pec_select_list')
  const refresh = true
  // The card fetch and the first list fetch fail, and the second list fetch succeeds, so the
  // spinner is checked after both outcomes. The six certificates come from that last fetch.
  for (const fetch of [fetchMasterCard({ uid, refresh }), fetchPecList({ refresh }), fetchPecList({ refresh })]) {
    await dispatch(fetch)
    expect(state().masterCard.refreshing).toBe(false)
  }
  expect(state().masterCard.pecList).toHaveLength(6)
})
