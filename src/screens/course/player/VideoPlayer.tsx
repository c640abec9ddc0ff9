import { useNavigation } from '@react-navigation/native'
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useEffectEvent, useState } from 'react'
import { View } from 'react-native'
import playerCover from '@/assets/course/playerCover.png'
import { addPaddingInsetForiPhoneX, addPadForiPhoneX, INSETBOTTOM } from '@/components/notchPadding'
import { getScreenHeight, getScreenWidth } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { LessonPlayback, NOT_STARTED } from '@/features/courses/LessonPlayback'
import { usePauseOnLeaving } from '@/features/courses/usePauseOnLeaving'
import { VideoControls } from '@/features/courses/VideoControls'
import { useIsOnTop } from '@/navigation/useIsOnTop'
import { addVodListener, EVodEventType, EVodSceneType } from '@/platform/player/bus'
import { AliyunVideoScreen } from '@/platform/player/videoViews'
import type { StoredLesson } from '@/slices/course'
import { EVideoDirection } from '@/slices/courseKinds'

const SHADE = 'rgba(0, 0, 0, 0.54)'
const CLEAR = 'rgba(0, 0, 0, 0)'

interface Props {
  lessonData: StoredLesson
  layoutHeight: number
  onStart(): void
  onCompletion(): void
}

/** Plays its lesson as soon as it is shown, and after that what the player bus tells it to. */
export function VideoPlayer({ lessonData, layoutHeight, onStart, onCompletion }: Props) {
  const screen = useNavigation()
  const isOnTop = useIsOnTop()
  const [{ isPlay, position }, setState] = useState(NOT_STARTED)
  const [playback] = useState(() => new LessonPlayback(setState))
  const [showCover, setShowCover] = useState(true)

  const start = useEffectEvent(() => {
    // A new sign-in also mounts the players beneath other screens anew.
    if (isOnTop()) playback.play(lessonData)
  })
  // Another lesson's screen may lie beneath this one.
  const isFocused = useEffectEvent(() => screen.isFocused())
  useEffect(() => {
    start()
    const subscription = addVodListener((scene, message, data) => {
      if (scene !== EVodSceneType.video || !isFocused()) return
      if (message === EVodEventType.play && data?.lessonData) playback.play(data.lessonData)
      if (message === EVodEventType.pause) playback.pause()
    })
    return () => {
      subscription.remove()
      playback.pause()
    }
  }, [playback])
  usePauseOnLeaving(playback.pause)

  function handleStart() {
    setShowCover(false)
    onStart()
  }

  function handleCompletion() {
    playback.handleCompletion()
    onCompletion()
  }

  // An upright video fills the height, and may reach past both sides.
  const height = Math.max(layoutHeight, getScreenHeight())
  const isUpright = lessonData.videoDirection === EVideoDirection.protrait
  const width = isUpright ? Math.ceil((9 * height) / 16) : getScreenWidth()

  return (
    <View style={styles.area}>
      <AliyunVideoScreen
        ref={(video) => playback.setView(video)}
        style={{ width, height }}
        onPrepared={playback.handlePrepared}
        onStart={handleStart}
        onCompletion={handleCompletion}
        onError={playback.handleError}
        onInterrupted={playback.pause}
      />
      {showCover && <Image source={playerCover} style={styles.cover} />}
      <LinearGradient colors={[SHADE, CLEAR]} style={styles.topShade} />
      <LinearGradient colors={[CLEAR, SHADE]} style={styles.bottomShade} />
      <VideoControls
        isPlaying={isPlay}
        position={position}
        duration={lessonData.duration ?? 0}
        style={styles.controls}
        onToggle={() => (isPlay ? playback.pause() : playback.play(lessonData))}
        onSeek={playback.seek}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  cover: { position: 'absolute', width: '828px', height: '1792px' },
  topShade: { position: 'absolute', top: 0, width: '100%', height: addPadForiPhoneX('210px') },
  bottomShade: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: addPaddingInsetForiPhoneX('653px', INSETBOTTOM),
  },
  controls: { bottom: addPaddingInsetForiPhoneX('46px', INSETBOTTOM) },
})
