import type * as Phone from './GestureRoot'

/** The gesture library stays out of the browser's first download. */
export const GestureRoot: typeof Phone.GestureRoot = ({ children }) => children
