import { put } from 'typed-redux-saga'
import { execApiSaga } from '@/api/client'
import { brioApi } from '@/api/endpoints'
import { EIfaRole, getInvestorChannelId } from '@/slices/channels'
import type { BoundRequest, InfoRequest, SearchRequest, VisitorsRequest } from '@/slices/client'
import { Actions } from '@/store/actions'
import { rowsOf } from '@/store/merge'
import { latest, personal, until } from './workers'

const PAGE_SIZE = 20

const promotersPage = (curPage: number, pageSize: number) => ({ pageDTO: { curPage, pageSize }, ifaRole: EIfaRole.RM })

function* fetchCrmUserList({ pageNo = 1, pageSize = PAGE_SIZE, showLoading, ...filter }: BoundRequest) {
  const params = { ...filter, ...promotersPage(pageNo, pageSize) }
  const body = yield* execApiSaga(brioApi.crm_user_list, { params, showLoading })
  if (!body?.pageDTO) return
  const { userIfaList, pageDTO } = body
  yield* put(Actions.client.setCrmUserList({ ...filter, pageNo, pageSize, total: pageDTO.totalRow, userIfaList }))
}

function* fetchVisitorList({ pageNo = 1, pageSize = PAGE_SIZE, showLoading, ...filter }: VisitorsRequest) {
  const params = { ...filter, ...promotersPage(pageNo, pageSize) }
  const body = yield* execApiSaga(brioApi.crm_get_visitor_list, { params, showLoading })
  if (!body?.pageDTO) return
  yield* put(Actions.client.setVisitorList({ visitorList: rowsOf(body.visitorItemDTOList), pageDTO: body.pageDTO }))
}

function* fetchUserByIfaAndName({ name, curPage = 1, pageSize = PAGE_SIZE, showLoading }: SearchRequest) {
  const params = { name, ...promotersPage(curPage, pageSize) }
  const body = yield* execApiSaga(brioApi.crm_query_user_by_ifa_and_name, { params, showLoading })
  if (!body?.pageDTO) return
  yield* put(Actions.client.setUserByIfaAndName({ userIfaList: rowsOf(body.userIfaList), pageDTO: body.pageDTO }))
}

function* clearUserByIfaAndName() {
  yield* put(Actions.client.setUserByIfaAndName({ userIfaList: [], pageDTO: { curPage: 1, pageSize: PAGE_SIZE } }))
}

function* fetchCustomerBasicInfo({ uid, unionId, showLoading }: InfoRequest) {
  const params = { uid, unionId, investorChannelId: getInvestorChannelId() }
  const body = yield* execApiSaga(brioApi.crm_query_customer_basic_info, { params, showLoading })
  if (body) yield* put(Actions.client.setCustomerBasicInfo({ unionId, customerBasicInfo: body }))
}

export function* clientFlow() {
  const search = until(Actions.client.clearUserByIfaAndName, fetchUserByIfaAndName)

  yield* latest(Actions.client.fetchCrmUserList, personal(fetchCrmUserList))
  yield* latest(Actions.client.fetchVisitorList, personal(fetchVisitorList))
  yield* latest(Actions.client.fetchUserByIfaAndName, personal(search))
  yield* latest(Actions.client.clearUserByIfaAndName, clearUserByIfaAndName)
  yield* latest(Actions.client.fetchCustomerBasicInfo, personal(fetchCustomerBasicInfo))
}
