/*
 * Tests the audit of adviser applications by staff and the user's own application status. Each
 * test starts a store in a role, dispatches request actions and compares the state, the requests
 * sent or the callback's calls.
 */
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { answer, sentTo } from '@/testing/backEnd'

const { authOperate, fetchCompanyList, fetchWaitList } = Actions.masterAudit

test('the applications page up to their total, and one that slid onto the next page shows once', async () => {
  const { state, dispatch } = await startStore({ as: 'staff' })
  const seen = []
  // Page 2 is asked for twice. The count stays at 20, so rows that are already listed are not
  // added again, and page 3 ends the list at 23.
  for (const pageNo of [1, 2, 2, 3]) {
    await dispatch(fetchWaitList({ pageNo }))
    const { list, hasMore } = state().masterAudit.waitAudit ?? {}
    seen.push([list?.length, hasMore])
  }
  expect(seen).toEqual([
    [10, true],
    [20, true],
    [20, true],
    [23, false],
  ])
})

test('an application is decided once, and then leaves the list', async () => {
  const { state, dispatch } = await startStore({ as: 'staff' })
  await dispatch(fetchWaitList({ pageNo: 1 }))
  const [first, second] = state().masterAudit.waitAudit?.list ?? []
  const decision = { sourceType: 'SUBMIT', authId: first?.authId, uid: first?.uid ?? '', authStatus: 'PASS' } as const
  const callBack = jest.fn()
  await dispatch(authOperate({ ...decision, callBack }))
  // The same decision again: the single callback call below shows that the second one did not
  // count as saved.
  await dispatch(authOperate({ ...decision, callBack }))
  await dispatch(fetchWaitList({ pageNo: 1, refresh: true }))
  // The outer `params` is part of the body that the endpoint expects, and `callBack` is not sent.
  expect(sentTo('master/online_auth_operate')[0]).toEqual({ params: decision })
  expect(callBack).toHaveBeenCalledTimes(1)
  expect(state().masterAudit.waitAudit?.list?.[0]).toEqual(second)
})

test('a new approval makes the user an adviser', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  answer('master/user_commit_result', { authStatus: 'PASS' })
  // Prepared for the profile reload, which the saga starts because the status is PASS while the
  // stored user is no adviser yet.
  answer('user/profile', { user: { ...state().user, isLCS: true } })
  await dispatch(Actions.masterUser.fetchMasterResult())
  expect(state().user.isLCS).toBe(true)
})

test('a sign-out clears the user’s own status and the audit list', async () => {
  const { state, dispatch } = await startStore({ as: 'staff' })
  await dispatch(Actions.masterUser.fetchMasterResult(), fetchCompanyList())
  // Both slices are shown to be filled first, or the empty state after the sign-out would prove
  // nothing.
  expect(state().masterUser.authStatus).toBe('AUTH_DEFAULT')
  expect(state().masterAudit.companyList).toHaveLength(6)
  await dispatch(Actions.user.clear())
  expect([state().masterUser, state().masterAudit]).toEqual([{ authStatus: null }, {}])
})
