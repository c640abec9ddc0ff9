/*
 * Checks for both personal lists that rows loaded for one user do not stay on screen after a
 * sign-out.
 */
import { screen } from '@testing-library/react-native'
import { Actions } from '@/store/actions'
import { renderInApp } from '@/testing/app'
import { answer, drop } from '@/testing/backEnd'
import InviteRecord from './InviteRecord'
import MyPrize from './MyPrize'

test.each([
  ['invitees', InviteRecord, 'user/invitee_records', { inviteeList: [{ inviteeUid: '1', nickname: '私密' }] }],
  ['prizes', MyPrize, 'act/prize_list_for_lcs_auth', { list: [{ cardSecret: '1', name: '私密' }] }],
] as const)('an open list of %s is emptied by a sign-out', async (_, Screen, path, data) => {
  answer(path, data)
  const { dispatch } = await renderInApp(<Screen />, { as: 'adviser' })
  // Without this check the last expectation would also pass for a list that had never loaded.
  expect(screen.getByText('私密')).toBeOnTheScreen()

  // The endpoint stops answering, so the old rows must go without help from the server.
  drop(path)
  await dispatch(Actions.user.clear())
  expect(screen.queryByText('私密')).toBeNull()
})
