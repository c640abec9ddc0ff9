/*
 * Renders the people who registered through the user's links, as a paged list that other screens
 * can dress with their own header and empty state. Pages come from requestInvitees through the
 * paging hook, are stripped of repeated people, and then go to the list as rows. The signed-in
 * user's id is the list's reload key, which ties the rows to one account.
 */
import { memo, useMemo, type ReactElement } from 'react'
import { View } from 'react-native'
import type { Invitee } from '@/api/answers/welfare'
import { Color } from '@/components/Color'
import { orderTimeFormat } from '@/components/format/timeFormats'
import { BaseListComponent, type ListProps } from '@/components/lists/BaseListComponent'
import { HasMore } from '@/components/lists/ListFooters'
import { usePagedRows } from '@/components/lists/usePagedRows'
import { Avatar } from '@/components/pictures/Avatar'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { appendNewById } from '@/slices/paging'
import { useStore } from '@/store/hooks'
import { requestInvitees } from './requests'

/**
 * Callers may set these four list properties and no others. Data, paging, keys and footer are
 * fixed below, after the spread, so a caller's value could not replace them.
 */
interface Props extends Pick<ListProps<Invitee>, 'emptyText' | 'ListEmptyComponent' | 'onScroll' | 'bounces'> {
  /**
   * Called on each render with whether any invitee is present, so a header can come and go with
   * the rows. Null leaves it out.
   */
  renderHeader(hasRows: boolean): ReactElement | null
  /** Puts a book on the avatar of those who have bought a course. */
  marksBuyers?: boolean
}

/** The people who have registered through the user's links. */
export function InviteeList({ renderHeader, marksBuyers = false, ...listProps }: Props) {
  const uid = useStore((state) => state.user.uid)
  // These rows are the raw pages, possibly with repeats. They go to the list only after the step
  // below, while paging and fetchData are passed on untouched.
  const { dataList, paging, fetchData } = usePagedRows(requestInvitees)
  // A new registration pushes the last row of one page onto the next.
  const invitees = useMemo(() => appendNewById([], dataList, 'inviteeUid'), [dataList])

  // The invitee's uid is the row key, so it has to be unique: if page one ends with B and page two
  // begins with B, two rows would share a key without the step above. The header is judged by the
  // same cleaned rows.
  return (
    <BaseListComponent
      {...listProps}
      dataList={invitees}
      paging={paging}
      fetchData={fetchData}
      reloadKey={uid}
      pullToRefresh={false}
      keyExtractor={({ inviteeUid }) => String(inviteeUid)}
      renderItem={({ item }) => <InviteeRow invitee={item} marksBuyer={marksBuyers} />}
      ListHeaderComponent={renderHeader(invitees.length > 0)}
      ListFooterComponent={<HasMore hasData hasNext={paging.hasMore} />}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  )
}

/**
 * Kept apart from the list so that a screen can return it from renderHeader. It shares the row's
 * side spacing of 30px, which lines the titles up with the row contents.
 */
export function ColumnTitles() {
  return (
    <View style={styles.titles}>
      <Text style={styles.note}>好友</Text>
      <Text style={styles.note}>注册时间</Text>
    </View>
  )
}

/**
 * Memoised, so a further page does not render the rows again whose invitee object and flag are
 * unchanged.
 */
const InviteeRow = memo(function InviteeRow({ invitee, marksBuyer }: { invitee: Invitee; marksBuyer: boolean }) {
  // The nickname may be empty. The mobile number then moves up into the name's place, and the
  // second line is dropped so that the number is not shown twice.
  const { avatar, nickname, mobile, inviteeTime, isBoughtCourse } = invitee

  return (
    <View style={styles.row}>
      <Avatar imgUri={avatar} avatarSize="80px" tagIcon={marksBuyer && isBoughtCourse ? 'book' : ''} />
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.name}>
          {nickname || mobile}
        </Text>
        {Boolean(nickname) && <Text style={styles.note}>{mobile}</Text>}
      </View>
      <Text style={styles.note}>{orderTimeFormat(inviteeTime)}</Text>
    </View>
  )
})

const styles = StyleSheet.create({
  list: { backgroundColor: Color.card },
  content: { paddingBottom: BOTTOM_INSET },
  titles: {
    height: '72px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: '30px',
    backgroundColor: Color._f8f8f8,
  },
  row: {
    height: '136px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '20px',
    marginHorizontal: '30px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  names: { flex: 1, gap: '4px' },
  name: { fontSize: '30px', color: Color.defaultTextColor },
  note: { fontSize: '24px', color: Color.lightTextColor },
})
