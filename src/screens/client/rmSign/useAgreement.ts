import { useLoad } from '@/components/states/useLoad'
import type { AgreementKey } from '@/slices/agreement'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'

/** Fetches an agreement that the user is about to sign. */
export function useAgreement(key: AgreementKey) {
  const stored = useStore((state) => state.agreement[key])
  const { isLoading, retry } = useLoad([key], () =>
    dispatchAndWait(Actions.agreement.getAgreement({ agreementKeys: [key] })),
  )

  return {
    /** Missing until it has loaded: a signature names the version that it is for. */
    agreement: stored?.version ? stored : undefined,
    isFetching: isLoading,
    retry,
    /** Gives whether the server has recorded the signature. */
    sign: () =>
      dispatchAndWait(Actions.agreement.fetchAgreementSign({ agreementSignVersions: { [key]: stored?.version } })),
  }
}
