import { VideoView, type VideoPlayer } from 'expo-video'
import { useEffect, useImperativeHandle, useState, type Ref } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import type { Subscription } from '@/platform/listeners'
import { getMediaAddress, type Credential } from './mediaHost'
import { Playback, type PlaybackEvents, type Source } from './Playback'
import { offersCommand, onSimulatedEvents, recordCommand } from './standIn'
import { openVideo } from './video'

const INLINE = 'RNAliyunPlayerView'
const SCREEN = 'RNAliyunPlayerScreenView'

/** Takes commands as soon as the view is mounted, also while the medium loads. Times are in seconds. */
export interface VideoHandle {
  /** Loads the medium, which then starts by itself, at the speed and quality set so far. */
  prepare(credential: Credential): void
  start(): void
  pause(): void
  seekToTime(position: number): void
  setSpeed(speed: number): void
  /** From 0, the lowest, to 3. */
  setPlayQuality(quality: number): void
  getCurrentPosition(): Promise<number>
  /** A view that goes away does this itself. */
  release(): void
}

type VideoEvents = Omit<PlaybackEvents, 'onRemotePause' | 'onRemoteResume'> & { onStop?(): void }

interface VideoProps extends VideoEvents {
  style?: StyleProp<ViewStyle>
  ref: Ref<VideoHandle>
}

/**
 * A black view that plays a video and draws no controls. The owner pauses it when the app goes to the background, and
 * shows it as paused on `onInterrupted`: another of the app's players has started, or the system has paused it.
 *
 *     const video = useRef<VideoHandle>(null)
 *     const credential = await getPlayAuth(EOrderType.courseSeries, lessonId)
 *     if (credential) video.current?.prepare(credential)
 *     <AliyunVideoScreen ref={video} style={size} onPrepared={…} onStart={…} onCompletion={…} onError={…} />
 */
export const AliyunVideoScreen = (props: VideoProps) => <Video {...props} name={SCREEN} eventPrefix="playScreen" />

/** The same view as a part of a page, for micro courses. */
export const AliyunInlineVideoView = (props: VideoProps) => <Video {...props} name={INLINE} eventPrefix="play" />

export const checkSetPlayQuality = () => offersCommand(`${SCREEN}.setPlayQuality`)

/** What the preview calls the view's commands and events. */
interface Names {
  name: string
  eventPrefix: string
}

function Video({ name, eventPrefix, style, ref, ...events }: VideoProps & Names) {
  const [player, setPlayer] = useState<VideoPlayer | null>(null)
  const [{ handle, setEvents }] = useState(() => createControl({ name, eventPrefix }, setPlayer))

  useEffect(() => setEvents(events))
  useEffect(() => handle.release, [handle])
  useImperativeHandle(ref, () => handle, [handle])

  return (
    <View style={[styles.box, style]}>
      {player && (
        <VideoView
          player={player}
          playsInline
          nativeControls={false}
          contentFit="contain"
          allowsVideoFrameAnalysis={false}
          // Android's default surface neither follows a screen's transition nor lies reliably beneath other views.
          surfaceType="textureView"
          style={styles.video}
        />
      )}
    </View>
  )
}

function createControl({ name, eventPrefix }: Names, show: (player: VideoPlayer | null) => void) {
  let events: VideoEvents = {}
  let credential: Credential | undefined
  let quality: number | undefined
  let simulation: Subscription | undefined

  const forward = {
    onPrepared: (event) => events.onPrepared?.(event),
    onStart: () => events.onStart?.(),
    onCompletion: () => events.onCompletion?.(),
    onError: (event) => events.onError?.(event),
    onInterrupted: () => events.onInterrupted?.(),
    onRemotePause: () => events.onInterrupted?.(),
  } satisfies PlaybackEvents
  const playback = new Playback(forward)

  const sourceOf = (granted: Credential): Source => ({
    getAddress: () => getMediaAddress(granted, quality),
    open: (address, mediumEvents) => openVideo(address, mediumEvents, show),
  })

  function command<Args extends unknown[], Result>(method: string, run: (...args: Args) => Result) {
    return (...args: Args) => {
      recordCommand(`${name}.${method}`, ...args)
      return run(...args)
    }
  }

  const handle: VideoHandle = {
    prepare: command('prepare', (granted) => {
      credential = granted
      simulation = onSimulatedEvents({
        [`${eventPrefix}Prepared`]: forward.onPrepared,
        [`${eventPrefix}Start`]: forward.onStart,
        [`${eventPrefix}Completion`]: forward.onCompletion,
        [`${eventPrefix}Error`]: forward.onError,
        [`${eventPrefix}Stop`]: () => events.onStop?.(),
      })
      playback.load(sourceOf(granted))
    }),
    start: command('start', () => playback.start()),
    pause: command('pause', () => playback.pause()),
    seekToTime: command('seekToTime', (position) => playback.seek(position)),
    setSpeed: command('setPlaySpeed', (speed) => playback.setSpeed(speed)),
    setPlayQuality: command('setPlayQuality', (level) => {
      quality = level
      if (credential) playback.replaceSource(sourceOf(credential))
    }),
    getCurrentPosition: command('getCurrentPosition', async () => playback.getPosition()),
    release: command('releasePlayer', () => {
      simulation?.remove()
      playback.stop()
    }),
  }

  return { handle, setEvents: (latest: VideoEvents) => void (events = latest) }
}

const styles = StyleSheet.create({
  box: { backgroundColor: '#000', pointerEvents: 'none' },
  video: { width: '100%', height: '100%' },
})
