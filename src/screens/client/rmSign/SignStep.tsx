import { useIsFocused } from '@react-navigation/native'
import { Image } from 'expo-image'
import { useEffect, useLayoutEffect } from 'react'
import logo from '@/assets/rmSign/logo.png'
import { useHeader } from '@/components/headers/useHeader'
import { ErrorState } from '@/components/states/ErrorState'
import { signedInOnly } from '@/components/states/signedInOnly'
import { useLoad } from '@/components/states/useLoad'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import { ESignResult, EStepKey } from '@/slices/rmSign'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch, useStore } from '@/store/hooks'
import { AgreementSignStep } from './AgreementSignStep'
import { ExpertChoiceStep } from './ExpertChoiceStep'
import { FaceVerifyStep } from './FaceVerifyStep'
import { RealNameAuthForm } from './RealNameAuthForm'
import { SignStepHeader } from './SignStepHeader'

/** Carries a user through the steps by which they become a promoter. */
export default signedInOnly(function SignStep() {
  const stepKey = useStore((state) => state.rmSign.stepKey) ?? EStepKey.id_auth
  const hasWeChat = useStore((state) => Boolean(state.user.weChat))
  const dispatch = useDispatch()
  const isFocused = useIsFocused()

  // Before the request below: a response to a request from before this step would not count.
  useLayoutEffect(() => {
    if (stepKey === EStepKey.wx_bind && hasWeChat) dispatch(Actions.rmSign.setRmSignStepKey({ stepKey: EStepKey.face }))
  }, [dispatch, hasWeChat, stepKey])

  // Binding WeChat changes the step on the server too.
  const { result: isAnswered, retry } = useLoad([hasWeChat], () =>
    dispatchAndWait(Actions.rmSign.getRmSignAuthStatus()),
  )

  // Only the server's answer counts: right after the agreement was signed, the stored step still asks for it.
  const lacksAgreement = stepKey === EStepKey.confirm_agreement && isAnswered
  useEffect(() => {
    if (!isFocused) return
    if (stepKey === EStepKey.complete) NavigationService.replace('SignResult', { result: ESignResult.none })
    else if (lacksAgreement) NavigationService.replace('ACNScreen')
  }, [isFocused, lacksAgreement, stepKey])

  // The logo reaches up into the header.
  useHeader({ background: 'transparent' })

  function renderStep() {
    switch (stepKey) {
      case EStepKey.confirm_agreement:
        return isAnswered === false ? <ErrorState onRetry={retry} /> : <Waiting />
      case EStepKey.id_auth:
      case EStepKey.wx_bind:
        return <RealNameAuthForm />
      case EStepKey.face:
        return <FaceVerifyStep />
      case EStepKey.choice:
        return <ExpertChoiceStep />
      case EStepKey.signed:
        return <AgreementSignStep />
    }
  }

  return (
    <>
      <Image source={logo} alt="Varnolo推广官" style={styles.logo} />
      <SignStepHeader stepKey={stepKey} />
      {renderStep()}
    </>
  )
})

const styles = StyleSheet.create({
  logo: { width: '319px', height: '64px', alignSelf: 'center', marginTop: '-32px', marginBottom: '34px' },
})
