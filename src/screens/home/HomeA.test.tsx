import { NavigationContainer } from '@react-navigation/native'
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { emitBackgroundTimeout } from '@/navigation/backgroundTimeout'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { addAgreePolicy } from '@/store/session'
import { callsOf, renderInApp, settle } from '@/testing/app'
import { answer, drop, requestsTo, sentTo } from '@/testing/backEnd'
import HomeA from './HomeA'

// The phone's own hook follows native events, of which a test has none.
jest.mock('@/platform/scrollOffset', () => jest.requireActual('@/platform/scrollOffset.web'))

const Tabs = createBottomTabNavigator()
const FEED = 'recommend/we_share'

const open = (start: Parameters<typeof renderInApp>[1] = { as: 'adviser' }) =>
  renderInApp(
    <NavigationContainer>
      <Tabs.Navigator tabBar={() => null} screenOptions={{ headerShown: false }}>
        <Tabs.Screen name="Home" component={HomeA} />
      </Tabs.Navigator>
    </NavigationContainer>,
    start,
  )

async function pass(ms: number) {
  await act(() => jest.advanceTimersByTimeAsync(ms))
  await settle()
}

const article = (id: number) => ({ id, type: 'ITEM_ARTICLE', title: `文章${id}` })
const textsOf = (pattern: RegExp) => screen.queryAllByText(pattern).map(({ children }) => children.join(''))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

describe('the feed', () => {
  const poster = ['PosterShare', { posterItem: { pic: 'a.png', posterId: 9 }, needLogin: true }]

  test.each([
    ['ITEM_POSTER', 0, [poster]],
    ['ITEM_POSTER', 1, [poster]],
    ['ITEM_BED_TIME', 0, [['BedtimeClass', { bedtimeClassId: 9 }]]],
    ['ITEM_ARTICLE', 1, [['ArticleDetail', { articleId: 9, title: '这一条' }]]],
    ['ITEM_GET_USER', 1, [['ReceiveVisitorsDetail', { activityId: 9 }]]],
    ['ITEM_UNKNOWN', 1, []],
  ])('what %s opens from row %i', async (type, row, opened) => {
    const navigate = jest.spyOn(NavigationService, 'navigateByName')
    answer(FEED, { list: [article(1), { id: 9, type, title: '这一条', imgUrl: 'a.png' }].slice(1 - row) })
    await open()
    fireEvent.press(screen.getByText('这一条'))
    expect(navigate.mock.calls).toEqual(opened)
  })

  test('reaching the end right after a request loads the next page once, half a second later', async () => {
    answer(FEED, { list: [article(1)], hasNext: true, pageNo: 7, requestParameter: 'next' })
    await open()
    fireEvent(screen.getByTestId('feed'), 'endReached')
    await pass(400)
    expect(sentTo(FEED)).toHaveLength(1)
    await pass(100)
    expect(sentTo(FEED).slice(1)).toEqual([{ pageNo: 7, pageSize: 10, requestParameter: 'next' }])
  })

  test('offers a retry after a failed first page, and does not show the end footer', async () => {
    drop(FEED)
    await open()
    await pass(500)
    expect(screen.queryByText('没有更多了')).toBeNull()
    answer(FEED, { list: [article(1)] })
    fireEvent.press(screen.getByText('重试'))
    await settle()
    expect(textsOf(/^文章\d|重试|没有更多了/)).toEqual(['文章1', '没有更多了'])
  })

  test('reloads after a long stay in the background', async () => {
    answer(FEED, { list: [article(1), article(2)] })
    await open()
    await pass(500)
    answer(FEED, { list: [article(3)] })
    act(() => emitBackgroundTimeout(11))
    await settle()
    expect(textsOf(/^文章\d/)).toEqual(['文章3'])
  })

  test('is loaded again, without the session, after a sign-out', async () => {
    const { dispatch } = await open()
    await pass(500)
    await dispatch(Actions.user.signOut())
    expect(requestsTo(FEED).map(({ headers }) => headers['x-tesk-sid'])).toEqual(['preview-adviser', ''])
  })
})

test('numbers in place of strings do not crash the tab', async () => {
  answer(FEED, { list: [{ ...article(1), imgUrl: 0.5 }] })
  answer('recommend/home_for_agent', {
    marketReview: { marketReviewId: 3, stockIndex: { hsIndexList: [{ name: 300 }] } },
  })
  await open()
  expect(screen.getByText('文章1')).toBeTruthy()
})

test.each([
  [100, ['99+'], 0],
  [99, ['99'], 0],
  [0, [], 1],
])('%i new visitors: a badge hides the marker', async (num, badges, marks) => {
  answer(FEED, { list: [] })
  answer('ifa/new_num', { num })
  answer('recommend/corner_marker_list_for_app', {
    list: [
      { entranceType: 'VISITOR', markType: 'HOT', func: '谁看过我' },
      { entranceType: 'CARD', icon: null, func: null },
      { entranceType: 'VISITOR', func: '第二个' },
    ],
  })
  await open()
  expect(textsOf(/谁看过我|投顾名片/)).toEqual(['谁看过我', '投顾名片'])
  expect(textsOf(/^\d+\+?$/)).toEqual(badges)
  expect(screen.queryAllByTestId('mark')).toHaveLength(marks)
})

