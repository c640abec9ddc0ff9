/*
 * Tells the user that nothing was found and offers `HotSearchBlock` beneath the notice.
 * `currentPageKey` is merely passed on to that block; `SearchAllResult` and `SearchResult` both
 * leave it out, so the block gets `undefined` from them.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import type { SearchTabKey } from './searchTabs'
import { HotSearchBlock } from './WordBlocks'

export function SearchEmptyView({ currentPageKey }: { currentPageKey?: SearchTabKey }) {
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
