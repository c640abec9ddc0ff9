/*
 * Draws the flashes in the store's home.news as one list, with day titles and flashes as rows of
 * the same array. The list component calls fetchData, which only dispatches. The answer comes back
 * through the store, which gives a new newsList and so new rows. Callers choose the look of a
 * flash through Row and pass the remaining props on to the list.
 */
import { useMemo, type ComponentType } from 'react'
import type { NewsFlash } from '@/api/answers/news'
import { Color } from '@/components/Color'
import { BaseListComponent, type PageLoad } from '@/components/lists/BaseListComponent'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { withDayTitles, type TimelineRow } from './flashDays'

interface Props {
  Row: ComponentType<{ flash: NewsFlash }>
  autoLoad?: boolean
  onEndReachedThreshold?: number
}

/** The news flashes under the titles of their days. The home tab's ticker shows and refreshes the same list. */
export function FlashesByDay({ Row, ...listProps }: Props) {
  const news = useStore((state) => state.home.news)
  const dispatch = useDispatch()
  const rows = useMemo(() => withDayTitles(news.newsList), [news.newsList])

  function fetchData({ showLoading, refresh, isLoadMore }: PageLoad) {
    // The next page is asked for by the time of the last flash held, not by a page number. A first
    // load or a refresh sends no time, and neither does an empty list.
    const time = isLoadMore ? news.newsList?.at(-1)?.time : undefined
    dispatch(Actions.news.fetchNewsList({ time, showLoading, refresh, isLoadMore, softRefresh: showLoading }))
  }

  return (
    <BaseListComponent
      {...listProps}
      dataList={rows}
      paging={news}
      fetchData={fetchData}
      waitsForScroll
      keyExtractor={keyOf}
      renderItem={({ item }) => (typeof item === 'string' ? <DayTitle title={item} /> : <Row flash={item} />)}
      style={styles.list}
    />
  )
}

/** Not by time: two flashes of one page may have come in the same second. */
const keyOf = (row: TimelineRow) => (typeof row === 'string' ? `day ${row}` : String(row.newsId))

const DayTitle = ({ title }: { title: string }) => (
  <Text role="heading" style={styles.day}>
    {title}
  </Text>
)

const styles = StyleSheet.create({
  list: { backgroundColor: Color.card },
  day: { padding: '30px', paddingBottom: '24px', fontSize: '34px', fontWeight: '600', color: Color.defaultTextColor },
})
