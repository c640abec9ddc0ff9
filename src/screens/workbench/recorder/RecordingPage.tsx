/*
 * Draws the recorder's state and keeps none of its own: the status picks the label, the colour,
 * the motion of ring and waves, the symbol in the centre and the buttons on offer. Until there is
 * a take, the centre button stands alone above its hints; afterwards, recording again and the next
 * step are offered too. Taps go straight to the callbacks, and the page changes when the parent
 * passes a new state.
 */
import { View } from 'react-native'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { formatTime } from '@/components/format/durations'
import Icon from '@/components/icons/Icon'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TimerRing } from '@/components/TimerRing'
import { Touchable } from '@/components/Touchable'
import { SoundWaves } from '@/features/questions/SoundWaves'
import { EAudioStatus, MAX_SECONDS, type AudioStatus, type RecorderState } from './AnswerRecorder'

/**
 * Red marks a running recording; in every other status the button and its ring are blue.
 */
const RED = '#FF575D'
const BLUE = '#42A6FC'

/** The centre button's name, and what its ring and its waves do. */
const appearances: Record<AudioStatus, { label: string; motion: 'idle' | 'running' | 'paused' }> = {
  [EAudioStatus.INIT]: { label: '开启录音', motion: 'idle' },
  [EAudioStatus.PREPARE]: { label: '开启录音', motion: 'idle' },
  [EAudioStatus.RECORDING]: { label: '结束录音', motion: 'running' },
  [EAudioStatus.RECORD_FINISH]: { label: '试听', motion: 'idle' },
  [EAudioStatus.PLAYING]: { label: '暂停', motion: 'running' },
  [EAudioStatus.PLAY_PAUSE]: { label: '试听', motion: 'paused' },
  [EAudioStatus.PLAY_FINISH]: { label: '试听', motion: 'idle' },
}

interface Props {
  state: RecorderState
  /**
   * One callback serves starting, stopping, playing and pausing. The page does not say which is
   * meant, so the owner has to tell from its own status.
   */
  onRecordOrPlay(): unknown
  onRerecord(): void
  onNext(): void
}

export function RecordingPage({ state, onRecordOrPlay, onRerecord, onNext }: Props) {
  const { audioStatus, recordTime, countDownSecond } = state
  // The Record type demands an entry for each AudioStatus, so a new status without one fails type
  // checking instead of breaking this destructuring.
  const { label, motion } = appearances[audioStatus]
  const isRecording = audioStatus === EAudioStatus.RECORDING
  // Depends on the enum's order: RECORDING must rank below RECORD_FINISH, or renderCentre would
  // draw the waves in place of the stop square.
  const hasTake = audioStatus >= EAudioStatus.RECORD_FINISH

  // The waves stand for every status with a take, moving only during playback. Of the rest,
  // RECORDING shows the stop square and PREPARE the seconds left, which leaves the microphone icon
  // for INIT.
  function renderCentre() {
    if (hasTake) return <SoundWaves state={motion} size={px(72)} color={Color._fff} />
    if (isRecording) return <View style={styles.stop} />
    if (audioStatus === EAudioStatus.PREPARE) return <Text style={styles.countDown}>{countDownSecond}</Text>
    return <Icon name="master_voice" size="big" fill={Color._fff} />
  }

  // The ring's span is MAX_SECONDS while recording, and the take's own length afterwards: a take
  // of 45 seconds is played back against a ring of 45.
  return (
    <>
      <View style={styles.pill}>
        <Icon name="master_audio" size="small" />
        <Text role="timer" style={styles.time}>
          {formatTime(recordTime) ?? '00:00'}
        </Text>
      </View>
      <View style={styles.controls}>
        <TimerRing
          size="194px"
          thickness="8px"
          color={isRecording ? RED : BLUE}
          trackColor={Color.divider}
          seconds={isRecording ? MAX_SECONDS : recordTime}
          state={motion}
        >
          <Touchable
            aria-label={label}
            activeOpacity={0.8}
            style={[styles.centre, { backgroundColor: isRecording ? RED : BLUE }]}
            onPress={onRecordOrPlay}
          >
            {renderCentre()}
          </Touchable>
        </TimerRing>
        {hasTake && (
          <Touchable style={styles.rerecord} onPress={onRerecord}>
            <View style={styles.rerecordDisc}>
              <Icon name="master_voice" size="normal" fill={Color.descTextColor} />
            </View>
            <Text style={styles.tip}>重录</Text>
          </Touchable>
        )}
      </View>
      {hasTake ? (
        <ThemeButton text="下一步" buttonWrapStyle={styles.next} onPress={onNext} />
      ) : (
        <View style={styles.hints}>
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.tip}>建议回答不超过1分钟(最长可录2分钟)</Text>
        </View>
      )}
    </>
  )
}

/**
 * Without "as const" the values would widen to string, and the styles that spread them would no
 * longer fit the style types.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const

/**
 * The ring leaves 194 - 2 × 8 = 178 inside, so the 158 button has a gap of 10 all round. The
 * rerecord button is positioned absolutely so that it does not push the ring off centre, and the
 * auto margin sends the next button to the bottom.
 */
const styles = StyleSheet.create({
  pill: {
    ...centred,
    height: '64px',
    alignSelf: 'center',
    flexDirection: 'row',
    gap: '14px',
    marginTop: '70px',
    paddingHorizontal: '36px',
    borderRadius: '32px',
    backgroundColor: Color.page,
  },
  time: { fontSize: '30px', fontVariant: ['tabular-nums'], color: Color.defaultTextColor },
  controls: { ...centred, marginTop: '70px' },
  centre: { ...centred, width: '158px', height: '158px', borderRadius: '79px' },
  stop: { width: '52px', height: '52px', borderRadius: '10px', backgroundColor: Color._fff },
  countDown: { fontSize: '80px', fontWeight: 'bold', color: Color._fff },
  rerecord: { ...centred, position: 'absolute', top: '50px', left: '110px', gap: '10px' },
  rerecordDisc: { ...centred, width: '94px', height: '94px', borderRadius: '47px', backgroundColor: Color.page },
  hints: { alignItems: 'center', gap: '16px', marginTop: '36px' },
  label: { fontSize: '30px', fontWeight: '500', color: Color.defaultTextColor },
  tip: { fontSize: '24px', color: Color.lightTextColor },
  next: { marginTop: 'auto', marginBottom: '30px', marginHorizontal: '30px' },
})
