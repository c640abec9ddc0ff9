/*
 * Drives the pay sheet through the whole app against a scripted back end and phone, and checks
 * what was ordered, what the caller was told and what the user saw. A test opens the sheet,
 * scripts how the next requests or the WeChat call turn out, presses buttons by their labels and
 * then counts the requests. Time is faked, so it moves only when a test passes it. The recurring
 * concern is money: an order whose outcome is unknown must not be paid twice, nor block the user
 * for good.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { PayConfig } from '@/api/answers/pay'
import type { MainPath } from '@/api/endpoints'
import { PopupPanel } from '@/components/popups/PopupPanel'
import { NavigationService } from '@/navigation/NavigationService'
import { Loading } from '@/overlays/Loading'
import { os } from '@/platform/device'
import { phone } from '@/platform/phone.web'
import { storage } from '@/platform/storage'
import { createSignal } from '@/platform/timing'
import { Actions } from '@/store/actions'
import { getStore } from '@/store/store'
import { emitSignInClosed } from '@/store/session'
import { callsOf, renderInApp, settle } from '@/testing/app'
import { answer, delay, drop, hold, refuse, script, sentTo } from '@/testing/backEnd'
import { completeAtCashier } from '../../../preview/backend/data/payments'
import { personOf, samplePeople } from '../../../preview/backend/data/people'
import { addRecharge, addSpending, coinsOf } from '../../../preview/backend/data/wallet'
import { triggerAppStateActive } from './appStateActive'
import { addCouponListener } from './coupons'
import { BusinessType, PayController, PayResultType } from './PayController'

const COURSE = 302
const COURSE_PRICE_E2 = 9900
const CAMP = 112
/**
 * Thirty days, or 2,592,000,000 ms. The tests jump over it in one go, because `pass` would need
 * 5,184,000 steps for it.
 */
const MONTH_MS = 30 * 24 * 3_600_000

/**
 * As the one way to pay, coins are already chosen when the sheet opens, so tests with this list
 * press 立即支付 at once. Without a config of its own a test gets the back end's, where WeChat is the
 * default and coins have to be picked first.
 */
const coinsOnly = [{ payType: 2, payTypeName: 'Varno币支付' }]
const coupon = { couponSerialNo: 'Q1', couponType: 'ASK', couponTypeName: '提问券', expireTime: 1709280000 } as const
/**
 * By default the balance of 5000 covers the price of 990, so no recharge is needed. A key that is
 * given as undefined also replaces its default, which is how one case below takes the price away.
 */
const configOf = (config?: Partial<PayConfig>) => ({ payList: coinsOnly, priceE2: 990, coinPriceE2: 5000, ...config })

/** In steps, because each poll starts its timer only after the previous response. */
async function pass(ms: number) {
  // A remainder counts as a full step: 700 ms would advance the clock by 1000.
  for (let passed = 0; passed < ms; passed += 500) {
    await settle()
    await act(() => jest.advanceTimersByTimeAsync(500))
  }
  // Lets the work that the last step's timers started come to an end before the test looks at the
  // screen.
  await settle()
}

/**
 * A press also costs 1.5 seconds of fake time. Tests that aim at a time limit have to add this to
 * what they pass themselves.
 */
async function press(name: string | RegExp, role = 'button') {
  fireEvent.press(screen.getByRole(role, { name }))
  await pass(1500)
}

/**
 * onResult records just the first argument, so that the calls can be compared as [[result]].
 * onClosed is called when the promise of checkout resolves, whether a sheet was closed or none was
 * opened. The `void` keeps act from waiting for that promise, which stays pending while the sheet
 * is open.
 */
async function checkout(type: BusinessType, id: number, options = {}) {
  const onResult = jest.fn()
  const onClosed = jest.fn()
  act(() => void new PayController(type, id).checkout(options, (payResult) => onResult(payResult)).then(onClosed))
  await pass(500)
  return { onResult, onClosed }
}

async function openSheet(type: BusinessType, id: number, config?: Partial<PayConfig>, options = {}) {
  // Before the rendering, so that timers which the app starts while it mounts are fake too.
  jest.useFakeTimers()
  const app = await renderInApp(null, { as: 'client' })
  // Scripted before checkout, which loads the config as it opens the sheet.
  if (config) answer('order/get_pay_config', configOf(config))
  return { ...app, ...(await checkout(type, id, options)) }
}

describe('opening', () => {
  test.each([
    ['the config cannot be loaded', () => drop('order/get_pay_config')],
    ['the config has no price', () => answer('order/get_pay_config', configOf({ priceE2: undefined }))],
    ['no way to pay is offered', () => answer('order/get_pay_config', configOf({ payList: [] }))],
  ])('no sheet opens and checkout resolves when %s', async (_, arrange) => {
    // No config is passed to openSheet below, so the arranged failure meets the first request for
    // it. The caller gets no result in these cases and learns from the resolved promise alone that
    // nothing will happen.
    arrange()
    const { onResult, onClosed } = await openSheet(BusinessType.course, COURSE)
    expect(PopupPanel.size).toBe(0)
    expect(onClosed).toHaveBeenCalled()
    expect(onResult).not.toHaveBeenCalled()
  })

  test.each([
    ['coupons are switched off', BusinessType.question, false],
    ['the business takes none', BusinessType.service, true],
  ])('the full price is shown although there is a coupon, when %s', async (_, type, canUseCoupon) => {
    // Both configs contain a coupon, which for a question would bring the price to 0.00. The 9.90
    // is the undiminished priceE2 of 990.
    await openSheet(type, 1, { canUseCoupon, couponList: [coupon] })
    expect(screen.getByText('9.90')).toBeOnTheScreen()
    expect(screen.queryByText('优惠券')).toBeNull()
  })
})

