/*
 * Connects the shared list component to one of two post lists in the store. The name picks both
 * the state to read and the action to dispatch, so the two stay matched. Nothing is returned by
 * fetchData: the rows reach the list through the store.
 */
import type { CommunityPost } from '@/api/answers/community'
import { Color } from '@/components/Color'
import { LineHeng } from '@/components/Line'
import { BaseListComponent, type ListProps, type PageLoad } from '@/components/lists/BaseListComponent'
import { StyleSheet } from '@/components/StyleSheet'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { CommunityPostItem } from './CommunityPostItem'

/**
 * Each key is also used to read state.community, so a new entry here needs a list state of the
 * same name there.
 */
const fetchActions = {
  communityList: Actions.community.fetchCommunityList,
  mycommunityList: Actions.community.fetchMycommunityList,
}

interface Props extends Pick<ListProps<CommunityPost>, 'onEndReachedThreshold' | 'ListEmptyComponent'> {
  name: keyof typeof fetchActions
}

/** Everybody's posts, or the user's own. */
export function PostList({ name, ...listProps }: Props) {
  const posts = useStore((state) => state.community[name])
  // Serves as the list's reloadKey, which ties the loaded posts to the current user.
  const uid = useStore(({ user }) => user.uid)
  const dispatch = useDispatch()

  // Loading more sends the stored lastId as the place to go on from; any other load sends
  // undefined, so that no position from the old list goes along.
  function fetchData({ refresh, isLoadMore }: PageLoad) {
    dispatch(fetchActions[name]({ lastId: isLoadMore ? posts.lastId : undefined, pageSize: PAGE_SIZE, refresh }))
  }

  // listProps is spread first, so nothing in it can replace the props set here.
  return (
    <BaseListComponent
      {...listProps}
      dataList={posts.list}
      paging={posts}
      fetchData={fetchData}
      reloadKey={uid}
      keyExtractor={({ communityId }) => String(communityId)}
      renderItem={({ item }) => <CommunityPostItem post={item} numberOfLines={5} />}
      ItemSeparatorComponent={Divider}
      style={styles.list}
    />
  )
}

const Divider = () => <LineHeng />

const styles = StyleSheet.create({
  list: { backgroundColor: Color.card },
})
