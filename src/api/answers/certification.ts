/** Nothing submitted yet, rejected, under review, or certified. */
export type AuthStatus = 'AUTH_DEFAULT' | 'REFUSE' | 'UNCHECK' | 'PASS'

/** A request to be certified as an adviser. */
export interface Application {
  readonly authId: number
  readonly uid: string
  readonly avatar?: string
  readonly nickname?: string
  readonly mobileMask?: string
  readonly regTime?: number
  readonly submitTime?: number
  /** A photo of the credential. */
  readonly authPicture?: string
  /** The channel through which the applicant came. */
  readonly source?: string
  readonly subSource?: string
}

export interface Company {
  readonly companyId: number
  readonly name: string
}

export interface CertificationAnswers {
  'master/user_commit_result': { authStatus?: AuthStatus }
  'master/wait_check_list': { list?: readonly Application[]; total?: number }
  'master/company_list': { list?: readonly Company[] }
}
