/*
 * Runs the investment profile form against a simulated back end and checks what is sent, what a
 * failed load shows and when unsaved work is reported.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { hasUnsavedWork } from '@/navigation/leaveGuard'
import { renderInApp, settle } from '@/testing/app'
import { answer, drop, sentTo } from '@/testing/backEnd'
import CompleteInfo from './CompleteInfo'

const form = <CompleteInfo route={{ key: 'form', name: 'CompleteInfo', params: undefined }} />

test('unset codes are saved as the first options, and product types in the order of picking', async () => {
  const kyc = { gender: 'OTHER', income: 'YEARLY_INCOME_UNSET', invested: ['INVESTED_TYPE_UNSET'] }
  answer('user/get_kyc', { kyc })
  await renderInApp(form, { as: 'client' })
  // The emoji makes the form drop the whole edit, so the name is sent as '' and not as 苏.
  fireEvent.changeText(screen.getByPlaceholderText('请输入你的姓名'), '苏😀')
  for (const label of ['股票', '银行储蓄', '确认提交']) fireEvent.press(screen.getByText(label))
  await settle()

  // OTHER and the unset income fall back to the first options, the missing asset does too, and the
  // unset product code is filtered out.
  expect(sentTo('user/set_kyc')).toEqual([
    {
      name: '',
      gender: 'MALE',
      income: 'YEARLY_INCOME_50K',
      invested: ['INVESTED_TYPE_STOCK', 'INVESTED_TYPE_DEPOSIT'],
      availableAsset: 'AVAILABLE_ASSET_100K',
    },
  ])
})

test('a failed load offers a retry in place of the form', async () => {
  drop('user/get_kyc')
  await renderInApp(form, { as: 'client' })
  expect(screen.queryByText('确认提交')).toBeNull()

  fireEvent.press(screen.getByText('重试'))
  await settle()
  expect(screen.getByText('确认提交')).toBeOnTheScreen()
})

test('for a user without a profile, only a form that was changed asks before it closes', async () => {
  // Without `kyc` the form compares itself with `BLANK_FORM`.
  answer('user/get_kyc', {})
  await renderInApp(form, { as: 'client' })
  expect(hasUnsavedWork()).toBe(false)
  fireEvent.press(screen.getByText('股票'))
  expect(hasUnsavedWork()).toBe(true)
})
