// The requests by which a promoter's contract is signed, as promises.
import type { Submission } from '@/api/answers/rmSign'
import type { BrioBody } from '@/api/brio'
import { explainFailure } from '@/api/endedSession'
import { ESignResult, type ExpertRole, type SignResult } from '@/slices/rmSign'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { getStore } from '@/store/store'

/** Gives the order's id once the server has accepted the contract. Otherwise it tells the user why not. */
export async function submitContract(arRole: ExpertRole | undefined) {
  let answer: BrioBody<Submission> | undefined
  await dispatchAndWait(Actions.rmSign.submitSilentSign({ arRole, callBack: (body) => (answer = body) }))

  const { code, msg, applyStatus, extraOrderId } = answer ?? {}
  if (code === '0' && applyStatus === 'APPLY_SUCCESS' && extraOrderId) return extraOrderId
  explainFailure((code !== '0' && msg) || '提交签约失败')
}

/** Polls for the outcome of a submitted contract. It is still "progressing" when the poll's time has run out. */
export async function pollContract(extraOrderId: string): Promise<SignResult> {
  let result: SignResult = ESignResult.progressing
  function callBack(signing?: object) {
    result = signing ? ESignResult.success : ESignResult.fail
    // The new role brings the client tab, however the user leaves the result screen.
    if (signing) getStore()?.dispatch(Actions.user.fetchCheckIfaRole())
  }
  await dispatchAndWait(Actions.rmSign.queryRmCurrentSilentSignStatus({ extraOrderId, callBack }))
  return result
}
