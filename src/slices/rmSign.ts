import type { CooperatingExpert, IdentityCheck, SilentSigning, Submission } from '@/api/answers/rmSign'
import type { BrioBody } from '@/api/brio'
import type { CallFlags } from '@/api/client'
import { Actions } from '@/store/actions'
import { deepMerge, merge } from '@/store/merge'
import { slice } from '@/store/slice'

/** The steps by which an adviser becomes a promoter, in their order. */
export const EStepKey = {
  confirm_agreement: 'confirm_agreement',
  id_auth: 'id_auth',
  wx_bind: 'wx_bind',
  face: 'real_person_auth',
  choice: 'choice',
  signed: 'signed',
  complete: 'complete',
} as const
export type StepKey = (typeof EStepKey)[keyof typeof EStepKey]

export const ESignResult = { none: 'none', success: 'success', fail: 'fail', progressing: 'progressing' } as const
export type SignResult = keyof typeof ESignResult

export type ExpertRole = 'AR_FUND' | 'AR_INSURANCE'

export interface Expert extends CooperatingExpert, Pick<SilentSigning, 'silenceSignStatus'> {
  /** The promoter has added the expert in WeChat. */
  readonly bound?: boolean
  /** A picture of the expert's enterprise WeChat code. */
  readonly qrCode?: string
}

export interface ExpertRequest extends CallFlags {
  readonly investorChannelId: string
}

export interface BindingRequest extends CallFlags {
  readonly arIfaId: string
  readonly rmIfaId: string
}

export interface QrCodeRequest extends Pick<CallFlags, 'showLoading'> {
  readonly ifaId: string
}

export interface SubmitRequest extends CallFlags {
  readonly arRole?: ExpertRole | ''
  /** Receives the response whatever its code, or undefined when there was none. */
  readonly callBack?: (answer?: BrioBody<Submission>) => void
}

export interface PollRequest extends CallFlags {
  readonly extraOrderId: string | undefined
  /** Gets the signing once it has succeeded, and nothing once it has failed. Not called when the time runs out. */
  readonly callBack?: (signing?: SilentSigning) => void
}

export interface RmSignState {
  readonly stepKey?: StepKey
  /** Of the submitted contract. */
  readonly extraOrderId?: string
  /** The kind of expert that was chosen. */
  readonly arRole?: ExpertRole
  readonly authInfo?: IdentityCheck
  readonly arByRMInfo?: Expert
}

export type Change<Member extends keyof RmSignState> = Pick<RmSignState, Member>

const initial: RmSignState = { extraOrderId: '' }

export const rmSign = slice(initial, (on) => [
  on(Actions.rmSign.setArByRm, (state, change) => {
    const isOtherExpert = change.arIfaId !== undefined && change.arIfaId !== state.arByRMInfo?.arIfaId
    // Another expert must not get the code and the binding of the one before.
    return isOtherExpert ? merge(state, { arByRMInfo: change }) : deepMerge(state, { arByRMInfo: change })
  }),
  on(Actions.rmSign.setIdAuthStatusByRm, deepMerge),
  on(Actions.rmSign.setRmSignStepKey, deepMerge),
  on(Actions.rmSign.setRmSignInfo, deepMerge),
  on(Actions.rmSign.setExtrOrderId, deepMerge),
  on(Actions.user.clear, () => initial),
])
