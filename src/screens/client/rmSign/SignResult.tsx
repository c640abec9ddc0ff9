/*
 * Shows how the signing ended and moves through its last states. The route's parameter gives the
 * first state, and an unknown value counts as none. From there the cards drive the state through
 * their callbacks: a pending result becomes fail or none when queried, and success becomes none
 * when the matching animation ends. Fail and none are final, and none shows the expert's contact
 * card. The finish button is available in every state except success, which passes by itself.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Image } from 'expo-image'
import { Animated, Easing, View } from 'react-native'
import { whileLoading } from '@/api/feedback'
import matchingOrbit from '@/assets/rmSign/matchingOrbit.png'
import matchingPromoter from '@/assets/rmSign/matchingPromoter.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { HeaderStatusBar } from '@/components/headers/PageHeader'
import Icon from '@/components/icons/Icon'
import { BOTTOM_INSET, HEADER_HEIGHT, STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import type { ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { useNativeDriver } from '@/platform/animation'
import { within } from '@/platform/timing'
import { ESignResult, type SignResult as Result } from '@/slices/rmSign'
import { useStore } from '@/store/hooks'
import { CustomerServiceButton } from './CustomerServiceButton'
import { ExpertContactCard } from './ExpertContactCard'
import { FinishButton } from './FinishButton'
import { pollContract } from './signingRequests'
import { StepCard } from './StepLayout'
import { turning } from './useLoop'

const QUERY_WAIT_MS = 10_000
/**
 * The length of the one turn, and so the time that the success state stays on screen.
 */
const MATCHING_MS = 2400

/**
 * Used both as the text of the pending card and as the toast when there is no order to ask about.
 */
const NO_RESULT_YET = '未能成功获取到签约结果，请稍后再试'

const headlines = {
  success: { icon: 'rmSign_success', text: '签约成功' },
  fail: { icon: 'rmSign_fail', text: '签约失败' },
  progressing: { icon: 'rmSign_progressing', text: '签约未确认' },
} as const

/** The end of the promoter signing: its outcome, and the expert who has been matched. */
export default function SignResult({ route }: ScreenProps<'SignResult'>) {
  // The parameter is read once: from then on the screen moves on by itself.
  const [firstResult] = useState(
    Object.values(ESignResult).find((value) => value === route.params.result) ?? ESignResult.none,
  )
  // Kept apart from firstResult, which never changes. The contact card needs to know whether the
  // screen began with success, and by the time it appears the current result is already none.
  const [result, setResult] = useState<Result>(firstResult)

  return (
    <>
      <ScrollView bounces={false} contentContainerStyle={styles.page}>
        <SignResultHeader result={result} />
        {result === ESignResult.progressing && <SignPendingCard onResult={setResult} />}
        {result === ESignResult.fail && <SignFailCard />}
        {result === ESignResult.success && <ExpertMatchingCard onMatched={() => setResult(ESignResult.none)} />}
        {result === ESignResult.none && <ExpertContactCard showAnim={firstResult === ESignResult.success} />}
      </ScrollView>
      {result !== ESignResult.success && (
        <View style={styles.bar}>
          <FinishButton />
        </View>
      )}
    </>
  )
}

function SignResultHeader({ result }: { result: Result }) {
  // There is no headline for none, so that value has to be ruled out before the lookup. The
  // coloured block is still drawn, only without icon and text.
  const headline = result === ESignResult.none ? undefined : headlines[result]

  return (
    <View style={[styles.header, result === ESignResult.success && styles.headerOverMatching]}>
      <HeaderStatusBar />
      {headline && (
        <View style={styles.headline}>
          <Icon name={headline.icon} size={styles.headlineIcon} />
          <Text role="heading" style={styles.bold}>
            {headline.text}
          </Text>
        </View>
      )}
    </View>
  )
}

