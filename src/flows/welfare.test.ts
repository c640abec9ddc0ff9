/*
 * Checks the lucky draw: how pages of winnings join, end or survive a failure, and what a sign-out
 * leaves of them.
 */
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { answer, drop } from '@/testing/backEnd'

const { fetchWelfare, fetchMyRecords } = Actions.welfare

const RECORDS = 'act/user_winning_records'

// Each case starts from a first page of ten. Page 2 adds three and makes thirteen, while asking
// for page 1 again gives ten and not twenty. The second column prepares the back end after that
// first load, so it affects just the second request.
test.each([
  ['a short page ends them', () => {}, { pageNo: 2 }, 13, { hasMore: false }],
  ['the first page starts them anew', () => {}, { pageNo: 1 }, 10, { hasMore: true }],
  ['a missing page ends and keeps them', () => answer(RECORDS, {}), { pageNo: 2 }, 10, { hasMore: false }],
  ['a lost refresh keeps them', () => drop(RECORDS), { pageNo: 1, refresh: true }, 10, { isError: true }],
])('my winnings: %s', async (_, arrange, request, length, flags) => {
  const { state, dispatch } = await startStore({ as: 'client' })
  await dispatch(fetchMyRecords({ pageNo: 1, showLoading: true }))
  arrange()
  await dispatch(fetchMyRecords(request))
  expect(state().welfare).toMatchObject({ userRecords: { length }, refreshing: false, ...flags })
})

test('a sign-out clears the winnings and keeps the prizes', async () => {
  const { state, dispatch } = await startStore({ as: 'client' })
  await dispatch(fetchWelfare({}), fetchMyRecords({ pageNo: 1 }))
  await dispatch(Actions.user.clear())
  // Winnings belong to a person and go. The eight prizes are the same for everybody and stay.
  expect(state().welfare.userRecords).toBeUndefined()
  expect(state().welfare.prizes).toHaveLength(8)
})
