// How the players talk without importing each other. The two floating audio players close whenever another scene
// speaks; the video players obey what is addressed to the video scene.
import { createListeners } from '@/platform/listeners'
import type { StoredLesson } from '@/slices/course'

/** `interest` is a paid answer, `audio` a course's audio lesson, `freeAudio` the sound of a daily page. */
export const EVodSceneType = { interest: 0, audio: 1, video: 2, freeAudio: 3 } as const
type VodScene = (typeof EVodSceneType)[keyof typeof EVodSceneType]

export const EVodState = { start: 0, pause: 1 } as const
type VodState = (typeof EVodState)[keyof typeof EVodState]

/** `play` and `pause` command the lesson video player; `onPlay` is that player's news. */
export const EVodEventType = { play: 'play', onPlay: 'onPlay', pause: 'pause', onPause: 'onPause' } as const
type VodEvent = keyof typeof EVodEventType

interface VodData {
  /** With `play`. */
  lessonData?: StoredLesson
  /** With `onPlay`. */
  lessonId?: number
  vodState?: VodState
}

export const EPlayerState = { loading: 0, started: 1, paused: 2, completed: 3 } as const
export type PlayerState = (typeof EPlayerState)[keyof typeof EPlayerState]

const listeners = createListeners<[scene: VodScene, message: VodState | VodEvent, data?: VodData]>()

/** States are numbers and events are texts, so a listener tells them apart by value. */
export const addVodListener = listeners.add

/** A player announces itself before it plays: `emitVodState(EVodSceneType.interest, EVodState.start)`. */
export const emitVodState = (scene: VodScene, state: VodState) => listeners.emit(scene, state)

export const emitVodEvent = (scene: VodScene, event: VodEvent, data?: VodData) => listeners.emit(scene, event, data)
