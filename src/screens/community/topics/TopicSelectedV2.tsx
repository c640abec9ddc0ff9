/*
 * Shows a topic's vote either as a settled result or as two buttons that turn into one.
 * `optionsOf` is the common source of the options, so `hasVote`, `isDecided` and the rendering
 * agree on which ones count. A tap in `Voting` sets `selectId`, which starts the slide and then
 * the reveal, while the request is awaited. On success the local state is left alone until the
 * store marks the option as selected, and `TopicSelectedV2` then swaps `Voting` for a plain
 * `VoteResult`.
 */
import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import type { TopicOption } from '@/api/answers/topic'
import { askToSignIn } from '@/api/feedback'
import voteLeftBg from '@/assets/topic/voteLeftBg.png'
import voteRightBg from '@/assets/topic/voteRightBg.png'
import voteVs from '@/assets/topic/voteVs.png'
import { usePress } from '@/components/buttons/usePress'
import { Color } from '@/components/Color'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useNativeDriver } from '@/platform/animation'
import type { StoredTopic } from '@/slices/topic'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { rowsOf } from '@/store/merge'
import { isLogin } from '@/store/session'
import { VoteResult } from './VoteResult'

/**
 * The reveal starts when the slide has ended, so the full sequence takes 1500 ms.
 */
const SLIDE_MS = 1000
const REVEAL_MS = 500

/**
 * The layout has one place on the left and one on the right, so later options are dropped. This
 * also means that a selected third option would not count as a decision.
 */
const optionsOf = ({ options }: StoredTopic) => rowsOf(options).slice(0, 2)

export const hasVote = (topic: StoredTopic) => optionsOf(topic).length > 0

/** The user has voted, or no longer can. */
export const isDecided = (topic: StoredTopic) =>
  Boolean(topic.voteExpired) || optionsOf(topic).some(({ isSelected }) => isSelected)

interface Props {
  topic: StoredTopic
  isDetail: boolean
}

/** A topic's vote, as wide as the screen: two buttons, and afterwards each option's share. */
export function TopicSelectedV2({ topic, isDetail }: Props) {
  const options = optionsOf(topic)
  return (
    <View style={styles.bar}>
      {isDecided(topic) ? (
        <VoteResult options={options} selectedId={options.find(({ isSelected }) => isSelected)?.id} />
      ) : (
        <Voting topic={topic} isDetail={isDetail} />
      )}
    </View>
  )
}

/** The store gets the result only when both animations have ended. A vote that fails brings the buttons back. */
function Voting({ topic, isDetail }: Props) {
  const { topicId, partakeNum = 0 } = topic
  const options = optionsOf(topic)
  // Undefined means that no vote is under way. The same value marks the chosen button, triggers
  // the animations and blocks a second vote.
  const [selectId, setSelectId] = useState<number>()
  const [showResult, setShowResult] = useState(false)
  // The lazy initialisers create the two animated values once and keep them across renders, so a
  // render in mid-animation does not start from a fresh 0.
  const [slide] = useState(() => new Animated.Value(0))
  const [reveal] = useState(() => new Animated.Value(0))

  // Runs when a choice is made and again when it is withdrawn. The dependency that matters is
  // `selectId`, since the animated values keep their identity.
  useEffect(() => {
    if (selectId === undefined) return
    Animated.timing(slide, { toValue: 1, duration: SLIDE_MS, useNativeDriver }).start(({ finished }) => {
      // An interrupted slide also calls back, with `finished` false. Without this check, a vote
      // that failed during the slide would still bring up the result.
      if (!finished) return
      setShowResult(true)
      // The native driver cannot animate the bars' widths.
      Animated.timing(reveal, { toValue: 1, duration: REVEAL_MS, useNativeDriver: false }).start()
    })
    // Withdrawing the choice or unmounting lands here. `setValue` stops a running animation as
    // well as resetting it, so both buttons are back in place and opaque for the next attempt.
    return () => {
      slide.setValue(0)
      reveal.setValue(0)
    }
  }, [selectId, slide, reveal])

  const { press: vote } = usePress(async ({ id: optionId }: TopicOption) => {
    // The buttons stay enabled, or a second tap would go through to the card beneath.
    if (selectId !== undefined) return
    // A signed-out tap starts no animation and sends no vote. The handler does not wait for the
    // sign-in, so the user has to tap again afterwards.
    if (!isLogin()) return void askToSignIn()
    // Set before the request is awaited, so that the animation covers the waiting time and further
    // taps are turned away.
    setSelectId(optionId)
    if (await dispatchAndWait(Actions.topicObj.selected({ topicId, optionId, partakeNum, isDetail }))) return
    // Clearing the choice makes the effect's cleanup rewind both animations, and the next line
    // removes a result that may already be on screen.
    setSelectId(undefined)
    setShowResult(false)
  }, 1000)

  // The other button and the versus mark are gone by the time `slide` reaches 0.4. At 0.2 their
  // opacity is 0.5.
  const fadeOut = { opacity: slide.interpolate({ inputRange: [0, 0.4, 1], outputRange: [1, 0, 0] }) }
  // The chosen button stands still until the others have faded at 0.4, then moves. With a distance
  // of 200, it has gone 100 when `slide` is at 0.7.
  const slideBy = (distance: number) => ({
    transform: [{ translateX: slide.interpolate({ inputRange: [0, 0.4, 1], outputRange: [0, 0, distance] }) }],
  })

  // The left button moves right and the right one left, hence the opposite signs. One `reveal`
  // value drives both fades: as the result's opacity rises to 1, that of the buttons falls to 0.
  return (
    <>
      <Animated.View style={[styles.buttons, { opacity: Animated.subtract(1, reveal) }]}>
        {options.map((option, index) => (
          <Animated.View
            key={option.id}
            style={option.id === selectId ? slideBy(px(index === 0 ? 200 : -200)) : fadeOut}
          >
            <Touchable activeOpacity={0.8} style={styles.button} onPress={() => void vote(option)}>
              <Image source={index === 0 ? voteLeftBg : voteRightBg} style={StyleSheet.absoluteFill} />
              <Text numberOfLines={2} style={styles.name}>
                {option.optionName}
              </Text>
            </Touchable>
          </Animated.View>
        ))}
        <Animated.View style={[styles.versus, fadeOut]}>
          <Image source={voteVs} style={StyleSheet.absoluteFill} />
        </Animated.View>
      </Animated.View>
      {showResult && <VoteResult options={options} selectedId={selectId} progress={reveal} />}
    </>
  )
}

/**
 * On a 750px wide layout, two buttons of 329px and margins of 30px leave a gap of 32px. The 88px
 * mark is centred over it: (750 - 88) / 2 gives 331 from the left, and (136 - 88) / 2 gives 24
 * from the top. It ignores touches, because it covers the buttons' inner edges.
 */
const styles = StyleSheet.create({
  bar: { height: '136px' },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: '30px' },
  button: { width: '329px', height: '136px', justifyContent: 'center', paddingHorizontal: '44px' },
  name: { fontSize: '32px', fontWeight: 'bold', textAlign: 'center', color: Color._fff },
  versus: { position: 'absolute', top: '24px', left: '331px', width: '88px', height: '88px', pointerEvents: 'none' },
})
