// How a picture follows one finger or two.
import type { GestureResponderEvent } from 'react-native'
import { clamp } from '@/components/clamp'

const MOST_ZOOM = 4

export interface Point {
  x: number
  y: number
}

export interface Size {
  width: number
  height: number
}

/** The picture's top left corner in the frame, and its scale. */
export type Pose = Point & { scale: number }

/** The point between the fingers, and how far they are apart. */
export type Grip = Point & { fingers: number; spread: number }

export function gripOf({ nativeEvent }: GestureResponderEvent): Grip {
  const [a = nativeEvent, b = a] = nativeEvent.touches
  return {
    x: (a.pageX + b.pageX) / 2,
    y: (a.pageY + b.pageY) / 2,
    fingers: nativeEvent.touches.length,
    spread: Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY),
  }
}

/** Moves and scales the picture so that the point under `from` ends up under `to`. */
export function moved(pose: Pose, from: Point, to: Point, zoom: number): Pose {
  const scale = clamp(pose.scale * zoom, 1, MOST_ZOOM)
  const growth = scale / pose.scale
  return { scale, x: to.x - (from.x - pose.x) * growth, y: to.y - (from.y - pose.y) * growth }
}

/** Centres a picture that is smaller than the frame, and keeps a larger one from leaving a gap at an edge. */
export const clampOffset = (start: number, length: number, frameLength: number) =>
  length < frameLength ? (frameLength - length) / 2 : clamp(start, frameLength - length, 0)
