import type { Share } from '@/api/answers/ifa'
import { withSectionTitles } from './shareSections'

const NOW = 1_700_000_000_000

const viewedDaysAgo = (days: number): Share => ({
  shareId: days,
  contentType: 'ARTICLE',
  lastViewTime: NOW / 1000 - days * 86_400,
  viewTimes: 1,
  forwardTimes: 0,
  averageDuration: 0,
})

test.each([
  ['recent shares stand before earlier ones', [1, 10, 3], ['近七日', 1, 3, '更早', 10]],
  ['a view of exactly seven days ago is not recent', [7, 10], ['全部', 7, 10]],
  ["the sections follow the server's order", [10, 1], ['全部', 10, '近七日', 1]],
  ['no shares give no section', [], []],
])('%s', (_, days, expected) => {
  const rows = withSectionTitles(days.map(viewedDaysAgo), NOW)
  expect(rows.map((row) => (typeof row === 'string' ? row : row.shareId))).toEqual(expected)
})
