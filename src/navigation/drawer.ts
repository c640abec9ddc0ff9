import { createListeners } from '@/platform/listeners'

export const EDrawerType = { opened: 'Navigation/DRAWER_OPENED' } as const

const openings = createListeners<[change: { action?: string }]>()

/** The listener is called each time the personal centre opens. */
export const addDrawerChangeSuccess = openings.add
export const emitDrawerChange = (action?: string) => openings.emit({ action })
