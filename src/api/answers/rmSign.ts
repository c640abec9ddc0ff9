import type { ExpertRole, StepKey } from '@/slices/rmSign'

/** The expert who follows up a promoter's clients. Without one, `arIfaId` is empty. */
export interface CooperatingExpert {
  readonly arIfaId?: string
  readonly avatar?: string
  readonly nickname?: string
  readonly ifaRoleEnum?: ExpertRole
}

export interface IdentityCheck {
  /** "ONE" once the identity is verified. */
  readonly isEnum?: string
  readonly name?: string
  readonly idCardNoHiddenFour?: string
}

export interface Submission {
  readonly extraOrderId?: string
  /** "APPLY_SUCCESS" when the server has accepted it. */
  readonly applyStatus?: string
}

/** The server's progress with a submitted contract, and the expert whom it has assigned. */
export interface SilentSigning {
  /** "SUCCESS", "FAIL", or anything else while it is under way. */
  readonly silenceSignStatus?: string
  readonly arId?: string
  readonly arAvatar?: string
  readonly arName?: string
  readonly arRole?: ExpertRole
}

export interface RmSignAnswers {
  'user/get_ar_by_rm': CooperatingExpert
  'user/query_ifa_wx_bind_status': { bound?: boolean }
  'user/get_id_auth_status_by_rm': IdentityCheck
  'user/rm_sign/get_rm_sign_auth_status': { rmSignStatus?: StepKey }
  'user/rm_sign/get_real_person_auth_token': { verifyToken?: string }
  /** "1" is a pass. */
  'user/rm_sign/get_real_person_auth_result': { realPersonAuthStatus?: string }
  'user/rm_sign/submit_silent_sign': Submission
  'user/rm_sign/query_rm_current_silent_sign_status': SilentSigning
  'front/get_ar_we_com_qr_code_by_ifaId': { qrCode?: string }
}
