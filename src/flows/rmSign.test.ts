/*
 * Tests the signing flow between a promoter or adviser and an expert, from the first status
 * requests to the end of the polling. The store is real and the back end is fake, so a test
 * dispatches an action, lets the response arrive, fail or wait, and compares the rmSign state and
 * the callback. The polling tests run on a fake clock that pass moves on.
 */
import { Actions } from '@/store/actions'
import { settle, startStore } from '@/testing/app'
import { answer, drop, hold, refuse, sentTo } from '@/testing/backEnd'

const { rmSign } = Actions
const STATUS = 'user/rm_sign/query_rm_current_silent_sign_status'
const SUBMIT = 'user/rm_sign/submit_silent_sign'

// Without this, the fake clock of the polling tests would stay on for a test that follows them.
afterEach(() => jest.useRealTimers())

/**
 * Moves the fake clock on in steps of one second. settle runs after each step, so that the
 * response to a poll is handled and its next delay has begun before the clock moves again.
 */
async function pass(seconds: number) {
  for (let second = 0; second < seconds; second++) {
    await jest.advanceTimersByTimeAsync(1000)
    await settle()
  }
}

test('the responses about a promoter and their expert are merged, and cleared on sign-out', async () => {
  const { dispatch, state } = await startStore({ as: 'promoter' })
  await dispatch(Actions.user.fetchCheckIfaRole(), rmSign.getRmSignAuthStatus(), rmSign.getIdAuthStatusByRm())
  await dispatch(rmSign.getArWeComQrCodeByIfaid({ ifaId: '10003' }))

  // The test does not ask for the binding itself. It follows from the requests above, with the
  // expert's id and the promoter's own.
  expect(sentTo('user/query_ifa_wx_bind_status')).toEqual([{ arIfaId: '10003', rmIfaId: '10002' }])
  expect(state().rmSign).toMatchObject({
    stepKey: 'complete',
    authInfo: { isEnum: 'ONE', name: '林晓岚' },
    arByRMInfo: { arIfaId: '10003', ifaRoleEnum: 'AR_FUND', bound: true, qrCode: expect.stringContaining('/qr/') },
  })
  await dispatch(Actions.user.clear())
  // Signing out drops the step, the identity check and the expert, and puts the order id back to
  // an empty string.
  expect(state().rmSign).toEqual({ extraOrderId: '' })
})

test("another expert does not get the first one's code and binding", async () => {
  const { dispatch, state } = await startStore({ as: 'promoter' })
  await dispatch(
    rmSign.setArByRm({ arIfaId: '1', nickname: '甲' }),
    rmSign.setArByRm({ qrCode: 'code-1', bound: true }),
  )
  // The same id again, without a code or binding, keeps the two that are stored. A different id
  // drops them, as they belong to the first expert.
  await dispatch(rmSign.setArByRm({ arIfaId: '1', nickname: '甲' }))
  expect(state().rmSign.arByRMInfo).toEqual({ arIfaId: '1', nickname: '甲', qrCode: 'code-1', bound: true })
  await dispatch(rmSign.setArByRm({ arIfaId: '2', nickname: '乙' }))
  expect(state().rmSign.arByRMInfo).toEqual({ arIfaId: '2', nickname: '乙' })
})

test('without an expert, the binding is not requested', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  await dispatch(rmSign.getArByRm({ investorChannelId: 'VARNO' }))

  // This channel has no expert. The empty id is stored, and getArByRm stops before the binding
  // request.
  expect(state().rmSign.arByRMInfo?.arIfaId).toBe('')
  expect(sentTo('user/query_ifa_wx_bind_status')).toEqual([])
})

test('of the failed requests, only that for the QR code is reported', async () => {
  const { dispatch, toasts } = await startStore({ as: 'promoter' })
  drop('user/rm_sign/get_rm_sign_auth_status')
  drop('front/get_ar_we_com_qr_code_by_ifaId')
  await dispatch(rmSign.getRmSignAuthStatus(), rmSign.getArWeComQrCodeByIfaid({ ifaId: '10003' }))

  // Both requests fail, but a single toast appears.
  expect(toasts()).toHaveLength(1)
})

