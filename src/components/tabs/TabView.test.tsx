import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from '@/components/Text'
import { CustomTabBar } from './CustomTabBar'
import { TabView } from './TabView'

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
  fireEvent.press(screen.getByRole('tab', { name: '丙' }))
  expect(built()).toEqual(['第1页', '第2页'])
  expect(onChangeTab.mock.calls).toEqual([[2, 1]])
})

test('tabs can be added late, and be fewer than expected', () => {
  render(view([]))
  screen.rerender(view(['甲']))
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('甲')
})
