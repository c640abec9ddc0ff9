import { Image } from 'expo-image'
import { useLayoutEffect } from 'react'
import { Animated, View } from 'react-native'
import portrait from '@/assets/audio/portrait.png'
import { Color } from '@/components/Color'
import { formatTime } from '@/components/format/durations'
import { resizeImgUrl } from '@/components/format/imageLinks'
import Icon, { type IconProps } from '@/components/icons/Icon'
import { Slider } from '@/components/inputs/Slider'
import { BOTTOM_INSET, deviceHeight, STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable, type TouchableProps } from '@/components/Touchable'
import { useSlide } from '@/components/useSlide'
import { NavigationService } from '@/navigation/NavigationService'
import { useBackPress } from '@/overlays/backPress'
import { blockTaps } from '@/overlays/TapShield'
import { os } from '@/platform/device'
import type { AudioPlayer, AudioState, Speed } from './AudioPlayer'

const speedIcons: Record<Speed, IconProps> = {
  1: { name: 'audio_speed_1', size: { width: '48px', height: '35px' } },
  1.25: { name: 'audio_speed_2', size: { width: '60px', height: '35px' } },
  1.5: { name: 'audio_speed_3', size: { width: '48px', height: '35px' } },
  2: { name: 'audio_speed_4', size: { width: '47px', height: '35px' } },
}

interface Props {
  player: AudioPlayer
  state: AudioState
}

/** The sheet that the floating icon opens. */
export function FullPlayer({ player, state }: Props) {
  const { progress, isVisible } = useSlide(state.isFullPlayerShown)
  useBackPress(player.hideFullPlayer, state.isFullPlayerShown)
  useLayoutEffect(() => {
    if (isVisible) blockTaps()
  }, [isVisible, state.isFullPlayerShown])

  if (!isVisible) return null
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [deviceHeight, 0] })
  return (
    <Animated.View style={[styles.mask, { opacity: progress }]}>
      <Animated.View role="dialog" aria-label="播放器" style={[styles.sheet, { transform: [{ translateY }] }]}>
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
        <View style={styles.progress}>
          <Text style={styles.time}>{formatTime(state.position) ?? '00:00'}</Text>
          <Slider
            value={state.position}
            maximumValue={state.duration}
            maximumTrackTintColor="#DDF7FF"
            thumbTintColor={Color.brand}
            style={styles.slider}
            onSlidingComplete={player.onSlidingComplete}
          />
          <Text style={styles.time}>{formatTime(state.duration)}</Text>
        </View>
        <Controls player={player} state={state} />
      </Animated.View>
    </Animated.View>
  )
}

function Lesson({ player, state }: Props) {
  const { courseId = 0, lessonId = 0, title, bgPic } = state.audioData

  function goToLesson() {
    player.hideFullPlayer()
    NavigationService.navigate('CourseLessonDetail', { courseId, lessonId })
  }

  function goToCourseDetail() {
    player.hideFullPlayer()
    NavigationService.navigate('CourseDetail', { courseId })
  }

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

function Controls({ player, state: { isPlaying, isSequencePlay, speed } }: Props) {
  return (
    <View style={styles.controls}>
      <Control role="switch" aria-label="顺序播放" aria-checked={isSequencePlay} onPress={player.sequencePlay}>
        <Icon name="audio_repeatAll" fill={isSequencePlay ? Color.defaultTextColor : Color.disabled} />
      </Control>
      <Control aria-label="后退10秒" onPress={player.progressBack}>
        <Icon name="audio_back" size="medium" />
      </Control>
      <Control aria-label={isPlaying ? '暂停' : '播放'} onPress={player.audioController}>
        <Icon name={isPlaying ? 'audio_play' : 'audio_stop'} size={styles.control} />
      </Control>
      <Control aria-label="前进10秒" onPress={player.progressForward}>
        <Icon name="audio_forward" size="medium" />
      </Control>
      <Control aria-label={`${speed}倍速`} onPress={player.selectSpeed}>
        <Icon {...speedIcons[speed]} />
      </Control>
    </View>
  )
}

const Control = (props: TouchableProps) => <Touchable {...props} style={styles.control} />

const styles = StyleSheet.create({
  mask: {
    ...StyleSheet.absoluteFill,
    paddingTop: os === 'android' ? '40px' : STATUSBAR_HEIGHT,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  sheet: {
    flex: 1,
    paddingBottom: BOTTOM_INSET + px(120),
    borderTopLeftRadius: '12px',
    borderTopRightRadius: '12px',
    backgroundColor: Color.card,
  },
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
  progress: { flexDirection: 'row', alignItems: 'center' },
  slider: { width: '540px' },
  time: { flex: 1, fontSize: '22px', textAlign: 'center', color: Color.lightTextColor },
  controls: { flexDirection: 'row', justifyContent: 'space-between', marginTop: '56px', paddingHorizontal: '30px' },
  control: { width: '118px', height: '118px', alignItems: 'center', justifyContent: 'center' },
})
