/*
 * Runs the signing flow through the app's navigator against a scripted back end: agreement,
 * identity, face check, contract and result. A test opens a screen, sets what a path answers,
 * passes steps to `run` in order and then checks the visible text, the open screens or the bodies
 * that were sent. The order matters: an answer, a refusal or a lost request has to be set up
 * before the step whose request should meet it.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { phone } from '@/platform/phone.web'
import type { StepKey } from '@/slices/rmSign'
import { Actions } from '@/store/actions'
import { callsOf } from '@/testing/app'
import { answer, drop, hold, refuse, script, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { pressText } from '@/testing/steps'
import { CountDownLoading } from './CountDownLoading'

// Node's `randomFillSync` fills the typed array it is given and returns it, as `getRandomValues`
// does, so the encryption under test gets real random bytes.
jest.mock('expo-crypto', () => ({ getRandomValues: jest.requireActual('node:crypto').randomFillSync }))

const go = NavigationService
const STATUS = 'user/rm_sign/get_rm_sign_auth_status'
const IDENTITY = 'user/rm_id_auth_handle'
const TOKEN = 'user/rm_sign/get_real_person_auth_token'
const SIGNATURE = 'user/varno/agreement_sign'
const SUBMIT = 'user/rm_sign/submit_silent_sign'
const POLL = 'user/rm_sign/query_rm_current_silent_sign_status'

/**
 * The steps do nothing themselves, so the time that passes comes from `run` taking them one by
 * one. `seconds(11)` goes one step beyond a poll of ten seconds.
 */
const seconds = (count: number) => Array.from({ length: count }, () => () => {})

/** Somebody who has neither signed nor shown an identity card, on a plain screen from which the signing is opened. */
async function start() {
  const app = await renderNavigator({ as: 'staff' })
  await app.run(() => go.reset('ImportHelp'))
  return app
}

/**
 * The status is set before SignStep opens, so that the screen's own request already gets it.
 */
async function startAt(rmSignStatus: StepKey) {
  const app = await start()
  answer(STATUS, { rmSignStatus })
  await app.run(() => go.navigate('SignStep'))
  return app
}

describe('the cooperation agreement', () => {
  test('is asked for by the server, and once signed the stored step does not lead back to it', async () => {
    const { run, openScreens } = await startAt('confirm_agreement')
    // SignStep was opened, yet it is not in the stack: the agreement has taken its place, and
    // going back leads to ImportHelp.
    expect(openScreens()).toBe('ImportHelp ACNScreen')

    await run(...seconds(1))
    // Loses the status request that follows the signature, so SignStep opens without a fresh step
    // from the server and offers its retry.
    drop(STATUS)
    await run(pressText('已阅读并同意'), pressText('立即签约'), ...seconds(1))
    expect(openScreens()).toBe('ImportHelp SignStep')
    await run(pressText('重试'))
    expect(screen.getByPlaceholderText('请输入姓名')).toBeOnTheScreen()
  })

  test('is loaded by the signature if that had failed, and without its version nothing is signed', async () => {
    const { run, openScreens } = await start()
    // Two losses are needed: one for the load on opening, one for the load that the press on the
    // signing button makes when no version is stored. With both lost, `sign` returns false before
    // it sends anything.
    drop('user/agreement')
    await run(() => go.navigate('ACNScreen'), pressText('已阅读并同意'))
    drop('user/agreement')
    await run(pressText('立即签约'))
    expect(sentTo(SIGNATURE)).toEqual([])

    // The third load gets through, so the same press now finds version 1.0 and signs exactly that.
    await run(pressText('立即签约'))
    expect(sentTo(SIGNATURE)).toEqual([{ agreementSignVersions: { varno_cooperation: '1.0' } }])
    expect(openScreens()).toBe('ImportHelp SignStep')
  })

  test('is still to be signed after a refused signature', async () => {
    const { run, openScreens } = await start()
    refuse(SIGNATURE)
    await run(() => go.navigate('ACNScreen'), pressText('已阅读并同意'), pressText('立即签约'))
    expect(openScreens()).toBe('ImportHelp ACNScreen')
  })
})

