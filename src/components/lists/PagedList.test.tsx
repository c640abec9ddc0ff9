/*
 * Drives `BaseListComponent` through the events of the `FlatList` inside it, and checks which
 * pages it asks for and which texts it shows. The tests play the owner of the data: `fetchData`
 * only records its calls, and `update` hands in the state that an answer would have brought.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { FlatList } from 'react-native'
import { Text } from '@/components/Text'
import { BaseListComponent } from './BaseListComponent'
import type { PagedListProps } from './PagedList'

type State = Partial<PagedListProps<string>> & { dataList?: string[]; pageNo?: number }

const firstPage = { dataList: ['a', 'b'], pageNo: 1, isFetched: true, hasMore: true }

/**
 * The fixed props come after the spread, so a state cannot replace `fetchData` or the way rows are
 * drawn.
 */
function draw(state: State) {
  jest.useFakeTimers()
  const fetchData = jest.fn()
  const list = (now: State) => (
    <BaseListComponent
      {...now}
      fetchData={fetchData}
      keyExtractor={(row) => row}
      renderItem={({ item }) => <Text>{item}</Text>}
    />
  )
  render(list(state))
  return {
    fetchData,
    update: (now: State) => screen.rerender(list(now)),
    /** The pages asked for after the first load. */
    asked: () => fetchData.mock.calls.slice(1).map(([{ pageNo }]) => pageNo),
  }
}

const fire = (event: string, ...data: unknown[]) => fireEvent(screen.UNSAFE_getByType(FlatList), event, ...data)
const reachEnd = () => fire('endReached')

/** One gesture, which ends that far above the end. */
function scroll(above = 0) {
  act(() => jest.advanceTimersByTime(1000))
  // With 2000 of content in a view of 500, the end lies at an offset of 1500. The steps are 1498,
  // 1499 and 1500, or 1098, 1099 and 1100 for `above` = 400, so each gesture moves downwards.
  const sizes = { contentSize: { height: 2000 }, layoutMeasurement: { height: 500 } }
  for (const step of [2, 1, 0]) fire('scroll', { nativeEvent: { ...sizes, contentOffset: { y: 1500 - above - step } } })
}

test('opening, pulling and reaching the end each ask in their own way', () => {
  const { fetchData } = draw(firstPage)
  act(() => screen.UNSAFE_getByType(FlatList).props.refreshControl.props.onRefresh())
  reachEnd()
  expect(fetchData.mock.calls.flat()).toEqual([
    { pageNo: 1, refresh: false, showLoading: true },
    { pageNo: 1, refresh: true, showLoading: false },
    { pageNo: 2, refresh: false, showLoading: false },
  ])
})

// Each case changes one field of `firstPage`, and tries both the end event and a scroll, as either
// could ask for a page.
test.each<[string, State]>([
  ['while a page is loading', { isFetching: true }],
  ['during a refresh', { refreshing: true }],
  ['after the last page', { hasMore: false }],
  ['without rows', { dataList: [] }],
])('no next page %s', (_, state) => {
  const { asked } = draw({ ...firstPage, ...state })
  reachEnd()
  scroll()
  expect(asked()).toEqual([])
})

// The end is reported once, while no page may be loaded. No second event follows the update, yet
// page 2 must be asked for.
test('an end that was reached during a refresh is not forgotten', () => {
  const { asked, update } = draw({ ...firstPage, refreshing: true })
  reachEnd()
  update(firstPage)
  expect(asked()).toEqual([2])
})

// `pageNo` stays 1 after the failure, so the page to ask for is 2 again. The new state alone adds
// no call, a scroll to the end adds one, and a scroll that stops 400 short adds none.
test.each([
  ['with an error', { isError: true }],
  ['silently', {}],
])('a page that failed %s is asked for again by the next scroll at the end, and only by that', (_, failure) => {
  const { asked, update } = draw(firstPage)
  reachEnd()
  update({ ...firstPage, isFetching: true })
  update({ ...firstPage, ...failure })
  expect(asked()).toEqual([2])
  scroll()
  expect(asked()).toEqual([2, 2])
  scroll(400)
  expect(asked()).toEqual([2, 2])
})

// Rows 200 high in a list of 500 leave room, so the end is in view without any scrolling. With
// `waitsForScroll` the call comes only after the finger has moved.
test('a first page that does not fill the list brings the second, or waits for a scroll', () => {
  for (const waitsForScroll of [false, true]) {
    const { asked } = draw({ ...firstPage, waitsForScroll })
    fire('layout', { nativeEvent: { layout: { height: 500 } } })
    fire('contentSizeChange', 375, 200)
    expect(asked()).toEqual(waitsForScroll ? [] : [2])
    fire('touchMove')
    expect(asked()).toContain(2)
  }
})

// The exact list `[2, 3]` also proves that neither page is asked for twice, although the finger
// moves and the end is reached more than once.
test('one long scroll goes on from page to page', () => {
  const { asked, update } = draw({ ...firstPage, waitsForScroll: true })
  reachEnd()
  fire('touchMove')
  update({ ...firstPage, waitsForScroll: true, dataList: ['a', 'b', 'c'], pageNo: 2 })
  fire('touchMove')
  reachEnd()
  expect(asked()).toEqual([2, 3])
})

test.each<[string, State, string[]]>([
  ['before the first answer', {}, []],
  ['empty', { isFetched: true }, ['暂无内容']],
  ['a failed first page', { isFetched: true, isError: true }, ['网络不给力，请稍后再试', '重试']],
  ['more to come', firstPage, ['加载中']],
  ['a failed later page', { ...firstPage, isError: true }, ['加载失败，点击重试']],
  ['its second try', { ...firstPage, isError: true, isFetching: true }, ['加载中']],
  ['the end', { ...firstPage, isError: true, hasMore: false }, ['没有更多了']],
])('what the list says: %s', (_, state, texts) => {
  // The pattern needs two characters, so the rows "a" and "b" drop out and only the list's own
  // texts are compared.
  draw(state)
  expect(screen.queryAllByText(/../).map(({ props }) => props.children)).toEqual(texts)
})
