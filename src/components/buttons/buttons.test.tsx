import { fireEvent, render, screen } from '@testing-library/react-native'
import { HeaderButton } from '@/components/headers/HeaderButton'
import { PageHeader } from '@/components/headers/PageHeader'
import { NavigationService } from '@/navigation/NavigationService'
import { BlockButton } from './BlockButton'
import { ThemeButton } from './ThemeButton'

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

test('the main button takes one press a second, also when it is drawn anew in between', () => {
  jest.useFakeTimers()
  const [first, second] = [jest.fn(), jest.fn()]
  render(<ThemeButton text="支付" onPress={first} />)
  press('支付')
  screen.rerender(<ThemeButton text="支付" onPress={second} />)
  jest.advanceTimersByTime(999)
  press('支付')
  expect([first.mock.calls, second.mock.calls]).toEqual([[[]], []])

  jest.advanceTimersByTime(1)
  press('支付')
  expect(second).toHaveBeenCalledTimes(1)
})

test.each([
  ['a disabled main button', ThemeButton, true, 0],
  ['a disabled block button', BlockButton, true, 0],
  ['a block button', BlockButton, false, 2],
])('%s, pressed twice', (_, Button, disabled, calls) => {
  const onPress = jest.fn()
  render(<Button text="继续" disabled={disabled} onPress={onPress} />)
  press('继续')
  press('继续')
  expect(onPress).toHaveBeenCalledTimes(calls)
})

test.each([
  ['icon and title', {}, true, true],
  ['the pill has no icon', { emphasize: true }, false, true],
  ['the icon alone', { iconWithTitle: false }, true, false],
])('header button: %s', (_, look, ...shown) => {
  render(<HeaderButton icon="share" title="分享" {...look} />)
  const icon = screen.queryByTestId('icon-share', { includeHiddenElements: true })
  expect([icon, screen.queryByText('分享')].map(Boolean)).toEqual(shown)
})

test("a header's back button asks its own handler, else the screen's navigation, else the service", () => {
  const asked: string[] = []
  const navigation = { goBack: () => asked.push('navigation') }
  jest.spyOn(NavigationService, 'back').mockImplementation(() => asked.push('service'))
  for (const props of [{ navigation, onLeftClick: () => asked.push('own') }, { navigation }, {}]) {
    render(<PageHeader {...props} />)
    press('返回')
  }
  expect(asked).toEqual(['own', 'navigation', 'service'])
})
