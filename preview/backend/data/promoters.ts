import type { ExpertRole, StepKey } from '@/slices/rmSign'
import { personalMemory } from '../memory'
import { pick } from '../samples'
import { signedVersions } from './agreements'
import { experts, samplePeople, type Person } from './people'

interface Signing {
  identity?: { name: string; idCardNoHiddenFour: string }
  identityAttempts?: number
  faceAttempts?: number
  isFaceChecked?: boolean
  /** The submitted contract, and how often its state has been asked for. */
  order?: { extraOrderId: string; arRole: ExpertRole; timesAsked: number }
  /** Set once the contract is signed. */
  expertRole?: ExpertRole
  hasAddedExpert?: boolean
}

/** How far a person has come in becoming a promoter. */
export const signingOf = personalMemory((uid): Signing =>
  uid === samplePeople.promoter
    ? {
        isFaceChecked: true,
        expertRole: 'AR_FUND',
        hasAddedExpert: true,
      }
    : {},
)

/** An adviser has been certified, and has shown an identity card for it. */
export const identityOf = (person: Person): Signing['identity'] =>
  signingOf(person).identity ??
  (person.isLCS ? { name: person.nickname, idCardNoHiddenFour: '31010419900312****' } : undefined)

export function stepOf(person: Person | undefined): StepKey {
  if (!person) return 'confirm_agreement'
  const { isFaceChecked, expertRole } = signingOf(person)
  if (expertRole) return 'complete'
  if (!signedVersions(person).varno_cooperation) return 'confirm_agreement'
  if (!identityOf(person)) return 'id_auth'
  if (!person.weChat) return 'wx_bind'
  return isFaceChecked ? 'choice' : 'real_person_auth'
}

/** The clients who have followed this adviser's binding link. */
export const newClientsOf = personalMemory(() => new Set<Person>())

export const expertFor = (role: ExpertRole) => pick(experts(), role === 'AR_FUND' ? 0 : 1)
