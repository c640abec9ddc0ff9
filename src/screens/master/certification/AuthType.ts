/** What an approval is about: a submitted credential, or a user who has only registered. */
export const AuthType = { Authstr: 'Authstr', Register: 'Register' } as const

/** What the audit screens hand to each other. */
export interface Applicant {
  uid: string
  /** Absent for a user who has only registered. */
  authId?: number
  name?: string
  authType: keyof typeof AuthType
}