test('the sheet closes when the session ends', async () => {
  const { onResult, onClosed } = await openSheet(BusinessType.course, COURSE)
  // Clearing the user ends the session under an open sheet. It closes without a result, as nothing
  // was paid.
  act(() => void getStore()?.dispatch(Actions.user.clear()))
  await pass(500)
  expect(onClosed).toHaveBeenCalled()
  expect(onResult).not.toHaveBeenCalled()
})

describe('coins and coupons', () => {
  test('a course is ordered at the price shown, and the sheet closes with a toast', async () => {
    const { onResult, onClosed, toasts } = await openSheet(BusinessType.course, COURSE, undefined, { classId: 1 })
    await press(/Varno币支付/, 'radio')
    await press('立即支付')
    // The order carries the price that the user saw. With it the server can refuse an order whose
    // price has changed since, as a later test shows.
    expect(sentTo('course/buy')).toEqual([
      { courseId: COURSE, couponId: null, classId: 1, amtE2: COURSE_PRICE_E2, payType: 2 },
    ])
    expect(onResult.mock.calls).toEqual([[PayResultType.success]])
    expect(onClosed).toHaveBeenCalled()
    expect(toasts()).toEqual(['支付成功'])
  })

  test('a question is paid with the first coupon, without a toast, and the coupon listeners are called', async () => {
    const listener = jest.fn()
    // The listeners stand apart from the callback of checkout and get the result wrapped in an
    // object. The subscription is removed before the checks, so that a failed check does not leave
    // the listener behind for the tests that follow.
    const subscription = addCouponListener(listener)
    const { toasts } = await openSheet(BusinessType.question, 20001, undefined, { title: '怎么定投？' })
    expect(screen.getByText('¥ 0.00')).toBeOnTheScreen()
    await press('立即支付')
    subscription.remove()
    expect(sentTo('quota/ask')).toEqual([{ masterId: 20001, couponId: 'Q10004101', title: '怎么定投？', payType: 2 }])
    expect(listener.mock.calls).toEqual([[{ payResult: PayResultType.success }]])
    expect(toasts()).toEqual([])
  })

  test.each([
    ['a refused order', () => refuse('consult/consult_order', 9000001, '服务已下架'), '服务已下架'],
    ['a failed payment', () => answer('pay/pay_result', { payState: 'FAILED', payMsg: '账户异常' }), '账户异常'],
    ['a failed payment without a reason', () => answer('pay/pay_result', { payState: 'FAILED' }), '支付失败'],
  ])('%s shows one toast and keeps the sheet open', async (_, arrange, toast) => {
    const { onResult, onClosed, toasts } = await openSheet(BusinessType.service, 1, {})
    // Arranged after the sheet has opened, so the failure meets the order or its polling and not
    // the opening. A failure gives the caller no result, because the user can still try again in
    // the same sheet.
    arrange()
    await press('立即支付')
    expect(toasts()).toEqual([toast])
    expect(onResult).not.toHaveBeenCalled()
    expect(onClosed).not.toHaveBeenCalled()
  })

  test('a refused price gives way to the new one, which the next press pays', async () => {
    // The course costs 9900 at the back end, so an order at 5000 is refused. The balance of
    // 123,456 is shown as 1,234.56, and its disappearance proves that the whole config was loaded
    // again, not just the price.
    const old = { priceE2: 5000, coinPriceE2: 123_456 }
    const { onResult, toasts } = await openSheet(BusinessType.course, COURSE, old)
    await press('立即支付')
    expect(toasts()).toEqual(['课程价格已变动，请重新购买'])
    expect(screen.queryByText('1,234.56')).toBeNull()
    await press('立即支付')
    expect(sentTo('course/buy')).toMatchObject([{ amtE2: 5000 }, { amtE2: COURSE_PRICE_E2 }])
    expect(onResult.mock.calls).toEqual([[PayResultType.success]])
  })

  test('a refused coupon stays chosen until the user drops it', async () => {
    await openSheet(BusinessType.question, 20001, { canUseCoupon: true, couponList: [coupon] })
    // One refusal for each of the first two presses. Both orders still carry Q1, although the next
    // config offers no coupon: the sheet does not switch to the full price by itself. The couponId
    // becomes null after the user has picked 不使用优惠券.
    for (let tap = 0; tap < 2; tap++) refuse('quota/ask', 9000001, '优惠券已过期')
    answer('order/get_pay_config', configOf({ couponList: [] }))
    await press('立即支付')
    await press('立即支付')
    await press(/优惠券/)
    await press('不使用优惠券')
    await press('立即支付')
    expect(sentTo('quota/ask')).toMatchObject([{ couponId: 'Q1' }, { couponId: 'Q1' }, { couponId: null }])
  })

  test('an order that stays open for five polls is processing', async () => {
    const { onResult, toasts } = await openSheet(BusinessType.service, 1, {})
    // Here the order stays open for all the polls. After the fifth the controller stops asking and
    // reports processing, which is a result and not a failure: the payment may still go through,
    // so the user is told to look later.
    script('pay/pay_result', { body: { code: 0, data: { payState: 'OPEN' } }, times: 0 })
    await press('立即支付')
    await pass(5000)
    expect(sentTo('pay/pay_result')).toHaveLength(5)
    expect(onResult.mock.calls).toEqual([[PayResultType.processing]])
    expect(toasts()).toEqual(['支付处理中，请稍后查看结果'])
  })

  test('polls without a response end after 20 seconds', async () => {
    const { onResult } = await openSheet(BusinessType.service, 1, {})
    for (let poll = 0; poll < 5; poll++) hold('pay/pay_result')
    await press('立即支付')
    // Together with the 1,500 ms of the press this makes 20,500 ms, just past the limit. The limit
    // holds for the polling as a whole: five requests that each waited for their own timeout would
    // take far longer.
    await pass(19_000)
    expect(onResult.mock.calls).toEqual([[PayResultType.processing]])
  })

  test('an item that has become free closes the sheet and shows only the server’s message', async () => {
    const { onResult, toasts } = await openSheet(BusinessType.interest, 2, {})
    // Unlike the refusals above, this one gives the caller a result, so that it can treat the item
    // as free. The sheet adds no toast of its own to the server's message.
    refuse('quota/eavesdrop', 9019999, '该内容现已免费')
    await press('立即支付')
    expect(onResult.mock.calls).toEqual([[PayResultType.isFreeChange]])
    expect(toasts()).toEqual(['该内容现已免费'])
  })

  test('two quick taps on coupons go back only one page', async () => {
    const couponList = [coupon, { ...coupon, couponSerialNo: 'Q2', couponTypeName: '新人券' }]
    const { onClosed } = await openSheet(BusinessType.question, 20001, { canUseCoupon: true, couponList })
    await press(/优惠券/)
    // Fired without `press`, whose 1,500 ms would let the coupon page go away before the second
    // tap. If both taps went back a page, the second would leave the pay page and close the sheet.
    // The later tap decides, so Q2 is sent.
    fireEvent.press(screen.getByRole('radio', { name: /提问券/ }))
    await pass(500)
    await press(/新人券/, 'radio')
    expect(onClosed).not.toHaveBeenCalled()
    await press('立即支付')
    expect(sentTo('quota/ask')).toMatchObject([{ couponId: 'Q2' }])
  })
})

