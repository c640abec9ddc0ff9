/*
 * Loads the expert, the identity check and the signing step of the signed-in user, submits a
 * silent signing and polls for its outcome. The expert's record is put together from several
 * partial setArByRm actions: the expert, the binding, the QR code and the outcome of a poll. The
 * order id that submitSilentSign stores is what a caller passes to the polling. The requests are
 * wrapped in personal, except for the submission, which watches for the sign-out itself.
 */
import { delay, put, race, take } from 'typed-redux-saga'
import { callApiSaga, execApiSaga, type CallFlags } from '@/api/client'
import { mustSignInAgain } from '@/api/endedSession'
import { brioApi } from '@/api/endpoints'
import type { BindingRequest, ExpertRequest, PollRequest, QrCodeRequest, SubmitRequest } from '@/slices/rmSign'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { getUid } from '@/store/session'
import { latest, load, personal } from './workers'

const POLL_INTERVAL = 1000
const POLL_TIME = 10_000

function* getArByRm({ investorChannelId, showLoading, showToast }: ExpertRequest) {
  const body = yield* load(brioApi.get_ar_by_rm, { params: { investorChannelId }, showLoading, showToast })
  const { arIfaId, avatar, ifaRoleEnum, nickname } = body
  // The expert is stored before the binding is requested, because bound is merged into this record
  // and a change of arIfaId would drop it.
  yield* put(Actions.rmSign.setArByRm({ arIfaId, avatar, ifaRoleEnum, nickname }))
  // An empty id means there is no expert, and so no binding to ask for.
  if (arIfaId) yield* put(Actions.rmSign.queryIfaWxBindStatus({ arIfaId, rmIfaId: getUid() }))
}

/**
 * The loading flags are split off, so that only the two ids are sent as parameters.
 */
function* queryIfaWxBindStatus({ showLoading, showToast, ...params }: BindingRequest) {
  const body = yield* load(brioApi.query_ifa_wx_bind_status, { params, showLoading, showToast })
  yield* put(Actions.rmSign.setArByRm({ bound: body.bound }))
}

function* getIdAuthStatusByRm({ showLoading, showToast }: CallFlags = {}) {
  const body = yield* load(brioApi.rm_get_id_auth_status_by_rm, { showLoading, showToast })
  yield* put(Actions.rmSign.setIdAuthStatusByRm({ authInfo: body }))
}

function* getRmSignAuthStatus({ showLoading, showToast }: CallFlags = {}) {
  // The first effect to finish cancels the other, so a change of step also ends the wait for the
  // response.
  const { body, movedOn } = yield* race({
    body: execApiSaga(brioApi.get_rm_sign_auth_status, { showLoading, showToast }),
    // The response is out of date once the user has moved on to another step.
    movedOn: take(Actions.rmSign.setRmSignStepKey.type),
  })
  // This check has to come first: body is also undefined when the step changed, and that would be
  // taken for a failed request.
  if (movedOn) return false
  if (!body) throw requestFailed
  // The race is over by now, so this action is not mistaken for a move by the user.
  yield* put(Actions.rmSign.setRmSignStepKey({ stepKey: body.rmSignStatus }))
  return true
}

function* submitSilentSign({ arRole = '', callBack, showLoading, showToast }: SubmitRequest) {
  const { result } = yield* race({
    result: callApiSaga(brioApi.submit_silent_sign, {
      params: { arRole },
      showLoading,
      showToast,
      showLogin: true,
    }),
    // The order id must not reach the next user. Unlike `personal`, this still reports a failure to the caller.
    signedOut: take(Actions.user.clear.type),
  })
  const body = result?.data
  // Both a sign-out and a lost response end here, and the caller gets a call without arguments.
  if (!body) return callBack?.()
  const { extraOrderId, code, msg, applyStatus } = body
  // The id is stored before the callback runs, so the caller already finds it in the store. A
  // refused submission comes this way too, with its code and msg.
  yield* put(Actions.rmSign.setExtrOrderId({ extraOrderId }))
  callBack?.({ extraOrderId, code, msg, applyStatus })
}

/** The server signs the contract in the background: poll until it has an outcome, or the time is up. */
function* queryRmCurrentSilentSignStatus({ extraOrderId, callBack, showLoading, showToast }: PollRequest) {
  const deadline = Date.now() + POLL_TIME
  const request = { params: { extraOrderId }, showLoading, showToast }
  while (true) {
    const body = yield* execApiSaga(brioApi.query_rm_current_silent_sign_status, request)
    if (body) {
      const { arId: arIfaId, arAvatar: avatar, arRole: ifaRoleEnum, arName: nickname, silenceSignStatus } = body
      // The record is updated after each answered poll, not only after the last one.
      yield* put(Actions.rmSign.setArByRm({ arIfaId, avatar, ifaRoleEnum, nickname, silenceSignStatus }))
      if (silenceSignStatus === 'SUCCESS') return callBack?.(body)
      // A failed signing is reported without arguments, which sets it apart from a success with
      // its body.
      if (silenceSignStatus === 'FAIL') return callBack?.()
    }
    // A lost response also gets here and is polled again. The time is checked after the poll, so
    // with quick responses there are eleven polls, at 0 to 10 seconds. Running out of time, or a
    // session that needs a new sign-in, ends the wait without a callback.
    if (mustSignInAgain() || Date.now() >= deadline) return
    yield* delay(POLL_INTERVAL)
  }
}

function* getArWeComQrCodeByIfaid({ ifaId, showLoading }: QrCodeRequest) {
  const body = yield* load(brioApi.get_ar_we_com_qr_code_by_ifaId, { params: { ifaId }, showLoading })
  yield* put(Actions.rmSign.setArByRm({ qrCode: body.qrCode }))
}

export function* rmSignFlow() {
  yield* latest(Actions.rmSign.getArByRm, personal(getArByRm), { failed: Actions.rmSign.setArByRm })
  yield* latest(Actions.rmSign.queryIfaWxBindStatus, personal(queryIfaWxBindStatus), {
    failed: Actions.rmSign.setArByRm,
  })
  yield* latest(Actions.rmSign.getIdAuthStatusByRm, personal(getIdAuthStatusByRm), {
    failed: Actions.rmSign.setIdAuthStatusByRm,
  })
  yield* latest(Actions.rmSign.getRmSignAuthStatus, personal(getRmSignAuthStatus), {
    failed: Actions.rmSign.setRmSignStepKey,
  })
  yield* latest(Actions.rmSign.submitSilentSign, submitSilentSign)
  yield* latest(Actions.rmSign.queryRmCurrentSilentSignStatus, personal(queryRmCurrentSilentSignStatus))
  yield* latest(Actions.rmSign.getArWeComQrCodeByIfaid, personal(getArWeComQrCodeByIfaid), {
    failed: Actions.rmSign.setArByRm,
  })
}
