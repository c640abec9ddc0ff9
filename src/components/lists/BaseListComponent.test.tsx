/*
 * Checks when the list requests a page, with which flags, and what it shows in the meantime. Most
 * tests use `renderList`, where `fetchData` is a mock that changes nothing: the test plays the
 * server by passing the next paging state to `update`, and fires the `FlatList` events that a
 * user's scroll would cause. The last group lets `usePagedRows` keep the rows and answers its
 * requests by hand.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { FlatList } from 'react-native'
import { Text } from '@/components/Text'
import type { Paging } from '@/slices/paging'
import { BaseListComponent, type ListProps, type PageLoad } from './BaseListComponent'
import { usePagedRows, type Page } from './usePagedRows'

type State = Paging & Partial<ListProps<string>>

const firstPage = { dataList: ['a', 'b'], pageNo: 1, isFetched: true, hasMore: true }

const rowProps = {
  keyExtractor: (row: string) => row,
  renderItem: ({ item }: { item: string }) => <Text>{item}</Text>,
}

function renderList(state: State) {
  jest.useFakeTimers()
  const fetchData = jest.fn()
  // The list's own options are picked out, and whatever is left, such as `pageNo` and `hasMore`,
  // becomes the paging record.
  const list = ({ dataList, reloadKey, autoLoad, waitsForScroll, ListFooterComponent, ...paging }: State) => (
    <BaseListComponent
      {...rowProps}
      {...{ dataList, paging, fetchData, reloadKey, autoLoad, waitsForScroll, ListFooterComponent }}
    />
  )
  render(list(state))
  // `requestedPages` drops the first call because mounting makes one. With `autoLoad` false that
  // call is missing, so such a test has to read `fetchData` itself.
  return {
    fetchData,
    update: (next: State) => screen.rerender(list(next)),
    /** The pages requested after the first load. */
    requestedPages: () => fetchData.mock.calls.slice(1).map(([{ pageNo }]) => pageNo),
  }
}

const fire = (event: string, ...data: unknown[]) => fireEvent(screen.UNSAFE_getByType(FlatList), event, ...data)
const reachEnd = () => fire('endReached')

/** One gesture, which ends that far above the end. */
function scroll(above = 0) {
  act(() => jest.advanceTimersByTime(1000))
  const sizes = { contentSize: { height: 2000 }, layoutMeasurement: { height: 500 } }
  // The furthest offset is 2000 - 500 = 1500. The three events move down to it in steps of 1, or
  // to `above` units short of it.
  for (const step of [2, 1, 0]) fire('scroll', { nativeEvent: { ...sizes, contentOffset: { y: 1500 - above - step } } })
}

test('the first load, a refresh and the next page each set their own flag', () => {
  const { fetchData } = renderList(firstPage)
  act(() => screen.UNSAFE_getByType(FlatList).props.refreshControl.props.onRefresh())
  // The mock has left the paging record as it was, so the list is not busy after the refresh and
  // may ask for page 1 + 1.
  reachEnd()
  expect(fetchData.mock.calls.flat()).toEqual([
    { pageNo: 1, refresh: false, showLoading: true, isLoadMore: false },
    { pageNo: 1, refresh: true, showLoading: false, isLoadMore: false },
    { pageNo: 2, refresh: false, showLoading: false, isLoadMore: true },
  ])
})

// The first three states make `canLoad` false. Without rows it is still true, so `RowList` has to
// hold the request back.
test.each<[string, State]>([
  ['while a page is loading', { isFetching: true }],
  ['during a refresh', { refreshing: true }],
  ['after the last page', { hasMore: false }],
  ['without rows', { dataList: [] }],
])('no next page %s', (_, state) => {
  const { requestedPages } = renderList({ ...firstPage, ...state })
  reachEnd()
  scroll()
  expect(requestedPages()).toEqual([])
})

