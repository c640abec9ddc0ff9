import { createListeners } from '@/platform/listeners'

/** A stay in the background counts as long from this many minutes on. */
export const BACKGROUND_MINUTES = 10

const backgroundTimeouts = createListeners<[limit: number]>()

/** The listener is called when the app returns after a long time in the background. */
export const addBackgroundTimeoutListener = backgroundTimeouts.add

export function emitBackgroundTimeout(minutes: number, limit = BACKGROUND_MINUTES) {
  if (minutes > limit) backgroundTimeouts.emit(limit)
}
