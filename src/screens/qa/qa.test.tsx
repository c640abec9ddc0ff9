import { act, fireEvent, screen } from '@testing-library/react-native'
import { PopupPanel } from '@/components/popups/PopupPanel'
import { triggerAppStateActive } from '@/features/pay/appStateActive'
import { purchaseOf } from '@/features/pay/openOrders'
import { BusinessType } from '@/features/pay/payTypes'
import { NavigationService } from '@/navigation/NavigationService'
import { Loading } from '@/overlays/Loading'
import { phone } from '@/platform/phone.web'
import { createSignal } from '@/platform/timing'
import { Actions } from '@/store/actions'
import { answer, drop, hold, refuse, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { press, pressFirst, pressText, wait } from '@/testing/steps'
import { completeAtCashier } from '../../../preview/backend/data/payments'
import { personOf, profileOf, samplePeople } from '../../../preview/backend/data/people'
import { cleanQuestion } from './questionText'
import { consultationRefundRows, questionOrderRows, questionRefundRows } from './receipts'

const QUESTION = '每月结余五千元应该怎么安排？'

const adviser = { uid: '10003', qaStatus: 'OPEN_QA', subQaStatus: 'OPEN_SUB_QA' }

const ask = (text: string) => () => fireEvent.changeText(screen.getByPlaceholderText(/问题内容/), text)
const link = (target: string) => () => NavigationService.goTargetRouteByUrl(`tesk://${target}`)

async function open(target: string, as: 'client' | 'expert' = 'client') {
  const app = await renderNavigator({ as })
  await app.run(link(target), wait)
  return app
}

describe('asking', () => {
  test.each([
    ['a run of blanks counts once', '一二三四五 \n\u3000六七八九', '一二三四五 六七八九'],
    ['an emoji becomes a blank', 'abcd😀efghi', 'abcd efghi'],
    ['so do keycaps and circled digits', 'a1\uFE0F\u20E3b\u2460c', 'a b c'],
    ['the ends are trimmed', '😀\nabcdefghi ❤\uFE0F', 'abcdefghi'],
  ])('%s', (_, typed, sent) => expect(cleanQuestion(typed)).toBe(sent))

  test('declining the earlier question keeps what was typed meanwhile', async () => {
    const { run, dispatch, state } = await renderNavigator({ as: 'client' })
    await dispatch(Actions.quotaDetail.setQaInput({ cacheQa: '上次的问题' }))
    const arrive = hold('coupon/get_user_total')
    await run(link('QaOnline?uid=10003'), wait, ask(QUESTION), arrive, pressFirst('取消'))
    expect(state().global.cacheQa).toBe(QUESTION)
    expect(screen.getByDisplayValue(QUESTION)).toBeOnTheScreen()
  })

  test('a draft stays although a booking with the same text has been paid', async () => {
    const { run, dispatch, state } = await renderNavigator({ as: 'client' })
    const purchase = purchaseOf(BusinessType.service, 1)
    const order = { uid: state().user.uid, purchase, text: QUESTION, orderSerialNo: 'P1', isWeChat: true, placedAt: 1 }
    await dispatch(Actions.quotaDetail.setQaInput({ cacheQa: QUESTION }), Actions.pay.rememberOrder(order))
    answer('pay/pay_result', { payState: 'SUCCESS' })
    await run(link('QaOnline?uid=10003'), wait, pressFirst('恢复内容'))
    expect(screen.getByDisplayValue(QUESTION)).toBeOnTheScreen()
  })

  test('when the adviser no longer answers for free, the text stays and the next press opens the pay sheet', async () => {
    const { run } = await open('QaOnline?uid=10003&isFreeMasterId=true')
    refuse('quota/ask', 9019999)
    await run(ask(QUESTION), pressFirst('提问'))
    expect(sentTo('quota/ask')).toEqual([{ masterId: '10003', title: QUESTION, categoryIds: [0], payType: 3 }])
    await run(pressFirst('提问'))
    expect(PopupPanel.size).toBe(1)
  })

  test('a quick question goes to the matched adviser, and its screens are all left at the end', async () => {
    // The navigator warns of `completeTo`, a function among the parameters.
    jest.spyOn(console, 'warn').mockImplementation()
    const { run, openScreens, state } = await open('QaRegion')
    await run(
      pressFirst('快速提问'),
      wait,
      pressFirst('保险规划'),
      wait,
      ask(QUESTION),
      pressFirst('提问'),
      pressFirst('立即支付'),
      wait,
      wait,
    )
    expect(sentTo('quota/ask')).toMatchObject([{ masterId: '10003', channel: 1, categoryIds: [2] }])
    expect(state().global.cacheQa).toBe('')
    await run(pressFirst('完成'), wait, pressFirst('返回'))
    expect(openScreens()).toBe('Home QaRegion')
  })

  test('no pay sheet opens when the user has left while an adviser was being matched', async () => {
    const { run } = await open('QuickQuestion')
    const match = hold('tag/get_fast_quota_category_master_id')
    await run(
      pressFirst('保险规划'),
      ask(QUESTION),
      pressFirst('提问'),
      () => NavigationService.navigateByName('Search'),
      match,
      wait,
    )
    expect(sentTo('tag/get_fast_quota_category_master_id')).toHaveLength(1)
    expect(PopupPanel.size).toBe(0)
  })

  test('a quick question that was paid for without an answer is not charged again with another adviser', async () => {
    const { run, openScreens, state } = await open('QuickQuestion')
    await run(pressFirst('保险规划'), wait, ask(QUESTION), pressFirst('提问'))
    hold('quota/ask')
    await run(pressFirst('立即支付'))
    // The server has carried the order out, but the request ends before its response.
    await act(() => jest.advanceTimersByTimeAsync(20_000))

    answer('tag/get_fast_quota_category_master_id', { masterId: '20002' })
    await run(pressFirst('关闭'), ask(`${QUESTION}？`), pressFirst('提问'), wait)
    expect(sentTo('quota/ask')).toHaveLength(1)
    expect(screen.getByText('上次的提问已支付')).toBeOnTheScreen()
    await run(pressFirst('取消'))
    expect(screen.getByDisplayValue(`${QUESTION}？`)).toBeOnTheScreen()

    // That the first question is paid for is only inferred, so its text stays as a draft.
    await run(ask(QUESTION), pressFirst('提问'), wait)
    expect(sentTo('quota/ask')).toHaveLength(1)
    expect(openScreens()).toMatch(/PayProcessing$/)
    expect(state().global.cacheQa).toBe(QUESTION)
  })

  test.each([
    ['is offered again while it is unpaid', () => {}, [], QUESTION],
    ['is offered again when the server does not know it', () => refuse('pay/pay_result', 9000001), [], QUESTION],
    ['is gone once it is paid', () => completeAtCashier('wxP8300001'), ['上次的提问已支付成功'], ''],
  ])('a question whose order was left open in WeChat %s', async (_, arrange, toasts, draft) => {
    answer('order/get_pay_config', { payList: [{ payType: 1, payTypeName: '微信支付' }], priceE2: 990 })
    phone.answers['WeChatAPI.pay'] = () => new Promise(() => {})
    const app = await open('QaOnline?uid=10003')
    await app.run(ask(QUESTION), pressFirst('提问'), pressFirst('立即支付'), triggerAppStateActive)
    await app.run(wait, wait, wait, wait, wait, pressFirst('完成'))
    arrange()
    await app.run(link('QaOnline?uid=10003'), wait)
    expect(app.toasts()).toEqual(toasts)
    expect(screen.queryAllByText('恢复内容')).toHaveLength(draft ? 1 : 0)
    expect(app.state().global.cacheQa).toBe(draft)
  })

  test.each([
    [
      'their list',
      [() => NavigationService.navigateByName('QaOnlineList', adviser), wait, pressFirst('9.9Varno币提问')],
    ],
    ['a link', [() => NavigationService.navigateByName('QaOnline', { uid: adviser.uid })]],
  ])('a question to an adviser from %s does not go to the category of a form that is open', async (_, steps) => {
    const { run } = await open('QuickQuestion')
    await run(pressFirst('保险规划'), wait, ...steps, wait, ask(QUESTION), pressFirst('提问'))
    expect(sentTo('tag/get_fast_quota_category_master_id')).toEqual([])
    expect(sentTo('order/get_pay_config')).toEqual([{ relationId: adviser.uid, type: 1 }])
  })

  test('"isFreeMasterId=false" in a link is not free', async () => {
    await open('QaOnlineList?uid=10003&qaStatus=OPEN_QA&subQaStatus=OPEN_SUB_QA&isFreeMasterId=false')
    expect(screen.getByText('9.9Varno币提问')).toBeOnTheScreen()
  })

  test('an adviser who charges does not inherit the free question of the one whose list is open', async () => {
    const { run } = await open('QaOnlineList?uid=10003&qaStatus=OPEN_QA&subQaStatus=OPEN_SUB_QA&isFreeMasterId=true')
    expect(screen.getByText('免费提问')).toBeOnTheScreen()
    await run(() => NavigationService.navigateByName('QaOnlineList', adviser), wait)
    expect(screen.getByText('9.9Varno币提问')).toBeOnTheScreen()
  })
})

test.each([
  ['QaRegion?sceneId=3', '资产配置'],
  ['ConsultRegion?sceneId=3', '资产配置'],
  ['MyQuestionsList?tabName=eavesdrop', /^已偷听/],
])('%s opens on its tab', async (target, name) => {
  await open(target)
  expect(screen.getByRole('tab', { name })).toBeSelected()
})

test.each([
  ['their own list', 'QaOnlineList?uid=10003', [], []],
  ['another tab', 'QaRegion?sceneId=3', [pressFirst('全部', 'tab')], [pressFirst('资产配置', 'tab'), wait]],
])('an adviser who signs in on %s can play their answers, and cannot buy them', async (_, target, leave, comeBack) => {
  const app = await renderNavigator()
  const countPlayable = () => screen.queryAllByText('播放').length
  await app.run(link(target), wait)
  const countBefore = countPlayable()

  const user = profileOf(personOf(samplePeople.expert)!)
  await app.run(...leave)
  await app.dispatch(Actions.app.skey('preview-expert'), Actions.user.signIn({ user }))
  await app.run(...comeBack)
  expect(countPlayable()).toBeGreaterThan(countBefore)
})

test('a refused switch goes back, and quick presses are sent in their order', async () => {
  const { run } = await open('ServiceManage', 'expert')
  const flip = pressFirst('开启问答服务接单', 'switch')
  drop('master/open_qa')
  await run(flip)
  expect(screen.getByText('问答服务（接单中）')).toBeOnTheScreen()

  const arrive = hold('master/open_qa')
  await run(flip, flip, arrive)
  expect(sentTo('master/open_qa').slice(1)).toEqual([{ qaStatus: 'CLOSE_SUB_QA' }, { qaStatus: 'OPEN_SUB_QA' }])
  expect(screen.getByText('问答服务（接单中）')).toBeOnTheScreen()
})

describe('receipts', () => {
  const orderDetail = { orderId: 'Q1', payType: 1, priceE2: 990, couponPriceE2: 0, rebatePriceE2: 990 } as const
  const refundDetail = { refundTypeName: '微信退款', refundPriceE2: 990 }

  test.each([
    [
      'WeChat is in yuan',
      questionOrderRows({ orderDetail }),
      '订单编号：Q1 提问价格(元)：9.90 优惠券减免：0.00 实付(元)：9.90',
    ],
    [
      'a free order has only its number',
      questionOrderRows({ orderDetail: { ...orderDetail, payType: 5 } }),
      '订单编号：Q1',
    ],
    [
      'a coupon is refunded without an amount',
      questionRefundRows({ orderDetail: { ...orderDetail, couponPriceE2: 990 }, refundDetail }),
      '退款去向：微信退款',
    ],
    ['a consultation has no refund before its time', consultationRefundRows({ refundDetail }), ''],
  ])('%s', (_, rows, shown) => {
    expect(rows.flatMap(({ k, v }) => (v ? k + v : [])).join(' ')).toBe(shown)
  })
})

test.each([
  [990, '9.9'],
  [128_800, '1,288'],
  [0, '--'],
])('the booking form shows a price of %i hundredths as %s, which is what will be paid', async (priceE2, shown) => {
  const { run } = await renderNavigator({ as: 'client' })
  await run(() => NavigationService.reset('ConsultOrder', { consultId: 1, priceE2 }), wait)
  expect(screen.getByText(shown)).toBeOnTheScreen()
})

test('a booking that WeChat confirms late cannot be paid again by mistake', async () => {
  const { run } = await renderNavigator({ as: 'client' })
  const reply = createSignal<object>()
  phone.answers['WeChatAPI.pay'] = () => reply.promise
  const describe = () => fireEvent.changeText(screen.getByPlaceholderText(/个人情况/), '想聊聊养老，周末都有空')
  await run(
    () => NavigationService.reset('ConsultOrder', { consultId: 1 }),
    wait,
    describe,
    pressFirst('立即支付'),
    () => fireEvent.press(screen.getAllByRole('button', { name: '立即支付' }).at(-1)!),
    pressFirst('关闭'),
    () => NavigationService.navigate('Help'),
  )
  answer('pay/pay_result', { payState: 'SUCCESS' })
  await run(
    () => reply.emit({ errCode: 0 }),
    wait,
    () => NavigationService.back(),
  )
  expect(screen.getByRole('button', { name: '立即支付' })).toBeDisabled()
})

test.each([
  ['an order', 'MyConsultationDetail', { orderId: 'C8200014' }, 'consult/get_my_consult_detail'],
  ['a list', 'CommentsList', { consultId: '1' }, 'consult/get_comment_list'],
] as const)('%s that is open loads again for each push, and not for other visits', async (_, route, params, path) => {
  const { run } = await open('Help')
  const visit = (push?: object) => () => NavigationService.navigateByName(route, { ...params, ...push })
  await run(visit(), visit(), visit({ timedId: '7' }))
  expect(sentTo(path)).toHaveLength(2)
  await run(visit(), visit({ timedId: '8' }), visit())
  expect(sentTo(path)).toHaveLength(3)
})

test.each([
  ['buyer', 'client', 'MyConsultationDetail', 'consult/get_my_consult_detail'],
  ['adviser', 'expert', 'MasterServeDetail', 'consult/get_my_consult_detail_for_master'],
] as const)(
  "after a call the %s's order loads again, and stays on the screen meanwhile",
  async (_, as, route, path) => {
    const { run, state, toasts } = await open(`${route}?orderId=C8200014`, as)
    drop(path)
    const arrive = hold(path)
    await run(phone.background, phone.foreground)
    expect(sentTo(path)).toHaveLength(2)
    expect([Loading.size, state().masterHandler.refreshing]).toEqual([0, false])
    await run(arrive)
    expect(screen.getByText('通话记录')).toBeOnTheScreen()
    expect(toasts()).toEqual([])
  },
)

test('choosing the filter of the consultations again loads them again', async () => {
  const { run } = await open('Consultation')
  await run(pressFirst('全部咨询'), press('已取消', 'menuitem'), pressFirst('已取消'), press('已取消', 'menuitem'))
  expect(sentTo('consult/get_my_consult')).toMatchObject([{ type: 0 }, { type: 4 }, { type: 4 }])
})

test('the choice of a service shows no price where there is none', async () => {
  const consultList = [
    { consultId: 1, title: '家庭体检', priceE2: null },
    { consultId: 2, title: '保单整理', priceE2: 0 },
  ]
  answer('consult/get_consult_list_by_category_id', {
    consultList: [{ masterDetail: { name: '周明远' }, consultList }],
  })
  const { run } = await open('ConsultRegion')
  await run(pressText('周明远'))
  expect(screen.getAllByText(/Varno币$/).map(({ props }) => props.children)).toEqual([['0', 'Varno币']])
})

test.each([
  ['QaRegion', { sceneId: '3' }, '资产配置'],
  ['ConsultRegion', { sceneId: '3' }, '资产配置'],
  ['MyQuestionsList', { tabName: 'eavesdrop' }, /^已偷听/],
])('a link to another tab of the open %s turns to it', async (route, params, name) => {
  const { run } = await open(route)
  await run(() => NavigationService.navigateByName(route, params), wait)
  expect(screen.getByRole('tab', { name })).toBeSelected()
})
