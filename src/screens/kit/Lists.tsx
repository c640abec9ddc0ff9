import { useState } from 'react'
import { Color } from '@/components/Color'
import { BaseListComponent, type PageLoad } from '@/components/lists/BaseListComponent'
import { HasMore, LoadStatus } from '@/components/lists/ListFooters'
import { ListItem } from '@/components/lists/ListItem'
import { RefreshControl } from '@/components/lists/RefreshControl'
import { ScrollView } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { CustomFade, Placeholder } from '@/components/states/Placeholder'
import { SignInFirst } from '@/components/states/SignInFirst'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { CustomTabBar } from '@/components/tabs/CustomTabBar'
import { TabView } from '@/components/tabs/TabView'
import { timeout } from '@/platform/timing'
import { failedWithRetry, PAGE_SIZE, succeeded } from '@/slices/paging'
import { Sample, say, Section, Sections } from './Section'

const LATENCY = 500
const PAGE_COUNT = 3

const pages = {
  分页: <Records />,
  翻页失败: <Records failsOnceAt={2} />,
  首页失败: <Records failsOnceAt={1} />,
  空: <Records isEmpty />,
  页脚: <Footers />,
  等待: <Faces />,
}

export function Lists() {
  return (
    <TabView
      tabs={Object.keys(pages)}
      renderTabBar={(bar) => <CustomTabBar {...bar} />}
      renderPage={(index) => Object.values(pages)[index]}
      style={styles.page}
    />
  )
}

const unloaded = { isFetching: false, refreshing: false, isFetched: false, isError: false, hasMore: false, pageNo: 0 }

function Records({ failsOnceAt, isEmpty }: { failsOnceAt?: number; isEmpty?: boolean }) {
  const [paging, setPaging] = useState(unloaded)
  const [failsAt, setFailsAt] = useState(failsOnceAt)
  const [refreshes, setRefreshes] = useState(0)

  async function fetchData({ pageNo, refresh }: PageLoad) {
    setPaging((held) => ({ ...held, isFetching: true, refreshing: refresh }))
    await timeout(LATENCY)
    if (pageNo === failsAt) {
      setFailsAt(undefined)
      return setPaging((held) => ({ ...held, ...failedWithRetry }))
    }
    if (refresh) setRefreshes((count) => count + 1)
    setPaging({ ...succeeded, pageNo, hasMore: pageNo < PAGE_COUNT })
  }

  return (
    <BaseListComponent
      {...paging}
      dataList={Array.from({ length: isEmpty ? 0 : paging.pageNo * PAGE_SIZE }, (_, index) => `记录 ${index + 1}`)}
      fetchData={fetchData}
      keyExtractor={(name) => name}
      renderItem={({ item }) => <ListItem label={item} onPress={() => say(`打开${item}`)} />}
      ListHeaderComponent={<ListItem noArrow label="下拉刷新" text={`已刷新 ${refreshes} 次`} />}
    />
  )
}

function Footers() {
  const [refreshing, setRefreshing] = useState(false)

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

function Faces() {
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
  line: { height: '32px', borderRadius: '6px' },
  short: { width: '60%' },
})
