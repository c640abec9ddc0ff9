/*
 * Lists the user's invitees, with column titles only while there are rows.
 */
import { ColumnTitles, InviteeList } from './InviteeList'

export default function InviteRecord() {
  return (
    <InviteeList
      renderHeader={(hasRows) => (hasRows ? <ColumnTitles /> : null)}
      emptyText="还没有邀请好友，快去邀请好友吧！"
    />
  )
}
