import type { LayerHandle } from '@/overlays/FixedComponent'
import { createListeners, removeAll } from '@/platform/listeners'
import { addVodListener, EVodSceneType } from '@/platform/player/bus'
import { addSessionEnded, addUserLeft } from '@/store/session'
import { AudioPlayer, type PlayRequest, type PlayStateNotice } from './AudioPlayer'
import { AudioPlayerLayer } from './AudioPlayerLayer'
import { tellSessionEnded } from './sessionEnd'

const listeners = createListeners<[notice: PlayStateNotice]>()

let current: { player: AudioPlayer; layer: LayerHandle; stopListening(): void } | undefined

/** A closed player is still there while its icon slides out. */
const openPlayer = () => (current?.player.getState().isClosed ? undefined : current?.player)

function createPlayer() {
  dispose()
  const player = new AudioPlayer(listeners.emit)
  current = {
    player,
    layer: AudioPlayerLayer.show({ player, onHidden: dispose }),
    stopListening: removeAll(
      addVodListener((scene) => scene !== EVodSceneType.audio && dispose()),
      addSessionEnded(tellSessionEnded),
      addUserLeft(dispose),
    ),
  }
  return player
}

function dispose() {
  if (!current) return
  const { player, layer, stopListening } = current
  current = undefined
  stopListening()
  // At once, not when the layer has gone: by then `AliyunPlayer` may be playing for another scene.
  player.close()
  AudioPlayerLayer.hide(layer)
}

/**
 * The player of audio lessons that floats above every screen, and closes when another scene starts or its user leaves.
 *
 *     AudioPlayerManager.play({ audioData: lesson, courseLessons: getCourseLessons(courseId) })
 *     useEffect(() => AudioPlayerManager.addPlayerStateListener(({ lessonId, isPlaying }) => …).remove, [])
 */
export const AudioPlayerManager = {
  play(request: PlayRequest) {
    if (request.audioData.lessonId) (openPlayer() ?? createPlayer()).play(request)
  },

  /** Pauses. */
  stop: () => openPlayer()?.stop(),

  getPlayStateInfo(): { lessonId?: number; isPlaying?: boolean } {
    const state = openPlayer()?.getState()
    return state ? { lessonId: state.audioData.lessonId, isPlaying: state.isPlaying } : {}
  },

  /** A listener outlives the player, and hears the next one too. */
  addPlayerStateListener: listeners.add,

  dispose,
}
