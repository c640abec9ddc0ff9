import { fireEvent, screen } from '@testing-library/react-native'
import { renderInApp, settle } from '@/testing/app'
import { drop } from '@/testing/backEnd'
import MessageSetting from './MessageSetting'

test('a failed load offers a retry in place of switches that are all off', async () => {
  drop('message/get_msg_config')
  await renderInApp(<MessageSetting />, { as: 'adviser' })
  expect(screen.queryByRole('switch')).toBeNull()

  fireEvent.press(screen.getByText('重试'))
  await settle()
  expect(screen.getByRole('switch', { name: '早报通知' })).toBeChecked()
})
