import { act, fireEvent, screen } from '@testing-library/react-native'
import { pass, pressBack, renderLayers } from '@/testing/layers'
import { confirm } from './confirm'
import { closeAllLayers } from './FixedComponent'

test.each([
  ['the confirm button resolves to true', () => fireEvent.press(screen.getByText('删除')), true],
  ['the cancel button resolves to false', () => fireEvent.press(screen.getByText('取消')), false],
  ['the back key resolves to false', pressBack, false],
  ['closing all overlays resolves to false', () => act(closeAllLayers), false],
])('%s', async (_, close, expected) => {
  renderLayers()
  const onAnswer = jest.fn()
  await act(async () => void confirm({ title: '确认删除吗', confirmText: '删除' }).then(onAnswer))
  pass(500)
  expect(onAnswer).not.toHaveBeenCalled()

  await act(async () => close())

  expect(onAnswer).toHaveBeenCalledWith(expected)
  expect(screen.queryByText('确认删除吗')).toBeNull()
})
