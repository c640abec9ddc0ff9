import type { Agreements } from '@/slices/agreement'

export interface Agreement {
  /** Versions are compared as texts. */
  readonly version?: string
  /** The title. */
  readonly subject?: string
  /** An HTML fragment. */
  readonly content?: string
}

export interface AgreementAnswers {
  'user/agreement': { agreements?: Agreements | null }
}
