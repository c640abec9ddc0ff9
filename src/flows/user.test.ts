/*
 * Plays sign-ins, sign-outs and the personal loads and saves against a started store and a
 * scripted back end, then compares state, sent requests, toasts and navigation. A test starts a
 * store, often as a ready-made person, prepares the back end, dispatches actions and reads the
 * state afterwards. Preparation has to come before the dispatch whose request it concerns. Races
 * are staged with hold: it keeps an answer back and returns a function that lets it arrive, so a
 * test can sign out or change the person in between.
 */
import { NavigationService } from '@/navigation/NavigationService'
import { Dialog } from '@/overlays/Dialog'
import { os } from '@/platform/device'
import { phone } from '@/platform/phone.web'
import { ELikeType } from '@/slices/commentKinds'
import { Actions } from '@/store/actions'
import type { Action } from '@/store/catalog'
import { isUserAudit } from '@/store/reviewMode'
import { addLoginOutSuccess, addLoginSuccess, getUid } from '@/store/session'
import { callsOf, startStore } from '@/testing/app'
import { answer, drop, hold, requestsTo, script, sentTo, settled } from '@/testing/backEnd'

/**
 * Uid 7 stands for another person than the adviser of these tests, whose own uid is the 10001 used
 * wherever the same person returns.
 */
const signIn = Actions.user.signIn({ user: { uid: '7', nickname: '陈' }, hasMobile: true })

// The texts record getUid at the moment of each call. It is empty on sign-in because the event is
// emitted before user.set, still 7 on sign-out because that event precedes user.clear, and empty
// again in the callback, which runs after the clear.
test('listeners are called before the user is stored on sign-in, and before the user is cleared on sign-out', async () => {
  const { state, dispatch } = await startStore()
  const received: string[] = []
  const listeners = [
    addLoginSuccess(({ user }) => received.push(`${user.uid} comes, stored: ${getUid()}`)),
    addLoginOutSuccess(() => received.push(`${getUid()} goes`)),
  ]

  await dispatch(signIn)
  expect(state().user).toMatchObject({ uid: '7', nickname: '陈', hasMobile: true })

  // The logout request is lost here. The sign-out does not look at its outcome, so the order of
  // the later steps must be the same.
  drop('user/logout')
  await dispatch(Actions.user.signOut({ callback: () => received.push(`done, stored: ${getUid()}`) }))
  expect(received).toEqual(['7 comes, stored: ', '7 goes', 'done, stored: '])
  // The listeners are registered with the session module and not with this store, so they are
  // taken off by hand instead of being left for the tests that follow.
  listeners.forEach((listener) => listener.remove())
})

test('a user who signs in over another inherits none of their data', async () => {
  const { state, dispatch } = await startStore({ as: 'promoter' })
  await dispatch(Actions.asset.fetchUserCoin())
  // The new session key is stored before the sign-in, while the promoter is still the stored user.
  // The sign-in then clears the promoter's data and has to put this key back, which the expected
  // skey checks.
  await dispatch(Actions.app.skey('new-session'), signIn)
  expect(state()).toMatchObject({
    user: { uid: '7', roleList: [] },
    app: { skey: 'new-session' },
    asset: { coinAmtE2: 0 },
  })
  // Checked apart from the rest, because toMatchObject fails on an expected undefined when the
  // property is absent.
  expect(state().user.invite).toBeUndefined()
})

test('responses that arrive after a sign-out restore neither the user nor the session', async () => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  // The late profile also carries a session header, so that it could bring back the skey as well
  // as the user.
  script('user/profile', { headers: { 'x-tesk-sid': 'preview-adviser' } })
  // Both answers are held before the requests go out, so the sign-out happens while they are under
  // way.
  const late = [hold('user/profile'), hold('coin/get_user_coin')]
  await dispatch(Actions.user.refresh(false), Actions.asset.fetchUserCoin())
  await dispatch(Actions.user.signOut())
  for (const release of late) await release()
  expect(state()).toMatchObject({ user: { uid: '' }, app: { skey: '' }, asset: { coinAmtE2: 0 } })
})