describe('the real-name check', () => {
  const ID_NUMBER = '31010419900101123X'
  // Returns a step instead of acting at once: `submit` is built before a test has rendered the
  // form, and the field can be found only when the step runs.
  const fill = (placeholder: string, text: string) => () =>
    fireEvent.changeText(screen.getByPlaceholderText(placeholder), text)
  const submit = [fill('请输入姓名', '陈嘉树'), fill('请输入身份证', ID_NUMBER), pressText('确定')]

  test('sends the number only encrypted, and moves on as soon as WeChat is bound', async () => {
    const { run, dispatch, state } = await start()
    // Without WeChat the flow halts after the identity check. With it bound, the screen would go
    // straight on to the face check.
    await dispatch(Actions.user.setWeChatInfo(null))
    answer(STATUS, { rmSignStatus: 'id_auth' })
    await run(() => go.navigate('SignStep'), ...submit)
    // 344 characters of Base64 with two of padding are 86 × 3 − 2 = 256 bytes. The 18 characters
    // of the number, merely encoded, would give 24, so the pattern tells encryption from encoding.
    expect(sentTo(IDENTITY)).toEqual([{ name: '陈嘉树', idCardNo: expect.stringMatching(/^[\w+/]{342}==$/) }])
    // Searches the whole store as text, so a plain copy of the number left in any slice fails the
    // test.
    expect(JSON.stringify(state())).not.toContain(ID_NUMBER)
    expect(screen.getByText('已认证')).toBeOnTheScreen()

    // With the status lost, the move to the face check has to come from the binding itself and not
    // from the server.
    drop(STATUS)
    await dispatch(Actions.user.setWeChatInfo({ nickname: '嘉树' }))
    expect(screen.getByText('开始人脸核验')).toBeOnTheScreen()
  })

  test('leads to the step that the server names once WeChat is bound', async () => {
    const { run, dispatch } = await start()
    await dispatch(Actions.user.setWeChatInfo(null))
    answer(STATUS, { rmSignStatus: 'wx_bind' })
    await run(() => go.navigate('SignStep'))
    // Changed only after the screen has opened on `wx_bind`, so `choice` can come only from a
    // request made after the binding.
    answer(STATUS, { rmSignStatus: 'choice' })
    await dispatch(Actions.user.setWeChatInfo({ nickname: '嘉树' }))
    expect(screen.getByText('继续')).toBeOnTheScreen()
  })

  test('is not asked for again by a status that was requested before it', async () => {
    const { run } = await start()
    answer(STATUS, { rmSignStatus: 'id_auth' })
    // Keeps the first status back until the identity has been accepted. The late answer still says
    // `id_auth`, and following it would bring back the form that was just sent.
    const respond = hold(STATUS)
    await run(() => go.navigate('SignStep'), ...submit)
    await run(respond)
    expect(screen.getByText('开始人脸核验')).toBeOnTheScreen()
  })

  // AuthScreen is opened directly here. The explanation must be in the dialog alone, as a toast
  // beside it fails the last check.
  test.each([
    ["today's limit", () => refuse(IDENTITY, 102019), '抱歉，当日尝试次数已达上限，如有疑问请联系客服进行咨询。'],
    ['a lost request', () => drop(IDENTITY), '身份核验失败，请核验填写的内容是否正确'],
  ])('explains %s in a dialog', async (_, fail, text) => {
    const { run, toasts } = await start()
    fail()
    await run(() => go.navigate('AuthScreen'), ...submit)
    expect(screen.getByText(text)).toBeOnTheScreen()
    expect(toasts()).toEqual([])
  })
})

test.each([
  ['a pass leads to the experts', () => {}, '继续'],
  [
    'a verdict that is no pass offers a retry',
    () => answer('user/rm_sign/get_real_person_auth_result', {}),
    '重新核验',
  ],
  [
    'a capture that was left offers a retry',
    () => (phone.answers['RNQVRPVerify.start'] = new Error('left')),
    '重新核验',
  ],
  ['the total limit leads to the customer service', () => refuse(TOKEN, 102021), '人脸核验次数超过限制'],
  ['a practising adviser is told why not', () => refuse(TOKEN, 102017, ''), '在职理财师不能签约RM'],
  ['an old build asks for an update', () => phone.missing.push('RNQVRPVerify.init'), '请将App升级到最新版本后重试！'],
])('the face check: %s', async (_, arrange, text) => {
  const { run } = await startAt('real_person_auth')
  // Lets the capture succeed, and does so before `arrange`: set afterwards, it would overwrite the
  // Error of the row in which the capture is left.
  phone.answers['RNQVRPVerify.start'] = undefined
  arrange()
  await run(pressText('开始人脸核验'))
  expect(screen.getByText(text)).toBeOnTheScreen()
})

