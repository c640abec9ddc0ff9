/*
 * Draws the controls of a video without keeping any state. The play state, position and duration
 * come from the parent, and taps and drags go back through callbacks, so nothing changes here
 * until the parent passes new values.
 */
import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { formatTime, videoTime } from '@/components/format/durations'
import Icon from '@/components/icons/Icon'
import { Slider } from '@/components/inputs/Slider'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

interface Props {
  isPlaying: boolean
  /** In whole seconds. */
  position: number
  /**
   * In seconds, like the position, and the upper end of the slider.
   */
  duration: number
  /** Writes the times with their hours, also under an hour. */
  showHours?: boolean
  onToggle(): void
  /**
   * Called when a drag begins. The positions during the drag are not passed on; `onSeek` gets the
   * last one on release.
   */
  onSeekStart?(): void
  onSeek(position: number): void
  style?: StyleProp<ViewStyle>
  /** Further buttons, at the right end. */
  children?: ReactNode
}

/** The row at the foot of a video: play or pause, the times and the slider. */
export function VideoControls({
  isPlaying,
  position,
  duration,
  showHours,
  onToggle,
  style,
  children,
  ...props
}: Props) {
  const format = showHours ? videoTime : formatTime
  const zero = showHours ? '00:00:00' : '00:00'
  // The wider minimum comes second and so overrides the first, making room for the hours.
  const timeStyle = [styles.time, showHours && styles.timeWithHours]

  // `isPlaying` picks label, icon and size together: while playing, `video_play` is drawn at the
  // size of `pauseIcon` and labelled 暂停.
  return (
    <View style={[styles.row, style]}>
      <Touchable aria-label={isPlaying ? '暂停' : '播放'} hitSlop={slop(24)} style={styles.button} onPress={onToggle}>
        <Icon name={isPlaying ? 'video_play' : 'video_pause'} size={isPlaying ? styles.pauseIcon : styles.playIcon} />
      </Touchable>
      <Text style={timeStyle}>{format(position) ?? zero}</Text>
      <Slider
        value={position}
        maximumValue={duration}
        style={styles.slider}
        onSlidingStart={props.onSeekStart}
        onSlidingComplete={props.onSeek}
      />
      <Text style={[timeStyle, styles.total]}>{format(duration)}</Text>
      {children}
    </View>
  )
}

/**
 * The row is taken out of the layout and keeps 30px from both sides; its vertical place comes from
 * the caller's `style`.
 */
const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    right: '30px',
    left: '30px',
    height: '40px',
    flexDirection: 'row',
    alignItems: 'center',
  },
  button: { width: '40px', height: '40px', justifyContent: 'center' },
  pauseIcon: { width: '22px', height: '36px' },
  playIcon: { width: '22px', height: '27px' },
  time: { minWidth: '80px', fontSize: '22px', color: Color._fff },
  timeWithHours: { minWidth: '112px' },
  total: { textAlign: 'right' },
  slider: { flex: 1 },
})