// The app cannot tell from a missing response whether it was charged, so before it orders again it
// looks for traces at the server: coin records for coins, the coupon's state for a coupon. The
// tests lose an order in three ways. With `hold` the server carries it out but the response is
// missing, with `drop` it does not arrive, and with `delay` it arrives when the test calls the
// returned function.
describe('after an order that got no response', () => {
  const QUESTION = [BusinessType.question, 20001] as const
  const BOOKING = [BusinessType.service, 1] as const
  /** Within this time, an order can still reach the server. */
  const DELIVERY_MS = 120_000

  /** The server carries the order out, but the request ends before its response. */
  async function payInVain(path: MainPath) {
    hold(path)
    await press('立即支付')
    await pass(20_000)
  }

  test.each([
    ['coins that were spent count as processing, also after a recharge', BOOKING, 'consult/consult_order'],
    ['a coupon that has been used up counts as processing', QUESTION, 'quota/ask'],
  ] as const)('%s', async (_, [type, id], path) => {
    const { onResult, onClosed } = await openSheet(type, id)
    if (type === BusinessType.service) await press(/Varno币支付/, 'radio')
    await payInVain(path)
    // The recharge lifts the balance again, so a comparison of balances could not reveal the
    // spending. The second press still has to find it, and sends no second order.
    addRecharge(personOf(samplePeople.client)!, 99_800)
    await press('立即支付')
    expect(sentTo(path)).toHaveLength(1)
    expect(onResult.mock.calls).toEqual([[PayResultType.processing]])
    expect(onClosed).toHaveBeenCalled()
  })

  test('the sheet sells no coins for what the last ones have paid', async () => {
    const { onResult } = await openSheet(...BOOKING, { priceE2: 5000 })
    // The first config has a balance of 5000 for a price of 5000, so the lost order leaves 0. The
    // sheet then offers a recharge, but a press on that button finds the earlier payment first and
    // reports it instead of selling coins.
    answer('order/get_pay_config', configOf({ priceE2: 5000, coinPriceE2: 0 }))
    await payInVain('consult/consult_order')
    await press('余额不足，充值后支付')
    expect(sentTo('pay/recharge_amt')).toEqual([])
    expect(onResult.mock.calls).toEqual([[PayResultType.processing]])
  })

  const doNothing = () => {}
  const dropRecords = () => drop('coin/coin_records')
  function spendElsewhere() {
    const course = { serviceType: 6, title: '家庭资产配置十二讲', priceE2: 100, orderId: 'P1' } as const
    addSpending(personOf(samplePeople.client)!, course)
  }
  // The first answer has no coupon and the second lists it as expired. It is gone, but no order
  // has used it up, so the question may be sent again.
  function expireCoupon() {
    answer('coupon/get_user_coupon', { userCouponList: [] })
    answer('coupon/get_user_coupon', { userCouponList: [{ couponSerialNo: 'Q10004101', state: 'EXPIRE' }] })
  }

  // The order count includes the lost order, so 2 means that it was sent once more. Spending on
  // something else is no sign that this booking was paid. While the records cannot be read the
  // question stays open, and the app neither orders nor gives a result.
  test.each([
    ['an order that never arrived is sent again', BOOKING, doNothing, 2, [PayResultType.success]],
    ['also when coins were spent on something else', BOOKING, spendElsewhere, 2, [PayResultType.success]],
    ['also when its coupon has expired', QUESTION, expireCoupon, 2, [PayResultType.success]],
    ['nothing is ordered while the coin records cannot be read', BOOKING, dropRecords, 1, []],
  ] as const)('%s', async (_, [type, id], arrange, orderCount, results) => {
    const path = type === BusinessType.question ? 'quota/ask' : 'consult/consult_order'
    const { onResult } = await openSheet(type, id)
    if (type === BusinessType.service) await press(/Varno币支付/, 'radio')
    drop(path)
    await press('立即支付')
    arrange()
    await press('立即支付')
    expect(sentTo(path)).toHaveLength(orderCount)
    expect(onResult.mock.calls.flat()).toEqual(results)
  })

  test.each([
    ['at once', 0],
    ['a month later', MONTH_MS],
  ])('a course that is owned by now is not offered again %s', async (_, later) => {
    const { onResult, toasts } = await openSheet(BusinessType.course, COURSE)
    await press(/Varno币支付/, 'radio')
    await payInVain('course/buy')
    await press('关闭')
    await act(() => jest.advanceTimersByTimeAsync(later))
    // No button is pressed after this: checkout itself finds that the course is owned and reports
    // processing. The result goes to the new caller, and the first one, whose sheet was closed,
    // hears nothing.
    const retry = await checkout(BusinessType.course, COURSE)
    expect(retry.onResult.mock.calls).toEqual([[PayResultType.processing]])
    expect(toasts()).not.toContain('你已购买该课程')
    expect(onResult).not.toHaveBeenCalled()
  })

  // The order was dropped, but the other spending makes it look as if it might have been paid.
  // That doubt answers one checkout with processing and is then given up, so the next checkout
  // opens the sheet again.
  test('coins that were spent elsewhere do not block a course for ever', async () => {
    await openSheet(BusinessType.course, COURSE)
    await press(/Varno币支付/, 'radio')
    drop('course/buy')
    await press('立即支付')
    spendElsewhere()
    await press('关闭')
    await act(() => jest.advanceTimersByTimeAsync(MONTH_MS))
    const { onResult } = await checkout(BusinessType.course, COURSE)
    expect(onResult.mock.calls).toEqual([[PayResultType.processing]])
    await checkout(BusinessType.course, COURSE)
    expect(PopupPanel.size).toBe(1)
  })

  test('another period of a training camp is bought after a question', async () => {
    await openSheet(BusinessType.course, CAMP, undefined, { classId: 1 })
    await press(/Varno币支付/, 'radio')
    await payInVain('course/buy')
    await press('关闭')
    // This config offers coins alone, so the second order needs no press on the radio button.
    answer('order/get_pay_config', configOf())
    await checkout(BusinessType.course, CAMP, { classId: 2 })
    expect(screen.getByText('这次是另一个班期，是否再次支付？')).toBeOnTheScreen()
    await press('再次支付')
    await press('立即支付')
    expect(sentTo('course/buy')).toMatchObject([{ classId: 1 }, { classId: 2 }])
  })

  // The first booking is given up after 20 seconds, the second is paid, and only then does the
  // server charge the first. Its spending therefore arrives after that of a later order, and has
  // to be recognised all the same when the first booking is tried again.
  test('an order that is carried out after the next one is not sent again', async () => {
    const { onResult } = await openSheet(...BOOKING)
    addRecharge(personOf(samplePeople.client)!, 99_800)
    const carryOut = delay('consult/consult_order')
    await press(/Varno币支付/, 'radio')
    await press('立即支付')
    await pass(20_000)
    await press('关闭')
    await checkout(BusinessType.service, 2)
    await press(/Varno币支付/, 'radio')
    await press('立即支付')
    await carryOut()
    await pass(DELIVERY_MS)
    const retry = await checkout(...BOOKING)
    expect(retry.onResult.mock.calls).toEqual([[PayResultType.processing]])
    expect(onResult).not.toHaveBeenCalled()
  })

  test('an attempt with WeChat does not make the app forget it', async () => {
    const { onResult } = await openSheet(...BOOKING)
    await press(/Varno币支付/, 'radio')
    await payInVain('consult/consult_order')
    await pass(DELIVERY_MS)
    // The server lists the spending late.
    answer('coin/coin_records', { coinRecords: [] })
    phone.answers['WeChatAPI.pay'] = { errCode: -2 }
    await press(/微信支付/, 'radio')
    await press('立即支付')
    await press('立即支付')
    // The two orders are the lost one with coins and the one with WeChat, which the user
    // cancelled. While the records were still empty the app went on to WeChat, but it kept the
    // first order in mind. The last press finds its spending and sends nothing.
    expect(sentTo('consult/consult_order')).toHaveLength(2)
    expect(onResult.mock.calls).toEqual([[PayResultType.processing]])
  })

  describe.each([
    ['a booking with coins', BusinessType.service, 1, 'consult/consult_order'],
    ['a question with a coupon', BusinessType.question, 20001, 'quota/ask'],
  ] as const)('%s', (_, type, id, path) => {
    // Checkout may settle an earlier order without opening a sheet, and then there is nothing to
    // press. A question is paid with its coupon, so only the booking needs the choice of coins.
    async function pay(item: number, title: string) {
      const { onResult } = await checkout(type, item, { title })
      if (PopupPanel.size === 0) return onResult
      if (type === BusinessType.service) await press(/Varno币支付/, 'radio')
      await press('立即支付')
      return onResult
    }
    // Renders the app afresh for the same user, so what it knows of the lost order has to come
    // from the storage.
    const restart = () => renderInApp(null, { as: 'client' })
    function signInAsAnother() {
      screen.unmount()
      return renderInApp(null, { as: 'adviser' })
    }
    const buyAnother = () => pay(id + 1, '想聊聊教育金')
    const wait = () => pass(DELIVERY_MS)
    const spendOften = () => Array.from({ length: 10 }, spendElsewhere)
    // `delay` is called at once, and the function it returns becomes the callback of the timer.
    // The order thus fails for the app but is carried out 5,000 ms later, within the 20 seconds
    // that the test passes after paying.
    function breakOff() {
      drop(path)
      setTimeout(delay(path), 5000)
    }

    // The counts include the lost order and the one for another adviser. An order that never
    // arrived and is sent after another one makes three: the lost one, the other one and the
    // repeated one. After a lost order that was charged, the other one makes two, because the
    // repetition is held back.
    test.each([
      ['that was charged is not charged again after a restart', hold, restart, 1, PayResultType.processing],
      ['that was charged is not charged again after another order', hold, buyAnother, 2, PayResultType.processing],
      ['that was charged is not charged again after ten payments', hold, spendOften, 1, PayResultType.processing],
      ['that can still be charged is not sent again', delay, doNothing, 1, PayResultType.processing],
      ['that can still be charged is not sent again after a restart', delay, restart, 1, PayResultType.processing],
      ['whose connection breaks after a while is not sent again', breakOff, doNothing, 1, PayResultType.processing],
      ['that has not arrived after two minutes is sent again', delay, wait, 2, PayResultType.success],
      ['that somebody else was charged for is sent', hold, signInAsAnother, 2, PayResultType.success],
      ['that never arrived is sent after a restart', drop, restart, 2, PayResultType.success],
      ['that never arrived is sent after another order', drop, buyAnother, 3, PayResultType.success],
    ])('%s', async (_, lose, meanwhile, orderCount, payResult) => {
      jest.useFakeTimers()
      const { persistor } = await renderInApp(null, { as: 'client' })
      addRecharge(personOf(samplePeople.client)!, 99_800)
      const release = lose(path)
      await pay(id, '想聊聊养老')
      await pass(20_000)
      await press('关闭')
      // A restart reads the stored state, so the lost order has to be written before it.
      await persistor.flush()
      await meanwhile()

      const onResult = await pay(id, '想聊聊养老')
      expect(onResult.mock.calls).toEqual([[payResult]])
      // Released after the second attempt, so that the app had to decide while the outcome was
      // still unknown. The call is optional because not every way of losing an order returns
      // something to release.
      await release?.()
      expect(sentTo(path)).toHaveLength(orderCount)
    })

    // Two orders are lost and one of them is charged late. When the second is tried again, the app
    // sees a charge that may belong to it, so it says 可能已支付 and leaves the decision to the user.
    // The three orders are the delayed one, the dropped one and the one sent after 再次支付.
    test('that has not arrived is sent after a question when a lost one was charged meanwhile', async () => {
      jest.useFakeTimers()
      await renderInApp(null, { as: 'client' })
      addRecharge(personOf(samplePeople.client)!, 99_800)
      const carryOut = delay(path)
      await pay(id, '想聊聊养老')
      await pass(20_000)
      await press('关闭')
      drop(path)
      await pay(id + 1, '想聊聊教育金')
      await press('关闭')
      await carryOut()
      await pass(DELIVERY_MS)

      await pay(id + 1, '想聊聊教育金')
      expect(screen.getByText(/^上次的.*可能已支付$/)).toBeOnTheScreen()
      await press('再次支付')
      if (type === BusinessType.service) await press(/Varno币支付/, 'radio')
      await press('立即支付')
      expect(sentTo(path)).toHaveLength(3)
    })

    // The text is the same but the adviser is another, so the user may have meant to repeat the
    // question or may have picked the wrong person. A charged order leads to a question that the
    // user can answer. One that can still be charged leads to a refusal to submit for now. In both
    // cases no second order is sent by then.
    test.each([
      ['that was charged', hold, '已支付', '内容与上次相同，是否再次支付？'],
      ['that can still be charged', delay, '正在确认支付', '这次没有提交，请稍后再试。'],
    ])('%s does not go to another adviser without a word', async (_, lose, state, question) => {
      jest.useFakeTimers()
      await renderInApp(null, { as: 'client' })
      const release = lose(path)
      await pay(id, '想聊聊养老')
      await pass(20_000)
      await press('关闭')
      await pay(id + 1, '想聊聊养老')
      await release()
      expect(screen.getByText(new RegExp(`^上次的.*${state}$`))).toBeOnTheScreen()
      expect(screen.getByText(question)).toBeOnTheScreen()
      expect(sentTo(path)).toHaveLength(1)
    })
  })
})

