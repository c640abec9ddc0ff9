/*
 * Shows the start-up advertisement with a countdown and reports how the user leaves it. A skip, a
 * tap on a linked advertisement and the end of the countdown all pass through `leave`, which stops
 * the timer and dispatches `skipSplash`. Unmounting dispatches it too, so start-up goes on even if
 * the screen is taken away.
 */
import { Image } from 'expo-image'
import { useEffect, useRef } from 'react'
import { StatusBar, View } from 'react-native'
import { EEventId, stats } from '@/api/analytics'
import { Color } from '@/components/Color'
import { CountDown } from '@/components/CountDown'
import { addPaddingInsetForiPhoneX, INSETTOP } from '@/components/notchPadding'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useBackPress } from '@/overlays/backPress'
import { hideLaunchScreen } from '@/platform/lifecycle'
import { Actions } from '@/store/actions'
import type { AdTap } from '@/store/app'
import { useDispatch, useStore } from '@/store/hooks'
import { EClientMode, getClientMode } from '@/store/session'

/**
 * The mode is read at each report, so a change of mode applies to the next one.
 */
const record = (attributes: Record<string, string>) =>
  stats(getClientMode() === EClientMode.aMode ? EEventId.AdvertAMode : EEventId.Advert, attributes)

/** What shows while start-up runs: the advertisement, if there is one and no consent is pending. */
export default function Splash() {
  const { splash, needShowPolicy } = useStore((state) => state.app)
  const { imageUrl, sourceType, jumpUrl } = splash ?? {}
  const dispatch = useDispatch()
  const countDown = useRef<CountDown>(null)

  useBackPress()
  // A reset, as after an ended session, takes the screen away with its countdown. Start-up must not wait for that.
  useEffect(() => () => void dispatch(Actions.app.skipSplash()), [dispatch])

  // The timer is stopped first, so that `runOut` cannot follow a tap or a skip. The unmount effect
  // dispatches `skipSplash` again afterwards, so that action must bear being repeated.
  function leave(tap?: AdTap) {
    countDown.current?.clearTimer()
    dispatch(Actions.app.skipSplash(tap))
  }

  function skip() {
    leave()
    record({ 'startPage-click': '开屏页-点击跳过按钮' })
  }

  // Goes through `skip`, so a countdown that ends by itself also sends the report of a skip. The
  // second report, sent only with a link, tells the two apart.
  function runOut() {
    skip()
    // The reports are keyed on the radical "⻚", not on the character "页".
    if (jumpUrl) record({ 'startPage-click': '开屏⻚-什么都没点' })
  }

  function tap() {
    // Without a link a tap is only reported. The countdown runs on and ends the screen.
    if (!jumpUrl) return record({ 'startPage-click': '开屏页-点击广告-无链接' })
    leave({ type: 'goAct', params: { source: { uri: jumpUrl } } })
    record({ 'startPage-click': '开屏页-点击广告', 'startPage-jumpUrl': jumpUrl })
  }

  // Stands after the hooks, which must run in every render. A consent that becomes pending removes
  // the countdown together with the picture.
  if (!imageUrl || needShowPolicy) return null
  // An advertisement with a link runs for 5 seconds and offers the skip button; one without runs
  // for 3 and has none. The countdown does not depend on `sourceType`, so the screen also ends
  // when no picture is drawn.
  return (
    <View style={styles.page}>
      <StatusBar hidden />
      {sourceType === 1 && (
        <Touchable activeOpacity={1} aria-label="广告" style={styles.page} onPress={tap}>
          {/* The countdown runs already, and start-up lifts the launch screen only after the server's response. */}
          <Image source={imageUrl} contentFit="cover" style={styles.page} onLoad={hideLaunchScreen} />
        </Touchable>
      )}
      <CountDown ref={countDown} second={jumpUrl ? 5 : 3} onEnd={runOut}>
        {(seconds) => (jumpUrl ? <SkipButton seconds={seconds} onPress={skip} /> : null)}
      </CountDown>
    </View>
  )
}

/**
 * Each new number of seconds is reported while the button is shown. The touch area reaches 30px to
 * the right, the button's distance from the edge, and 48 on the other sides.
 */
function SkipButton({ seconds, onPress }: { seconds: number; onPress(): void }) {
  useEffect(() => record({ 'startPage-remainSeconds': String(seconds) }), [seconds])

  return (
    <Touchable hitSlop={{ ...slop(48), right: px(30) }} style={styles.skip} onPress={onPress}>
      <Text style={styles.skipText}>跳过 {seconds}</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  skip: {
    position: 'absolute',
    top: addPaddingInsetForiPhoneX('48px', INSETTOP),
    right: '30px',
    width: '104px',
    height: '40px',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '20px',
    backgroundColor: Color._000_45,
  },
  skipText: { fontSize: '22px', color: Color._fff },
})
