/*
 * Shows an answer as a speech bubble in one of two forms, depending on whether the question is
 * unlocked. Each form is a component of its own because each calls its own hook, and hooks may not
 * be called conditionally. When the question becomes unlocked, the locked form unmounts and the
 * open one takes its place. Playback and purchase both live in the hooks from `listening`; this
 * code maps their state to labels and icons.
 */
import { Color } from '@/components/Color'
import { formatSeconds } from '@/components/format/durations'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { PAYING_DESC, type StoredQuestion } from '@/slices/question'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'
import { isUnlocked, useListening, usePurchase } from './listening'
import { PlayerIcon, playerLabelOf } from './PlayerIcon'

interface Props {
  question: StoredQuestion
}

/** The speech bubble that sells an answer, and plays it once it is the user's. */
export function ListenButton({ question }: Props) {
  return isUnlocked(question) ? <OpenButton question={question} /> : <LockedButton question={question} />
}

/**
 * One `press` serves for starting, pausing and resuming, so the label names the current state and
 * not the next action.
 */
function OpenButton({ question }: Props) {
  const { playState, press } = useListening(question)

  return (
    <Touchable activeOpacity={0.8} style={[styles.bubble, styles.open]} onPress={press}>
      <PlayerIcon playState={playState} />
      <Text style={styles.label}>{playerLabelOf(playState)}</Text>
      <Text style={styles.length}>{formatSeconds(question.radioTime)}</Text>
    </Touchable>
  )
}

function LockedButton({ question }: Props) {
  const dispatch = useDispatch()
  const { offer, buy } = usePurchase(question, {
    serviceType: 'eavesdrop',
    // The detail page opens first and doesn't wait for the home data, which is then fetched again
    // in the background.
    onPaid() {
      NavigationService.navigate('QaDetail', { quotaId: question.quotaId })
      dispatch(Actions.home.fetchHomeV2({ refreshing: false }))
    },
  })

  // During a payment the icon goes and the label changes, but the bubble can still be pressed:
  // `buy` has to deal with a press in that state.
  return (
    <Touchable activeOpacity={0.8} style={[styles.bubble, styles.locked]} onPress={buy}>
      {!question.isPaying && <Icon name="audioPlayIdle" size={{ width: '24px', height: '32px' }} />}
      <Text numberOfLines={1} style={[styles.label, styles.onDark]}>
        {question.isPaying ? PAYING_DESC : offer}
      </Text>
      <Text style={[styles.length, styles.onDark]}>{formatSeconds(question.radioTime)}</Text>
    </Touchable>
  )
}

/**
 * `onDark` stands last in the style arrays, so its colour replaces the gold of `label` and
 * `length` on the locked bubble. The zero radius overrides `borderRadius` for one corner, which
 * gives the bubble its point.
 */
const styles = StyleSheet.create({
  bubble: {
    width: '308px',
    height: '76px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '10px',
    paddingHorizontal: '22px',
    borderRadius: '42px',
    borderBottomLeftRadius: 0,
  },
  open: { borderWidth: '2px', borderColor: Color.gold, backgroundColor: Color.card },
  locked: { backgroundColor: Color.black3F },
  label: { flex: 1, fontSize: '24px', fontWeight: '500', color: Color.gold },
  length: { fontSize: '24px', color: Color.gold },
  onDark: { color: '#F0D0A3' },
})
