/*
 * Tests the promoter's client lists, visitor list, name search and client information. Requests
 * run through a started store, and the answers are replaced or held back to bring about malformed
 * and late responses. The state is then compared whole where nothing else may change.
 */
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { answer, hold, sentTo } from '@/testing/backEnd'

const { client } = Actions
const investorChannelId = 'VARNO'
const bound = (pageNo: number) => client.fetchCrmUserList({ investorChannelId, bindState: 'HARD_BIND', pageNo })
const visitors = (pageNo: number) => client.fetchVisitorList({ investorChannelId, sort: 'VIEW_TIME', pageNo })
const SEARCH = 'crm/query_user_by_ifa_and_name'

test('the clients and the visitors page, reset at page 1, and are cleared on sign-out', async () => {
  const { dispatch, state } = await startStore({ as: 'promoter' })
  // The second request for page 1 starts both lists anew. Pages 1 to 3 of 20 then make 60
  // visitors; without the reset the rows of the first round would still be there.
  for (const pageNo of [1, 2, 1, 2, 3]) await dispatch(bound(pageNo), visitors(pageNo))

  // Index 1 is the request for page 2. The saga has moved the page into `pageDTO` and added the
  // role.
  expect(sentTo('crm/user_list')[1]).toEqual({
    investorChannelId,
    bindState: 'HARD_BIND',
    pageDTO: { curPage: 2, pageSize: 20 },
    ifaRole: 'RM',
  })
  const { HARD_BIND, visitorList, pageDTO } = state().client
  expect(HARD_BIND).toMatchObject({ pageNo: 3, hasMore: false, isFetched: true, list: { length: HARD_BIND?.total } })
  expect(visitorList).toHaveLength(60)
  expect(pageDTO).toMatchObject({ curPage: 3, hasNext: true })

  await dispatch(Actions.user.clear())
  expect(state().client).toEqual({})
})

// The third column names the member of the client state in which the failure is flagged.
test.each([
  ['crm/user_list', bound(1), 'HARD_BIND'],
  ['crm/get_visitor_list', visitors(1), 'visitorListPaging'],
  [SEARCH, client.fetchUserByIfaAndName({ name: '', refresh: true }), 'searchObj'],
] as const)(
  'a response of %s without its paging record is a failure, and keeps the rows',
  async (path, action, flags) => {
    const { dispatch, state } = await startStore({ as: 'promoter' })
    await dispatch(action)
    const before = state().client
    // Has rows but no `pageDTO`, which is enough for the saga to reject it.
    answer(path, { userIfaList: [], visitorItemDTOList: [] })
    await dispatch(action)

    // Compared with the whole earlier state: only `isError` may differ.
    expect(state().client).toEqual({ ...before, [flags]: { ...before[flags], isError: true } })
  },
)

test.each([
  ['another text', client.fetchUserByIfaAndName({ name: '苏雨' }), ['苏雨桐']],
  ['an emptied field', client.clearUserByIfaAndName(), []],
])('a late search response does not overwrite %s', async (_, action, names) => {
  const { dispatch, state } = await startStore({ as: 'promoter' })
  answer(SEARCH, { userIfaList: [{ name: '王立新' }], pageDTO: { curPage: 1 } })
  // Keeps the first search's response back until the second action is done, so that it arrives
  // last.
  const release = hold(SEARCH)
  await dispatch(client.fetchUserByIfaAndName({ name: '王' }))
  await dispatch(action)
  await release()

  expect(state().client.searchObj?.userIfaList?.map(({ name }) => name)).toEqual(names)
})

test("a client's information replaces the earlier one whole", async () => {
  const { dispatch, state } = await startStore({ as: 'promoter' })
  const request = client.fetchCustomerBasicInfo({ uid: '10004', unionId: 'union-10004' })
  await dispatch(request)
  expect(state().client.clientObj?.['union-10004']).toMatchObject({ name: '苏雨桐', bind: 'BOUND' })

  // This answer has no name. The strict comparison below fails if the name from the first answer
  // is still in the record.
  answer('crm/query_customer_basic_info', { bind: 'NOT_BOUND' })
  await dispatch(request)
  expect(state().client.clientObj).toEqual({ 'union-10004': { code: '0', bind: 'NOT_BOUND' } })
})
