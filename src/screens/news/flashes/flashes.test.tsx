/*
 * Checks the flash screens and their paging against a simulated back end. One test calls the
 * grouping directly, one drives the store without a screen, and the others walk through the
 * navigator. Answers are set, held back or dropped before the step that asks for them.
 */
import { screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { answer, drop, hold } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { press } from '@/testing/steps'
import { withDayTitles } from './flashDays'

const openDetail = (newsId: number | string) => () => NavigationService.navigate('NewsDetail', { newsId })

test("flashes are grouped by the phone's own days", () => {
  // Months count from 0, so this is half past midnight on 1 March 2024, in local time. Yesterday
  // is 29 February, as the year is a leap year.
  jest.useFakeTimers({ now: new Date(2024, 2, 1, 0, 30) })
  const dates = [
    new Date(2024, 2, 1, 0, 1),
    new Date(2024, 1, 29, 23, 59),
    new Date(2024, 1, 29),
    new Date(2024, 1, 28),
  ]
  // Each id is the date's index. Flashes 1 and 2, the last minute and the first moment of 29
  // February, must share one title.
  const flashes = dates.map((date, newsId) => ({ newsId, time: String(date.getTime()), content: '' }))
  const rows = withDayTitles(flashes).map((row) => (typeof row === 'string' ? row : row.newsId))
  expect(rows).toEqual(['今天', 0, '昨天', 1, 2, '2024-02-28', 3])
})

test('a tab that loads its first page again goes on after the pages that it has', async () => {
  const { dispatch, state } = await startStore()
  const fetchPage = (pageNo: number, flags: object) =>
    Actions.article.fetchArticleList({ sceneId: 'all', pageNo, ...flags })
  await dispatch(fetchPage(1, { showLoading: true, softRefresh: true }))
  await dispatch(fetchPage(2, { isLoadMore: true }))
  await dispatch(fetchPage(1, { softRefresh: true }))
  // Page 1 has been loaded again after page 2. The failed third page must leave pageNo at 2 and
  // the 20 items in place.
  drop('article/list')
  await dispatch(fetchPage(3, { isLoadMore: true }))
  expect(entry(state().articleList, 'all')).toMatchObject({ pageNo: 2, list: { length: 20 } })
})

test('the detail neither shows nor shares the flash of the last visit', async () => {
  const { run } = await renderNavigator({ as: 'adviser' })
  answer('news/news_detail', { news: { newsId: 1, time: '1700000000000', content: '第一条' } })
  await run(() => NavigationService.reset('Help'), openDetail('1'))
  expect(screen.getByText('第一条')).toBeTruthy()

  // The second answer is held back, so the checks below run while only the first flash has been
  // loaded. Hidden elements count too, so a covered screen can't keep the old one unnoticed.
  const respond = hold('news/news_detail')
  await run(openDetail(2))
  expect(screen.queryByText('第一条', { includeHiddenElements: true })).toBeNull()
  expect(screen.queryByLabelText('分享', { includeHiddenElements: true })).toBeNull()
  await run(respond)
})

test.each(['Help', 'NewsList'] as const)(
  'after %s the detail can be retried, and leads back to the timeline',
  async (from) => {
    const { run, openScreens } = await renderNavigator({ as: 'adviser' })
    drop('news/news_detail')
    // The dropped answer makes the first load fail, which brings up the retry button that the last
    // step presses.
    await run(() => NavigationService.reset(from), openDetail(2), press('重试'))
    expect(screen.getByText(/A股三大指数/)).toBeTruthy()
    await run(press('返回'))
    expect(openScreens()).toBe(from === 'Help' ? 'Help NewsList' : 'NewsList')
  },
)
