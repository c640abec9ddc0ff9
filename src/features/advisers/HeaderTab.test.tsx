/*
 * Renders the tab header in the test app with one extra scene in front of the server's, and checks
 * three things: which tab is selected at first, what a press reports, and how a failed request
 * recovers.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { Text } from '@/components/Text'
import { renderInApp, settle } from '@/testing/app'
import { drop } from '@/testing/backEnd'
import { HeaderTab } from './HeaderTab'

const all = { sceneId: 0, sceneName: '全部', sceneType: 'SCENE_TYPE_DEFAULT' } as const
const page = ({ sceneName }: { sceneName: string }) => <Text>page of {sceneName}</Text>

// No scene has the id 99, so the search for it gives -1, and the tab view must then select the
// first tab.
test.each([
  ['the given scene opens first', 2, '保险规划'],
  ['an unknown scene opens the first tab', 99, '全部'],
])('%s', async (_, sceneId, label) => {
  await renderInApp(<HeaderTab extraScene={[all]} sceneId={sceneId} renderFlatList={page} />)
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent(label)
})

test('a tab reports its scene and its position among all tabs', async () => {
  const onChangeTab = jest.fn()
  await renderInApp(<HeaderTab extraScene={[all]} renderFlatList={page} onChangeTab={onChangeTab} />)
  fireEvent.press(screen.getByRole('tab', { name: '资产配置' }))
  // The index counts the extra scene, which holds 0. Comparing the whole list of calls also shows
  // that the page that opened first was not reported.
  expect(onChangeTab.mock.calls).toEqual([[{ sceneId: 3, tagIndex: 3 }]])
})

test('a failed scene list shows no tabs until the retry has succeeded', async () => {
  drop('tag/get_custom_scene_list')
  await renderInApp(<HeaderTab extraScene={[all]} renderFlatList={page} />)
  expect(screen.queryByRole('tab')).toBeNull()

  fireEvent.press(screen.getByRole('button'))
  await settle()
  expect(screen.getByText('page of 全部')).toBeOnTheScreen()
})