describe('WeChat', () => {
  // Leaves WeChat open until the test calls the returned function with its reply. This gives the
  // time between leaving the app and the answer, in which the sheet can be closed or the app can
  // come back early.
  function holdWeChat() {
    const reply = createSignal<{ errCode: number }>()
    phone.answers['WeChatAPI.pay'] = () => reply.promise
    return reply.emit
  }

  test('WeChat is the default, and gets the signed order', async () => {
    const { onResult } = await openSheet(BusinessType.course, COURSE)
    await press('立即支付')
    expect(callsOf('WeChatAPI.pay')).toMatchObject([[{ prepayId: 'wxP8300001', package: 'Sign=WXPay' }]])
    expect(onResult.mock.calls).toEqual([[PayResultType.success]])
  })

  test('the order is stored before WeChat opens, because Android stops timers then', async () => {
    await openSheet(BusinessType.course, COURSE)
    let stored: Promise<string | null> | undefined
    // The storage is read at the moment WeChat is called, so a write that came later could not
    // make the test pass.
    phone.answers['WeChatAPI.pay'] = () => (stored = storage.getItem('persist:root'))
    await press('立即支付')
    expect(await stored).toContain('P8300001')
  })

  // The last number counts the requests to pay/nopay. A cancel by the user tells the server to
  // drop the order, while an error or a missing WeChat sends no such request.
  test.each([
    ['a cancel drops the order without a toast', 'WeChatAPI.pay', { errCode: -2 }, [], 1],
    ['an error is shown', 'WeChatAPI.pay', new Error('sign'), ['微信支付出现异常，请稍后再试'], 0],
    ['a phone without WeChat shows a toast', 'WeChatAPI.isWXAppInstalled', false, ['请安装微信App'], 0],
  ])('%s, and the sheet stays open', async (_, call, reply, shown, cancelCount) => {
    const { onClosed, toasts } = await openSheet(BusinessType.course, COURSE)
    phone.answers[call] = reply
    await press('立即支付')
    expect(toasts()).toEqual(shown)
    expect(sentTo('pay/nopay')).toHaveLength(cancelCount)
    expect(onClosed).not.toHaveBeenCalled()
  })

  test('until WeChat replies the sheet accepts no other payment; paying in a new sheet cancels its order', async () => {
    const first = await openSheet(BusinessType.course, COURSE)
    holdWeChat()
    await press('立即支付')
    await press(/Varno币支付/, 'radio')
    await press('立即支付')
    // The press on 立即支付 with coins has sent nothing, because the first payment is still waiting
    // for WeChat. Otherwise the user could pay for the course twice.
    expect(sentTo('course/buy')).toHaveLength(1)
    await press('关闭')
    expect(first.onClosed).toHaveBeenCalled()

    const second = await checkout(BusinessType.course, COURSE)
    await press(/Varno币支付/, 'radio')
    await press('立即支付')
    // The return to the app would start the polling of the WeChat order if the first payment were
    // still waiting. Its order was cancelled by the payment in the second sheet, so the first
    // caller gets no result.
    triggerAppStateActive()
    await pass(6000)
    expect(sentTo('pay/nopay')).toEqual([{ orderSerialNo: 'P8300001' }])
    expect(first.onResult).not.toHaveBeenCalled()
    expect(second.onResult.mock.calls).toEqual([[PayResultType.success]])
  })

  test('a payment that is confirmed late also closes the sheet that was opened again for it', async () => {
    const { onResult } = await openSheet(BusinessType.course, COURSE)
    const reply = holdWeChat()
    await press('立即支付')
    await press('关闭')
    const second = await checkout(BusinessType.course, COURSE)
    // Closing the first sheet did not end its payment. The confirmation still goes to the first
    // caller, and it closes the second sheet as well, which would otherwise offer a course that
    // has just been paid.
    answer('pay/pay_result', { payState: 'SUCCESS' })
    reply({ errCode: 0 })
    await pass(2000)
    expect(onResult.mock.calls).toEqual([[PayResultType.success]])
    expect(second.onClosed).toHaveBeenCalled()
  })

  test('a payment still gives its result after a link has closed the sheet', async () => {
    const { onResult, onClosed } = await openSheet(BusinessType.course, COURSE)
    const reply = holdWeChat()
    await press('立即支付')
    act(() => NavigationService.navigateByName('Help'))
    await pass(500)
    expect(onClosed).toHaveBeenCalled()

    answer('pay/pay_result', { payState: 'SUCCESS' })
    reply({ errCode: 0 })
    await pass(6000)
    expect(onResult.mock.calls).toEqual([[PayResultType.success]])
    // A sheet that is closed by navigation does not cancel its order, since the user may be paying
    // in WeChat at that moment.
    expect(sentTo('pay/nopay')).toEqual([])
  })

  test.each([
    ['is paid', 'SUCCESS', undefined, [PayResultType.success], 0],
    ['is left unpaid', 'OPEN', undefined, [PayResultType.processing], 0],
    ['is cancelled', 'OPEN', { errCode: -2 }, [], 1],
  ])('an order that %s after an early return is polled again', async (_, payState, response, results, cancelCount) => {
    const { onResult } = await openSheet(BusinessType.course, COURSE)
    const reply = holdWeChat()
    await press('立即支付')
    // Exactly one round of five polls finds the order open. With the app in the foreground that
    // would end as processing, but here the user has gone back to WeChat, so the controller gives
    // no result, removes the loading overlay and waits for the next return. The second round then
    // decides with the new state, or with WeChat's reply.
    script('pay/pay_result', { body: { code: 0, data: { payState: 'OPEN' } }, times: 5 })
    triggerAppStateActive()
    phone.background()
    await pass(60_000)
    expect(onResult).not.toHaveBeenCalled()
    expect(Loading.size).toBe(0)

    script('pay/pay_result', { body: { code: 0, data: { payState } }, times: 0 })
    if (response) reply(response)
    phone.foreground()
    triggerAppStateActive()
    await pass(6000)
    expect(onResult.mock.calls.flat()).toEqual(results)
    expect(sentTo('pay/nopay')).toHaveLength(cancelCount)
  })

  test.each([
    ['counts while the order is open', 'OPEN', [], 1],
    ['does not undo an order that is paid', 'SUCCESS', [PayResultType.success], 0],
  ])('a cancel that arrives during the polling %s', async (_, payState, results, cancelCount) => {
    const { onResult } = await openSheet(BusinessType.course, COURSE)
    const reply = holdWeChat()
    await press('立即支付')
    answer('pay/pay_result', { payState })
    triggerAppStateActive()
    // One step, so that the polling has begun but not finished when the cancel arrives. While the
    // order is open the cancel is passed on to the server. If the poll says it is paid, the
    // payment wins and nothing is cancelled.
    await pass(500)
    reply({ errCode: -2 })
    await pass(6000)
    expect(onResult.mock.calls.flat()).toEqual(results)
    expect(sentTo('pay/nopay')).toHaveLength(cancelCount)
  })
})

