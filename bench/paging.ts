/*
 * Times the home reducer as it adds 10 rows to a feed of 10,000, calling it directly, with neither
 * store nor browser. It then checks that the rows did join and counts the old rows that were
 * replaced by copies.
 */
import type { FeedItem } from '@/api/answers/home'
import { home } from '@/slices/home'
import { Actions } from '@/store/actions'
import { median, type Figure } from './figure'

const HELD = 10_000
/**
 * An odd count has a true middle: `median` takes index 501 >> 1 = 250, with 250 values on either
 * side.
 */
const RUNS = 501

function pageOf(firstId: number, length: number) {
  const homeList = Array.from({ length }, (_, index): FeedItem => ({
    id: firstId + index,
    type: 'ITEM_ARTICLE',
    title: '家庭资产配置',
  }))
  return Actions.home.setHomeList({ homeA: { homeList, hasMore: true } })
}

export function paging(): Figure[] {
  const before = home(undefined, pageOf(0, HELD))
  const nextPage = pageOf(HELD, 10)

  // Each run starts from the same `before`, so the feed stays at 10,000 rows.
  const durations = Array.from({ length: RUNS }, () => {
    const start = performance.now()
    home(before, nextPage)
    return performance.now() - start
  })

  const { homeList: held = [] } = before.homeA
  const { homeList: joined = [] } = home(before, nextPage).homeA
  if (joined.length !== HELD + 10) throw new Error(`The page did not join: the feed has ${joined.length} rows.`)
  const replaced = held.filter((row, index) => row !== joined[index])

  return [
    {
      name: 'A page of 10 joins 10,000 rows',
      value: median(durations),
      unit: ' ms',
      limit: 1,
      detail: 'the home feed',
    },
    { name: 'Rows that lose their reference', value: replaced.length, unit: '', limit: 0, detail: '' },
  ]
}
