import { execApi, mainApi, type MainEndpoint } from '@/api/client'
import { isFullPage, PAGE_SIZE } from '@/slices/paging'
import { rowsOf } from '@/store/merge'
import { isLogin } from '@/store/session'

/** The server refuses a visitor, who has neither invitees nor prizes: that is an empty list, not a failure. */
async function requestOwn<Data extends object>(
  endpoint: MainEndpoint<Data>,
  params: object,
): Promise<Partial<Data> | null> {
  const data = await execApi(endpoint, { params })
  return data ?? (isLogin() ? null : {})
}

export async function requestInvitees({ pageNo }: { pageNo: number }) {
  const data = await requestOwn(mainApi.user.invitee_records, { pageNo, pageSize: PAGE_SIZE })
  return data && { rows: data.inviteeList, hasMore: isFullPage(data.inviteeList) }
}

export async function requestPrizes() {
  const data = await requestOwn(mainApi.act.prize_list_for_lcs_auth, { isGetAll: true })
  return data && { rows: rowsOf(data.list), hasMore: false }
}
