import { fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { phone } from '@/platform/phone.web'
import { answer, drop, refuse, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { faultOf } from './serviceForm'

const IN_SERVICE = 'C8200042'
const EVALUATED = 'C8200016'

const press =
  (name: string, role = 'button') =>
  () =>
    fireEvent.press(screen.getAllByRole(role, { name })[0]!)
const type = (placeholder: RegExp, text: string) => () =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text)
const wait = () => {}

async function open(link: string) {
  const app = await renderNavigator({ as: 'expert' })
  await app.run(() => NavigationService.goTargetRouteByUrl(`tesk://${link}`), wait)
  return app
}

test('a question is declined only with a reason, and then leaves the list', async () => {
  const { run, toasts, state } = await open('MasterTodoList')
  await run(press('无法解答'), press('提交'), press('其他', 'radio'), press('提交'))
  await run(type(/请输入原因/, '涉及个股'), press('提交'), press('确认提交'))
  expect(toasts()).toEqual(['请选择无法解答的原因', '请输入无法解答的原因', '提交成功！'])
  expect(sentTo('quota/un_answer')).toEqual([{ quotaId: 1001, unAnswerType: 3, unAnswerReason: '涉及个股' }])
  expect(state().masterHandler.answerTodo.dataList[0]?.quotaId).toBe(1002)
})

test('after a failed upload no answer is sent, and the take can be submitted again', async () => {
  const { run, toasts, openScreens } = await open('MasterAnswerDetail?orderId=Q8101001')
  await run(press('立即解答'), press('开启录音'), wait, wait, wait, press('结束录音'), press('下一步'))
  answer('cloud/upload', { videoIds: [] })
  await run(press('提交'))
  expect(toasts()).toEqual(['上传音频失败，请重试'])
  expect(sentTo('quota/quota_update')).toEqual([])

  await run(press('提交'), wait)
  expect(sentTo('quota/quota_update')).toMatchObject([{ quotaId: 1001, categoryId: 3 }])
  expect(openScreens()).toBe('Home')
})

test('a number that cannot be dialled leaves the call sheet open', async () => {
  const { run } = await open(`MasterServeDetail?orderId=${IN_SERVICE}`)
  phone.answers['Linking.canOpenURL'] = false
  await run(press('呼叫买家'), press('拨打中间号'))
  expect(screen.getByText('联系购买人')).toBeOnTheScreen()
})

test('an evaluation is replied to once, and never with an empty text', async () => {
  const { run, toasts } = await open(`MasterServeDetail?orderId=${EVALUATED}&fromMaster=true`)
  await run(press('回复TA'), press('发布'))
  await run(() => fireEvent.changeText(screen.getByDisplayValue(''), '感谢\n信任'), press('发布'), wait)
  expect(toasts()).toEqual(['未输入评论内容, 不能发表', '评论成功'])
  expect(screen.getByText('周明远：感谢 信任')).toBeOnTheScreen()
  expect(screen.queryByText('回复TA')).toBeNull()
})

test('"fromMaster=false" in a link offers no reply', async () => {
  await open(`MasterServeDetail?orderId=${EVALUATED}&fromMaster=false`)
  expect(screen.getByText('我的评价')).toBeOnTheScreen()
  expect(screen.queryByText('回复TA')).toBeNull()
})

test('an order that the server refuses is gone, not a network error', async () => {
  refuse('consult/get_my_consult_detail_for_master', 9000404, '订单不存在')
  await open('MasterServeDetail?orderId=C1')
  expect(screen.getByRole('button', { name: '返回上一页' })).toBeOnTheScreen()
})

test('a memo takes no input until it has loaded, and is saved without emoji', async () => {
  drop('order/get_remark')
  answer('order/get_remark', null)
  const { run, toasts } = await open(`MemoireTip?orderId=${IN_SERVICE}`)
  expect(screen.queryByPlaceholderText(/服务进展/)).toBeNull()

  await run(
    press('重试'),
    type(/服务进展/, '😀 '),
    press('保存'),
    type(/服务进展/, '已回访😀'),
    press('保存'),
    press('确认'),
  )
  expect(toasts().slice(1)).toEqual(['还没有输入，不能保存', '保存成功'])
  expect(sentTo('order/remark')).toEqual([{ orderId: IN_SERVICE, remark: '已回访' }])
})

test('a service is saved with its price in whole hundredths', async () => {
  const { run, openScreens } = await open('ConsultEdit?consultId=1&masterId=10003&minPriceE2=990&maxPriceE2=99900')
  expect(screen.getByRole('button', { name: '提交审核' })).toBeDisabled()
  await run(type(/^9.9 - 999$/, '19.99'), press('提交审核'), press('确认'))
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
  const form = { title: '体检', priceE2: 100, content: '简介', ...change }
  expect(faultOf(form, { minPriceE2: 100, maxPriceE2: 50000 })).toBe(fault)
})
