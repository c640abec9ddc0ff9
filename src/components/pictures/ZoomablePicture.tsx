import { Image } from 'expo-image'
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { ActivityIndicator, Animated, View, type GestureResponderEvent, type ViewInstance } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { os } from '@/platform/device'
import { takesDrags, useMouseWheel } from '@/platform/keysAndMouse'
import { gripOf, moved, clampOffset, type Grip, type Point, type Pose, type Size } from './pinch'

const TAP_ZOOM = 2.5
const TAP_TRAVEL = 8
const SECOND_TAP_WINDOW = 250

interface Props {
  url: string
  /** Height by width, if that is known before the picture has loaded. */
  ratio?: number
  frame: Size
  /** The zoom is reset when the user swipes to another picture. */
  isShown: boolean
  onTap(): void
  /** What is left of a drag once the picture has reached its edge, along the drag's one axis. */
  onPull(pull: Point): void
  onRelease(pull: Point): void
}

const AT_TOP: Pose = { x: 0, y: 0, scale: 1 }
const NO_PULL = { x: 0, y: 0 }

/** A picture as wide as its frame, which fills the screen. It zooms by a pinch or a double tap, and can be dragged. */
export function ZoomablePicture({ url, frame, onTap, onPull, onRelease, ...props }: Props) {
  const [ratio, setRatio] = useState(props.ratio)
  const [status, setStatus] = useState<'loading' | 'shown' | 'failed'>('loading')
  const [values] = useState(() => ({ corner: new Animated.ValueXY(), scale: new Animated.Value(1) }))
  const view = useRef<ViewInstance>(null)
  const pose = useRef(AT_TOP)
  const gesture = useRef<{ grip: Grip; pose: Pose; kind: 'tap' | 'x' | 'y' | 'pinch'; pull: Point }>(null)
  const firstTap = useRef<ReturnType<typeof setTimeout>>(undefined)
  const size = { width: frame.width, height: ratio ? frame.width * ratio : frame.height }

  function applyPose({ x, y, scale }: Pose) {
    pose.current = {
      x: clampOffset(x, size.width * scale, frame.width),
      y: clampOffset(y, size.height * scale, frame.height),
      scale,
    }
    values.corner.setValue(pose.current)
    values.scale.setValue(scale)
  }
  const startOver = useEffectEvent(() => applyPose(AT_TOP))
  useLayoutEffect(() => startOver(), [size.height, frame.height, props.isShown])
  useEffect(() => () => clearTimeout(firstTap.current), [])
  useMouseWheel(view, (travel) => applyPose({ ...pose.current, y: pose.current.y - travel }))

  function grab(event: GestureResponderEvent, kind: 'tap' | 'pinch') {
    gesture.current = { grip: gripOf(event), pose: pose.current, kind, pull: NO_PULL }
  }

  function move(event: GestureResponderEvent) {
    const start = gesture.current
    const grip = gripOf(event)
    if (grip.fingers !== start?.grip.fingers) {
      onRelease(NO_PULL)
      return grab(event, 'pinch')
    }
    if (start.kind === 'tap') {
      const [across, down] = [Math.abs(grip.x - start.grip.x), Math.abs(grip.y - start.grip.y)]
      if (Math.max(across, down) < TAP_TRAVEL) return
      start.kind = across > down ? 'x' : 'y'
    }
    const wanted = moved(start.pose, start.grip, grip, grip.spread / start.grip.spread || 1)
    applyPose(wanted)
    if (start.kind === 'x') start.pull = { x: wanted.x - pose.current.x, y: 0 }
    if (start.kind === 'y' && wanted.scale === 1) start.pull = { x: 0, y: Math.max(0, wanted.y - pose.current.y) }
    onPull(start.pull)
  }

  function release() {
    if (!gesture.current) return
    const { kind, grip, pull } = gesture.current
    const isSecondTap = firstTap.current !== undefined
    clearTimeout(firstTap.current)
    firstTap.current = undefined

    if (kind !== 'tap') onRelease(pull)
    else if (isSecondTap) applyPose(moved(pose.current, grip, grip, pose.current.scale > 1 ? 0 : TAP_ZOOM))
    else firstTap.current = setTimeout(onTap, SECOND_TAP_WINDOW)
  }

  const transform = [...values.corner.getTranslateTransform(), { scale: values.scale }]
  return (
    <View
      ref={view}
      testID={url}
      style={[styles.frame, takesDrags, frame]}
      onStartShouldSetResponder={() => true}
      onResponderGrant={(event) => grab(event, 'tap')}
      onResponderMove={move}
      onResponderRelease={release}
      onResponderTerminate={() => onRelease(NO_PULL)}
    >
      {status === 'loading' && <ActivityIndicator size="large" color={Color._fff} />}
      {status === 'failed' && <Text style={styles.failure}>图片加载失败</Text>}
      <Animated.View style={[styles.picture, size, status !== 'shown' && styles.loading, { transform }]}>
        <Image
          source={url}
          // Loads the full resolution, for the zoom. Android crashes on a picture of more than 100 MB: with `fill`, its
          // downscaling shrinks only those. On iOS it would always shrink the picture to the view.
          contentFit="fill"
          allowDownscaling={os === 'android'}
          style={StyleSheet.absoluteFill}
          onLoad={({ source }) => {
            setStatus('shown')
            setRatio(source.height / source.width)
          }}
          onError={() => setStatus('failed')}
        />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { position: 'absolute', top: 0, left: 0, transformOrigin: 'top left', pointerEvents: 'none' },
  // Until its ratio is known, it would be stretched.
  loading: { opacity: 0 },
  failure: { fontSize: '28px', color: Color._fff_45 },
})
