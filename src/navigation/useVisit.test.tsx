/*
 * Follows a link to each tabbed screen, turns to another tab by hand, leaves and comes back, and
 * checks at each step which tab is selected. A return without parameters must keep the user's tab,
 * and the same link followed again must bring back the tab that it names.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { Actions } from '@/store/actions'
import { renderNavigator } from '@/testing/navigator'
import { wait } from '@/testing/steps'
import { NavigationService as go } from './NavigationService'

const comparison = { insureType: 'CRITICAL_ILLNESS', insureIdList: [201, 202], recordId: 2 }

test.each([
  ['BedTimeList', { categoryId: '2' }, '基金知识'],
  ['ContrastResult', { ...comparison, initialPage: '1' }, '核心'],
  ['KezCourseList', { categoryId: '2' }, '获客营销'],
  ['MyQuestionsList', { tabName: 'eavesdrop' }, /^已偷听/],
  ['News', { sceneId: 'news' }, '7*24快讯'],
  ['QaRegion', { sceneId: '2' }, '保险规划'],
  ['ShopManage', { initialPage: '2' }, '房产'],
] as const)('%s keeps the tab that the user has turned to, until a link names one again', async (name, params, tab) => {
  const { dispatch, run } = await renderNavigator({ as: 'adviser' })
  await dispatch(Actions.app.setHideShopGuide({ hideShopGuide: true }))
  const openLink = () => go.navigateByName(name, params)
  const selectedTab = () => screen.getByRole('tab', { selected: true })
  await run(() => go.reset('Help'), openLink, wait)
  expect(selectedTab()).toHaveTextContent(tab)

  // Pressing the first unselected tab works for every row, since the link's own tab is selected at
  // this point.
  await run(() => fireEvent.press(screen.getAllByRole('tab', { selected: false })[0]!))
  expect(selectedTab()).not.toHaveTextContent(tab)
  // The second `navigate` gives no parameters, so nothing here names a tab.
  await run(
    () => go.navigate('Setting'),
    () => go.navigate(name),
    wait,
  )
  expect(selectedTab()).not.toHaveTextContent(tab)

  await run(() => go.navigate('Setting'), openLink, wait)
  expect(selectedTab()).toHaveTextContent(tab)
})
