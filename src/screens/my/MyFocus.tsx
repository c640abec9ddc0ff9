/*
 * Lists the accounts that the signed-in user follows, page by page. `BaseListComponent` decides
 * when to load and calls `fetchData`, which dispatches the request; the result comes back through
 * the `myFollow` state as both rows and paging status. Pressing a row opens a page chosen by the
 * type of the followed account.
 */
import { memo } from 'react'
import { View } from 'react-native'
import type { Followed } from '@/api/answers/my'
import { Color } from '@/components/Color'
import { BaseListComponent, type PageLoad } from '@/components/lists/BaseListComponent'
import { Avatar, LCS, MASTER } from '@/components/pictures/Avatar'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

export default function MyFocus() {
  // It decides between the list and the sign-in prompt, and also serves as the list's `reloadKey`,
  // tying the loaded rows to one user.
  const uid = useStore(({ user }) => user.uid)
  const follows = useStore((state) => state.myFollow)
  const dispatch = useDispatch()

  // Translates the list's page request into the action's terms: `pageNo` becomes `page`, and
  // `softRefresh` takes the same value as `showLoading`.
  function fetchData({ pageNo, ...flags }: PageLoad) {
    dispatch(Actions.my.fetchMyFollow({ ...flags, page: pageNo, pageSize: PAGE_SIZE, softRefresh: flags.showLoading }))
  }

  // This return has to stay below the hooks, which must run in the same order on each render.
  // Without a user the list is not mounted, so it cannot ask for a page.
  if (!uid) return <SignInFirst />
  return (
    <BaseListComponent
      waitsForScroll
      dataList={follows.masters}
      paging={follows}
      fetchData={fetchData}
      reloadKey={uid}
      keyExtractor={(followed) => String(followed.uid)}
      renderItem={({ item }) => <FollowedRow followed={item} />}
      emptyText="暂无数据"
      style={styles.list}
    />
  )
}

/**
 * The same `uid` field serves both routes: for MASTER and LCS it is passed on as `uid`, for any
 * other type as `instituteId`.
 */
function openPage({ uid, type }: Followed) {
  if (type === MASTER || type === LCS) NavigationService.navigate('MasterIndex', { uid })
  else NavigationService.navigate('CompanyInfo', { instituteId: uid })
}

/**
 * With `memo`, a row renders again only when it receives a different `followed` object, so adding
 * a page need not redraw rows whose objects are unchanged.
 */
const FollowedRow = memo(function FollowedRow({ followed }: { followed: Followed }) {
  return (
    <Touchable style={styles.row} onPress={() => openPage(followed)}>
      <Avatar imgUri={followed.avatar} avatarSize="76px" tagSize="20px" type={followed.type} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {followed.name}
        </Text>
        {Boolean(followed.description) && (
          <Text numberOfLines={2} style={styles.description}>
            {followed.description}
          </Text>
        )}
      </View>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  list: { backgroundColor: Color.page },
  row: {
    height: '200px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '24px',
    paddingHorizontal: '30px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  texts: { flex: 1, gap: '10px' },
  name: { fontSize: '32px', fontWeight: 'bold', color: Color.defaultTextColor },
  description: { fontSize: '26px', lineHeight: '38px', color: Color.lightTextColor },
})
