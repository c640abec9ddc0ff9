// Whatever is paid for: something else happens while the payment is being confirmed.
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { MainPath } from '@/api/endpoints'
import { PopupPanel } from '@/components/popups/PopupPanel'
import { triggerAppStateActive } from '@/features/pay/appStateActive'
import { NavigationService as go } from '@/navigation/NavigationService'
import { os } from '@/platform/device'
import { phone } from '@/platform/phone.web'
import { Actions } from '@/store/actions'
import { setNeed1KeyLogin } from '@/store/reviewMode'
import { emitLoginOutSuccess } from '@/store/session'
import { entry } from '@/store/slice'
import { callsOf, settle } from '@/testing/app'
import { answer, drop, hold, refuse, requestsTo, script, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { press, pressFirst, pressText, type, wait } from '@/testing/steps'
import { personOf, profileOf, samplePeople } from '../../preview/backend/data/people'

type Step = () => unknown

/**
 * One way to spend money. The tests below run the same mishaps through each of these, so a new
 * flow has to fill in all the fields to be covered.
 */
interface Flow {
  name: string
  open: Step[]
  /** Opens the pay sheet. */
  buy: Step[]
  /**
   * The request that places the order. Counting it shows whether anybody has been charged twice.
   */
  path: MainPath
  /** Fails unless the page, once opened again, knows of the payment. */
  expectPaid(): unknown
}

const QUESTION = '每月结余五千元应该怎么安排？'

/**
 * Returns a step instead of navigating at once, because the flows are built before any app is
 * rendered.
 */
const link = (url: string) => () => go.goTargetRouteByUrl(`tesk://${url}`)
const ask = [type(/问题内容/, QUESTION), pressFirst('提问')]
const order = pressFirst(/Varno币购买/)
const book = [type(/个人情况/, '想聊聊养老，周末都有空'), press('立即支付')]

/**
 * A question that has been paid for must not be offered again as an unfinished draft.
 */
const expectNoDraft = () => expect(screen.queryByText(/是否恢复/)).toBeNull()
/**
 * Both listening flows end up with question 1, so one look into the store serves the two of them.
 */
const expectPlayable = () => expect(entry(app.state().quotaDetail, 1)).toMatchObject({ canEavesdrop: true })
/**
 * Neither the price nor the label for a pending payment may be left on a button, so a course that
 * is still being confirmed fails here too.
 */
const expectNotForSale = () => expect(screen.queryByRole('button', { name: /Varno币购买|支付确认中/ })).toBeNull()

const course = (name: string, url: string): Flow => ({
  name,
  open: [link(url)],
  buy: [order],
  path: 'course/buy',
  expectPaid: expectNotForSale,
})

const flows: Flow[] = [
  {
    name: 'a question',
    open: [link('QaOnline?uid=10003')],
    buy: ask,
    path: 'quota/ask',
    expectPaid: expectNoDraft,
  },
  {
    name: 'a quick question',
    open: [link('QuickQuestion'), wait, pressFirst('保险规划')],
    buy: ask,
    path: 'quota/ask',
    expectPaid: expectNoDraft,
  },
  {
    name: 'listening',
    open: [link('QaDetail?quotaId=1')],
    buy: [pressText(/^(1Varno币|用优惠券)偷听$/)],
    path: 'quota/eavesdrop',
    expectPaid: expectPlayable,
  },
  {
    name: 'listening in a list',
    open: [link('QaRegion')],
    buy: [pressFirst(/偷听/)],
    path: 'quota/eavesdrop',
    expectPaid: expectPlayable,
  },
  {
    name: 'a booking',
    open: [link('Help'), () => go.navigate('ConsultOrder', { consultId: 1 })],
    buy: book,
    path: 'consult/consult_order',
    async expectPaid() {
      // Fills in the same booking and submits it a second time. The page has to recognise it as
      // done, and `openAgain` then still counts a single order.
      await app.run(pressText('取消'), ...book)
      expect(screen.getByText('预约已完成')).toBeOnTheScreen()
    },
  },
  course('a business school course', 'KezCourseDetail?courseId=301'),
  course('a series', 'CourseDetail?courseId=101'),
  course('a micro course', 'MicroCourse?courseId=201'),
  course('a training camp', 'CourseDetail?courseId=112'),
]

/**
 * Shared by the helpers and replaced by each call of `pay`, so nothing may read it before that.
 */
let app: Awaited<ReturnType<typeof renderNavigator>>

/**
 * Changes the session key before the user, as a step for `app.run`. The key, such as
 * `preview-adviser`, also appears in the headers of later requests, which is how a test can tell
 * who has sent them.
 */
const signIn = (as: keyof typeof samplePeople) => () => {
  app.store.dispatch(Actions.app.skey(`preview-${as}`))
  app.store.dispatch(Actions.user.signIn({ user: profileOf(personOf(samplePeople[as])!), hasMobile: true } as never))
  go.dismiss('SmsSignInStack')
}

/**
 * The booking form has a button of the same name beneath the sheet, hence the last one.
 */
const pressPay = () => fireEvent.press(screen.getAllByRole('button', { name: '立即支付' }).at(-1)!)

/** Pays in the sheet, and stops before the first poll. */
async function pay({ open, buy }: Flow) {
  // Everybody starts as the client, so that a later `signIn('client')` is the same buyer and
  // `signIn('adviser')` somebody else.
  app = await renderNavigator({ as: 'client' })
  setNeed1KeyLogin(false)
  await app.dispatch(Actions.app.setAgreementVer({ newRegVer: '1.0', newPriVer: '1.0' }))
  await app.run(...open, wait, wait, ...buy, wait)
  pressPay()
  await settle()
}

async function openAgain({ open, path, expectPaid }: Flow) {
  // Starts over from the main screen, so that the page is built anew and does not just keep what
  // it showed before the payment.
  await app.run(() => go.reset('Main'), ...open, wait, wait)
  await expectPaid()
  // Counted last, since `expectPaid` of a booking submits the form once more.
  expect(sentTo(path)).toHaveLength(1)
}

/**
 * Anchored at the end: it matches while the result is the topmost screen, and fails as soon as a
 * sign-in lies over it.
 */
const resultScreen = /(PayProcessing|PayResult)$/

/**
 * The courses and the two ways of listening. What they sell can be seen as unlocked on the page
 * itself, while questions and bookings go through a form and have their own test of a lost
 * response.
 */
const boughtOnce = flows.filter(({ path }) => path === 'course/buy' || path === 'quota/eavesdrop')

test.each(boughtOnce)('$name that was charged without a response is there after the next press', async (flow) => {
  // What `hold` returns is dropped here, so the response to the order never arrives.
  hold(flow.path)
  await pay({ ...flow, buy: [...flow.buy, wait, press(/Varno币支付/, 'radio')] })
  // Long enough for the app to give up on the response and let the button be pressed again.
  await act(() => jest.advanceTimersByTimeAsync(20_000))
  await app.run(press('立即支付'), wait)
  expect(app.openScreens()).toMatch(resultScreen)
  await app.run(press('完成'), wait)
  await flow.expectPaid()
})

test.each(boughtOnce.filter(({ name }) => name !== 'a business school course'))(
  '$name that is still being paid for is not for sale after the result screen',
  async (flow) => {
    // Five of these answers go to the waits below, and the sixth to the lookup that follows when
    // the result screen is closed.
    script('pay/pay_result', { body: { code: 0, data: { payState: 'OPEN' } }, times: 6 })
    await pay({ ...flow, buy: [...flow.buy, wait, press(/Varno币支付/, 'radio')] })
    await app.run(wait, wait, wait, wait, wait, press('完成'), wait)
    expect(app.openScreens()).not.toMatch(resultScreen)
    // The button has to name the pending payment. Showing the price again would invite a second
    // one.
    expect(screen.getByText(/^支付确认中/)).toBeOnTheScreen()
  },
)

test('a course that has been paid on a slow line is unlocked after the result screen', async () => {
  const series = flows.find(({ name }) => name === 'a series')!
  // Uses up the five polls of the result screen, so that it closes without knowing the outcome.
  script('pay/pay_result', { status: 502, times: 5 })
  await pay(series)
  await app.run(wait, wait, wait, wait, wait)
  // Set up before the press, to catch the lookup that closing the screen sets off. It is released
  // as the last step, when the user has long been back on the course.
  const arrive = hold('pay/pay_result')
  await app.run(press('完成'), wait, wait, wait, wait, arrive)
  series.expectPaid()
})

test('whoever signs in while a payment is looked up does not get what it has paid for', async () => {
  const microCourse = flows.find(({ name }) => name === 'a micro course')!
  script('pay/pay_result', { status: 502, times: 5 })
  await pay(microCourse)
  await app.run(wait, wait, wait, wait, wait)
  const arrive = hold('pay/pay_result')
  // The order of the steps is the point: the lookup starts for the client, and its answer comes
  // when the adviser is already signed in.
  await app.run(press('完成'), signIn('adviser'), arrive, wait)
  expect(entry(app.state().courseObj, 201)).not.toMatchObject({ payState: 'PAY_SUCCESS' })
  // The order must also stay on record, and not be dropped along with the answer that nobody could
  // use.
  expect(app.state().global.openOrders).toHaveLength(1)
})

test.each(boughtOnce)('$name that was left unpaid in WeChat is for sale again', async (flow) => {
  // Never settles, like WeChat when the user comes back without having paid or cancelled. The
  // return to the app, `triggerAppStateActive`, is then the one sign that the app gets.
  phone.answers['WeChatAPI.pay'] = () => new Promise(() => {})
  if (flow.path !== 'course/buy') {
    // Leaves WeChat as the sole way to pay for listening, so that the sheet cannot choose coins.
    answer('order/get_pay_config', { payList: [{ payType: 1, payTypeName: '微信支付' }], priceE2: 100 })
  }
  await pay(flow)
  await app.run(triggerAppStateActive, wait, wait, wait, wait, wait)
  expect(app.openScreens()).toMatch(resultScreen)
  await app.run(press('完成'), wait, ...flow.buy)
  // One open panel is the pay sheet, so buying has started afresh and is not stuck on the old
  // order.
  expect(PopupPanel.size).toBe(1)
})

test.each(flows.filter(({ path }) => path === 'quota/ask' || path === 'consult/consult_order'))(
  '$name that was charged without a response is not charged again after a restart',
  async (flow) => {
    // Coins are the only way to pay here, so the order request itself is what charges the buyer.
    answer('order/get_pay_config', {
      payList: [{ payType: 2, payTypeName: 'Varno币支付' }],
      priceE2: 1,
      coinPriceE2: 1,
    })
    hold(flow.path)
    await pay(flow)
    await act(() => jest.advanceTimersByTimeAsync(20_000))
    // Writes the unanswered order to storage now. Without this the second app could start before
    // the state was saved, and would know nothing of the payment.
    await app.persistor.flush()

    app = await renderNavigator({ as: 'client' })
    // Declines to restore the draft and enters the same text again, which has to lead to the
    // earlier order.
    await app.run(...flow.open, wait, wait, pressText('取消'), ...flow.buy, wait)
    expect(app.openScreens()).toMatch(/PayProcessing$/)
    // Requests are counted across both starts, so the one from before the restart is the only one
    // allowed.
    expect(sentTo(flow.path)).toHaveLength(1)
  },
)

test('no question about an earlier payment comes over a screen that a push has opened', async () => {
  const booking = flows.find(({ path }) => path === 'consult/consult_order')!
  // Keeps the first booking undecided, so that the next attempt finds an earlier payment to ask
  // about.
  script('pay/pay_result', { body: { code: 0, data: { payState: 'OPEN' } }, times: 5 })
  await pay(booking)
  await app.run(wait, wait, wait, wait, () => go.reset('Main'))

  // Holds back the lookup that the second booking sets off. Its text differs from the first, so
  // the app would have reason to ask about the earlier one, but Search is open by the time the
  // answer comes.
  const release = hold('pay/pay_result')
  await app.run(
    ...booking.open,
    pressText('取消'),
    type(/个人情况/, '想聊聊教育金，周末都有空'),
    press('立即支付'),
    () => go.navigateByName('Search'),
    release,
  )
  expect(screen.queryByText(/^上次的/)).toBeNull()
  expect(app.openScreens()).toMatch(/Search$/)
})

test.each([
  ['an earlier order is looked up', 'coin/coin_records', /Varno币支付/],
  ['WeChat’s order is on its way', 'consult/consult_order', /微信支付/],
] as const)('nobody pays for the person before them who left while %s', async (_, path, way) => {
  const booking = flows.find((flow) => flow.path === 'consult/consult_order')!
  // The first payment gets no response, which leaves an order in doubt. With coins, the next press
  // has to look that order up before it may pay again.
  drop(booking.path)
  await pay({ ...booking, buy: [...booking.buy, wait, press(/Varno币支付/, 'radio')] })
  await app.run(wait, press(way, 'radio'))
  // Each case stops at another point between the press and the payment: at the coin records, or at
  // the order that WeChat needs. The adviser signs in during that gap.
  const release = hold(path)
  await app.run(pressPay, signIn('adviser'), release, wait)
  // Looks at the session of each request and not at their number, because the client's own
  // requests are legitimate.
  expect(requestsTo(booking.path).map(({ headers }) => headers['x-tesk-sid'])).not.toContain('preview-adviser')
  expect(callsOf('WeChatAPI.pay')).toEqual([])
})

test('a question that is confirmed late does not take the next one with it', async () => {
  // The next form asks for the order too, before the first poll.
  hold('pay/pay_result')
  // Catches the poll, as the hold above goes to the form. Releasing it confirms the first question
  // while the second is already typed in.
  const confirm = hold('pay/pay_result')
  await pay(flows[0]!)
  await app.run(link('QaOnline?uid=20001'), type(/问题内容/, '孩子的教育金应该怎么准备？'), confirm)
  expect(app.toasts()).toContain('支付成功')
  await app.run(link('QaOnline?uid=20001'))
  // The offer to restore shows that the second draft has outlived the success of the first
  // question.
  expect(screen.getByText(/是否恢复/)).toBeOnTheScreen()
})

/**
 * On iOS a dialog comes before the sign-in and has to be accepted. Elsewhere this step does
 * nothing.
 */
const openSignIn = () => os === 'ios' && fireEvent.press(screen.getByRole('button', { name: '立即登录' }))

test('no sign-in covers the alert about a sign-in on another phone', async () => {
  await pay(flows.at(-1)!)
  // Ends the session with another code than the one that asks for a new sign-in, while the payment
  // is still being polled.
  refuse('user/my', 1000005, '账号已在别处登录')
  await app.dispatch(Actions.user.my())
  await app.run(wait, wait)
  expect(screen.getByText('账号已在别处登录')).toBeOnTheScreen()
  expect(screen.queryByText('需要登录')).toBeNull()
  expect(app.openScreens()).toMatch(resultScreen)
})

describe.each(flows)('$name', (flow) => {
  test('whose buyer has to sign in again is not paid twice', async () => {
    await pay(flow)
    // The poll itself finds that the session has ended, so the sign-in opens over the result
    // screen.
    refuse('pay/pay_result', 1000002)
    await app.run(wait, openSignIn)
    expect(app.openScreens()).toMatch(/(PayProcessing|PayResult) SmsSignIn$/)
    // Polling has to pause until somebody has signed in, or each round would be refused again.
    expect(sentTo('pay/pay_result')).toHaveLength(1)

    await app.run(signIn('client'))
    expect(app.openScreens()).toMatch(resultScreen)
    await app.run(press('完成'))
    await openAgain(flow)
  })

  test('leaves nothing to another person who signs in', async () => {
    await pay(flow)
    // As after another request that has found the session ended.
    act(emitLoginOutSuccess)
    await app.dispatch(Actions.user.clear())
    await app.run(wait, openSignIn)
    expect(app.openScreens()).toMatch(/(PayProcessing|PayResult) SmsSignIn$/)

    await app.run(signIn('adviser'))
    expect(app.openScreens()).toBe('Home')
    // Searches the whole state as text, so a pending mark is found in whichever slice it was left.
    expect(JSON.stringify(app.state())).not.toMatch(/"PAYING"|"isPaying":true/)
  })

  test('gives no result to another person who is signed in by then', async () => {
    await pay(flow)
    // Unlike above, nobody signs out first: the user changes between two polls, with the result
    // screen still open.
    await app.run(signIn('adviser'), wait, wait, wait, wait)
    expect(app.openScreens()).toBe('Home')
    expect(app.toasts()).toEqual([])
    expect(JSON.stringify(app.state())).not.toMatch(/"PAYING"|"isPaying":true/)
  })

  test('is confirmed by a toast when the user has followed a push meanwhile', async () => {
    await pay(flow)
    await app.run(() => go.navigateByName('Search'), wait)
    expect(app.toasts()).toContain('支付成功')
    expect(app.currentRoute()?.name).toBe('Search')
    await app.run(() => go.back())
    // Matches a field with any text in it. The form that was paid for must not come back filled
    // in, ready to be sent again.
    expect(screen.queryByDisplayValue(/./)).toBeNull()
  })
})