describe('the contract', () => {
  // Must start at the step `choice`: it picks the fund expert, goes on to the contract, accepts
  // the terms and signs.
  const signIt = [pressText('基金'), pressText('继续'), pressText('已阅读并同意上述条款'), pressText('确定签约')]

  test('is not signed before it has loaded', async () => {
    const { run } = await startAt('choice')
    drop('user/agreement')
    await run(...signIt)
    expect(sentTo(SIGNATURE)).toEqual([])
    expect(screen.getByText('Varnolo推广官服务协议')).toBeOnTheScreen()
  })

  // The number is the count of submissions sent. It is 0 for a refused signature, since the
  // contract is submitted only after that has succeeded. In the last row the server accepts, but
  // without `extraOrderId` there is no order to poll, so `submitContract` falls back to its own
  // text.
  test.each([
    ['signature', () => refuse(SIGNATURE), 0, '网络不给力，请稍后再试'],
    ['submission', () => refuse(SUBMIT, 103001, '暂无专家'), 1, '暂无专家'],
    ['submission without an order', () => answer(SUBMIT, { applyStatus: 'APPLY_SUCCESS' }), 1, '提交签约失败'],
  ])('stays on its step after a refused %s', async (_, fail, submissions, toast) => {
    const { run, toasts, openScreens } = await startAt('choice')
    fail()
    await run(...signIt)
    expect([CountDownLoading.size, sentTo(SUBMIT).length, toasts()]).toEqual([0, submissions, [toast]])
    expect(openScreens()).toBe('ImportHelp SignStep')
  })

  // A success or a pending outcome takes SignStep out of the stack, so going back does not lead
  // into a second signing. After a failure it stays, and the user can try again.
  test.each([
    ['SUCCESS', 'ImportHelp'],
    ['SIGNING', 'ImportHelp'],
    ['FAIL', 'ImportHelp SignStep'],
  ])('with the status %s, going back from the result leaves "%s" open', async (silenceSignStatus, screens) => {
    const { run, openScreens } = await startAt('choice')
    script(POLL, { body: { code: '0', silenceSignStatus }, times: 12 })
    await run(...signIt, ...seconds(11))
    expect(openScreens()).toBe(`${screens} SignResult`)

    await run(go.back)
    expect(openScreens()).toBe(screens)
  })

  test('brings the role of a promoter as soon as it is signed', async () => {
    const { run, state } = await startAt('choice')
    // Both answers are set before signing, because `pollContract` asks for the role as soon as it
    // learns of the success. The test stays on the result screen to show that leaving it is not
    // needed.
    answer(POLL, { silenceSignStatus: 'SUCCESS' })
    answer('user/get_role_by_ifa', { ifaRoleEnumList: ['RM'] })
    await run(...signIt)
    expect(state().user.roleList).toEqual(['RM'])
  })

  test('is unconfirmed after ten seconds, and a later query finds its outcome', async () => {
    const { run } = await startAt('choice')
    // Only twelve answers say SIGNING. The first poll runs out of time among them; the later query
    // gets past them to the back end's usual answer.
    script(POLL, { body: { code: '0', silenceSignStatus: 'SIGNING' }, times: 12 })
    await run(...signIt, ...seconds(11))
    expect(screen.getByText('签约未确认')).toBeOnTheScreen()

    await run(pressText('查询签约结果'), ...seconds(4))
    expect(screen.getByText('基金专家')).toBeOnTheScreen()
  })
})

describe('the result', () => {
  test('sends no request with an empty id', async () => {
    const { run } = await start()
    // Opened without an order or an expert, first as pending and then with the default result, so
    // that each button is pressed while its id is empty.
    await run(() => go.navigate('SignResult', { result: 'progressing' }), pressText('查询签约结果'))
    await run(go.back, () => go.navigate('SignResult'), pressText('保存并添加微信'))
    const paths = [POLL, 'user/query_ifa_wx_bind_status', 'front/get_ar_we_com_qr_code_by_ifaId'] as const
    expect(paths.flatMap(sentTo)).toEqual([])
  })

  test("saves the expert's code only once its picture has loaded", async () => {
    const { run, dispatch } = await start()
    await dispatch(Actions.rmSign.setArByRm({ arIfaId: '10003' }))
    await run(() => go.navigate('SignResult'), pressText('保存并添加微信'))
    expect(callsOf('Photos.save')).toEqual([])

    // The picture's `onLoad` is called by hand, and the same press as before now saves. The
    // loading is the only difference between the two.
    await run(
      () => screen.UNSAFE_getAllByProps({ alt: '专家的微信二维码' })[0]?.props.onLoad(),
      pressText('保存并添加微信'),
    )
    expect(callsOf('Photos.save')).toHaveLength(1)
    expect(screen.getByText('去微信添加')).toBeOnTheScreen()
  })
})
