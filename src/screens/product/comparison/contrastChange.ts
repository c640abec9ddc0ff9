// The comparison table tells the basket beneath it about the products that the user adds and removes.
import type { InsureListItem } from '@/api/answers/product'
import { createListeners } from '@/platform/listeners'

export const EContrastAction = { Add: 'Add', Delete: 'Delete' } as const

const changes = createListeners<[action: keyof typeof EContrastAction, product: InsureListItem]>()

export const addContrastChange = changes.add
export const emitContrastChange = changes.emit
