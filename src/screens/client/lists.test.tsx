/*
 * Drives the client, visitor and article screens through a real navigator against a simulated back
 * end. A test prepares answers, failures or held responses, runs its steps one after another, and
 * then checks the visible texts or the requests that were sent. Many cases concern timing: late
 * answers, a failed first page, and a change of tab or order while something is loading. What is
 * prepared for an endpoint has to be in place before the step that sends the request.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { FlatList } from 'react-native'
import { emitBackgroundTimeout } from '@/navigation/backgroundTimeout'
import { NavigationService } from '@/navigation/NavigationService'
import { phone } from '@/platform/phone.web'
import { settle } from '@/testing/app'
import { answer, drop, hold, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { SortSelector } from './SortSelector'

const go = NavigationService

/**
 * Returns a step instead of acting at once, so that the selector is looked up when the step runs,
 * after the screen has been rendered.
 */
const chooseOrder = (sort: string) => () => fireEvent(screen.UNSAFE_getByType(SortSelector), 'change', sort)

/**
 * Calls the list's handlers directly, because no real scrolling takes place in the test renderer.
 * An index of -1 means the last list on the screen.
 */
function dragToEnd(listIndex = 0) {
  const { onEndReached, onTouchMove } = screen.UNSAFE_getAllByType(FlatList).at(listIndex)?.props ?? {}
  onEndReached()
  onTouchMove()
}

/**
 * Ten rows fill a page, and a total of 30 says that more are to come, so reaching the end is a
 * reason to load.
 */
const tenVisitors = (nickname: string) => ({
  visitors: Array.from({ length: 10 }, () => ({ visitor: { unionId: nickname, nickname } })),
  total: 30,
})

describe('another order of the visitors', () => {
  // The request for the new order fails, so the old rows stay. Dragging to the end must then ask
  // for page 1 again: page 2 would append rows of the new order to those of the old one.
  test('asks for page 1 until that has come, and keeps the rows meanwhile', async () => {
    const { run } = await renderNavigator({ as: 'adviser' })
    answer('ifa/visitors', tenVisitors('旧排序'))
    await run(() => go.navigate('VisitorsList'))
    drop('ifa/visitors')
    await run(chooseOrder('VIEW_TIME'))
    expect(screen.getAllByText('旧排序')).toHaveLength(10)

    await run(dragToEnd)
    // The slice leaves out the first load, made in the order before the change.
    expect(sentTo('ifa/visitors').slice(1)).toEqual([
      { sort: 'VIEW_TIME', pageNo: 1 },
      { sort: 'VIEW_TIME', pageNo: 1 },
    ])
    expect(screen.queryByText('旧排序')).toBeNull()
  })

  // The first answer is held back while the new order is requested and answered. Releasing it as
  // the last step makes the older response arrive after the newer one.
  test('drops the late answer for the order before', async () => {
    const { run } = await renderNavigator({ as: 'adviser' })
    answer('ifa/visitors', tenVisitors('旧排序'))
    answer('ifa/visitors', tenVisitors('新排序'))
    const respond = hold('ifa/visitors')
    await run(() => go.navigate('VisitorsList'))
    const selector = screen.UNSAFE_getByType(SortSelector)
    await run(() => selector.props.onChange('VIEW_TIME'), respond)

    expect(screen.queryByText('旧排序')).toBeNull()
    expect(screen.getByText('访客数 (30)')).toBeOnTheScreen()
  })

  // Two requests precede the change of order and are sliced off. The next two are the failed first
  // page and the one caused by the drag, and both must ask for page 1.
  test("does not continue the client tab's rows after its first page has failed", async () => {
    const { run } = await renderNavigator({ as: 'promoter' })
    await run(
      () => go.reset('Main/Client'),
      () => fireEvent.press(screen.getByRole('tab', { name: '我的访客(72)' })),
    )
    drop('crm/get_visitor_list')
    await run(chooseOrder('VIEW_TIMES'), () => dragToEnd(-1))

    const firstPage = { sort: 'VIEW_TIMES', pageDTO: { curPage: 1 } }
    expect(sentTo('crm/get_visitor_list').slice(2)).toMatchObject([firstPage, firstPage])
  })
})

// The first load fails and the retry succeeds, so two loads have ended by the time the callback is
// counted.
test('the lead list tells its opener once, also of a failure', async () => {
  const { run } = await renderNavigator({ as: 'adviser' })
  const onFetched = jest.fn()
  // The navigator warns of a function among the parameters.
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  drop('ifa/visitors')
  await run(
    () => go.navigate('ClueList', { onFetched }),
    () => fireEvent.press(screen.getByText('重试')),
  )
  expect(onFetched).toHaveBeenCalledTimes(1)
  expect(screen.getByText('新获得了以下访客的手机线索')).toBeOnTheScreen()
})

test('the client search shows only rows for its current text, and sends no blank one', async () => {
  const SEARCH = 'crm/query_user_by_ifa_and_name'
  const { run } = await renderNavigator({ as: 'promoter' })
  const type = (text: string) => () => fireEvent.changeText(screen.getByPlaceholderText('客户姓名/微信昵称'), text)
  // The blank text comes first; that it sent nothing shows in the final list of requests, which
  // begins with the second text.
  await run(() => go.navigate('ClientSearch'), type(' '), type('苏'))
  expect(screen.getByText('苏雨桐')).toBeOnTheScreen()

  drop(SEARCH)
  // Holding the request that is going to fail allows two checks: the old row must be gone while
  // the new search is running, and must not return once it has failed.
  const fail = hold(SEARCH)
  await run(type('孙'))
  expect(screen.queryByText('苏雨桐')).toBeNull()
  await run(fail)
  expect(screen.queryByText('苏雨桐')).toBeNull()

  await run(() => fireEvent.press(screen.getByText('重试')))
  expect(sentTo(SEARCH)).toMatchObject([{ name: '苏' }, { name: '孙' }, { name: '孙' }])
})

