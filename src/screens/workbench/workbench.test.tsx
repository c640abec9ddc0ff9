/*
 * Drives an adviser's screens through the navigator by pressing what the user sees, then checks
 * the toasts, the requests sent and the screens left open. Each test starts from a link, which
 * open follows as a signed-in expert. The helpers answer, drop and refuse set how the back end
 * meets a coming request, so they must be called before the step that sends it. The service form's
 * faults are checked at the end by calling faultOf directly.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { hasUnsavedWork } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { phone } from '@/platform/phone.web'
import { answer, drop, refuse, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { pressFirst, type, wait } from '@/testing/steps'
import { faultOf } from './serviceForm'

const IN_SERVICE = 'C8200042'
/**
 * An order whose evaluation has no reply yet, so 回复TA is on offer.
 */
const EVALUATED = 'C8200016'

async function open(link: string) {
  const app = await renderNavigator({ as: 'expert' })
  await app.run(() => NavigationService.goTargetRouteByUrl(`tesk://${link}`), wait)
  return app
}

test('a question is declined only with a reason, and then leaves the list', async () => {
  const { run, toasts, state } = await open('MasterTodoList')
  // The first two submits are meant to fail: one has no reason chosen, the other has 其他 without a
  // text.
  await run(pressFirst('无法解答'), pressFirst('提交'), pressFirst('其他', 'radio'), pressFirst('提交'))
  await run(type(/请输入原因/, '涉及个股'), pressFirst('提交'), pressFirst('确认提交'))
  expect(toasts()).toEqual(['请选择无法解答的原因', '请输入无法解答的原因', '提交成功！'])
  expect(sentTo('quota/un_answer')).toEqual([{ quotaId: 1001, unAnswerType: 3, unAnswerReason: '涉及个股' }])
  expect(state().masterHandler.answerTodo.dataList[0]?.quotaId).toBe(1002)
})

/**
 * The button is called 结束录音 only once the status is RECORDING, so the waits have to carry the
 * recorder past its countdown.
 */
const startRecording = [pressFirst('立即解答'), pressFirst('开启录音'), wait, wait, wait]

test('after a failed upload no answer is sent, and the take can be submitted again', async () => {
  const { run, toasts, openScreens } = await open('MasterAnswerDetail?orderId=Q8101001')
  await run(...startRecording, pressFirst('结束录音'), pressFirst('下一步'))
  // An upload without ids counts as failed. The answer set here serves one request, so the second
  // submit gets a normal upload.
  answer('cloud/upload', { videoIds: [] })
  await run(pressFirst('提交'))
  expect(toasts()).toEqual(['上传音频失败，请重试'])
  expect(sentTo('quota/quota_update')).toEqual([])

  await run(pressFirst('提交'), wait)
  // No category was tapped: 3 is the question's current category, which the popup preselects.
  expect(sentTo('quota/quota_update')).toMatchObject([{ quotaId: 1001, categoryId: 3 }])
  expect(openScreens()).toBe('Home')
})

// Each row gives the end of the test's name, the screen to start from, the order that the push
// opens, and the screens expected at the end.
test.each([
  [
    'spares another question that a push has brought to its page',
    'MasterAnswerDetail',
    'Q8101002',
    / MasterAnswerDetail$/,
  ],
  ['closes the page of its own question', 'MasterAnswerDetail', 'Q8101001', /^Home$/],
  ['closes that page too if a push has opened it from the list', 'MasterTodoList', 'Q8101001', /^Home MasterTodoList$/],
])('an answer outlives a push during its recording, and %s', async (_, start, orderId, after) => {
  const { run, openScreens } = await open(`${start}?orderId=Q8101001`)
  await run(
    ...startRecording,
    () => NavigationService.navigateByName('MasterAnswerDetail', { orderId, timedId: '7' }),
    pressFirst('结束录音'),
  )
  // The push has not closed the popup, because onDismiss does nothing once a recording has begun.
  expect(hasUnsavedWork()).toBe(true)
  await run(pressFirst('下一步'), pressFirst('提交'), wait)
  // The answer goes to the question it was recorded for, even where the page now shows another.
  expect(sentTo('quota/quota_update')).toMatchObject([{ quotaId: 1001 }])
  expect(openScreens()).toMatch(after)
})

test("the question switch shows the server's setting, whatever the link says", async () => {
  // The first load fails, and until the setting is known there is no switch at all, although the
  // link names a state.
  drop('master/detail')
  const { run } = await open('QaManage?subQaStatus=CLOSE_SUB_QA')
  expect(screen.queryByRole('switch')).toBeNull()
  await run(pressFirst('重试'))
  expect(screen.getByRole('switch')).toBeChecked()
  await run(pressFirst('开启提问接单', 'switch'))
  expect(screen.getByRole('switch')).not.toBeChecked()
})

test('a number that cannot be dialled leaves the call sheet open', async () => {
  const { run } = await open(`MasterServeDetail?orderId=${IN_SERVICE}`)
  // Stands for a phone that cannot open the dialling link.
  phone.answers['Linking.canOpenURL'] = false
  await run(pressFirst('呼叫买家'), pressFirst('拨打中间号'))
  expect(screen.getByText('联系购买人')).toBeOnTheScreen()
})

