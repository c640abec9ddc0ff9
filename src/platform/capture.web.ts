/*
 * Resolves a view or its ref, asks the phone for the picture, and paints the view itself if no
 * picture comes back.
 */
import type * as Phone from './capture'
import { askPhone } from './phone.web'
import { paintView } from './viewPainter.web'

export const captureView: typeof Phone.captureView = async (target, options = {}) => {
  const view = target && 'current' in target ? target.current : target
  if (!view) throw new Error('There is no view to capture')
  // Only null or undefined leads to `paintView`; a rejected request is passed on to the caller.
  return (await askPhone<string | undefined>('Capture.view', options)) ?? paintView(view, options)
}
