import { createListeners } from '@/platform/listeners'

// Far down the home feed, the home tab's item turns into a rocket that scrolls back to the top.
const changes = createListeners<[showRocket: boolean]>()

export const addRocketStateListener = changes.add
export const emitRocketStateChange = changes.emit