test('a call closes its sheet, and the order is loaded again without a word about a failure', async () => {
  const { run, toasts } = await open(`MasterServeDetail?orderId=${IN_SERVICE}`)
  // Set after the page has loaded, so it hits the reload that follows the call. The two requests
  // counted below are that first load and the failed reload.
  drop('consult/get_my_consult_detail_for_master')
  await run(pressFirst('呼叫买家'), pressFirst('拨打中间号'), wait)
  expect(screen.queryByText('联系购买人')).toBeNull()
  expect(sentTo('consult/get_my_consult_detail_for_master')).toHaveLength(2)
  expect(toasts()).toEqual([])
})

test('an evaluation is replied to once, and never with an empty text', async () => {
  const { run, toasts } = await open(`MasterServeDetail?orderId=${EVALUATED}&fromMaster=true`)
  await run(pressFirst('回复TA'), pressFirst('发布'))
  // The input is found by its empty value, so this must run before anything is typed. The line
  // break comes back as a space in the reply shown.
  await run(() => fireEvent.changeText(screen.getByDisplayValue(''), '感谢\n信任'), pressFirst('发布'), wait)
  expect(toasts()).toEqual(['未输入评论内容, 不能发表', '评论成功'])
  expect(screen.getByText('周明远：感谢 信任')).toBeOnTheScreen()
  expect(screen.queryByText('回复TA')).toBeNull()
})

test('"fromMaster=false" in a link offers no reply', async () => {
  // Link parameters arrive as text, and the string "false" is truthy, so a bare truth test would
  // offer the reply.
  await open(`MasterServeDetail?orderId=${EVALUATED}&fromMaster=false`)
  expect(screen.getByText('我的评价')).toBeOnTheScreen()
  expect(screen.queryByText('回复TA')).toBeNull()
})

test('an order that the server refuses is gone, not a network error', async () => {
  // The server does reply here, with an error code. A way back is therefore expected, not the
  // retry that a dropped request gets.
  refuse('consult/get_my_consult_detail_for_master', 9000404, '订单不存在')
  await open('MasterServeDetail?orderId=C1')
  expect(screen.getByRole('button', { name: '返回上一页' })).toBeOnTheScreen()
})

test('a memo takes no input until it has loaded, and is saved without emoji', async () => {
  // The two calls queue up: the first load fails, and the retry finds no memo.
  drop('order/get_remark')
  answer('order/get_remark', null)
  const { run, toasts } = await open(`MemoireTip?orderId=${IN_SERVICE}`)
  expect(screen.queryByPlaceholderText(/服务进展/)).toBeNull()

  await run(
    pressFirst('重试'),
    type(/服务进展/, '😀 '),
    pressFirst('保存'),
    type(/服务进展/, '已回访😀'),
    pressFirst('保存'),
    pressFirst('确认'),
  )
  // The first toast was raised before either save, so it is left out. The first save fails because
  // '😀 ' is blank without its emoji.
  expect(toasts().slice(1)).toEqual(['还没有输入，不能保存', '保存成功'])
  expect(sentTo('order/remark')).toEqual([{ orderId: IN_SERVICE, remark: '已回访' }])
})

test('a service is saved with its price in whole hundredths', async () => {
  const { run, openScreens } = await open('ConsultEdit?consultId=1&masterId=10003&minPriceE2=990&maxPriceE2=99900')
  expect(screen.getByRole('button', { name: '提交审核' })).toBeDisabled()
  // The placeholder is the link's range in whole units: 990 and 99900 hundredths become 9.9 and
  // 999.
  await run(type(/^9.9 - 999$/, '19.99'), pressFirst('提交审核'), pressFirst('确认'))
  // In floating point 19.99 * 100 is 1998.9999999999998, so the price has to be rounded to give
  // 1999.
  expect(sentTo('consult/consult_update')).toMatchObject([{ consultId: 1, title: '家庭财务全面体检', priceE2: 1999 }])
  expect(openScreens()).toBe('Home')
})

test.each([
  [{ title: '😀' }, '请输入服务名称'],
  [{ title: `${'字'.repeat(29)}😀` }, '服务名称最多30字'],
  [{ priceE2: 0 }, '请输入价格'],
  [{ priceE2: 99 }, '输入价格小于最小值'],
  [{ priceE2: 50001 }, '输入价格大于最大值'],
  [{ content: ' \n' }, '请输入服务简介'],
  [{ content: '字'.repeat(1001) }, '请输入服务简介字数小于1000'],
  [{ priceE2: 50000 }, undefined],
])('case %# of the service form has its first fault named', (change, fault) => {
  // The base form has no fault, so each row's single change is the only cause of its result.
  const form = { title: '体检', priceE2: 100, content: '简介', ...change }
  expect(faultOf(form, { minPriceE2: 100, maxPriceE2: 50000 })).toBe(fault)
})
