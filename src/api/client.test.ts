/*
 * Checks the call forms of both endpoint families against a scripted back end: what is sent, what
 * a response does to the stored session, and which toast, overlay or sign-in appears. Most tests
 * start a store, queue replies for a path, send requests, and then read the state or the recorded
 * traffic. The race tests hold a response, wait for `settled` so that the request has left with
 * its old sender, change the session, and only then release. The session record and the clock
 * offset live in the tested modules, outside the store.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { Loading } from '@/overlays/Loading'
import { Toast } from '@/overlays/Toast'
import { os } from '@/platform/device'
import { phone } from '@/platform/phone.web'
import { Actions } from '@/store/actions'
import { emitSignInClosed } from '@/store/session'
import { renderInApp, startStore } from '@/testing/app'
import { answer, drop, hold, refuse, requestsTo, script, sentTo, settled } from '@/testing/backEnd'
import { callApi, callApiBase, execApi, getServerTime, mainApi } from './client'
import { brioApi } from './endpoints'
import { setExtraHeaders } from './extraHeaders'

const NETWORK = '网络不给力，请稍后再试'
/**
 * The first endpoint is a function and the second a plain object, which is how `send` tells the
 * families apart. The table of messages further down picks from this list by index, so the order
 * matters.
 */
const families = [
  { path: 'user/my', endpoint: mainApi.user.my },
  { path: 'user/get_role_by_ifa', endpoint: brioApi.get_role_by_ifa },
] as const

/**
 * The order matters: clearing the user also empties the key, so the new key has to come after it.
 */
const signInAgain = [Actions.user.clear(), Actions.app.skey('new-key'), Actions.user.set({ uid: 'new-user' })]

