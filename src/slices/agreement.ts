import type { Agreement } from '@/api/answers/agreement'
import type { CallFlags } from '@/api/client'
import { Actions } from '@/store/actions'
import { deepMerge } from '@/store/merge'
import { slice } from '@/store/slice'

export const EAgreementKeys = {
  register: 'register',
  privacy: 'privacy',
  ifa_privacy: 'ifa_privacy',
  ifa_register: 'ifa_register',
  /** The cooperation agreement of the app's own investor channel. */
  varno_cooperation: 'varno_cooperation',
  /** The promoter's contract. */
  rm_sign_content: 'rm_sign_content',
} as const
export type AgreementKey = keyof typeof EAgreementKeys

export type Agreements = { readonly [Key in AgreementKey]?: Agreement }

export interface AgreementRequest extends Pick<CallFlags, 'showLogin'> {
  readonly agreementKeys: readonly AgreementKey[]
  /** Receives the loaded agreements. Not called after a failure. */
  readonly callBack?: (agreements: Agreements) => void
}

export interface Signature extends Pick<CallFlags, 'showLogin'> {
  readonly agreementSignVersions: { readonly [Key in AgreementKey]?: string }
  /** Receives whether the server has recorded the signature. */
  readonly callBack?: (isSigned: boolean) => void
}

const initial: Agreements = {}

export const agreement = slice(initial, (on) => [on(Actions.agreement.setAgreement, deepMerge)])
