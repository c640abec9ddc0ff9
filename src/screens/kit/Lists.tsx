/*
 * Puts the list widgets through their paces on separate tabs: paging, failing, empty and grouped
 * lists, then footers and waiting or error states. Rows come from fixed arrays or are made up
 * after a short delay, so nothing depends on a server. Records feeds its loader to usePagedRows
 * and spreads what comes back into BaseListComponent, while Groups hands over a ready array and
 * drives the list through a ref. Each tab keeps its own state.
 */
import { useRef, useState } from 'react'
import { Color } from '@/components/Color'
import { BaseListComponent, type ListHandle } from '@/components/lists/BaseListComponent'
import { HasMore, LoadStatus } from '@/components/lists/ListFooters'
import { ListItem } from '@/components/lists/ListItem'
import { RefreshControl } from '@/components/lists/RefreshControl'
import { usePagedRows } from '@/components/lists/usePagedRows'
import { ScrollView } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { CustomFade, Placeholder } from '@/components/states/Placeholder'
import { SignInFirst } from '@/components/states/SignInFirst'
import { Waiting } from '@/components/states/Waiting'
import { px, StyleSheet } from '@/components/StyleSheet'
import { CustomScrollableTabBar } from '@/components/tabs/CustomScrollableTabBar'
import { TabView } from '@/components/tabs/TabView'
import { timeout } from '@/platform/timing'
import { PAGE_SIZE } from '@/slices/paging'
import { Sample, say, Section, Sections } from './Section'

const LATENCY = 500
const PAGE_COUNT = 3

/**
 * Tab titles are the keys and tab bodies the values, so adding a tab takes one entry here. Keys
 * and values are read separately in Lists and stay matched by insertion order, which JavaScript
 * keeps for names like these but not for integer-like keys such as '1'.
 */
const pages = {
  分页: <Records />,
  翻页失败: <Records failsOnceAt={2} />,
  首页失败: <Records failsOnceAt={1} />,
  空: <Records isEmpty />,
  分组: <Groups />,
  页脚: <Footers />,
  等待: <States />,
}

export function Lists() {
  return (
    <TabView
      tabs={Object.keys(pages)}
      renderTabBar={(bar) => <CustomScrollableTabBar {...bar} />}
      renderPage={(index) => Object.values(pages)[index]}
      style={styles.page}
    />
  )
}

function Records({ failsOnceAt, isEmpty }: { failsOnceAt?: number; isEmpty?: boolean }) {
  // Starts as the page that is to fail and is cleared by the first failure, so a later request for
  // that page succeeds. It is undefined for the lists that never fail, and no page number equals
  // that.
  const [failsAt, setFailsAt] = useState(failsOnceAt)
  const [refreshes, setRefreshes] = useState(0)

  // With failsOnceAt 2, page 1 loads, the first request for page 2 gives null as the sign of
  // failure, and the next one gives rows.
  const records = usePagedRows(async ({ pageNo, refresh }) => {
    await timeout(LATENCY)
    if (pageNo === failsAt) {
      setFailsAt(undefined)
      return null
    }
    // Counted after the failure check, so a refresh that fails leaves the header's number alone,
    // and before the empty check, so refreshing an empty list still counts.
    if (refresh) setRefreshes((count) => count + 1)
    if (isEmpty) return { rows: [], hasMore: false }
    // Numbering runs on across pages, which keeps the names unique as the list's keys. If
    // PAGE_SIZE were 10, page 2 would start at (2 - 1) * 10 + 0 + 1 = 11.
    const rows = Array.from({ length: PAGE_SIZE }, (_, index) => `记录 ${(pageNo - 1) * PAGE_SIZE + index + 1}`)
    // Pages 1 and 2 announce more; page 3 gives 3 < 3, false, and ends the list.
    return { rows, hasMore: pageNo < PAGE_COUNT }
  })

  return (
    <BaseListComponent
      {...records}
      keyExtractor={(name) => name}
      renderItem={({ item }) => <ListItem label={item} onPress={() => say(`打开${item}`)} />}
      ListHeaderComponent={<ListItem noArrow label="下拉刷新" text={`已刷新 ${refreshes} 次`} />}
    />
  )
}

/**
 * Three groups of one title and 12 visitors make 39 flat rows, with the titles at 0, 13 and 26.
 * The day is part of each visitor's label because labels serve as keys.
 */
const groupedRows = ['今天', '昨天', '更早'].flatMap((day) => [
  { label: day, isTitle: true },
  ...Array.from({ length: 12 }, (_, index) => ({ label: `${day}的访客 ${index + 1}`, isTitle: false })),
])

/**
 * Tells the list each row's height without measuring it, so the 88 has to agree with the height in
 * styles.groupTitle.
 */
const getRowHeight = ({ isTitle }: (typeof groupedRows)[number]) => px(isTitle ? 88 : 120)

function Groups() {
  const list = useRef<ListHandle>(null)
  // Looks the title up by label, which gives row 13 here, so the jump still lands if the groups
  // change size. Nothing happens while the list is not mounted.
  const showYesterday = () => list.current?.scrollToRow(groupedRows.findIndex(({ label }) => label === '昨天'))

  return (
    <BaseListComponent
      ref={list}
      dataList={groupedRows}
      keyExtractor={({ label }) => label}
      getRowHeight={getRowHeight}
      isStickyRow={({ isTitle }) => isTitle}
      renderItem={({ item }) => <ListItem noArrow label={item.label} itemStyle={item.isTitle && styles.groupTitle} />}
      ListHeaderComponent={<ListItem label="跳到昨天" onPress={showYesterday} />}
    />
  )
}

function Footers() {
  const [refreshing, setRefreshing] = useState(false)

  // The flag goes up before the wait and down after it, since RefreshControl shows whatever this
  // state says.
  async function refresh() {
    setRefreshing(true)
    await timeout(LATENCY)
    setRefreshing(false)
    say('已刷新')
  }

  return (
    <ScrollView refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}>
      <Section title="LoadStatus">
        <LoadStatus hasMore />
        <LoadStatus hasMore isError loadNextPage={() => say('重试')} />
        <LoadStatus />
      </Section>
      <Section title="HasMore">
        <HasMore hasData hasNext />
        <HasMore hasData />
      </Section>
    </ScrollView>
  )
}

function States() {
  return (
    <Sections>
      <Section title="Placeholder · CustomFade">
        <Sample>
          <CustomFade>
            <Placeholder style={styles.line} />
            <Placeholder style={[styles.line, styles.short]} />
          </CustomFade>
        </Sample>
      </Section>
      <Section title="Waiting">
        <Waiting />
      </Section>
      <Section title="ErrorState">
        <ErrorState showBack onRetry={() => say('重试')} />
      </Section>
      <Section title="SignInFirst">
        <SignInFirst />
      </Section>
    </Sections>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: Color.card },
  groupTitle: { height: '88px', marginLeft: 0, paddingLeft: '30px', backgroundColor: Color.page },
  line: { height: '32px', borderRadius: '6px' },
  short: { width: '60%' },
})