describe.each(families)('$path', ({ path, endpoint }) => {
  test('a request carries the session and device headers', async () => {
    await startStore({ as: 'adviser' })
    // The letters outside ASCII must be gone from the header that is sent: only "System/1" is
    // expected of this answer.
    phone.answers['Device.getUserAgent'] = 'System荣耀/1'
    await setExtraHeaders()
    await execApi(endpoint, { params: { pageNo: 2 } })

    expect(requestsTo(path)).toMatchObject([
      {
        body: { pageNo: 2 },
        query: {
          clientId: os === 'ios' ? '1' : '2',
          apiVer: '1.0.0',
          appVer: '3.0.35',
          channel: 'official',
          clientType: '1',
        },
        headers: {
          'cache-control': 'no-cache',
          origin: '',
          'x-tesk-sid': 'preview-adviser',
          'x-tesk-udid': `preview-${os}-device`,
          'user-agent': os === 'ios' ? 'System/1' : 'System/1 teskovan(3.0.35)',
          'x-tesk-imei': os === 'ios' ? '' : '860000000000001',
          'x-tesk-idfa': os === 'ios' ? expect.stringMatching(/./) : '',
        },
      },
    ])
  })

  test('a new session key is stored, and a response without one keeps the old key', async () => {
    const { state } = await startStore({ as: 'adviser' })
    script(path, { headers: { 'x-tesk-sid': 'fresh' } })
    await execApi(endpoint)
    answer(path, {})
    await execApi(endpoint)
    expect(state().app.skey).toBe('fresh')
  })

  // Each reply fails before its code can be read: the main family wants a numeric `code`, brio at
  // least a `code` field. With no code there is no server message either, so the toast falls back
  // to the general text.
  test.each([
    ['no answer', { status: 500 }],
    ['a text that is no JSON', { body: '<html>' }],
    ['a list', { body: [] }],
    ['a record without a code', { body: { data: {} } }],
    ['null', { body: null }],
  ])('%s is a failed request', async (_, reply) => {
    const { toasts } = await startStore()
    script(path, reply)
    expect(await execApi(endpoint)).toBeNull()
    expect(toasts()).toEqual([NETWORK])
    expect(Loading.size).toBe(0)
  })

  test('an expired session signs out whatever the flags, shows one alert, and returns to the tabs', async () => {
    const { state, dispatch } = await renderInApp(null, { as: 'adviser' })
    await dispatch(Actions.user.signIn({ user: { uid: '10001' } }))
    const reset = jest.spyOn(NavigationService, 'reset')
    // One refusal is for the held request and two are for the pair sent together. The pair shares
    // one alert because the first sets `isEndTold`, and the held one, released after the alert was
    // dismissed, must not raise it again.
    for (let answers = 0; answers < 3; answers++) refuse(path, 1000005, '账号已在别处登录')
    const release = hold(path)
    const late = callApiBase(endpoint)
    await act(() => Promise.all([callApiBase(endpoint), callApiBase(endpoint)]))

    expect(state()).toMatchObject({ user: { uid: '' }, app: { skey: '' } })
    expect(screen.getAllByText('账号已在别处登录')).toHaveLength(1)
    fireEvent.press(screen.getByText('知道了'))
    expect(reset).toHaveBeenCalledWith('Main')

    await act(release)
    await late
    expect(screen.queryByText('账号已在别处登录')).toBeNull()
  })

  // The old sender's key no longer matches the live one, so the refusal counts as handled:
  // `updateSession` returns true before it can mark a key as dead, and no toast follows.
  test.each([
    [1000002, 'a guest', undefined],
    [1000002, 'the previous user', 'client'],
    [1000005, 'the previous user', 'client'],
  ] as const)('a late %d for %s leaves the new session alone and shows nothing', async (code, _, as) => {
    const { state, dispatch, toasts } = await renderInApp(null, { as })
    const toSignIn = jest.spyOn(NavigationService, 'toSignIn').mockResolvedValue()
    refuse(path, code, '账号已在别处登录')
    const release = hold(path)
    const late = execApi(endpoint, { showLoading: false, showLogin: true })
    await settled()
    await dispatch(...signInAgain)
    await act(release)

    expect(await late).toBeNull()
    expect(state()).toMatchObject({ user: { uid: 'new-user' }, app: { skey: 'new-key' } })
    expect(screen.queryByText('账号已在别处登录')).toBeNull()
    expect(toSignIn).not.toHaveBeenCalled()
    expect(toasts()).toEqual([])
  })

  // Only the comparison of `sender.session` with the current session can stop this key. The
  // response is a success and its key differs from the one sent, so past that check it would be
  // stored.
  test.each([
    ['somebody else has signed in', signInAgain, 'new-key'],
    ['the user has signed out', [Actions.user.clear()], ''],
  ])('a late new key is dropped once %s', async (_, leaving, skey) => {
    const { state, dispatch } = await startStore({ as: 'client' })
    script(path, { headers: { 'x-tesk-sid': 'renewed-old-key' } })
    const release = hold(path)
    callApiBase(endpoint)
    await settled()
    await dispatch(...leaving)
    await release()
    expect(state().app.skey).toBe(skey)
  })

  test.each([
    ['before their session has ended', false],
    ['after that', true],
  ])('a key that comes late for a request sent %s does not replace a new one', async (_, isSentAfter) => {
    const { state, dispatch } = await startStore({ as: 'adviser' })
    jest.spyOn(NavigationService, 'toSignIn').mockResolvedValue()
    const end = async () => {
      // The session is ended through another path, so that the reply scripted for the held request
      // is not used up.
      refuse('coin/get_user_coin', 1000002)
      await execApi(mainApi.coin.get_user_coin, { showLogin: isSentAfter })
    }
    if (isSentAfter) await end()
    script(path, { headers: { 'x-tesk-sid': 'a-guest' } })
    const release = hold(path)
    callApiBase(endpoint)
    await settled()
    if (!isSentAfter) await end()
    await dispatch(Actions.app.skey('new-key'), Actions.user.signIn({ user: { uid: '10001' } }))
    await release()
    expect(state().app.skey).toBe('new-key')
  })

  // The request left with "preview-adviser" while the store now holds "renewed". For a signed-in
  // user whose session has not ended, that mismatch means the refusal concerns an outdated key.
  test('a late refusal of a key that has been renewed since ends no session', async () => {
    const { state, dispatch } = await startStore({ as: 'adviser' })
    refuse(path, 1000002)
    const release = hold(path)
    callApiBase(endpoint)
    await settled()
    await dispatch(Actions.app.skey('renewed'))
    await release()
    expect(state()).toMatchObject({ user: { uid: '10001' }, app: { skey: 'renewed' } })
  })

  test('"sign-in needed" ends the session of a background request at once', async () => {
    const { state } = await startStore({ as: 'adviser' })
    const toSignIn = jest.spyOn(NavigationService, 'toSignIn').mockResolvedValue()
    refuse(path, 1000002)
    await execApi(endpoint)
    expect(state()).toMatchObject({ user: { uid: '' }, app: { skey: '' } })
    expect(toSignIn).not.toHaveBeenCalled()
  })

  test('whoever waits for the refused request keeps their data until the sign-in has closed', async () => {
    const { state } = await startStore({ as: 'adviser' })
    const toSignIn = jest.spyOn(NavigationService, 'toSignIn').mockResolvedValue()
    const release = hold(path)
    refuse(path, 1000002)
    const awaited = execApi(endpoint, { showLogin: true })
    await settled()
    // This background refusal arrives while one awaited request is under way, so it must leave the
    // session alone. Its key must be ignored too: if "a-guest" were stored, the awaited refusal
    // would look outdated and never open the sign-in.
    script('recommend/we_share', { headers: { 'x-tesk-sid': 'a-guest' }, body: { code: 1000002 } })
    await execApi(mainApi.recommend.we_share)
    await release()
    await awaited
    expect(state().user.uid).toBe('10001')
    expect(toSignIn).toHaveBeenCalledTimes(1)

    emitSignInClosed()
    expect(state()).toMatchObject({ user: { uid: '' }, app: { skey: '' } })
  })

  // Both requests are awaited, and the second is refused first. Closing the sign-in clears the
  // user, so the late refusal belongs to an earlier session and has to stop at the session check;
  // beyond it, an awaited 1000002 asks for a sign-in again.
  test('whoever has closed the sign-in is not asked again by a late refusal', async () => {
    await startStore({ as: 'adviser' })
    const toSignIn = jest.spyOn(NavigationService, 'toSignIn').mockResolvedValue()
    const release = hold(path)
    refuse(path, 1000002)
    const late = execApi(endpoint, { showLogin: true })
    await settled()
    refuse('coin/get_user_coin', 1000002)
    await execApi(mainApi.coin.get_user_coin, { showLogin: true })
    emitSignInClosed()
    await release()
    await late
    expect(toSignIn).toHaveBeenCalledTimes(1)
  })

  // While the sign-in is open the store still holds the refused key, but `getLiveKey` sends an
  // empty one in its place. A key that differs from the dead one is live again, hence the three
  // values in this order.
  test('a key that a guest is given is sent; the dead one is not', async () => {
    const { dispatch } = await startStore({ as: 'adviser' })
    jest.spyOn(NavigationService, 'toSignIn').mockResolvedValue()
    refuse(path, 1000002)
    await execApi(endpoint, { showLogin: true })
    await execApi(endpoint)
    await dispatch(Actions.app.skey('a-guest'))
    await execApi(endpoint)
    expect(requestsTo(path).map(({ headers }) => headers['x-tesk-sid'])).toEqual(['preview-adviser', '', 'a-guest'])
    // Closes the sign-in that the first refusal opened, which resets `isAskedToSignIn` and lets
    // the ended user be cleared.
    emitSignInClosed()
  })
})

