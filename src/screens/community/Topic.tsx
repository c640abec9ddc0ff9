import { useRef } from 'react'
import { View } from 'react-native'
import { BaseListComponent, type PageLoad } from '@/components/lists/BaseListComponent'
import { StyleSheet } from '@/components/StyleSheet'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { TopicItem } from './topics/TopicItem'

/** The hot topics. They load again after a sign-in or sign-out, because the votes in them are the user's. */
export default function Topic() {
  const topics = useStore((state) => state.topicList)
  const uid = useStore(({ user }) => user.uid)
  const dispatch = useDispatch()
  const lastUid = useRef(uid)

  function fetchData({ pageNo, refresh, showLoading, isLoadMore }: PageLoad) {
    // Whoever comes or goes can read on meanwhile.
    const flags = { refresh, showLoading: showLoading && uid === lastUid.current, needClear: !isLoadMore }
    lastUid.current = uid
    dispatch(Actions.topicList.fetchTopicList({ pageNo, pageSize: PAGE_SIZE, ...flags }))
  }

  return (
    <BaseListComponent
      dataList={topics.topicList}
      paging={topics}
      fetchData={fetchData}
      reloadKey={uid}
      keyExtractor={(topicId) => String(topicId)}
      renderItem={({ item }) => <TopicItem topicId={item} />}
      ItemSeparatorComponent={Gap}
      emptyText="暂无话题"
    />
  )
}

const Gap = () => <View style={styles.gap} />

const styles = StyleSheet.create({
  gap: { height: '30px' },
})