test('an end that was reached during a refresh loads the next page afterwards', () => {
  const { requestedPages, update } = renderList({ ...firstPage, refreshing: true })
  reachEnd()
  // No second `endReached` follows, so the list has to remember the one that came during the
  // refresh.
  update(firstPage)
  expect(requestedPages()).toEqual([2])
})

// A silent failure leaves the paging record just as it was before the request. Even so, the list
// must not ask again by itself, or it would do so in a loop.
test.each([
  ['with an error', { isError: true }],
  ['silently', {}],
])('a page that failed %s is asked for again by the next scroll at the end, and only by that', (_, failure) => {
  const { requestedPages, update } = renderList(firstPage)
  reachEnd()
  update({ ...firstPage, isFetching: true })
  update({ ...firstPage, ...failure })
  expect(requestedPages()).toEqual([2])
  scroll()
  expect(requestedPages()).toEqual([2, 2])
  // The default threshold is a tenth of the visible 500, so 400 above the end is too far away.
  scroll(400)
  expect(requestedPages()).toEqual([2, 2])
})

test('a first page that does not fill the list loads the second, or waits for a scroll', () => {
  for (const waitsForScroll of [false, true]) {
    const { requestedPages } = renderList({ ...firstPage, waitsForScroll })
    fire('layout', { nativeEvent: { layout: { height: 500 } } })
    fire('contentSizeChange', 375, 200)
    expect(requestedPages()).toEqual(waitsForScroll ? [] : [2])
    // Rows 200 high cannot scroll in a list of 500, so no `scroll` event would come. The moving
    // finger has to count as the user's scroll.
    fire('touchMove')
    expect(requestedPages()).toContain(2)
  }
})

test('one long scroll goes on from page to page', () => {
  const { requestedPages, update } = renderList({ ...firstPage, waitsForScroll: true })
  reachEnd()
  fire('touchMove')
  // Page 2 arrives while the finger is still moving. The `touchMove` after it belongs to the same
  // gesture and has to be enough for page 3.
  update({ ...firstPage, waitsForScroll: true, dataList: ['a', 'b', 'c'], pageNo: 2 })
  fire('touchMove')
  reachEnd()
  expect(requestedPages()).toEqual([2, 3])
})

test('a reload that leaves fewer rows does not scroll the list', () => {
  const scrollToOffset = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation()
  const rows = (count: number) => ({ ...firstPage, dataList: Array.from({ length: count }, (_, index) => `${index}`) })
  const { update } = renderList(rows(30))
  fire('layout', { nativeEvent: { layout: { height: 500 } } })
  fire('contentSizeChange', 375, 2000)
  scroll()
  update(rows(10))
  // The list stood at offset 1500, and the furthest one is now 700 - 500 = 200. The component must
  // leave that correction alone.
  fire('contentSizeChange', 375, 700)
  expect(scrollToOffset).not.toHaveBeenCalled()
})

test('a new reloadKey repeats the first load; when that fails, the old rows are not continued', () => {
  const { requestedPages, update } = renderList({ ...firstPage, reloadKey: 'newest' })
  // The rows on screen still belong to `newest`. Page 2 of `hottest` would be appended to them, so
  // the retry has to begin at page 1.
  update({ ...firstPage, reloadKey: 'hottest', isError: true })
  fireEvent.press(screen.getByText('加载失败，点击重试'))
  expect(requestedPages()).toEqual([1, 1])
})

test('a failed reload of a list without further pages can be repeated', () => {
  const { requestedPages } = renderList({ ...firstPage, hasMore: false, isError: true })
  fireEvent.press(screen.getByText('加载失败，点击重试'))
  expect(requestedPages()).toEqual([1])
})

test('without autoLoad nothing is requested until the retry is pressed', () => {
  // A failure is looked at before `isFetched`, so the retry shows although nothing has been loaded
  // yet.
  const { fetchData } = renderList({ autoLoad: false, isError: true })
  expect(fetchData).not.toHaveBeenCalled()
  fireEvent.press(screen.getByText('重试'))
  expect(fetchData.mock.calls.flat()).toMatchObject([{ pageNo: 1, showLoading: true }])
})

