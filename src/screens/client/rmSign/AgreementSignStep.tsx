/*
 * Loads the contract text, lets the user tick and sign it, and carries the outcome to the
 * `SignResult` screen. A press starts two things side by side: a countdown that covers the screen,
 * and the chain of sign, submit and poll. Whichever ends first decides what is shown, through the
 * flag `hasTimedOut` that both share. A refused request shows no result and leaves the user on
 * this step.
 */
import { useRoute } from '@react-navigation/native'
import { useState } from 'react'
import { View } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { ScrollView } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { RichTextWebView } from '@/components/webViews/RichTextWebView'
import { agreementStyle } from '@/features/agreements/agreementStyle'
import { NavigationService } from '@/navigation/NavigationService'
import { EAgreementKeys } from '@/slices/agreement'
import { ESignResult, type SignResult } from '@/slices/rmSign'
import { useStore } from '@/store/hooks'
import { CountDownLoading } from './CountDownLoading'
import { pollContract, submitContract } from './signingRequests'
import { BottomBar, ConsentTick } from './StepLayout'
import { useAgreement } from './useAgreement'

/** The last step: the promoter reads the contract and signs it. */
export function AgreementSignStep() {
  // Identifies this route, so that `showResult` can still point at it once `SignResult` has been
  // opened.
  const { key } = useRoute()
  const arRole = useStore((state) => state.rmSign.arRole)
  const { agreement, isFetching, retry, sign } = useAgreement(EAgreementKeys.rm_sign_content)
  const [isTicked, setTicked] = useState(false)

  function showResult(result: SignResult) {
    NavigationService.navigate('SignResult', { result })
    // Only a failed contract may be submitted again: otherwise going back must not lead here.
    if (result !== ESignResult.fail) NavigationService.back(key)
  }

  /** Gives nothing when a request was refused. The user has then been told, and can try again. */
  async function signContract() {
    // The order matters: the contract is submitted after the agreement has been signed, and
    // polling needs the order id that the submission returns. A falsy answer at either of the
    // first two stages ends the chain with `undefined`.
    if (!(await sign())) return undefined
    const extraOrderId = await submitContract(arRole)
    return extraOrderId ? pollContract(extraOrderId) : undefined
  }

  async function submit() {
    // The tick can be set before the text has loaded. Pressing the button then loads the text
    // again instead of signing something the user has not seen.
    if (!agreement) return retry()

    // Local to one press, so a second attempt starts with a fresh flag. For example, if the poll
    // answers after 12 seconds, the countdown has already ended at 10 and shown `progressing`, and
    // the late result is dropped.
    let hasTimedOut = false
    const countdown = CountDownLoading.show({
      onEnd() {
        hasTimedOut = true
        showResult(ESignResult.progressing)
      },
    })
    // An `undefined` result still passes through the `hide` below, which uncovers the button for
    // another try.
    const result = await signContract()
    CountDownLoading.hide(countdown)
    // The user may have left the result screen by the time that a late outcome comes.
    if (result && !hasTimedOut) showResult(result)
  }

  function renderContract() {
    // The text is tested before `isFetching`, so a contract that is already there stays on screen
    // during a further fetch.
    if (!agreement) return isFetching ? <Waiting /> : <ErrorState onRetry={retry} />
    return (
      <ScrollView>
        <Text role="heading" style={styles.title}>
          {agreement.subject}
        </Text>
        <RichTextWebView htmlContent={agreement.content} customStyle={agreementStyle('24px')} />
      </ScrollView>
    )
  }

  return (
    <>
      <View style={styles.contract}>{renderContract()}</View>
      <BottomBar style={styles.bar}>
        <ConsentTick label="已阅读并同意上述条款" isTicked={isTicked} onChange={setTicked} reach={48} />
        <BlockButton text="确定签约" disabled={!isTicked} onPress={submit} />
      </BottomBar>
    </>
  )
}

const styles = StyleSheet.create({
  contract: { flex: 1, marginTop: '84px' },
  title: { marginHorizontal: '48px', fontSize: '32px', fontWeight: 'bold', textAlign: 'center', color: Color._000_85 },
  bar: { paddingTop: '17px', paddingHorizontal: '20px' },
})
