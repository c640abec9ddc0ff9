/*
 * Closes the sheet in four ways and checks that the promise resolves exactly once, with the chosen
 * option or undefined. The answer runs in an async act so that the promise can settle; the sheet
 * itself must be gone 300 ms later.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { pass, pressBack, renderLayers } from '@/testing/layers'
import { showActionSheet } from './ActionSheet'

test.each([
  ['an option', () => fireEvent.press(screen.getByText('拍照')), '拍照'],
  ['"取消"', () => fireEvent.press(screen.getByText('取消')), undefined],
  ['a press beside the sheet', () => fireEvent.press(screen.getByTestId('overlay')), undefined],
  ['the back key', pressBack, undefined],
])('%s answers and closes', async (_, answer, choice) => {
  const onChoice = jest.fn()
  renderLayers()
  act(() => void showActionSheet({ title: '选择图片', options: ['相册', '拍照'] }).then(onChoice))
  await act(async () => answer())
  pass(300)

  expect(onChoice.mock.calls).toEqual([[choice]])
  expect(screen.queryByText('选择图片')).toBeNull()
})