const ownFooter = <Text>推荐关注</Text>

// `isError` counts only while the list is neither fetching nor refreshing, which is why both
// retries look like ordinary loading.
test.each<[string, State, string[]]>([
  ['before the first response', {}, ['spinner']],
  ['an empty response', { isFetched: true }, ['暂无内容']],
  ['a failed first page', { isFetched: true, isError: true }, ['网络不给力，请稍后再试', '重试']],
  ['the retry of a first page', { isFetched: true, isError: true, isFetching: true }, ['spinner']],
  ['a refresh without rows', { isFetched: true, refreshing: true }, []],
  ['more pages', firstPage, ['加载中']],
  ['a failed later page', { ...firstPage, isError: true }, ['加载失败，点击重试']],
  ['the retry of a later page', { ...firstPage, isError: true, isFetching: true }, ['加载中']],
  ['the last page', { ...firstPage, hasMore: false }, ['没有更多了']],
  ['its own footer', { ...firstPage, ListFooterComponent: ownFooter }, ['推荐关注']],
  [
    'a failure under its own footer',
    { ...firstPage, ListFooterComponent: ownFooter, isError: true },
    ['加载失败，点击重试'],
  ],
])('what the list shows for %s', (_, state, shown) => {
  renderList(state)
  // The label finds the placeholder's spinner. The footer has the same words as text, which the
  // next query picks up.
  const spinners = screen.queryAllByLabelText('加载中').map(() => 'spinner')
  // Two characters are the least that match, which leaves out the rows `a` and `b`.
  const texts = screen.queryAllByText(/../).map(({ props }) => props.children)
  expect([...spinners, ...texts]).toEqual(shown)
})

describe('rows kept by usePagedRows', () => {
  function renderOwnRows() {
    // Requests stay open until a test answers them by index, so answers can come in any order.
    const requests: { pageNo: number; resolve(page: Page<string> | null): void }[] = []
    const requestPage = ({ pageNo }: PageLoad) =>
      new Promise<Page<string> | null>((resolve) => requests.push({ pageNo, resolve }))

    function List({ filter }: { filter: string }) {
      return <BaseListComponent {...usePagedRows(requestPage)} {...rowProps} reloadKey={filter} />
    }
    render(<List filter="all" />)
    return {
      requests,
      setFilter: (filter: string) => screen.rerender(<List filter={filter} />),
      // `null` is passed on as a failed page, while an empty array would be a page without rows.
      respond: (index: number, rows: string[] | null) =>
        act(async () => requests[index]?.resolve(rows && { rows, hasMore: true })),
    }
  }
  const shownRows = () => screen.queryAllByText(/^.$/).map(({ props }) => props.children)

  test('a failed page is requested again, and then appended', async () => {
    const { requests, respond } = renderOwnRows()
    await respond(0, ['a'])
    reachEnd()
    await respond(1, null)
    fireEvent.press(screen.getByText('加载失败，点击重试'))
    await respond(2, ['b'])
    // The failure has not moved the page number on, so the retry asks for 2 again and its rows
    // follow `a`.
    expect(requests.map(({ pageNo }) => pageNo)).toEqual([1, 2, 2])
    expect(shownRows()).toEqual(['a', 'b'])
  })

  test('a late page of the previous filter is dropped', async () => {
    const { respond, setFilter } = renderOwnRows()
    await respond(0, ['a'])
    reachEnd()
    setFilter('unread')
    expect(shownRows()).toEqual([])
    // Request 0 is the first page of `all`, 1 its second page and 2 the first page of `unread`.
    // The old filter's answer comes last, when it could still spoil the new rows.
    await respond(2, ['x'])
    await respond(1, ['b'])
    expect(shownRows()).toEqual(['x'])
  })
})