function SignPendingCard({ onResult }: { onResult(result: Result): void }) {
  const extraOrderId = useStore((state) => state.rmSign.extraOrderId)

  // The card stays as it is unless the answer is final, so the user can press again after any
  // other result.
  async function query() {
    // The submission itself has not been answered.
    if (!extraOrderId) return void Toast.show({ message: NO_RESULT_YET })

    // The polling gets 10 seconds in all, and whileLoading spans that whole time.
    const result = await whileLoading(true, () => within(QUERY_WAIT_MS, pollContract(extraOrderId)))
    // A success found here goes straight to the contact card, without the matching turn. As
    // firstResult is progressing in this case, showAnim is false there too.
    if (result === ESignResult.success) onResult(ESignResult.none)
    else if (result === ESignResult.fail) onResult(ESignResult.fail)
  }

  return (
    <StepCard style={styles.card}>
      <Text style={styles.bold}>{NO_RESULT_YET}</Text>
      <View style={styles.buttons}>
        <CustomerServiceButton style={styles.button} />
        <BlockButton
          text="查询签约结果"
          btnCellStyle={[styles.button, styles.query]}
          btnTextStyle={styles.queryText}
          onPress={query}
        />
      </View>
    </StepCard>
  )
}

function SignFailCard() {
  return (
    <StepCard style={styles.card}>
      <Text style={styles.bold}>请联系客服咨询</Text>
      <CustomerServiceButton style={styles.button} />
    </StepCard>
  )
}

/** Experts circle the promoter once. */
function ExpertMatchingCard({ onMatched }: { onMatched(): void }) {
  // Created through the initializer, so that one value lasts for the life of the card. A new one
  // at each render would restart the effect below.
  const [progress] = useState(() => new Animated.Value(0))

  // The parent passes a new function at each render. The effect event calls the latest one without
  // making it a dependency, so a render does not start the turn again.
  const reportEnd = useEffectEvent(onMatched)
  useEffect(() => {
    const easing = Easing.inOut(Easing.cubic)
    const round = Animated.timing(progress, { toValue: 1, duration: MATCHING_MS, easing, useNativeDriver })
    // Stopping the animation also runs this callback, with finished false. Without the check,
    // leaving the screen in the middle of the turn would report a match.
    round.start(({ finished }) => finished && reportEnd())
    return round.stop
  }, [progress])

  return (
    <StepCard style={[styles.card, styles.matchingCard]}>
      <Text style={styles.matching}>匹配协作专家中</Text>
      <View>
        <Animated.View style={turning(progress)}>
          <Image source={matchingOrbit} alt="" style={styles.animation} />
        </Animated.View>
        <Image source={matchingPromoter} alt="" style={StyleSheet.absoluteFill} />
      </View>
    </StepCard>
  )
}

/**
 * Cards are pulled up over the header by their negative top margin, 83px as a rule and 191px for
 * the matching card. That one covers 108px more, which is exactly the bottom padding of
 * headerOverMatching: it moves the centred headline up by 54px, to the middle of what remains
 * visible. Change these three numbers together.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: BOTTOM_INSET + px(30) },
  bar: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    height: HEADER_HEIGHT,
    justifyContent: 'center',
    paddingTop: STATUSBAR_HEIGHT,
    backgroundColor: Color.brand,
  },
  header: { height: HEADER_HEIGHT + px(306), justifyContent: 'center', backgroundColor: Color.brand },
  // The matching card covers more of the header than the others.
  headerOverMatching: { paddingBottom: '108px' },
  headline: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: '20px' },
  headlineIcon: { width: '64px', height: '64px' },
  bold: { fontSize: '32px', fontWeight: 'bold', textAlign: 'center', color: Color._000_85 },

  card: { alignItems: 'center', gap: '72px', marginTop: '-83px', paddingVertical: '80px' },
  buttons: { flexDirection: 'row', gap: '30px' },
  button: { width: '272px' },
  query: { backgroundColor: Color._000_85 },
  queryText: { color: Color.brand },

  matchingCard: { marginTop: '-191px' },
  matching: { fontSize: '36px', fontWeight: 'bold', color: Color._000_65 },
  animation: { width: '340px', height: '340px' },
})
