/*
 * Shows the hits of one search tab: the tab key picks both the stored result and the matching cell
 * and key function, so the rows and the way they are drawn agree in type.
 */
import type { PageLoad } from '@/components/lists/BaseListComponent'
import type { TabHits, TabResults } from '@/slices/search'
import { useStore } from '@/store/hooks'
import { hitKinds, type HitType } from './cells'
import { HitList } from './HitList'
import { SearchEmptyView } from './SearchEmptyView'

interface Props<Type> {
  tabKey: Type
  fetchData(load: PageLoad): void
}

/**
 * The generic parameter ties the rows to the tab: with "news" as the key, HitList is typed for the
 * news hits alone.
 */
export function SearchTabResultList<Type extends HitType>({ tabKey, fetchData }: Props<Type>) {
  const result = useStore((state): TabResults => state.search.result)[tabKey]
  const { Cell, keyOf } = hitKinds[tabKey]

  return (
    <HitList<TabHits[Type]>
      result={result}
      fetchData={fetchData}
      keyExtractor={keyOf}
      renderItem={({ item }) => <Cell item={item} />}
      ListEmptyComponent={<SearchEmptyView currentPageKey={tabKey} />}
    />
  )
}
