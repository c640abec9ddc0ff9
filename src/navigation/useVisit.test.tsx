import { fireEvent, screen } from '@testing-library/react-native'
import { renderNavigator } from '@/testing/navigator'
import { wait } from '@/testing/steps'
import { NavigationService as go } from './NavigationService'

test.each([
  ['BedTimeList', { categoryId: '2' }, '基金知识'],
  ['KezCourseList', { categoryId: '2' }, '获客营销'],
  ['MyQuestionsList', { tabName: 'eavesdrop' }, /^已偷听/],
  ['News', { sceneId: 'news' }, '7*24快讯'],
  ['QaRegion', { sceneId: '2' }, '保险规划'],
] as const)('%s keeps the tab that the user has turned to, until a link names one again', async (name, params, tab) => {
  const { run } = await renderNavigator({ as: 'adviser' })
  const openLink = () => go.navigateByName(name, params)
  const selectedTab = () => screen.getByRole('tab', { selected: true })
  await run(() => go.reset('Help'), openLink, wait)
  expect(selectedTab()).toHaveTextContent(tab)

  await run(() => fireEvent.press(screen.getAllByRole('tab', { selected: false })[0]!))
  expect(selectedTab()).not.toHaveTextContent(tab)
  await run(
    () => go.navigate('Setting'),
    () => go.navigate(name),
    wait,
  )
  expect(selectedTab()).not.toHaveTextContent(tab)

  await run(() => go.navigate('Setting'), openLink, wait)
  expect(selectedTab()).toHaveTextContent(tab)
})
