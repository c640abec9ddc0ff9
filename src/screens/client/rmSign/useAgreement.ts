import type { CallFlags } from '@/api/client'
import { useLoad } from '@/components/states/useLoad'
import type { AgreementKey } from '@/slices/agreement'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { getStore } from '@/store/store'

/** Fetches an agreement that the user is about to sign. */
export function useAgreement(key: AgreementKey) {
  const stored = useStore((state) => state.agreement[key])
  const load = (flags?: CallFlags) =>
    dispatchAndWait(Actions.agreement.getAgreement({ agreementKeys: [key], ...flags }))
  const { isLoading, retry } = useLoad([key], load)

  const readVersion = () => getStore()?.getState().agreement[key]?.version

  async function sign() {
    if (!readVersion()) await load({ showLogin: true })
    const version = readVersion()
    if (!version) return false
    const agreementSignVersions = { [key]: version }
    return dispatchAndWait(Actions.agreement.fetchAgreementSign({ agreementSignVersions, showLogin: true }))
  }

  return {
    /** Missing until it has loaded: a signature names the version that it is for. */
    agreement: stored?.version ? stored : undefined,
    isFetching: isLoading,
    retry,
    /** Loads the agreement first if that has failed. Gives whether the server has recorded the signature. */
    sign,
  }
}
