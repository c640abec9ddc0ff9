import { useCallback, useRef } from 'react'
import { showPolicyConsent } from '@/features/agreements/PolicyConsent'
import { EAgreementKeys, type Agreements } from '@/slices/agreement'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'
import { emitAgreePolicy } from '@/store/session'
import { getStore } from '@/store/store'

/** Versions are compared as texts, so "9" is newer than "10". */
function needsConsent({ ifa_register, ifa_privacy }: Agreements) {
  const { ifa_registerVer = '', ifa_privacyVer = '' } = getStore()?.getState().app ?? {}
  return (ifa_register?.version ?? '') > ifa_registerVer || (ifa_privacy?.version ?? '') > ifa_privacyVer
}

/**
 * The check that the home tab runs each time it gains the focus: whenever the server holds newer agreements than those
 * accepted on this phone, it asks for consent.
 */
export function useConsentCheck() {
  const dispatch = useDispatch()
  const hasNotified = useRef(false)

  return useCallback(() => {
    function callBack(agreements: Agreements) {
      if (needsConsent(agreements)) {
        dispatch(Actions.app.flagShowedPolicy(true))
        showPolicyConsent()
      } else if (!hasNotified.current) {
        hasNotified.current = true
        emitAgreePolicy()
      }
    }
    const agreementKeys = [EAgreementKeys.ifa_register, EAgreementKeys.ifa_privacy]
    dispatch(Actions.agreement.getAgreement({ agreementKeys, callBack }))
  }, [dispatch])
}
