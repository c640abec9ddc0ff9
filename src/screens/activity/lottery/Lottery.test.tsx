/*
 * Runs the lottery through the real navigator against a simulated back end, with the clock under
 * the tests' control. Most tests open the page, arrange the answer to the next draw, press the
 * button and let the ring finish. They then check what the user sees and which requests were sent.
 * The count of requests for the winning records shows whether the page was reloaded: one belongs
 * to the opening, a second to a reload.
 */
import { act, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { phone } from '@/platform/phone.web'
import { Actions } from '@/store/actions'
import { callsOf, settle } from '@/testing/app'
import { answer, drop, refuse, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { press } from '@/testing/steps'

const PAGE = 'act/lucky_draw_page'
const DRAW = 'act/lucky_draw'

/** Ids of the sample prizes, which are also their ring positions. */
const PRIZE = { bonus: 1, coupon: 2, gift: 3, nothing: 8 }

/**
 * Moves the fake clock inside act, so that state set by the expired timers is rendered before the
 * next check.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
/**
 * Empty steps for run, added wherever a test has to let the ring come to rest.
 */
const wholeSpin = [() => {}, () => {}, () => {}]

async function openLottery() {
  const app = await renderNavigator({ as: 'adviser' })
  await app.run(() => NavigationService.navigate('Lottery'))
  return app
}

// The prize sits at position 8, so the ring makes 3 × 8 + 8 = 32 steps: three full turns, then 1
// to 8 once more.
test('two presses draw once; the highlight makes three turns and rests on the prize', async () => {
  const { toasts } = await openLottery()
  answer(DRAW, { prizeId: PRIZE.nothing })
  // Both presses come before any waiting, so the second one meets a draw that is still under way.
  press('抽奖')()
  press('抽奖')()
  await settle()
  // Uses up the delay before the first step. From here one step falls into each 60 ms.
  await pass(100)

  const visited = []
  for (let step = 0; step < 32; step++) {
    await pass(60)
    // Ring positions run from 1 to 8, so the last character of the test id is the whole position.
    visited.push(screen.getByTestId(/^highlight-/).props.testID.at(-1))
  }
  expect(visited.join('')).toBe('12345678'.repeat(4))
  expect(toasts()).toEqual([])

  // The highlight rests on the prize for 300 ms; the message must not come before that, as the
  // empty toasts above show.
  await pass(300)
  expect(screen.queryByTestId(/^highlight-/)).toBeNull()
  expect(toasts()).toEqual(['别灰心，下⼀条锦鲤就是你'])
  expect(sentTo(DRAW)).toHaveLength(1)
})

// Starts from 3, so that two draws in a row give 2 and then 1. This proves that the second draw
// counts down from the updated number.
test('each draw that wins nothing lowers the count', async () => {
  const { run, dispatch } = await openLottery()
  await dispatch(Actions.welfare.setWelfare({ availableNumber: 3 }))
  for (const left of [2, 1]) {
    answer(DRAW, { prizeId: PRIZE.nothing })
    await run(press('抽奖'), ...wholeSpin)
    expect(screen.getByText(`今日还有 ${left} 次抽奖机会`)).toBeTruthy()
  }
})

// A refusal shows the server's own message, while a lost request has none and falls back to the
// general network text.
test.each([
  ['refused', () => refuse(DRAW, 1, '活动已结束'), '活动已结束'],
  ['lost', () => drop(DRAW), '网络不给力，请稍后重试'],
])('a %s draw says so once and keeps the count', async (_, arrange, message) => {
  const { run, toasts } = await openLottery()
  arrange()
  await run(press('抽奖'))
  expect(toasts()).toEqual([message])
  expect(screen.getByText('今日还有 1 次抽奖机会')).toBeTruthy()
})

// Without a cell to stop at, the spin is skipped and the winnings are fetched again. The second
// draw shows that the button has been released.
test('a prize that is not in the grid ends the draw with a reload', async () => {
  const { run } = await openLottery()
  answer(DRAW, { prizeId: 99 })
  await run(press('抽奖'))
  expect(screen.queryByTestId(/^highlight-/)).toBeNull()
  expect(sentTo('act/user_winning_records')).toHaveLength(2)
  await run(press('抽奖'), ...wholeSpin)
  expect(sentTo(DRAW)).toHaveLength(2)
})

// Both the claiming button and the plain dismissal reload, but only claiming leaves the lottery.
test.each([
  [PRIZE.bonus, '查看', 'RedBag'],
  [PRIZE.coupon, '去使用', 'MyCoupon'],
  [PRIZE.coupon, '知道了', 'Lottery'],
])('after winning prize %i, "%s" reloads the page and ends on %s', async (prizeId, button, route) => {
  const { run, currentRoute } = await openLottery()
  answer(DRAW, { prizeId })
  await run(press('抽奖'), ...wholeSpin, press(button))
  expect(currentRoute()?.name).toBe(route)
  expect(sentTo('act/user_winning_records')).toHaveLength(2)
})

// WeChat is looked for before the clipboard is written, so a failed claim leaves the clipboard as
// it was.
test('without WeChat, claiming a gift copies nothing and says why', async () => {
  const { run } = await openLottery()
  phone.answers['WeChatAPI.isWXAppInstalled'] = false
  answer(DRAW, { prizeId: PRIZE.gift })
  await run(press('抽奖'), ...wholeSpin, press('复制并前往微信领取'))
  expect(screen.getByText('检查到你的手机没有安装微信APP')).toBeTruthy()
  expect(callsOf('Clipboard.setString')).toEqual([])
})

test('a draw still tells its result after the page was left', async () => {
  const { run } = await openLottery()
  await run(press('抽奖'), () => NavigationService.back(), ...wholeSpin)
  expect(screen.getByText(/^太棒了，你获得一个/)).toBeTruthy()
})

// The running draw is held outside the component, so mounting the page again does not forget it.
// After the spin a new press is accepted.
test('leaving and coming back does not allow a second draw before the first has ended', async () => {
  const { run } = await openLottery()
  answer(DRAW, { prizeId: PRIZE.nothing })
  press('抽奖')()
  const comeBack = () => NavigationService.navigate('Lottery')
  await run(() => NavigationService.back(), comeBack, press('抽奖'))
  expect(sentTo(DRAW)).toHaveLength(1)
  await run(...wholeSpin, press('抽奖'), ...wholeSpin)
  expect(sentTo(DRAW)).toHaveLength(2)
})

test('a page that failed to load offers a retry', async () => {
  const { run } = await renderNavigator({ as: 'adviser' })
  drop(PAGE)
  await run(() => NavigationService.navigate('Lottery'), press('重试'))
  expect(screen.getByText('查看规则')).toBeTruthy()
})

// The answer arrives but holds no prizes, which must lead to the empty state and not to the retry.
test('a lottery without prizes is empty, and not a network error', async () => {
  const { run } = await renderNavigator({ as: 'adviser' })
  answer(PAGE, {})
  await run(() => NavigationService.navigate('Lottery'))
  expect(screen.getByText('暂无内容')).toBeTruthy()
})

test('signing out empties the winnings and offers the sign-in', async () => {
  const { run, store } = await openLottery()
  await run(() => store.dispatch(Actions.user.signOut()), ...wholeSpin)
  expect(screen.getByText('登录后可查看')).toBeTruthy()
})
