/*
 * Fetches the agreements asked for by key, and records signed versions. Each worker can report to
 * a callback as well as to the store or its return value.
 */
import { put } from 'typed-redux-saga'
import { execApiSaga } from '@/api/client'
import { brioApi } from '@/api/endpoints'
import type { AgreementRequest, Signature } from '@/slices/agreement'
import { Actions } from '@/store/actions'
import { latest, load } from './workers'

function* getAgreement({ agreementKeys, showLogin, callBack }: AgreementRequest) {
  const body = yield* load(brioApi.rm_sign_agreement, { params: { agreementKeys }, showLogin })
  const agreements = body.agreements ?? {}
  yield* put(Actions.agreement.setAgreement(agreements))
  // Called after the put, so a callback that reads the store finds the new versions. It gets only
  // this response's agreements, or an empty object.
  callBack?.(agreements)
}

function* fetchAgreementSign({ agreementSignVersions, showLogin, callBack }: Signature) {
  const call = { params: { agreementSignVersions }, showLoading: false, showLogin }
  const body = yield* execApiSaga(brioApi.agreement_sign, call)
  // A null body means failure, and the callback is told of it too.
  callBack?.(body !== null)
  return body !== null
}

export function* agreementFlow() {
  // The home tab checks its two agreements while a link may be opening the screen of a third.
  yield* latest(Actions.agreement.getAgreement, getAgreement, {
    per: 'agreementKeys',
    failed: Actions.agreement.setAgreement,
  })
  yield* latest(Actions.agreement.fetchAgreementSign, fetchAgreementSign)
}
