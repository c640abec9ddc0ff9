/*
 * Checks getLcsShareInfo for three kinds of signed-in user, for a missing share id and for a
 * profile that does not arrive.
 */
import { act } from '@testing-library/react-native'
import { Loading } from '@/overlays/Loading'
import { startStore } from '@/testing/app'
import { drop, refuse, sentTo, settled } from '@/testing/backEnd'
import { getLcsShareInfo } from './lcsShareInfo'

// The last column counts profile requests. A client is no adviser, so name and avatar come from
// the user in the store without a request, and isLcs is simply true.
test.each([
  ['adviser', { name: '陈嘉树', briefIntro: expect.any(String), isLcs: true }, 1],
  ['expert', { name: '周明远', isLcs: false }, 1],
  ['client', { name: '苏雨桐', isLcs: true }, 0],
] as const)('the %s shares with their own avatar and card', async (as, sharer, profileRequests) => {
  await startStore({ as })
  expect(await getLcsShareInfo(7)).toMatchObject({
    ...sharer,
    url: expect.stringMatching(
      /\/pages\/lcs\/masterCard\?shareId=.+&lcsShareId=.+&eid=.+&eidSign=.+&from=news&srcContentId=7$/,
    ),
  })
  expect(sentTo('master/detail')).toHaveLength(profileRequests)
})

test('without a share id there is nothing to share', async () => {
  await startStore({ as: 'client' })
  jest.useFakeTimers()
  refuse('ifa/get_card_share_id_by_uid')
  expect(await getLcsShareInfo(7)).toBeNull()
  expect(Loading.size).toBe(0)
})

test('a profile that never loads blocks the screen for five seconds, and is requested again next time', async () => {
  await startStore({ as: 'adviser' })
  jest.useFakeTimers()
  drop('master/detail')
  const info = getLcsShareInfo(7)
  await settled()
  // PROFILE_WAIT is 5000 ms: at 4999 the loading layer still stands, and one more ends the wait
  // with null.
  await act(() => jest.advanceTimersByTimeAsync(4999))
  expect(Loading.size).toBe(1)
  await act(() => jest.advanceTimersByTimeAsync(1))
  expect(await info).toBeNull()
  expect(Loading.size).toBe(0)

  // Nothing was cached, so the profile is requested again, and this time it arrives.
  expect(await getLcsShareInfo(7)).toMatchObject({ name: '陈嘉树' })
})
