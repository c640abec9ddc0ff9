/*
 * Shows the campaign page in a web view, under a header that follows the scroll offset, with a
 * panel at the bottom for signing the cooperation agreement. The step in the store at mount
 * decides whether the page appears at all: any step other than `confirm_agreement` renders nothing
 * and moves straight on to `SignStep`. Otherwise the panel signs the agreement and reports back
 * through `onSigned`, which sets the flag that leads to the same replacement.
 */
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import { askToSignIn } from '@/api/feedback'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { getCampaignUrl } from '@/components/format/addresses'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { scrollDefaults } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { FitContentWebView } from '@/components/webViews/FitContentWebView'
import { NavigationService } from '@/navigation/NavigationService'
import { useScrollOffset } from '@/platform/scrollOffset'
import { uncached } from '@/platform/webPage'
import { FADE_DISTANCE, RoundBackHeader } from '@/screens/client/RoundBackHeader'
import { settings } from '@/settings'
import { EAgreementKeys } from '@/slices/agreement'
import { EStepKey } from '@/slices/rmSign'
import { useStore } from '@/store/hooks'
import { isLogin } from '@/store/session'
import { BottomBar, ConsentTick } from './StepLayout'
import { useAgreement } from './useAgreement'

/** The door to the promoter signing: the scheme's campaign page, and its cooperation agreement to sign. */
export default function ACNScreen() {
  // An unset step counts as `confirm_agreement`, so a user without signing progress sees the
  // campaign page.
  const stepKey = useStore((state) => state.rmSign.stepKey) ?? EStepKey.confirm_agreement
  // State without a setter freezes the answer at mount. If the step in the store changes while the
  // screen is open, the page does not vanish on that account; leaving then depends on
  // `hasJustSigned`.
  const [hadSigned] = useState(stepKey !== EStepKey.confirm_agreement)
  const [hasJustSigned, setJustSigned] = useState(false)
  // While this is set, the error state takes the web view's place. Retrying clears it, which
  // mounts a new web view and so loads the page afresh.
  const [hasFailed, setFailed] = useState(false)
  const isFocused = useIsFocused()
  const [scrollY, onScroll] = useScrollOffset(FADE_DISTANCE)

  useEffect(() => {
    // Waits for focus: if signing finishes while another screen, such as the agreement text, lies
    // on top, the effect runs again on return and replaces then.
    if (isFocused && (hadSigned || hasJustSigned)) NavigationService.replace('SignStep')
  }, [hadSigned, hasJustSigned, isFocused])

  if (hadSigned) return null
  return (
    <>
      <Animated.ScrollView {...scrollDefaults} bounces={false} scrollEventThrottle={10} onScroll={onScroll}>
        {hasFailed ? (
          <View style={styles.failure}>
            <ErrorState noRequest onRetry={() => setFailed(false)} />
          </View>
        ) : (
          <FitContentWebView
            source={uncached(getCampaignUrl(settings.promoterPageId))}
            mixedContentMode="always"
            bounces={false}
            scrollEnabled={false}
            onError={() => setFailed(true)}
          />
        )}
      </Animated.ScrollView>
      <RoundBackHeader title="签约推广官" scrollY={scrollY} />
      <SigningPanel onSigned={() => setJustSigned(true)} />
    </>
  )
}

function SigningPanel({ onSigned }: { onSigned(): void }) {
  const { sign } = useAgreement(EAgreementKeys.varno_cooperation)
  const [isTicked, setTicked] = useState(false)

  // A signed-out user is asked to sign in and the press ends there, so the button must be pressed
  // again afterwards. A falsy answer from `sign` leaves the panel as it was, with the tick still
  // set.
  async function submit() {
    if (!isLogin()) return void askToSignIn()
    if (await sign()) onSigned()
  }

  return (
    <BottomBar>
      <View style={styles.consent}>
        <ConsentTick label="已阅读并同意" isTicked={isTicked} onChange={setTicked} iconSize={styles.tick} reach={20} />
        <Touchable role="link" onPress={() => NavigationService.navigate('ACNSAgreement')}>
          <Text style={styles.link}>《Varnolo合作协议》</Text>
        </Touchable>
      </View>
      <BlockButton text="立即签约" disabled={!isTicked} onPress={submit} />
    </BottomBar>
  )
}

const styles = StyleSheet.create({
  failure: { paddingTop: HEADER_HEIGHT },
  consent: { flexDirection: 'row', alignItems: 'center' },
  tick: { width: '28px', height: '28px' },
  link: { fontSize: '24px', lineHeight: '36px', color: Color._207be4 },
})
