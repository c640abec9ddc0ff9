/*
 * Draws the play control of an answer as a ring, an icon and a label. It keeps no state of its
 * own: the listening hook supplies the play state, the length and the press handler, and one play
 * state feeds all three parts, so they change together.
 */
import { Image } from 'expo-image'
import playBg from '@/assets/qa/playBg.png'
import { Color } from '@/components/Color'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TimerRing } from '@/components/TimerRing'
import { Touchable } from '@/components/Touchable'
import { useListening } from '@/features/questions/listening'
import { motionOf, PlayerIcon, playerLabelOf } from '@/features/questions/PlayerIcon'
import type { StoredQuestion } from '@/slices/question'

/** The round player of an unlocked answer. */
export function PlayerCircle({ question }: { question: StoredQuestion }) {
  // The length may be infinite or NaN. With a stored time of 35, the ring then runs for 35
  // seconds, and without one it gets 0.
  const { playState, duration, press } = useListening(question)
  // A browser does not know the length of its own recordings.
  const seconds = Number.isFinite(duration) ? duration : (question.radioTime ?? 0)

  return (
    <Touchable activeOpacity={0.8} style={styles.player} onPress={press}>
      <TimerRing
        size="168px"
        thickness="6px"
        color="#E2BF97"
        trackColor={Color._fff}
        seconds={seconds}
        state={motionOf(playState)}
      >
        <Image source={playBg} alt="" style={styles.disc} />
        <PlayerIcon playState={playState} imgSize={px(54)} />
      </TimerRing>
      <Text style={styles.label}>{playerLabelOf(playState)}</Text>
    </Touchable>
  )
}

/**
 * A 6px ring of 168px leaves 156px open, so a centred disc of 160px reaches 2px beneath it all
 * round.
 */
const styles = StyleSheet.create({
  player: { alignItems: 'center', gap: '20px' },
  disc: { position: 'absolute', width: '160px', height: '160px' },
  label: { fontSize: '26px', color: Color.gold },
})