test.each([
  ['of the same day goes first', { morningPaperId: 1, releaseTime: 1_700_004_000 }, ['卡收评', '卡早报', '卡国际']],
  ['of the day before goes last', { morningPaperId: 1, releaseTime: 1_700_090_000 }, ['卡早报', '卡国际', '卡收评']],
  ['without a morning paper goes last', { morningPaperId: 0 }, ['卡国际', '卡收评']],
])('a market review %s', async (_, paper, titles) => {
  answer('recommend/home_for_agent', {
    morningPaper: { ...paper, title: '卡早报' },
    morningPaperOversea: { morningPaperId: 2, title: '卡国际' },
    marketReview: { marketReviewId: 3, title: '卡收评', releaseTime: 1_700_036_000 },
  })
  await open()
  expect(textsOf(/^卡..$/)).toEqual(titles)
})

test.each([
  ['a promoter who has not added the expert', 'promoter', false, true],
  ['a promoter who has', 'promoter', true, false],
  ['an adviser who is no promoter', 'adviser', false, false],
] as const)('the offer of an expert for %s', async (_, as, bound, isShown) => {
  answer('user/query_ifa_wx_bind_status', { bound })
  await open({ as })
  expect(screen.queryByText('立即查看') !== null).toBe(isShown)
})

test('the ticker rolls through five flashes, and its reload leaves the older ones in the timeline', async () => {
  const flashes = (...ids: number[]) => ({
    newsList: ids.map((id) => ({ newsId: id, time: id, content: `快讯${id}` })),
  })
  answer('news/news_list', flashes(8, 7, 6, 5, 4, 3))
  const { state } = await open()
  const shown = []
  while (shown.length < 6) {
    shown.push(
      textsOf(/快讯\d/)
        .join()
        .at(-1),
    )
    await pass(4400)
  }
  expect(shown.join('')).toBe('876548')

  answer('news/news_list', flashes(9, 8))
  await pass(60_000 - 6 * 4400)
  expect(state().home.news.newsList?.map(({ newsId }) => newsId)).toEqual([9, 8, 7, 6, 5, 4, 3])
})

test('what moves above the feed rests while it is scrolled out of sight', async () => {
  answer('news/news_list', { newsList: [8, 7].map((id) => ({ newsId: id, time: id, content: `快讯${id}` })) })
  await open()
  const scrollTo = (y: number) =>
    fireEvent.scroll(screen.getByTestId('feed'), {
      nativeEvent: { contentOffset: { y }, contentSize: { height: 9000 }, layoutMeasurement: { height: 800 } },
    })
  const shownFlash = () => textsOf(/快讯\d/).at(-1)

  scrollTo(1)
  fireEvent(screen.getByText(/快讯8/), 'layout', { nativeEvent: { layout: { height: 700 } } })
  await pass(4000)
  expect(shownFlash()).toMatch(/7$/)

  scrollTo(5000)
  await pass(20_000)
  expect(shownFlash()).toMatch(/7$/)
  scrollTo(0)
  await pass(5000)
  expect(shownFlash()).toMatch(/8$/)
})

describe('consent', () => {
  const agreements = { ifa_register: { version: '9' }, ifa_privacy: { version: '2' } }

  test.each([
    ['newer versions are asked for', () => answer('user/agreement', { agreements }), true, 0],
    ['missing versions are never newer', () => answer('user/agreement', { agreements: {} }), false, 1],
    ['a failed query decides nothing', () => drop('user/agreement'), false, 0],
  ])('%s', async (_, script, isAsked, signals) => {
    const listener = jest.fn()
    const { remove } = addAgreePolicy(listener)
    script()
    const { state } = await open()
    remove()
    expect(screen.queryByText('温馨提示') !== null).toBe(isAsked)
    expect(state().app.needShowPolicy).toBe(isAsked)
    expect(listener).toHaveBeenCalledTimes(signals)
  })

  test('that is given is signed, stored, and starts analytics', async () => {
    answer('user/agreement', { agreements })
    const { state } = await open()
    fireEvent.press(screen.getByText('同意'))
    await settle()
    expect(sentTo('user/varno/agreement_sign')).toMatchObject([
      { agreementSignVersions: { ifa_register: '9', ifa_privacy: '2' } },
    ])
    expect(state().app).toMatchObject({ needShowPolicy: false, ifa_registerVer: '9', ifa_privacyVer: '2' })
    expect(callsOf('Push.register')).toHaveLength(1)
  })
})
