/*
 * Serves the agreements asked for by key and records the versions that a signed-in person accepts.
 */
import type { AgreementKey } from '@/slices/agreement'
import { agreements, signedVersions, type SignedVersions } from '../data/agreements'
import type { Endpoints } from '../endpoint'

export const agreement: Endpoints = {
  'user/agreement': ({ agreementKeys = [] }: { agreementKeys?: AgreementKey[] }) => ({
    agreements: Object.fromEntries(agreementKeys.map((key) => [key, agreements[key]])),
  }),
  'user/varno/agreement_sign': ({ agreementSignVersions }: { agreementSignVersions: SignedVersions }, { me }) => {
    // Merged into the stored record, so agreements not named here keep their signed versions.
    Object.assign(signedVersions(me), agreementSignVersions)
    return {}
  },
}
