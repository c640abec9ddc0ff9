/*
 * Checks how `useHeader` and `ScreenLayout` work together: options set inside a screen must reach
 * the header above it, follow each render, and vanish with the component that set them. The tests
 * mount small screens in a real layout and read the result as a user would, by the roles and names
 * of heading and buttons.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import { ScreenLayout } from './ScreenLayout'
import { useHeader, type HeaderOptions } from './useHeader'

/**
 * Renders nothing itself, so any heading or button that a test finds comes from the header.
 */
function Screen(options: HeaderOptions) {
  useHeader(options)
  return null
}

/**
 * Without options no screen is mounted, which stands for one that is still loading or already
 * gone. The default title replaces an undefined `header` only, so `false` gets through.
 */
const inLayout = (options?: HeaderOptions, header: string | false = '课程') => (
  <ScreenLayout header={header}>{options && <Screen {...options} />}</ScreenLayout>
)

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
const title = () => screen.queryByRole('heading')?.props.children
const hasBackArrow = () => screen.queryByRole('button', { name: '返回' }) !== null

// The last two columns, the expected title and whether the back arrow shows, are gathered into
// `shown` and compared as a pair.
test.each<[string, string | false, HeaderOptions | undefined, string | undefined, boolean]>([
  ['the fixed title shows before the screen has loaded', '课程', undefined, '课程', true],
  ['the fixed title stays until the data has one', '课程', { title: undefined }, '课程', true],
  ['a title from data replaces the fixed one', '课程', { title: '资产配置' }, '资产配置', true],
  ['a null left side removes the back arrow', '课程', { left: null }, '课程', false],
  ['a screen can hide its header', '课程', { hidden: true }, undefined, false],
  ['a route without a header shows none', false, undefined, undefined, false],
])('%s', (_, header, options, ...shown) => {
  render(inLayout(options, header))
  expect([title(), hasBackArrow()]).toEqual(shown)
})

// Three renders are the first one and one for each press. The layout keeps its state above an
// unchanged `children` element, so setting options does not render `Counter` again; if it did, the
// effect would set them again without end. A stale handler would compute 0 + 1 twice and leave the
// title at 1.
test('an inline handler sees the latest state, and the header causes no render of the screen', () => {
  const onRender = jest.fn()
  function Counter() {
    const [count, setCount] = useState(0)
    onRender()
    useHeader({ title: `${count}`, right: { title: '加一', onPress: () => setCount(count + 1) } })
    return null
  }
  render(
    <ScreenLayout>
      <Counter />
    </ScreenLayout>,
  )
  press('加一')
  press('加一')
  expect(title()).toBe('2')
  expect(onRender).toHaveBeenCalledTimes(3)
})

test('the back arrow runs onBack, and goes back again once the component that set it is gone', () => {
  const back = jest.spyOn(NavigationService, 'back').mockImplementation()
  const onBack = jest.fn()
  render(inLayout({ onBack }))
  press('返回')
  expect([onBack.mock.calls.length, back.mock.calls.length]).toEqual([1, 0])

  // The layout stays mounted and only the screen goes. Its effect's cleanup clears the options, so
  // the arrow falls back to `NavigationService`.
  screen.rerender(inLayout())
  press('返回')
  expect([onBack.mock.calls.length, back.mock.calls.length]).toEqual([1, 1])
})

test('an exception in a header element leaves the fixed title, the back arrow and the screen', () => {
  // React logs errors that a boundary catches; this keeps the expected one out of the test output.
  jest.spyOn(console, 'error').mockImplementation()
  function Broken(): never {
    throw new Error('broken')
  }
  render(
    <ScreenLayout header="课程">
      <Screen right={<Broken />} />
      <Text>内容</Text>
    </ScreenLayout>,
  )
  expect([title(), hasBackArrow()]).toEqual(['课程', true])
  expect(screen.getByText('内容')).toBeTruthy()
})