describe('an order that is left open in WeChat', () => {
  const TEXT = { consultDesc: '想聊聊养老' }
  const ANOTHER_TEXT = { consultDesc: '想聊聊教育金' }

  /** The user comes back from WeChat by hand. */
  async function leaveOpen() {
    const app = await openSheet(BusinessType.service, 1, undefined, TEXT)
    // WeChat gives no reply at all, so the return to the app starts the polling. The order stays
    // open in all polls, and the caller is told processing. That is the state which the tests
    // below find after the restart.
    phone.answers['WeChatAPI.pay'] = () => new Promise(() => {})
    await press('立即支付')
    triggerAppStateActive()
    await pass(6000)
    expect(app.onResult.mock.calls).toEqual([[PayResultType.processing]])
    await app.persistor.flush()
    // The app is closed, and opened again.
    await renderInApp(null, { as: 'client' })
  }

  async function payWithCoins(options: object) {
    const next = await checkout(BusinessType.service, 1, options)
    if (PopupPanel.size === 0) return next
    await press(/Varno币支付/, 'radio')
    await press('立即支付')
    return next
  }

  const complete = () => completeAtCashier('wxP8300001')
  // The server will not cancel the order, which means that a payment for it may just be under way.
  const refuseCancel = () => refuse('pay/nopay')
  const paid = '上次的语音咨询服务预约已支付'
  const beingConfirmed = '上次的语音咨询服务预约正在确认支付'
  const again = [paid, '内容与上次相同，是否再次支付？']
  const another = [paid, '这次填写的内容尚未提交，是否再次支付？']
  const tooEarly = [beingConfirmed, '这次没有提交，请稍后再试。']

  // The columns are what happens to the open order, the time until the next checkout, its text,
  // the number of orders in the end, the results and the dialog. The same text counts as the same
  // purchase, but not after a month. A refused cancel holds a new order back, and 600,000 ms later
  // no longer does. When the cancel gets no response, the app orders nothing and reports nothing.
  test.each([
    ['counts as paid once it is', complete, 0, TEXT, 1, [PayResultType.success], []],
    ['is not taken for another text', complete, 0, ANOTHER_TEXT, 1, [], another],
    ['is not taken for an order of a month later', complete, MONTH_MS, TEXT, 1, [], again],
    ['is not paid again while it is being confirmed', refuseCancel, 0, TEXT, 1, [PayResultType.processing], []],
    ['holds back another text while it is being confirmed', refuseCancel, 0, ANOTHER_TEXT, 1, [], tooEarly],
    ['can be paid anew after ten minutes', refuseCancel, 600_000, TEXT, 2, [PayResultType.success], []],
    ['is not paid again when the cancelling gets no response', () => drop('pay/nopay'), 0, TEXT, 1, [], []],
    ['is cancelled by the next one', () => {}, 0, ANOTHER_TEXT, 2, [PayResultType.success], []],
  ])('%s', async (_, arrange, later, text, orderCount, results, dialog) => {
    await leaveOpen()
    arrange()
    await act(() => jest.advanceTimersByTimeAsync(later))
    const { onResult } = await payWithCoins(text)
    expect(sentTo('consult/consult_order')).toHaveLength(orderCount)
    // An order that turns out to be paid is not cancelled. In the other cases the app asks for the
    // cancel once before it decides about a new order.
    expect(sentTo('pay/nopay')).toHaveLength(arrange === complete ? 0 : 1)
    expect(onResult.mock.calls.flat()).toEqual(results)
    expect(screen.queryAllByText(/^(上次的|这次|内容)/).map(({ props }) => props.children)).toEqual(dialog)
  })

  test('sells no coins while it is being confirmed', async () => {
    await leaveOpen()
    refuseCancel()
    answer('order/get_pay_config', configOf({ coinPriceE2: 0 }))
    // The balance of 0 leads to the recharge button, but the open order is looked at first. It may
    // yet be paid, so selling coins for the same booking would make the user pay twice.
    const { onResult } = await checkout(BusinessType.service, 1, TEXT)
    await press('余额不足，充值后支付')
    expect(sentTo('pay/recharge_amt')).toEqual([])
    expect(onResult.mock.calls).toEqual([[PayResultType.processing]])
  })

  test('does not make the user pay again until they say so', async () => {
    await leaveOpen()
    complete()
    await checkout(BusinessType.service, 1, ANOTHER_TEXT)
    // Declining closes the dialog without opening a sheet, and it settles nothing: the next
    // checkout asks again. Only 再次支付 leads on to the sheet, and the second order then carries the
    // new text.
    await press('取消')
    expect(PopupPanel.size).toBe(0)
    await checkout(BusinessType.service, 1, ANOTHER_TEXT)
    await press('再次支付')
    await press(/Varno币支付/, 'radio')
    await press('立即支付')
    expect(sentTo('consult/consult_order')).toMatchObject([TEXT, ANOTHER_TEXT])
  })

  test('still counts for its own text after a look at the price for another one', async () => {
    await leaveOpen()
    complete()
    await checkout(BusinessType.service, 1, ANOTHER_TEXT)
    // Agreeing to pay again does not use up the earlier payment as long as nothing new is ordered.
    // A checkout with the original text therefore still finds it and reports success.
    await press('再次支付')
    await press('关闭')
    const { onResult } = await checkout(BusinessType.service, 1, TEXT)
    expect(onResult.mock.calls).toEqual([[PayResultType.success]])
  })
})

