// What the preview adds to the players: see the twin. On a phone there is nothing to record or to simulate.
import type { Subscription } from '@/platform/listeners'

export type EventHandlers = Record<string, (payload: never) => void>

export const recordCommand = (_name: string, ..._args: unknown[]) => {}

export const offersCommand = (_name: string) => true

export const onSimulatedEvents = (_handlers: EventHandlers): Subscription => ({ remove() {} })
