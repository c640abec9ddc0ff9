import type { StyleProp, ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { BaseListComponent, type ListProps, type PageLoad } from '@/components/lists/BaseListComponent'
import { HasMore } from '@/components/lists/ListFooters'
import { EmptyList } from '@/components/states/EmptyList'
import { StyleSheet } from '@/components/StyleSheet'
import type { Kind, MessagePages } from '@/slices/message'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'

interface Props<Row> extends Pick<ListProps<Row>, 'keyExtractor' | 'renderItem'> {
  kind: Kind
  messages: MessagePages<Row>
  emptyViewStyle?: StyleProp<ViewStyle>
}

/** What the lists of the message centre share: their requests, their footer and their empty state. */
export function MessageList<Row>({ kind, messages, emptyViewStyle, ...rows }: Props<Row>) {
  const dispatch = useDispatch()

  function fetchData({ pageNo, refresh, showLoading }: PageLoad) {
    dispatch(Actions.message.fetchDataList({ ...kind, pageNo, refresh, reload: showLoading }))
  }

  return (
    <BaseListComponent
      {...rows}
      dataList={messages.dataList}
      paging={messages}
      fetchData={fetchData}
      onEndReachedThreshold={0.2}
      ListEmptyComponent={<EmptyList desc="暂无消息" emptyViewStyle={emptyViewStyle} />}
      ListFooterComponent={<HasMore hasData hasNext={messages.hasNext} />}
      style={styles.list}
    />
  )
}

const styles = StyleSheet.create({
  list: { backgroundColor: Color.page },
})
