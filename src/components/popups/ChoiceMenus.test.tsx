/*
 * Opens the menu with two groups of two tags and checks which tags are marked, what a tap reports
 * and how the menu is dismissed. Fake time is moved on by hand, and ChoiceMenus.size tells whether
 * the menu is still mounted.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { pass, pressBack, renderLayers } from '@/testing/layers'
import { nativeFaults } from '@/testing/nativeFaults'
import { ChoiceItemType, ChoiceMenus } from './ChoiceMenus'

const fund = { sceneName: '基金', filter: { ids: [2] } }
const tabs = [
  { groupName: '阶段', groups: [{ sceneName: '教育' }, { sceneName: '养老' }] },
  { groups: [{ sceneName: '保险', filter: { ids: [1] } }, fund] },
]

/**
 * The 150 ms let the menu open before a test touches it.
 */
function open(props?: Parameters<typeof ChoiceMenus.show>[0]) {
  renderLayers()
  act(() => void ChoiceMenus.show({ tabs, choiceItemType: ChoiceItemType.GROUP, ...props }))
  pass(150)
}

// The pattern `{ ids: [2] }` is a different object from the one in `fund`, so a comparison by
// reference would mark nothing.
test.each([
  ['without a pattern the first tag of each group is marked', undefined, ['教育', '保险']],
  ['a pattern is compared deeply', { filter: { ids: [2] } }, ['基金']],
  ['a field that no entry has marks none', { title: '基金' }, []],
])('%s', (_, selectedItem, marked) => {
  open({ selectedItem })
  expect(screen.queryAllByRole('button', { selected: true })).toEqual(
    marked.map((name) => screen.getByRole('button', { name })),
  )
})

test('the first tap is reported at once with its index in the group, and then the menu hides', () => {
  const [onMenuItemClick, onMenuHidden] = [jest.fn(), jest.fn()]
  open({ onMenuItemClick, onMenuHidden })
  // This tag is second in its group, hence index 1. The next tap comes while the menu is still
  // closing and must not be reported.
  fireEvent.press(screen.getByText('基金'))
  fireEvent.press(screen.getByText('教育'))
  expect(onMenuItemClick.mock.calls).toEqual([[fund, 1]])
  expect(ChoiceMenus.size).toBe(1)
  pass(200)
  expect(onMenuHidden).toHaveBeenCalledTimes(1)
  expect(ChoiceMenus.size).toBe(0)
})

// The last column is the time until the menu is gone: the back key takes 150 ms, the other ways
// none.
test.each([
  ['the close button', () => fireEvent.press(screen.getByLabelText('关闭')), 0],
  ['a tap between the tags', () => fireEvent.press(screen.getByText('阶段')), 0],
  ['a tap outside it', () => fireEvent.press(screen.getByTestId('overlay')), 0],
  ['the back key', pressBack, 150],
])('%s dismisses it', (_, dismiss, ms) => {
  open({ showClose: true })
  dismiss()
  pass(ms)
  expect(ChoiceMenus.size).toBe(0)
})

test('a long menu scrolls on an iPhone too', () => {
  open()
  expect(nativeFaults()).toEqual([])
})
