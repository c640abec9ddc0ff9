import type { RefObject } from 'react'
import type { ViewInstance } from 'react-native'
import { captureRef } from 'react-native-view-shot'

/** A view or its ref. It needs `collapsable={false}`: Android builds no view for a box that only holds others. */
export type CaptureTarget = ViewInstance | RefObject<ViewInstance | null> | null | undefined

export interface CaptureOptions {
  /** The picture's size, where that is not the view's own. */
  width?: number
  height?: number
  format?: 'png' | 'jpg'
  /** From 0 to 1. */
  quality?: number
  result?: 'tmpfile' | 'data-uri' | 'base64'
}

/** A picture of the view, by default a temporary PNG file. */
export async function captureView(target: CaptureTarget, options: CaptureOptions = {}) {
  const view = target && 'current' in target ? target.current : target
  if (!view) throw new Error('There is no view to capture')
  // iOS's usual way leaves a view blank that lies beyond the screen's edge, or is much higher than the screen.
  return captureRef(view, { ...options, useRenderInContext: true })
}
