import type { TabHits, TabResults } from '@/slices/search'
import { useStore } from '@/store/hooks'
import { hitKinds, type HitType } from './cells'
import { SearchEmptyView } from './faces'
import { HitList, type Loaders } from './HitList'

export function SearchTabResultList<Type extends HitType>({ tabKey, ...loaders }: Loaders & { tabKey: Type }) {
  const result = useStore((state): TabResults => state.search.result)[tabKey]
  const { Cell, keyOf } = hitKinds[tabKey]

  return (
    <HitList<TabHits[Type]>
      {...loaders}
      type={tabKey}
      result={result}
      keyExtractor={keyOf}
      renderItem={({ item }) => <Cell item={item} />}
      ListEmptyComponent={<SearchEmptyView isFetching={result?.isFetching} currentPageKey={tabKey} />}
    />
  )
}
