/*
 * Exercises the wallet screens and the store behind them against a simulated back end. Each test
 * arranges the answers first, then renders and acts, and lets pending work settle before it looks
 * at the screen, the requests sent or the state. Amounts are in hundredths throughout.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { emitCouponEvent } from '@/features/pay/coupons'
import { PayResultType } from '@/features/pay/payTypes'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { renderInApp, settle } from '@/testing/app'
import { answer, drop, hold, refuse, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { press, type } from '@/testing/steps'
import Asset from './Asset'
import Cash from './Cash'
import MyCoupon from './MyCoupon'
import Withdraw from './Withdraw'

test.each([
  ['coins', Asset, 'coin/get_user_coin', { coinAmtE2: 20_840 }],
  ['red packets', Cash, 'bonus/get_user_bonus', { amtE2: 20_840, totalAmtE2: 20_840 }],
] as const)('a balance of %s that fails to load shows a retry and no amount', async (_, Account, path, balance) => {
  // Makes the first load fail, before the screen asks for the balance.
  drop(path)
  await renderInApp(<Account />, { as: 'adviser' })
  // A failed load must not pass for an empty account.
  expect(screen.queryByText('0.00')).toBeNull()

  // The answer has to be in place before the retry is pressed. 20,840 hundredths then show as
  // 208.40.
  answer(path, balance)
  fireEvent.press(screen.getByRole('button', { name: '加载失败，点击重试' }))
  await settle()
  screen.getByText('208.40')
})

describe('a withdrawal', () => {
  // The steps common to the tests that render the form by itself: a balance of 200.00, an amount
  // typed, the button pressed. `navigate` is replaced by a mock, so the tests check the call
  // rather than an opened screen.
  async function withdraw(text: string) {
    answer('bonus/get_user_bonus', { amtE2: 20_000, totalAmtE2: 30_000 })
    const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation()
    const app = await renderInApp(<Withdraw />, { as: 'adviser' })
    fireEvent.changeText(screen.getByLabelText('提现金额'), text)
    fireEvent.press(screen.getByRole('button', { name: '立即提现' }))
    await settle()
    return { ...app, navigate }
  }

  test('is sent in hundredths, and taken off the balance', async () => {
    // 19.99 is sent as the string "1999", and 20,000 - 1,999 leaves 18,001. The total stays at
    // 30,000.
    const { state, navigate } = await withdraw('19.99')
    expect(sentTo('bonus/apply_withdraw')).toEqual([{ amtE2: '1999' }])
    expect(state().cash).toMatchObject({ cashAmtE2: 18_001, totalAmtE2: 30_000 })
    expect(navigate).toHaveBeenCalledWith('PaymentResult', expect.objectContaining({ amtE2: 1999 }))
  })

  test.each([
    ['is refused', () => refuse('bonus/apply_withdraw', 9000409, '今天已申请过'), '今天已申请过'],
    ['gets no response', () => drop('bonus/apply_withdraw'), '网络不给力，请稍后再试'],
  ])('that %s shows a toast and keeps the form', async (_, arrange, toast) => {
    // Must run before `withdraw`, which sends the request.
    arrange()
    const { state, toasts, navigate } = await withdraw('10')
    expect(toasts()).toEqual([toast])
    // Neither a refusal nor a lost response may touch the balance.
    expect(state().cash.cashAmtE2).toBe(20_000)
    expect(navigate).not.toHaveBeenCalled()
  })

  test('that is accepted after the user has gone to another screen closes its form there', async () => {
    const { run, openScreens, toasts } = await renderNavigator({ as: 'adviser' })
    // Keeps the answer back until `release` is called, which gives the user time to leave the
    // form.
    const release = hold('bonus/apply_withdraw')
    // The order matters: Help opens while the request is pending, and only then does the answer
    // arrive.
    await run(
      () => NavigationService.reset('Cash'),
      () => NavigationService.navigate('Withdraw'),
      type('10~1000', '10'),
      press('立即提现'),
      () => NavigationService.navigateByName('Help'),
      release,
    )
    // The form has gone from beneath Help, while Help itself stays open.
    expect([openScreens(), toasts()]).toEqual(['Cash Help', ['提现申请已提交']])
  })
})

// The count includes the load on mount: 2 is that load and one reload, 1 is that load alone.
test.each([
  ['a successful coupon payment reloads the valid coupons', PayResultType.success, 2],
  ['a coupon payment that is still processing reloads nothing', PayResultType.processing, 1],
])('%s', async (_, payResult, requestCount) => {
  await renderInApp(<MyCoupon />, { as: 'client' })
  // The event comes from outside React, so `act` is needed to flush the updates it causes.
  act(() => emitCouponEvent({ payResult }))
  await settle()
  expect(sentTo('coupon/get_user_coupon')).toEqual(
    Array(requestCount).fill({ state: 'VALID', pageNum: 1, pageSize: 10, isLoadMore: false }),
  )
})

test('a coin record that slides onto the next page shows once', async () => {
  // Nothing is drawn, because only the store is under test.
  const { dispatch, state } = await renderInApp(null, { as: 'client' })
  const pageOf = (...ids: string[]) => ({ coinRecords: ids.map((coinSerialNo) => ({ coinSerialNo })) })
  // The answers are used in turn, one for each page. Record "b" is in both, as when a new record
  // pushes it down between two requests.
  answer('coin/coin_records', pageOf('a', 'b'))
  answer('coin/coin_records', pageOf('b', 'c'))
  await dispatch(Actions.asset.fetchCoinRecords(1, 'Q_GET', false, true))
  await dispatch(Actions.asset.fetchCoinRecords(2, 'Q_GET'))
  // The second "b" is dropped and the order is kept.
  expect(state().asset.income.dataList).toEqual(pageOf('a', 'b', 'c').coinRecords)
})
