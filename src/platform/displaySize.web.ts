import type * as Phone from './displaySize'

// A browser's zoom changes the size of the preview's phone as well.
export const getDisplayScale: typeof Phone.getDisplayScale = () => 1

export const useDisplayScale: typeof Phone.useDisplayScale = getDisplayScale
