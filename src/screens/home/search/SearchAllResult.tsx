/*
 * Shows a summary of the search from the store, with a section each for `masterResult`,
 * `articleResult` and `newsResult`. Until a summary is there it shows a waiting or an error state,
 * and if none of the three has a hit it shows the empty view. `Section` looks up its cell and key
 * function in `hitKinds` by type, and its button leads to the full tab through `goToPage`, which
 * the parent supplies.
 */
import { View } from 'react-native'
import type { Hits } from '@/api/answers/search'
import { Color } from '@/components/Color'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { TabHits } from '@/slices/search'
import { useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { hitKinds, type HitType } from './cells'
import { SearchEmptyView } from './SearchEmptyView'
import { record } from './searching'
import { SearchTabKey, tabAt, tabIndexOf } from './searchTabs'

/** How many hits of each type the server puts into the summary. */
const FIRST_FEW = 3

interface Tabs {
  goToPage(index: number): void
}

/** The first few hits of each type. */
export function SearchAllResult({ goToPage, onRetry }: Tabs & { onRetry(): void }) {
  const all = useStore((state) => state.search.result.all)
  const isError = useStore((state) => state.search.allPaging.isError)

  // The error counts only while there is no summary: one that is already in the store stays
  // visible even if `isError` is set.
  if (!all) return isError ? <ErrorState onRetry={onRetry} /> : <Waiting />
  const { masterResult, articleResult, newsResult } = all
  // Not by `all.total`, which also counts types that have no section.
  if (![masterResult, articleResult, newsResult].some((hits) => hits?.total)) return <SearchEmptyView />
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.content}>
      <Section type={SearchTabKey.Master} hits={masterResult} goToPage={goToPage} />
      <Section type={SearchTabKey.Article} hits={articleResult} goToPage={goToPage} />
      <Section type={SearchTabKey.News} hits={newsResult} goToPage={goToPage} />
    </ScrollView>
  )
}

/**
 * The type parameter ties the hits to their kind, so passing the article hits with the news type
 * does not compile.
 */
function Section<Type extends HitType>({ type, hits, goToPage }: Tabs & { type: Type; hits?: Hits<TabHits[Type]> }) {
  const { Cell, keyOf } = hitKinds[type]
  const index = tabIndexOf(type)

  // A section without hits disappears together with its heading. `total` also decides about the
  // button at the end: with 3 hits it is left out, as the summary already lists them all, and with
  // 4 it appears.
  if (!hits?.total) return null
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <Text role="heading" style={styles.title}>{`${tabAt(index).txt}(${hits.total})`}</Text>
      </View>
      {rowsOf(hits.data).map((item) => (
        <Cell key={keyOf(item)} item={item} />
      ))}
      {hits.total > FIRST_FEW && <SearchMoreButton index={index} goToPage={goToPage} />}
    </View>
  )
}

/**
 * One press leaves two analytics records: the bare index here, such as "2", and "tab-2" from the
 * `goToPage` that `SearchResult` passes in.
 */
function SearchMoreButton({ index, goToPage }: Tabs & { index: number }) {
  function open() {
    record({ GoTabClick: String(index) })
    goToPage(index)
  }

  return (
    <Touchable style={styles.more} onPress={open}>
      <Text style={styles.moreText}>查看全部</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: 20 + BOTTOM_INSET },
  section: { backgroundColor: Color.card },
  heading: { height: '90px', justifyContent: 'center', paddingHorizontal: '30px', backgroundColor: Color._f8f8f8 },
  title: { fontSize: '30px', fontWeight: 'bold', color: Color.defaultTextColor },
  more: {
    height: '88px',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  moreText: { fontSize: '24px', color: Color.lightTextColor },
})
