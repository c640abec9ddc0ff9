// What stands in place of the hits.
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { ErrorState } from '@/components/states/ErrorState'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import type { ResultType } from '@/slices/search'
import { useStore } from '@/store/hooks'
import type { SearchTabKey } from './searchTabs'
import { HotSearchBlock } from './WordBlocks'

/** No answer has come yet. */
export function Unanswered({ type, onRetry }: { type: ResultType; onRetry(): void }) {
  // Each result type has its own request state, so a failure in one tab does not put the error
  // into another.
  const request = useStore((state) => state.search.requests[type])
  if (request === 'failed') return <ErrorState onRetry={onRetry} />
  // Any state besides "failed" and "waiting" draws nothing, as when no request has been made.
  return request === 'waiting' ? <Waiting /> : null
}

/** The answer holds no hit. */
export function SearchEmptyView({
  isFetching,
  currentPageKey,
}: {
  isFetching?: boolean
  currentPageKey?: SearchTabKey
}) {
  // While a fetch is running, an empty list does not yet mean that nothing was found, so the
  // notice is held back. Left out, isFetching counts as false.
  if (isFetching) return null
  // Below the notice the hot words offer another search. Without hot words that block draws
  // nothing, and the notice stands alone.
  return (
    <View style={styles.page}>
      <View style={styles.notice}>
        <Text style={styles.text}>没有搜到结果</Text>
      </View>
      <HotSearchBlock currentPageKey={currentPageKey} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color._f8f8f8 },
  notice: {
    marginHorizontal: '30px',
    paddingVertical: '40px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  text: { fontSize: '26px', lineHeight: '36px', textAlign: 'center', color: Color.lightTextColor },
})