test('a submission that is answered after a sign-out stores nothing, and is a failure to its caller', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  const callBack = jest.fn()
  answer(SUBMIT, { extraOrderId: 'order-1' })
  // The prepared answer is held back, so that the sign-out falls between the request and its
  // response.
  const respond = hold(SUBMIT)
  await dispatch(rmSign.submitSilentSign({ arRole: 'AR_FUND', callBack }))
  await dispatch(Actions.user.clear())
  await respond()

  expect(state().rmSign.extraOrderId).toBe('')
  // One call with no arguments: the caller learns of the failure, and order-1 is not passed on.
  expect(callBack.mock.calls).toEqual([[]])
})

// A refusal has a body, so its missing order id is stored as undefined. A lost response has none,
// so the store keeps its initial empty string. toEqual ignores undefined fields, which is why the
// reported object lists only code and msg.
test.each([
  ['its code and message', () => refuse(SUBMIT, 103001, '暂无专家'), [{ code: '103001', msg: '暂无专家' }], undefined],
  ['undefined when there was no response', () => drop(SUBMIT), [], ''],
])('the caller of a failed submission gets %s', async (_, fail, reported, extraOrderId) => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  const callBack = jest.fn()
  fail()
  await dispatch(rmSign.submitSilentSign({ arRole: 'AR_FUND', callBack }))

  expect(callBack.mock.calls).toEqual([reported])
  expect(state().rmSign.extraOrderId).toBe(extraOrderId)
})

describe('the wait for a signing', () => {
  beforeEach(() => jest.useFakeTimers())

  test('ends with the expert once the server has signed', async () => {
    const { dispatch, state } = await startStore({ as: 'adviser' })
    const callBack = jest.fn()
    await dispatch(rmSign.submitSilentSign({ arRole: 'AR_INSURANCE' }))
    await dispatch(rmSign.queryRmCurrentSilentSignStatus({ extraOrderId: state().rmSign.extraOrderId, callBack }))
    // The first poll has been answered by now, but without an outcome.
    expect(callBack).not.toHaveBeenCalled()
    await pass(3)

    expect(callBack.mock.calls).toMatchObject([[{ silenceSignStatus: 'SUCCESS' }]])
    expect(state().rmSign.arByRMInfo).toMatchObject({ arIfaId: '20001', ifaRoleEnum: 'AR_INSURANCE' })
  })

  test('continues after a lost response, and calls back with undefined after a failure', async () => {
    const { dispatch } = await startStore({ as: 'adviser' })
    const callBack = jest.fn()
    // Only the first poll is lost. A later one is answered with a failure, which gives the single
    // call without arguments.
    drop(STATUS)
    await dispatch(rmSign.queryRmCurrentSilentSignStatus({ extraOrderId: 'unknown', callBack }))
    await pass(3)

    expect(callBack.mock.calls).toEqual([[]])
  })

  test('times out after ten seconds each time, without calling back', async () => {
    const { dispatch } = await startStore({ as: 'adviser' })
    const callBack = jest.fn()
    // Thirty answers are more than both waits can use, so no poll gets any other status.
    for (let count = 0; count < 30; count++) answer(STATUS, { silenceSignStatus: 'SIGNING' })
    await dispatch(rmSign.queryRmCurrentSilentSignStatus({ extraOrderId: 'RM1', callBack }))
    await pass(7)
    const before = sentTo(STATUS).length
    await dispatch(rmSign.queryRmCurrentSilentSignStatus({ extraOrderId: 'RM1', callBack }))
    await pass(14)

    // The second request replaces the first, which was 7 seconds into its wait, and gets a full
    // ten seconds of its own: polls at 0, 1 and so on up to 10 seconds make 11. Polls of the first
    // wait would raise the count.
    expect(sentTo(STATUS)).toHaveLength(before + 11)
    expect(callBack).not.toHaveBeenCalled()
  })
})
