/*
 * Tests the drawer's personal centre against a simulated back end: which rows each role sees, how
 * the last course's progress reads, and what is reloaded when the drawer opens. Most cases render
 * `My` alone for a sample user; the last one runs the whole navigator, because it needs real
 * drawer moves and a screen change.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { emitDrawerChange } from '@/navigation/drawer'
import { NavigationService as go } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { renderInApp } from '@/testing/app'
import { answer, drop, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import My from './My'

/**
 * Anchored at both ends, so that a longer text containing one of these titles does not count. The
 * brackets around 颗 are escaped because they are literal.
 */
const specialRows = /^(认证审核|服务记录|协作专家|Varno\(颗\))$/
/**
 * Uses `queryAllByText`, which gives an empty list where `getAllByText` would throw, so "no such
 * row" can be compared like any other result.
 */
const shownTexts = (pattern: RegExp) => screen.queryAllByText(pattern).map(({ props }) => props.children)

test.each([
  ['client', []],
  ['staff', ['认证审核']],
  ['expert', ['Varno(颗)', '服务记录']],
] as const)('the sample %s sees the rows of their role', async (as, rows) => {
  await renderInApp(<My />, { as })
  expect(shownTexts(specialRows)).toEqual(rows)
})

test.each([
  ['somebody else', '10003', 1],
  ['the promoter herself', '10002', 0],
])('"协作专家" when the account manager is %s', async (_, arIfaId, count) => {
  const app = await renderInApp(<My />, { as: 'promoter' })
  await app.dispatch(Actions.rmSign.setArByRm({ arIfaId }))
  expect(screen.queryAllByText('协作专家')).toHaveLength(count)
})

// The dropped request leaves no identity status in the store, and `fetchData` asks for it on a
// drawer change only while it is missing.
test('an identity status that failed to load reads as nothing, and loads with the next opening', async () => {
  drop('user/get_id_auth_status_by_rm')
  const app = await renderInApp(<My />, { as: 'client' })
  expect(shownTexts(/^[已未]认证$/)).toEqual([])
  emitDrawerChange()
  await app.dispatch()
  expect(shownTexts(/^[已未]认证$/)).toEqual(['未认证'])
})

const micro = { courseType: 'MICRO_LESSON', duration: 100 }

// The third case caps 130 of 100 at 100%, yet is not finished, since only 50 is completed. The
// last one is a micro lesson too, but its offline status takes precedence over progress.
test.each([
  [{ ...micro, completedDuration: 0 }, '开始学习'],
  [{ ...micro, completedDuration: 29, lastPlayedDuration: 29 }, '已学习 29%'],
  [{ ...micro, completedDuration: 50, lastPlayedDuration: 130 }, '已学习 100%'],
  [{ ...micro, completedDuration: 100 }, '已完成学习'],
  [{ courseType: 'EXCELLENT_SERIES', classId: 0, lessonTotal: 8, userLearnedTotal: 0 }, '共8讲'],
  [{ objectType: 'AGENT', classId: 1, lessonTotal: 8, userLearnedTotal: 2 }, '已更新8讲 · 已学2讲'],
  [{ ...micro, courseStatus: 'OFFLINE', offlineReason: '过时' }, '下架原因：过时'],
])('the last course %j reads "%s"', async (course, status) => {
  answer('user/my', { course: { courseId: 1, title: '基金入门', ...course } })
  await renderInApp(<My />, { as: 'client' })
  expect(screen.getByText(status)).toBeTruthy()
})

// Three drawer moves must add exactly two requests to those already sent. One of the two fails,
// and the amount 123456, in hundredths, must still read 1,234.56. `includeHiddenElements` lets the
// queries find drawer content that is hidden from accessibility.
test('every opening reloads, a failed load keeps the amount, and a row opens its screen', async () => {
  const app = await renderNavigator({ as: 'client' })
  await app.run(go.reset, go.emitMainReady)
  const earlier = sentTo('user/my').length
  answer('user/my', { totalAmtE2: 123456 })
  drop('user/my')
  await app.run(go.openDrawer, go.closeDrawer, go.openDrawer)
  expect(sentTo('user/my')).toHaveLength(earlier + 2)
  expect(screen.getByText('1,234.56', { includeHiddenElements: true })).toBeTruthy()

  await app.run(() => fireEvent.press(screen.getByText('意见反馈', { includeHiddenElements: true })))
  expect(app.openScreens()).toBe('Home FeedBack')
})
