/*
 * Draws the large view of a course's audio: a header with the lecturer, the lesson with its cover,
 * the progress and a row of controls. The three components share the same props, and each passes
 * presses straight to the player, so what they show changes only when a new `state` arrives. The
 * two links to the course hide the sheet before they navigate.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import portrait from '@/assets/audio/portrait.png'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import Icon, { type IconProps } from '@/components/icons/Icon'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import type { AudioPlayer, AudioState, Speed } from './AudioPlayer'
import { CONTROL_SIZE, PlayerControl, PlayerProgress, PlayerSheet } from './PlayerSheet'

/**
 * The key type makes the compiler demand an icon for every `Speed`, so a new speed cannot be added
 * without one. The icon names count the steps and do not name the speed: 1.5 is the third step and
 * uses `audio_speed_3`. The widths differ with the drawing, while the height stays at 35px.
 */
const speedIcons: Record<Speed, IconProps> = {
  1: { name: 'audio_speed_1', size: { width: '48px', height: '35px' } },
  1.25: { name: 'audio_speed_2', size: { width: '60px', height: '35px' } },
  1.5: { name: 'audio_speed_3', size: { width: '48px', height: '35px' } },
  2: { name: 'audio_speed_4', size: { width: '47px', height: '35px' } },
}

/**
 * Also the props of `Lesson` and `Controls`, which get the whole state and pick their part of it.
 */
interface Props {
  player: AudioPlayer
  state: AudioState
}

/** The sheet that the floating icon opens. */
export function FullPlayer({ player, state }: Props) {
  // The header has two different ways out: the arrow only hides the sheet, while the cross calls
  // `close` on the player.
  return (
    <PlayerSheet isShown={state.isFullPlayerShown} onBackPress={player.hideFullPlayer}>
      <View style={styles.header}>
        <Touchable aria-label="收起" hitSlop={slop(40)} onPress={player.hideFullPlayer}>
          <Icon name="audio_arrowDown" />
        </Touchable>
        <View style={styles.divider} />
        <Touchable aria-label="关闭" hitSlop={slop(40)} onPress={player.close}>
          <Icon name="audio_close1" size="small" fill={Color._999} />
        </Touchable>
        <Text numberOfLines={1} style={styles.lecturer}>
          主讲：{state.audioData.author?.name}
        </Text>
      </View>
      <Lesson player={player} state={state} />
      <PlayerProgress position={state.position} duration={state.duration} onSeek={player.onSlidingComplete} />
      <Controls player={player} state={state} />
    </PlayerSheet>
  )
}

function Lesson({ player, state }: Props) {
  // The ids fall back to 0 only when they are undefined, so navigation gets a number even for
  // audio data without them. A null would pass through unchanged.
  const { courseId = 0, lessonId = 0, title, bgPic } = state.audioData

  function goToLesson() {
    // The sheet lies over the whole screen, so it has to go first, or it would cover the page that
    // opens.
    player.hideFullPlayer()
    NavigationService.navigate('CourseLessonDetail', { courseId, lessonId })
  }

  // Needs only the course, unlike the title's link, which also names the lesson.
  function goToCourseDetail() {
    player.hideFullPlayer()
    NavigationService.navigate('CourseDetail', { courseId })
  }

  // An empty `bgPic` counts as missing too, and shows the bundled portrait. The 442 given to
  // `resizeImgUrl` is the same number as the side of `cover`; keep the two in step.
  return (
    <View style={styles.lesson}>
      <Touchable style={styles.titleButton} onPress={goToLesson}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      </Touchable>
      <Touchable activeOpacity={0.8} onPress={goToCourseDetail}>
        <Image source={bgPic ? resizeImgUrl(bgPic, 442) : portrait} style={styles.cover} />
        <View style={styles.badge}>
          <Icon name="course_note" size="tiny" fill={Color._fff} />
          <Text style={styles.badgeText}>进入课堂</Text>
        </View>
      </Touchable>
    </View>
  )
}

/**
 * Sequence play has the role of a switch, because its state is otherwise shown by the icon's
 * colour alone, which a screen reader cannot tell. The speed button is labelled with the current
 * speed, and its icon is looked up by the same value.
 */
function Controls({ player, state: { isPlaying, isSequencePlay, speed } }: Props) {
  return (
    <View style={styles.controls}>
      <PlayerControl role="switch" aria-label="顺序播放" aria-checked={isSequencePlay} onPress={player.sequencePlay}>
        <Icon name="audio_repeatAll" fill={isSequencePlay ? Color.defaultTextColor : Color.disabled} />
      </PlayerControl>
      <PlayerControl aria-label="后退10秒" onPress={player.progressBack}>
        <Icon name="audio_back" size="medium" />
      </PlayerControl>
      <PlayerControl aria-label={isPlaying ? '暂停' : '播放'} onPress={player.audioController}>
        <Icon name={isPlaying ? 'audio_play' : 'audio_stop'} size={CONTROL_SIZE} />
      </PlayerControl>
      <PlayerControl aria-label="前进10秒" onPress={player.progressForward}>
        <Icon name="audio_forward" size="medium" />
      </PlayerControl>
      <PlayerControl aria-label={`${speed}倍速`} onPress={player.selectSpeed}>
        <Icon {...speedIcons[speed]} />
      </PlayerControl>
    </View>
  )
}

/**
 * `lecturer` takes the rest of the header's width, so a long name is cut off rather than pushing
 * the buttons away. `badge` is placed against the touchable around the cover, not against the
 * screen. In `controls`, five buttons of 118px and twice 30px of padding need 650px, and
 * `space-between` shares out what is left.
 */
const styles = StyleSheet.create({
  header: { height: '116px', flexDirection: 'row', alignItems: 'center', gap: '40px', paddingHorizontal: '40px' },
  divider: { width: StyleSheet.hairlineWidth, height: '32px', backgroundColor: Color._ddd },
  lecturer: { flex: 1, fontSize: '26px', textAlign: 'right', color: Color.descTextColor },
  lesson: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: '64px' },
  titleButton: { maxWidth: '630px' },
  title: { fontSize: '36px', lineHeight: '50px', fontWeight: '600', color: Color.defaultTextColor },
  cover: { width: '442px', height: '442px', borderRadius: '16px', backgroundColor: Color.page },
  badge: {
    position: 'absolute',
    right: '16px',
    bottom: '16px',
    height: '48px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '8px',
    paddingHorizontal: '18px',
    borderRadius: '24px',
    backgroundColor: Color._000_60,
  },
  badgeText: { fontSize: '22px', color: Color._fff },
  controls: { flexDirection: 'row', justifyContent: 'space-between', marginTop: '56px', paddingHorizontal: '30px' },
})