// The refusal both drops the key kept for the sign-in and ends the guest's session, so the second
// attempt has neither to fall back on.
test('a guest whose key has ended can sign in without it', async () => {
  const { dispatch } = await startStore()
  await dispatch(Actions.app.skey('old-guest'))
  const options = { isSignIn: true }
  refuse('user/login_token', 1000002)
  await callApiBase(mainApi.user.login_token, { options })
  await callApiBase(mainApi.user.login_token, { options })
  expect(requestsTo('user/login_token').map(({ headers }) => headers['x-tesk-sid'])).toEqual(['old-guest', ''])
})

// The number selects the family: 0 is main, 1 is brio. All rows return null, even the success
// without data, so only the toasts tell a failure from an empty success. Brio compares with the
// string "0", which is why a numeric 0 fails there.
test.each([
  ['the main family shows the server’s message', 0, { code: 7, message: '余额不足' }, ['余额不足']],
  ['an array in place of the data part is a failure', 0, { code: 0, data: [1] }, [NETWORK]],
  ['a success without a data part returns nothing', 0, { code: 0 }, []],
  ['"sign-in needed" is no toast in the main family', 0, { code: 1000002, message: '请登录' }, []],
  ['brio never shows the server’s message', 1, { code: '7', msg: '余额不足' }, [NETWORK]],
  ['brio leaves 103001 to the caller', 1, { code: '103001' }, []],
  ['the number 0 is no success for brio', 1, { code: 0 }, [NETWORK]],
] as const)('%s', async (_, family, body, shown) => {
  const { toasts } = await startStore()
  const { path, endpoint } = families[family]
  script(path, { body })
  expect(await execApi(endpoint)).toBeNull()
  expect(toasts()).toEqual(shown)
})

