/*
 * Shows a micro course's video with its controls, and ties a MicroPlayback to the life of the
 * component. The playback holds the state and pushes each change into React; the view's events and
 * the buttons go back to it. Playing starts on mount, and is paused on unmount, on leaving and
 * when a pause for the video scene comes over the bus.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useEffectEvent, useImperativeHandle, useState, type Ref } from 'react'
import { Pressable, View } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { usePauseOnLeaving } from '@/features/courses/usePauseOnLeaving'
import { VideoControls } from '@/features/courses/VideoControls'
import { addVodListener, EVodSceneType, EVodState } from '@/platform/player/bus'
import { AliyunInlineVideoView } from '@/platform/player/videoViews'
import { MicroPlayback, NOT_STARTED } from './MicroPlayback'

export interface AliyunVideoHandle {
  /** With a new credential, from the beginning or from that second. */
  startPlay(position?: number): void
}

interface Props {
  courseId: number
  /** Where it starts when it is first shown, in seconds. */
  startPosition: number
  onCompletion(): void
  ref: Ref<AliyunVideoHandle>
}

/** A micro course's video, as large as its parent. A tap hides and shows its controls. */
export function AliyunVideo({ courseId, startPosition, onCompletion, ref }: Props) {
  const [{ isPlay, position, duration }, setState] = useState(NOT_STARTED)
  // Made once, with the first courseId. A changed courseId has no effect on it, so a different
  // course needs a fresh component.
  const [playback] = useState(() => new MicroPlayback(courseId, setState))
  const [areControlsHidden, setControlsHidden] = useState(false)

  // Reads startPosition without making it a dependency, so a later change of it doesn't restart
  // the video.
  const start = useEffectEvent(() => playback.startPlay(startPosition))
  useEffect(() => {
    start()
    const subscription = addVodListener((scene, message) => {
      if (scene === EVodSceneType.video && message === EVodState.pause) playback.pause()
    })
    return () => {
      subscription.remove()
      // Reports the last position, and drops a credential request that is still under way.
      playback.pause()
    }
  }, [playback])
  usePauseOnLeaving(playback.pause)
  useImperativeHandle(ref, () => playback, [playback])

  function handleCompletion() {
    onCompletion()
    playback.handleCompletion()
  }

  // Later children lie on top: the tap area covers the video, and the controls cover the tap area.
  // Hidden controls come back whenever playing stops, because areControlsHidden counts only while
  // isPlay is true.
  return (
    <View style={styles.area}>
      <AliyunInlineVideoView
        ref={(video) => playback.setView(video)}
        style={styles.area}
        onPrepared={playback.handlePrepared}
        onCompletion={handleCompletion}
        onError={playback.handleError}
        onInterrupted={playback.pause}
      />
      <Pressable
        accessible={false}
        tabIndex={-1}
        style={StyleSheet.absoluteFill}
        onPress={() => setControlsHidden(!areControlsHidden)}
      />
      {!(isPlay && areControlsHidden) && (
        <LinearGradient colors={['rgba(0, 0, 0, 0)', Color._000_60]} style={styles.shade}>
          <VideoControls
            isPlaying={isPlay}
            position={position}
            duration={duration}
            style={styles.controls}
            onToggle={() => (isPlay ? playback.pause() : playback.resume())}
            onSeek={playback.seek}
          />
        </LinearGradient>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  shade: { position: 'absolute', bottom: 0, width: '100%', height: '100px' },
  controls: { bottom: '20px' },
})
