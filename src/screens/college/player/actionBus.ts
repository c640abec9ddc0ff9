// How the catalog and the player's overlays command the video player and the play screen.
import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import type { Lesson } from '@/api/answers/course'
import { createListeners } from '@/platform/listeners'

export const PlayerAction = {
  /** Plays the event's lesson, or else the current one. */
  Play: 'Play',
  /** Plays the course from its first lesson. */
  PlayRestart: 'PlayRestart',
  PlayNext: 'PlayNext',
  PlayTryNext: 'PlayTryNext',
  Buy: 'Buy',
} as const

export interface PlayerEvent {
  action: keyof typeof PlayerAction
  lesson?: Lesson
  /** Goes on where the lesson was left, or with the next one if it is finished. */
  goOn?: boolean
}

const listeners = createListeners<[event: PlayerEvent]>()

export const emitAction = listeners.emit

/** Listens while the screen is focused: the play screen of another course may lie beneath it. */
export function useActionListener(listener: (event: PlayerEvent) => void) {
  const screen = useNavigation()
  const handle = useEffectEvent((event: PlayerEvent) => screen.isFocused() && listener(event))
  useEffect(() => listeners.add((event) => handle(event)).remove, [])
}