test('requests that fail together show one toast', async () => {
  await startStore()
  drop('user/my')
  drop('user/my')
  await Promise.all([execApi(mainApi.user.my), execApi(mainApi.user.my)])
  expect(Toast.size).toBe(1)
})

// Only an omitted flag keeps the default of `execApi`. A flag named as `undefined` overwrites it
// when the call is spread over the defaults, so no overlay appears.
test.each([
  ['by default', () => execApi(mainApi.user.my), 1],
  ['with a flag that is named without a value', () => execApi(mainApi.user.my, { showLoading: undefined }), 0],
  ['with a flag in the place of the parameters', () => callApi(mainApi.user.my, false), 0],
  ['with a flag in the place of the options', () => callApi(mainApi.user.my, {}, false), 0],
  ['in the base form', () => callApiBase(mainApi.user.my), 0],
])('the loading overlay %s', async (_, call, overlays) => {
  await startStore({ as: 'client' })
  const release = hold('user/my')
  // Not awaited, because the overlay has to be counted while the response is still held.
  call()
  await settled()
  expect(Loading.size).toBe(overlays)
  await release()
  expect(Loading.size).toBe(0)
  // The body is empty in every row, so a flag in the place of the parameters is not sent as one.
  expect(sentTo('user/my')).toEqual([{}])
})

// The held response is never released, so only the timeout can settle the call. It resolves with
// `ok: false` and does not reject.
test('a request that is never answered gives up after 20 seconds', async () => {
  await startStore()
  jest.useFakeTimers()
  hold('user/my')
  const result = callApiBase(mainApi.user.my)
  await settled()
  jest.advanceTimersByTime(20_000)
  expect(await result).toMatchObject({ ok: false })
})

test('the server time is kept when a response does not include it', async () => {
  await startStore()
  const anHourAhead = Date.now() + 3_600_000
  // The server's clock is in seconds and `getServerTime` in milliseconds, hence the division. The
  // next two replies, one without a time and one lost, must not reset the offset.
  script('user/my', { body: { code: 0, time: anHourAhead / 1000 } })
  answer('user/my', {})
  drop('user/my')
  for (let call = 0; call < 3; call++) await callApiBase(mainApi.user.my)
  // A precision of -4 allows a difference of under 5,000 ms, which absorbs the time the test takes
  // but not a lost offset of 3,600,000 ms.
  expect(getServerTime()).toBeCloseTo(anHourAhead, -4)
})