test('what one person has done is not marked as done by the next', async () => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  const paths = ['follow/follow', 'comment/like_add', 'quota/praise', 'course/draw_free_course'] as const
  const late = paths.map(hold)
  await dispatch(
    Actions.followObject.masterFollow(['10003']),
    Actions.comment.likeAdd(ELikeType.article, 12, 0),
    Actions.quotaDetail.qaLikeAdd(8101001),
    Actions.course.addInMyCourse({ courseId: 104, courseType: 'EXCELLENT_SERIES', showLoading: false }),
  )
  // Proves that the four requests really left. Without this, the comparison at the end would also
  // pass if nothing had been sent.
  expect(paths.map((path) => sentTo(path).length)).toEqual([1, 1, 1, 1])
  await dispatch(Actions.user.clear())
  // Taken after the clear and before the answers arrive, so a mark left by one of them in
  // whichever slice shows up as a difference.
  const before = state()
  for (const release of late) await release()
  expect(state()).toEqual(before)
})

// The last column holds what is dispatched between the sign-out and its late answer. The empty
// list leaves nobody signed in.
test.each([
  ['nobody', []],
  ['another person', [Actions.app.skey('new-session'), signIn]],
  ['the same person', [Actions.app.skey('new-session'), Actions.user.signIn({ user: { uid: '10001' } })]],
])('a sign-out takes two seconds at most, and its late answer changes nothing for %s', async (_, next) => {
  jest.useFakeTimers()
  const { state, dispatch, toasts } = await startStore({ as: 'adviser' })
  // The late answer carries a session header and a refusal with a message, so it has the means to
  // change the session, open a dialog or show a toast. The checks at the end cover all three.
  script('user/logout', { headers: { 'x-tesk-sid': 'after-logout' }, body: { code: 1000005, message: '已退出' } })
  const arrive = hold('user/logout')
  await dispatch(Actions.user.signOut())
  // The answer is still held, so it is the time limit of the sign-out, 2000 ms, that lets it go on
  // to clear the user.
  await jest.advanceTimersByTimeAsync(2000)
  expect(state()).toMatchObject({ user: { uid: '' }, app: { skey: '' } })
  // The logout has to name the session that it ends, so it must be sent before the clear empties
  // the skey.
  expect(requestsTo('user/logout')).toMatchObject([{ headers: { 'x-tesk-sid': 'preview-adviser' } }])

  await dispatch(...next)
  // Read after the next person's actions, so that one expectation serves the three cases.
  const { user, app } = state()
  const showDialog = jest.spyOn(Dialog, 'show')
  await arrive()
  expect(state()).toMatchObject({ user, app })
  expect(showDialog).not.toHaveBeenCalled()
  expect(toasts()).toEqual([])
})

// The sign-in ends the waiting sign-out before that reaches user.clear. If the sign-out ran on
// after its answer, it would clear the new person.
test('whoever signs in during a sign-out stays signed in', async () => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  const arrive = hold('user/logout')
  await dispatch(Actions.user.signOut())
  await dispatch(Actions.app.skey('new-session'), signIn)
  await arrive()
  expect(state()).toMatchObject({ user: { uid: '7' }, app: { skey: 'new-session' } })
})

/**
 * Puts one text into both drafts, so that a single expected value covers the question and the
 * booking.
 */
const typed = (text: string) => [
  Actions.quotaDetail.setQaInput({ cacheQa: text }),
  Actions.consultDetail.setConsult({ consult: text }),
]
const signInAgain = Actions.user.signIn({ user: { uid: '10001' } })
/**
 * Ends the session without the sign-out flow, and so without its dropping of drafts. That
 * difference is what the cases below compare.
 */
const sessionEnds = Actions.user.clear()

