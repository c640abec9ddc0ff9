import type * as Phone from './screenReader'

/** In the browser the focus trap keeps the reader inside the modal view. */
export const covered: typeof Phone.covered = {}