describe('recharge', () => {
  const rechargeButton = os === 'ios' ? '确认充值' : '微信充值'

  const client = () => personOf(samplePeople.client)!

  // The price is set above the client's real balance by `missingE2`, so that the config agrees
  // with the balance that the recharge page reads later. The default of 1 leaves 0.01 missing,
  // which 30 coins, or 3000, easily cover. With 9,000,000 missing they do not.
  async function openRecharge(missingE2 = 1) {
    const coinPriceE2 = coinsOf(client())
    const sheet = await openSheet(BusinessType.course, COURSE, { priceE2: coinPriceE2 + missingE2, coinPriceE2 })
    await press('余额不足，充值后支付')
    await press(/^30Varno币/, 'radio')
    return sheet
  }

  test('coins that cover the price lead back to the pay page', async () => {
    const { toasts, onResult } = await openRecharge()
    await press(rechargeButton)
    await pass(500)
    expect(toasts()).toEqual(['充值成功'])
    expect(screen.getByRole('button', { name: '立即支付' })).toBeOnTheScreen()
    // A recharge alone is no result for the caller, because the course itself is still unpaid.
    expect(onResult).not.toHaveBeenCalled()
  })

  test.each([
    ['opens again', ['返回', '余额不足，充值后支付']],
    ['sells more', [rechargeButton]],
  ])('coins that come late are seen before the recharge %s', async (_, buttons) => {
    const { toasts } = await openRecharge()
    // The coins reach the account without a press on the recharge button, like those of an earlier
    // recharge that was slow. Both ways on read the balance first, find 3000 more than before and
    // return to the pay page. Without that look the user would buy coins they no longer need.
    addRecharge(client(), 3000)
    for (const button of buttons) await press(button)
    expect(screen.getByRole('button', { name: '立即支付' })).toBeOnTheScreen()
    expect(toasts()).toEqual([])
  })

  test('no coins are sold while the balance cannot be read', async () => {
    const { toasts } = await openRecharge()
    // Without the balance the app cannot know whether coins are still missing, so this press sells
    // nothing. The next press reads the balance again and goes through.
    drop('coin/get_user_coin')
    await press(rechargeButton)
    expect(toasts()).toEqual(['网络不给力，请稍后再试'])
    await press(rechargeButton)
    expect(toasts()).toContain('充值成功')
  })

  test('too few coins reload the options, and a choice that is gone is dropped', async () => {
    await openRecharge(9_000_000)
    // The new list has a single option of 650, shown as 6.5元. The chosen 30 coins are not in it,
    // so nothing is selected and the button has to be disabled.
    answer('pay/recharge_amt', { rechargeAmtList: [{ productId: 'other', coinAmtE2: 650, CNYAmtE2: 650 }] })
    await press(rechargeButton)
    expect(screen.getByText('6.5元')).toBeOnTheScreen()
    expect(screen.getByRole('button', { name: rechargeButton })).toBeDisabled()
  })

  if (os === 'ios') {
    test.each([
      [902, '充值操作异常', 1],
      [903, '充值确认中', 1],
      [906, '购买', 0],
      [907, '充值未完成', 1],
    ])('App Store state %d shows "%s", and only then may reload the balance', async (stateCode, title, loadCount) => {
      await openRecharge()
      phone.answers['Purchase.startPay'] = { stateCode }
      await press(rechargeButton)
      expect(screen.getByText(title)).toBeOnTheScreen()
      // The balance has been read twice by the time the message appears. A further read waits for
      // the press on 知道了, and for state 906 there is none.
      expect(sentTo('coin/get_user_coin')).toHaveLength(2)
      await press('知道了')
      expect(sentTo('coin/get_user_coin')).toHaveLength(2 + loadCount)
    })

    test.each([
      ['says so', () => {}, ['App store支付失败'], 0],
      ['asks for the sign-in if the session is over', () => refuse('coin/get_user_coin', 1000002), [], 1],
    ])('a recharge without an order %s', async (_, arrange, texts, signInCount) => {
      // Keeps the sign-in screen from opening, so that the test can simply count the requests for
      // it.
      const toSignIn = jest.spyOn(NavigationService, 'toSignIn').mockResolvedValue()
      const { toasts } = await openRecharge()
      phone.answers['Purchase.startPay'] = { stateCode: 901 }
      // For the look at the balance before the recharge.
      answer('coin/get_user_coin', { coinAmtE2: coinsOf(client()) })
      // Comes after the scripted balance, so a refusal meets the second read, the one after the
      // failed purchase. That read is how the app learns that the session is over, and then it
      // asks for the sign-in instead of showing the store's failure.
      arrange()
      await press(rechargeButton)
      expect(toasts()).toEqual(texts)
      expect(toSignIn).toHaveBeenCalledTimes(signInCount)
      act(emitSignInClosed)
    })
  } else {
    test('a recharge that ends after the user has left its page does not close the sheet', async () => {
      const { onClosed } = await openRecharge()
      phone.answers['WeChatAPI.pay'] = () => new Promise(() => {})
      await press(rechargeButton)
      await press('返回')
      addRecharge(client(), 3000)
      answer('pay/pay_result', { payState: 'SUCCESS' })
      // The return to the app finds the recharge paid while the user is already back on the pay
      // page. That page now offers the payment, since the balance has grown by 3000, and the sheet
      // stays open.
      triggerAppStateActive()
      await pass(2000)
      expect(screen.getByRole('button', { name: '立即支付' })).toBeEnabled()
      expect(onClosed).not.toHaveBeenCalled()
    })

    test('a recharge in a new sheet cancels the one that WeChat has not answered', async () => {
      await openRecharge()
      phone.answers['WeChatAPI.pay'] = () => new Promise(() => {})
      await press(rechargeButton)
      await press('返回')
      await press('关闭')
      // The price is far above the default balance of 5000, so the new sheet offers a recharge
      // again.
      answer('order/get_pay_config', configOf({ priceE2: 9_000_000 }))
      await checkout(BusinessType.course, COURSE)
      await press('余额不足，充值后支付')
      await press(/^30Varno币/, 'radio')
      await press(rechargeButton)
      expect(sentTo('pay/recharge')).toHaveLength(2)
      // The one cancel is for the first recharge. Left open, it could still be paid in WeChat in
      // addition to the second.
      expect(sentTo('pay/nopay')).toHaveLength(1)
    })
  }
})
