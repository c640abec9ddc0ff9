/*
 * Loads a promoter's clients by binding state, the visitors, a search by name and one client's
 * information. The three paged requests share a body format and reject a response without its
 * paging record before anything is put, so the rows in the store survive. Clearing the search both
 * empties its result and stops a search under way. `clientFlow` binds the sagas to their actions.
 */
import { put } from 'typed-redux-saga'
import { execApiSaga } from '@/api/client'
import { brioApi } from '@/api/endpoints'
import { EIfaRole, getInvestorChannelId } from '@/slices/channels'
import {
  clientKey,
  type BoundRequest,
  type InfoRequest,
  type SearchRequest,
  type VisitorsRequest,
} from '@/slices/client'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { latest, load, personal, until } from './workers'

const { setCrmUserList, setUserByIfaAndName, setVisitorList } = Actions.client

/**
 * Default for the three paged requests, and the size that a cleared search is reset to.
 */
const PAGE_SIZE = 20

/**
 * These endpoints take the page as a nested `pageDTO`, along with the role.
 */
const promotersPage = (curPage: number, pageSize: number) => ({ pageDTO: { curPage, pageSize }, ifaRole: EIfaRole.RM })

function* fetchCrmUserList({
  investorChannelId,
  bindState,
  pageNo = 1,
  pageSize = PAGE_SIZE,
  showLoading,
}: BoundRequest) {
  const params = { investorChannelId, bindState, ...promotersPage(pageNo, pageSize) }
  const body = yield* execApiSaga(brioApi.crm_user_list, { params, showLoading })
  // Thrown before the `put`, so `latest` reports the failure to the setter and the stored rows
  // stay. Without the check the next lines would read `totalRow` of undefined.
  if (!body?.pageDTO) throw requestFailed
  const { userIfaList, pageDTO } = body
  // `pageNo` and `pageSize` are those of the request; only the total is taken from the response.
  yield* put(setCrmUserList({ bindState, pageNo, pageSize, total: pageDTO.totalRow, userIfaList }))
}

function* fetchVisitorList({
  investorChannelId,
  sort,
  pageNo = 1,
  pageSize = PAGE_SIZE,
  showLoading,
}: VisitorsRequest) {
  const params = { investorChannelId, sort, ...promotersPage(pageNo, pageSize) }
  const body = yield* execApiSaga(brioApi.crm_get_visitor_list, { params, showLoading })
  if (!body?.pageDTO) throw requestFailed
  // Here the server's own paging record is stored, unlike in `fetchCrmUserList`.
  yield* put(setVisitorList({ visitorList: rowsOf(body.visitorItemDTOList), pageDTO: body.pageDTO }))
}

function* fetchUserByIfaAndName(request: SearchRequest) {
  const { name, curPage = 1, pageSize = PAGE_SIZE, showLoading } = request
  const params = { name, ...promotersPage(curPage, pageSize) }
  const body = yield* execApiSaga(brioApi.crm_query_user_by_ifa_and_name, { params, showLoading })
  if (!body?.pageDTO) throw requestFailed
  yield* put(setUserByIfaAndName({ userIfaList: rowsOf(body.userIfaList), pageDTO: body.pageDTO }))
}

/**
 * Puts an empty first page through the same setter as a search result, so readers need no special
 * case.
 */
function* clearUserByIfaAndName() {
  yield* put(setUserByIfaAndName({ userIfaList: [], pageDTO: { curPage: 1, pageSize: PAGE_SIZE } }))
}

function* fetchCustomerBasicInfo({ uid, unionId, showLoading }: InfoRequest) {
  const params = { uid, unionId, investorChannelId: getInvestorChannelId() }
  const body = yield* load(brioApi.crm_query_customer_basic_info, { params, showLoading })
  // The key comes from the ids that were sent, since the response need not repeat them.
  yield* put(Actions.client.setCustomerBasicInfo({ key: clientKey(params), customerBasicInfo: body }))
  return true
}

export function* clientFlow() {
  // Ends a running search when the field is cleared. Otherwise its late response would fill the
  // emptied list again.
  const search = until(Actions.client.clearUserByIfaAndName, fetchUserByIfaAndName)

  // Each binding state is a list of its own, hence the `per`.
  yield* latest(Actions.client.fetchCrmUserList, personal(fetchCrmUserList), {
    per: 'bindState',
    failed: setCrmUserList,
  })
  yield* latest(Actions.client.fetchVisitorList, personal(fetchVisitorList), { failed: setVisitorList })
  yield* latest(Actions.client.fetchUserByIfaAndName, personal(search), { failed: setUserByIfaAndName })
  // The clearing action thus has two effects: it stops the search above and, here, empties the
  // result.
  yield* latest(Actions.client.clearUserByIfaAndName, clearUserByIfaAndName)
  yield* latest(Actions.client.fetchCustomerBasicInfo, personal(fetchCustomerBasicInfo), {
    per: clientKey,
    failed: Actions.client.setCustomerBasicInfo,
  })
}