// The last column is the text left at the end. In the fourth case the stored uid is already empty
// when uid 7 signs in, so the sign-in flow does not drop the drafts itself, and yet they must be
// gone. In the fifth the visitor's text replaces the adviser's and is kept.
test.each([
  ['go with a sign-out', [Actions.user.signOut(), signInAgain], ''],
  ['wait for their writer after an ended session', [sessionEnds, signInAgain], '陈'],
  ['are hidden from a visitor after an ended session', [sessionEnds], ''],
  ['go when another person signs in', [sessionEnds, signIn], ''],
  ['of a visitor outlive their sign-in', [sessionEnds, ...typed('客'), signIn], '客'],
])('half-written questions and bookings %s', async (_, actions: Action[], text) => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  // Awaiting the actions one by one lets the sign-out finish. A sign-in dispatched while it still
  // waited would end it.
  for (const action of [...typed('陈'), ...actions]) await dispatch(action)
  expect(state().global).toMatchObject({ cacheQa: text, consultCont: text })
})

// The columns are the module's answers in order, the number of times it is asked, and the reports
// sent. One first call and five retries make six, so a token in seventh place is not reached. With
// an error in second place the asking stops at two, although a token would have come next.
test.each([
  ['a token at the sixth attempt is reported', ['', '', '', '', '', 'token'], 6, [{ deviceToken: 'token' }]],
  ['it gives up after six attempts', ['', '', '', '', '', '', 'token'], 6, []],
  ['a failing module ends the attempts', ['', new Error('no module'), 'token'], 2, []],
])('risk control: %s', async (_, tokens, asks, reports) => {
  const { state, dispatch } = await startStore()
  jest.useFakeTimers()
  phone.answers['RNQVRiskControl.getDeviceToken'] = () => tokens.shift()
  await dispatch(signIn)
  // The user is stored while the token is still being waited for, as the report runs beside the
  // sign-in.
  expect(state().user.uid).toBe('7')

  // Longer than the five waits of one second, so that a seventh attempt would show in the count.
  await jest.advanceTimersByTimeAsync(10_000)
  await settled()
  expect(callsOf('RNQVRiskControl.getDeviceToken')).toHaveLength(asks)
  expect(sentTo('risk/coupon_abuse')).toEqual(reports)
})

test.each([
  ['a promoter', ['RM'], 1],
  ['an account manager', ['AR_FUND', 'SR_FUND'], 0],
])('the role check of %s asks for the cooperating expert only where there is one', async (_, roleList, asked) => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  answer('user/get_role_by_ifa', { ifaRoleEnumList: roleList })
  await dispatch(Actions.user.fetchCheckIfaRole())
  expect(state().user.roleList).toEqual(roleList)
  // Compares number and content together: Array(0).fill gives an empty list, which means that no
  // request was sent.
  expect(sentTo('user/get_ar_by_rm')).toEqual(Array(asked).fill({ investorChannelId: 'VARNO' }))
})

test('a failed role check keeps the roles, says nothing, and still fetches the channels', async () => {
  const { state, dispatch, toasts } = await startStore({ as: 'promoter' })
  drop('user/get_role_by_ifa')
  await dispatch(Actions.user.fetchCheckIfaRole())
  expect(state().user).toMatchObject({ roleList: ['RM'], channelList: [{ investorChannelId: 'VARNO' }] })
  expect(toasts()).toEqual([])
})

test('a failed refresh of the personal centre keeps its counts, and ends the spinner and the review mode', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  const callback = jest.fn()
  answer('user/my', { couponCount: 3, happy: 10010 })
  answer('coupon/get_user_total', { total: 4 })
  await dispatch(Actions.user.my({ callback }), Actions.user.fetchUserCouponCount('LISTEN', 'VALID'))
  // The same answer turns the review mode on under iOS and leaves it off elsewhere, so the
  // expectation depends on the platform of the run.
  expect(isUserAudit()).toBe(os === 'ios')

  drop('user/my')
  drop('coupon/get_user_total')
  await dispatch(Actions.user.my({ refresh: true, callback }), Actions.user.fetchUserCouponCount('LISTEN', 'VALID'))
  expect(state().user).toMatchObject({
    userMy: { couponCount: 3, refreshing: false },
    userCoupon: { listen: { valid: 4 } },
  })
  // The failure reaches setMy without a level, and that ends the review mode which the first
  // answer had begun.
  expect(isUserAudit()).toBe(false)
  // The one call comes from the first load. A failed load stops before its callback.
  expect(callback).toHaveBeenCalledTimes(1)
})

