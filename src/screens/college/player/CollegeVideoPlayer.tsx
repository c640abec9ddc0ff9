/*
 * Draws the video and what lies over it: cover, tap area, controls, mode overlay, mobile data note
 * and settings. Playback state and commands come from `useCollegePlayback`, while the flags for
 * full screen, controls and settings belong to the caller's `chrome`. A set `mode` takes away the
 * tap area and the controls in favour of the overlay, whose buttons do not call back into this
 * component but send events over the action bus.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useState } from 'react'
import { Pressable, View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { BOTTOM_INSET, STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { VideoControls } from '@/features/courses/VideoControls'
import { AliyunVideoScreen } from '@/platform/player/videoViews'
import { CourseCover } from '@/screens/college/CourseCover'
import { CellularNote } from './CellularNote'
import { PlayerModeOverlay } from './PlayerModeOverlay'
import { DEFAULT_CHOICES, PlayerSettings, type SettingKind } from './PlayerSettings'
import { useCollegePlayback, type PlaybackOptions } from './useCollegePlayback'
import type { PlayerChrome } from './usePlayerChrome'

/**
 * `CollegeNotesPopup` leaves this same height free above its panel, so the two have to change
 * together.
 */
export const PLAYER_HEIGHT = px(422)
const CONTROLS_TIME = 2000

export function CollegeVideoPlayer({ chrome, ...options }: PlaybackOptions & { chrome: PlayerChrome }) {
  const { courseId, courseDetail } = options
  const { isFullScreen, setFullScreen, showControls, setShowControls, showSettings, setShowSettings } = chrome
  const { playback, lesson, isPlay, isRunning, position, hasPlayed, mode, toggle, videoEvents } =
    useCollegePlayback(options)
  const [choices, setChoices] = useState(DEFAULT_CHOICES)
  const [isSeeking, setSeeking] = useState(false)

  // Every start and stop brings the controls back, which in full screen include the way out.
  useEffect(() => {
    setShowControls(true)
    setShowSettings(false)
  }, [isPlay, mode, setShowControls, setShowSettings])

  useEffect(() => {
    // The controls stay while the video is stopped or the user drags the position. `mode` is not
    // read here, but as a dependency it restarts the count: if it changes 1.5 seconds in, the
    // controls still get their full 2 seconds.
    if (!showControls || !isPlay || isSeeking) return
    const timer = setTimeout(() => setShowControls(false), CONTROLS_TIME)
    return () => clearTimeout(timer)
  }, [showControls, isPlay, isSeeking, mode, setShowControls])

  // Hiding the controls unmounts `VideoControls`, so a drag under way may never report its end.
  // Without the reset, `isSeeking` could stay true and keep the controls from hiding by themselves
  // later on.
  function toggleControls() {
    setShowControls(!showControls)
    setShowSettings(false)
    setSeeking(false)
  }

  // Clearing the flag runs the timer effect again, so the controls stay for another 2 seconds
  // after the drag.
  function seek(target: number) {
    setSeeking(false)
    playback.seek(target)
  }

  // The choices are kept here because the panel unmounts when it closes, and would otherwise open
  // with the defaults again.
  function choose(kind: SettingKind, value: number) {
    setChoices({ ...choices, [kind]: value })
    if (kind === 'speed') playback.setSpeed(value)
    else playback.setQuality(value)
  }

  // In full screen half of the bottom inset is added: an inset of 34 lifts the controls by 17.
  const controlsBottom = px(24) + (isFullScreen ? BOTTOM_INSET / 2 : 0)
  // Later siblings lie above earlier ones. The tap area therefore has to come before the controls,
  // or it would take the presses meant for their buttons.
  return (
    <View style={isFullScreen ? styles.fullScreen : styles.inline}>
      <AliyunVideoScreen ref={(video) => playback.setView(video)} style={styles.video} {...videoEvents} />
      {!hasPlayed && (
        <CourseCover picture={courseDetail.baseCourse?.headPic} resizeTo={750} style={StyleSheet.absoluteFill} />
      )}
      {!mode && (
        <Pressable
          role="button"
          aria-label={showControls ? '隐藏播放控件' : '显示播放控件'}
          style={styles.tapArea}
          onPress={toggleControls}
        />
      )}
      {!mode && showControls && (
        <>
          <LinearGradient colors={['rgba(0, 0, 0, 0)', Color._000_60]} style={styles.shade} />
          <VideoControls
            showHours
            isPlaying={isPlay}
            position={position}
            duration={lesson?.duration ?? 0}
            style={[{ bottom: controlsBottom }, isFullScreen && styles.fullScreenControls]}
            onToggle={toggle}
            onSeekStart={() => setSeeking(true)}
            onSeek={seek}
          >
            <BarButton icon="course_settings" label="设置" onPress={() => setShowSettings(!showSettings)} />
            <BarButton
              icon="video_full"
              label={isFullScreen ? '退出全屏' : '全屏'}
              onPress={() => setFullScreen(!isFullScreen)}
            />
          </VideoControls>
        </>
      )}
      {/* Gone while the credential is on its way, so that a second press cannot skip a lesson. */}
      {mode && !isPlay && <PlayerModeOverlay courseId={courseId} courseDetail={courseDetail} mode={mode} />}
      <CellularNote isPlaying={isRunning} bottom={mode ? 0 : controlsBottom + px(56)} />
      {showSettings && (
        <PlayerSettings
          choices={choices}
          isFullScreen={isFullScreen}
          onChoose={choose}
          onClose={() => setShowSettings(false)}
        />
      )}
    </View>
  )
}

/**
 * The button shows an icon alone, so `label` is what a screen reader has to go by.
 */
function BarButton({ icon, label, onPress }: { icon: IconName; label: string; onPress(): void }) {
  return (
    <Touchable aria-label={label} hitSlop={slop(14)} style={styles.barButton} onPress={onPress}>
      <Icon name={icon} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  inline: { height: PLAYER_HEIGHT },
  fullScreen: { flex: 1 },
  video: { flex: 1 },
  tapArea: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  shade: { position: 'absolute', bottom: 0, width: '100%', height: '140px', pointerEvents: 'none' },
  // On its side, the phone has its notch at the left or the right.
  fullScreenControls: { marginHorizontal: STATUSBAR_HEIGHT },
  barButton: { marginLeft: '28px' },
})