// The two booleans are whether the tabs and whether the binding button are shown. The partner
// channel's client is NOT_BOUND as well, which proves that the channel is decided before the
// button.
test.each([
  ['an unbound visitor can be bound', { bind: 'NOT_BOUND' }, true, true],
  ["another promoter's client cannot", { bind: 'BOUND_WITH_OTHER' }, true, false],
  ["the partner channel's client has only the card", { bind: 'NOT_BOUND', channel: 'FERRO' }, false, false],
])('the client detail: %s', async (_, info, hasTabs, hasButton) => {
  const { run } = await renderNavigator({ as: 'promoter' })
  answer('crm/query_customer_basic_info', info)
  await run(() => go.navigate('VisitorDetail', { unionId: 'union-30010' }))
  expect([Boolean(screen.queryByText('客户动态')), Boolean(screen.queryByText('绑定客户关系'))]).toEqual([
    hasTabs,
    hasButton,
  ])
})

describe('a client', () => {
  const BASIC_INFO = 'crm/query_customer_basic_info'

  // The const assertion keeps the route names as literal types, which the typed navigate call
  // needs. The failure applies to the first request, so the retry brings the name.
  test.each([
    ['information', 'ClientInfo', '重试'],
    ['detail', 'VisitorDetail', '客户信息加载失败，点击重试'],
  ] as const)('whose %s could not be loaded offers a retry', async (_, route, retry) => {
    const { run } = await renderNavigator({ as: 'promoter' })
    drop(BASIC_INFO)
    await run(() => go.navigate(route, { unionId: 'union-30010' }))
    expect(screen.queryByText('高慧敏')).toBeNull()
    await run(() => fireEvent.press(screen.getByText(retry)))
    expect(screen.getByText('高慧敏')).toBeOnTheScreen()
  })

  // The second person is opened by unionId alone. If parameters of the earlier visit were kept,
  // its uid 10004 would be sent again and the wrong client requested.
  test('who is opened over another one is not requested by the uid of that one', async () => {
    const { run } = await renderNavigator({ as: 'promoter' })
    await run(
      () => go.navigate('VisitorDetail', { uid: '10004', unionId: 'union-10004' }),
      () => go.navigate('VisitorDetail', { unionId: 'union-30010' }),
    )
    // Object() allows the property to be read from a body whose type is not known.
    const uids = sentTo(BASIC_INFO).map((body) => Object(body).uid)
    expect(uids).toEqual(['10004', undefined])
  })
})

// One press must remove both layers: the sheet's text is gone and Home is the open screen. Closing
// just the sheet would leave the invitation open.
test('the back key leaves the invitation together with its sheet', async () => {
  const { run, openScreens } = await renderNavigator({ as: 'promoter' })
  await run(
    () => go.reset('Main'),
    () => go.navigate('bindRelationship', { channel: 'brio' }),
  )
  expect(screen.getByText('选择邀请方式')).toBeOnTheScreen()
  await run(() => phone.pressBack())
  expect([screen.queryByText('选择邀请方式'), openScreens()]).toEqual([null, 'Home'])
})

describe('article forwarding', () => {
  test('shows the list of a tab that is chosen while a page loads', async () => {
    const { run } = await renderNavigator({ as: 'adviser' })
    answer('article/list', {
      list: [{ articleId: 1, title: '推荐文章' }],
      hasNext: true,
      pageNo: 5,
      requestParameter: 'c5',
    })
    // The id is passed as text, yet the request below carries the number 1000, taken from the
    // matching fixed scene.
    await run(() => go.navigate('ArticleForward', { sceneId: '1000' }))
    // The second page stays pending from here on, so the other tab is chosen during a running
    // load.
    hold('article/list')
    await run(dragToEnd)
    // The page number and the parameter are those of the last answer, sent back unchanged.
    expect(sentTo('article/list')[1]).toEqual({ sceneId: 1000, pageNo: 5, pageSize: 10, requestParameter: 'c5' })

    answer('article/selection_list', { list: [{ articleId: 2, title: '热门文章' }] })
    await run(() => fireEvent.press(screen.getByRole('tab', { name: '热门' })))
    expect(screen.getByText('热门文章')).toBeOnTheScreen()
  })

  // Opening the screen loads the selection once, and the chosen tab loads its list once. The
  // timeout must add one request for the chosen tab alone, hence 1 and 2.
  test('refreshes only the chosen tab after a long stay in the background', async () => {
    const { run } = await renderNavigator({ as: 'adviser' })
    await run(
      () => go.navigate('ArticleForward'),
      () => fireEvent.press(screen.getByRole('tab', { name: '推荐' })),
    )
    // The event is emitted outside the run helper, so act covers the state updates and settle
    // waits for the request that follows.
    act(() => emitBackgroundTimeout(11))
    await settle()
    expect([sentTo('article/selection_list').length, sentTo('article/list').length]).toEqual([1, 2])
  })
})