// The last column lists the expected calls of back with their arguments. An empty list means that
// no screen is left.
test.each([
  ['a gender leaves no screen', Actions.user.setProfile({ gender: 'FEMALE' }), 'user/set_profile', []],
  ['a nickname leaves its form', Actions.user.setProfile({ nickname: '雨桐' }), 'user/set_profile', [['form']]],
  ['an investment profile leaves its form', Actions.user.saveInvestInfo({}), 'user/set_kyc', [['form']]],
] as const)('saving %s, even if another screen is open by then', async (_, save, path, left) => {
  const { dispatch } = await startStore({ as: 'client' })
  const back = jest.spyOn(NavigationService, 'back').mockImplementation(() => {})
  const currentKey = jest.spyOn(NavigationService, 'currentKey').mockReturnValue('form')
  const arrive = hold(path)
  await dispatch(save)
  expect(back).not.toHaveBeenCalled()
  // Another screen is on top when the answer arrives. Since back must still get 'form', the key
  // has to be read before the request and not after it.
  currentKey.mockReturnValue('article')
  await arrive()
  expect(back.mock.calls).toEqual(left)
})

test('the course studied last takes nothing from the one before it', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  for (const course of [{ courseId: 1, courseStatus: 'OFFLINE' }, { courseId: 2 }]) {
    answer('user/my', { course })
    await dispatch(Actions.user.my())
    // The second course has no courseStatus. A merge with the first would leave OFFLINE in place,
    // which toEqual reports.
    expect(state().user.userMy?.course).toEqual(course)
  }
})

test('saved investment information is there afterwards, also when it cannot be loaded again', async () => {
  const { state, dispatch, toasts } = await startStore({ as: 'client' })
  await dispatch(Actions.user.saveInvestInfo({ name: '苏雨桐' }))
  expect(state().user.investInfo).toEqual({ kyc: { name: '苏雨桐' } })
  await dispatch(Actions.user.fetchInvestInfo())
  expect(state().user).toMatchObject({ hasKyc: true, investInfo: { kyc: { name: '苏雨桐' } } })
  // Just the message of the save is there, so the load after it adds none of its own.
  expect(toasts()).toEqual(['保存成功'])
})

test('the advisers who wait for certification page up to their total, each once', async () => {
  const { state, dispatch } = await startStore({ as: 'staff' })
  const hasMore = []
  // Page 2 is asked for twice, as a list may do on a repeated scroll. Its rows must not be added
  // again, which the comparison with the Set checks, since a Set drops repeated uids.
  for (const pageNo of [1, 2, 2, 3]) {
    await dispatch(Actions.user.fetchUncertifiedLcsList({ pageNo }))
    hasMore.push(state().user.audit?.hasMore)
  }
  expect(hasMore).toEqual([true, true, true, false])
  const uids = state().user.audit?.list?.map(({ uid }) => uid)
  expect(uids?.length).toBeGreaterThan(20)
  expect(new Set(uids).size).toBe(uids?.length)
})

test.each([{ user: ['x'] }, { user: null }, { user: 'x' }])('the profile %j changes nothing', async (data) => {
  const { state, dispatch } = await startStore({ as: 'client' })
  const before = state().user
  answer('user/profile', data)
  await dispatch(Actions.user.refresh(false))
  // toBe asks for the very same object, so even an equal copy of the user would fail. The three
  // malformed profiles are an array, null and a string.
  expect(state().user).toBe(before)
})
