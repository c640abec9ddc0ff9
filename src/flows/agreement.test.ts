/*
 * Tests fetching agreement versions and recording a signature, with attention to what the store
 * keeps and when the caller hears back. A fetch reports only on success, whereas a signature
 * reports either way.
 */
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { answer, drop, hold, sentTo } from '@/testing/backEnd'

const { getAgreement, fetchAgreementSign } = Actions.agreement
const agreementKeys = ['ifa_register', 'ifa_privacy'] as const

// The columns are the second response, what the callback receives, and the ifa_register version
// left in the store. An empty response leaves the 1.0 of the first load.
test.each([
  ['one of the two', { agreements: { ifa_register: { version: '2.0' } } }, { ifa_register: { version: '2.0' } }, '2.0'],
  ['none', {}, {}, '1.0'],
])(
  'a response with %s keeps the other agreements, and the callback gets only the received ones',
  async (_, body, reported, version) => {
    const { dispatch, state } = await startStore()
    const callBack = jest.fn()
    // Fills both agreements from the standard response. It passes no callback, so the single call
    // expected below belongs to the second fetch.
    await dispatch(getAgreement({ agreementKeys }))
    answer('user/agreement', body)
    await dispatch(getAgreement({ agreementKeys, callBack }))

    expect(callBack.mock.calls).toEqual([[reported]])
    expect(state().agreement).toMatchObject({ ifa_register: { version }, ifa_privacy: { version: '1.0' } })
  },
)

test('neither a superseded fetch nor a failed one calls back', async () => {
  const { dispatch } = await startStore()
  const callBack = jest.fn()
  // Holds the first response while a second request for the same keys supersedes it. The second is
  // dropped, and only then is the first released, so both ways of ending without a result are
  // covered.
  const release = hold('user/agreement')
  await dispatch(getAgreement({ agreementKeys, callBack }))
  drop('user/agreement')
  await dispatch(getAgreement({ agreementKeys, callBack }))
  await release()

  expect(callBack).not.toHaveBeenCalled()
})

// A failed signature still calls back, with false, so the signer is not left waiting.
test.each([true, false])('the signer learns whether the signature was recorded: %s', async (isSigned) => {
  const { dispatch } = await startStore({ as: 'adviser' })
  const callBack = jest.fn()
  const agreementSignVersions = { varno_cooperation: '1.0' }
  if (!isSigned) drop('user/varno/agreement_sign')
  await dispatch(fetchAgreementSign({ agreementSignVersions, callBack }))

  expect(sentTo('user/varno/agreement_sign')).toEqual([{ agreementSignVersions }])
  expect(callBack.mock.calls).toEqual([[isSigned]])
})

test('requesting one agreement does not cancel the request for another', async () => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  // Both requests start together with different keys, so each must run to its end. The keys are
  // sorted below because the order of arrival does not matter.
  await dispatch(
    getAgreement({ agreementKeys: ['varno_cooperation'] }),
    getAgreement({ agreementKeys: ['ifa_privacy'] }),
  )
  expect(Object.keys(state().agreement).sort()).toEqual(['ifa_privacy', 'varno_cooperation'])
})
