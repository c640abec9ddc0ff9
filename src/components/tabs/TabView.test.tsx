/*
 * Checks which pages get built, which tab is selected, what `onChangeTab` receives and where a
 * scrollable bar moves. The first two tests run `TabView` with the plain bar through `view`; the
 * third drives a scrollable bar alone, with a hand-set `Animated.Value` in place of a pager.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Animated, ScrollView } from 'react-native'
import { Text } from '@/components/Text'
import { CustomScrollableTabBar } from './CustomScrollableTabBar'
import { CustomTabBar } from './CustomTabBar'
import { TabView } from './TabView'

/**
 * Finds pages by a character that no tab label contains. Hidden elements count too, because a page
 * that stays mounted off screen may be hidden.
 */
const built = () => screen.getAllByText(/页/, { includeHiddenElements: true }).map(({ props }) => props.children)

const view = (tabs: string[], onChangeTab?: () => void) => (
  <TabView
    tabs={tabs}
    initialPage={1}
    renderTabBar={(bar) => <CustomTabBar {...bar} />}
    renderPage={(index) => <Text>{`第${index}页`}</Text>}
    onChangeTab={onChangeTab}
  />
)

test('a page is rendered when it is first shown, and stays mounted', () => {
  const onChangeTab = jest.fn()
  render(view(['甲', '乙', '丙'], onChangeTab))
  expect(built()).toEqual(['第1页'])

  fireEvent.press(screen.getByRole('tab', { name: '丙' }))
  // The second press finds its index already active, so `goToPage` returns early and `onChangeTab`
  // is called just once, with 2 and the former 1.
  fireEvent.press(screen.getByRole('tab', { name: '丙' }))
  expect(built()).toEqual(['第1页', '第2页'])
  expect(onChangeTab.mock.calls).toEqual([[2, 1]])
})

test('tabs can be added late, and be fewer than expected', () => {
  render(view([]))
  // No tabs render nothing at all. With one tab, the initial page 1 is clamped to min(1, 0) = 0,
  // so the only tab is selected.
  screen.rerender(view(['甲']))
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('甲')
})

test('a scrollable bar follows a swipe, and goes straight to a pressed tab', () => {
  const pager = new Animated.Value(0)
  const bar = (activeTab: number) => (
    <CustomScrollableTabBar tabs={[...'甲乙丙丁']} activeTab={activeTab} scrollValue={pager} goToPage={jest.fn()} />
  )
  render(bar(0))
  const strip = screen.UNSAFE_getByType(ScrollView)
  // A window of 100 over a strip of 400, with tab n starting at 100n: page position 0.5 therefore
  // belongs to offset 50.
  fireEvent(strip, 'layout', { nativeEvent: { layout: { width: 100 } } })
  fireEvent(strip, 'contentSizeChange', 400, 50)
  screen.getAllByRole('tab').forEach((tab, index) => {
    fireEvent(tab, 'layout', { nativeEvent: { layout: { x: 100 * index, y: 0, width: 100, height: 50 } } })
  })
  const scrollTo: jest.Mock<void, [{ x: number; animated: boolean }]> = strip.instance.scrollTo
  // Drops whatever the set-up scrolled, so that the list below starts with the first move.
  scrollTo.mockClear()
  const move = (...positions: number[]) => act(() => positions.forEach((position) => pager.setValue(position)))

  move(0.5, 1)
  screen.rerender(bar(1))
  screen.rerender(bar(3))
  // After the press on tab 3 the positions 1.5, 2.5 and 3 cause no scrolling, as the bar is
  // already on its way to 300. Once 3 is reached, the bar follows again: 2.5 gives 250.
  move(1.5, 2.5, 3, 2.5)
  expect(scrollTo.mock.calls.map(([{ x, animated }]) => (animated ? `to ${x}` : x))).toEqual([
    50,
    100,
    'to 100',
    'to 300',
    250,
  ])
})
