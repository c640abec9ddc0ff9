// The system's own cropper will not do: an iPhone's knows only squares.
import { Image } from 'expo-image'
import { useRef, useState } from 'react'
import { StatusBar, View, type GestureResponderEvent, type ViewInstance } from 'react-native'
import { Color } from '@/components/Color'
import { BOTTOM_INSET, deviceHeight, deviceWidth } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useBackPress } from '@/overlays/backPress'
import { FixedComponent, whenClosed, type LayerProps } from '@/overlays/FixedComponent'
import type { PickedPicture } from '@/platform/imagePicker'
import type { ImageArea } from '@/platform/images'
import { takesDrags, useMouseWheel } from '@/platform/keysAndMouse'
import { Path, Svg } from '@/platform/svg'
import { gripOf, moved, clampOffset, type Grip, type Point, type Pose, type Size } from './pinch'

/** The size of the result, in pixels. `round` only makes the frame round: the result is still rectangular. */
export type Crop = Size & { round?: boolean }

interface Props extends LayerProps {
  picture: PickedPicture
  crop: Crop
  onChoose(area: ImageArea): void
}

const FRAME_WIDTH = px(690)
/**
 * In the wheel's travel units: -400 doubles the scale, 400 halves it.
 */
const WHEEL_TRAVEL_PER_DOUBLING = 400

/** Everything but the frame. It reaches past the edges of the screen, which clips it. */
function pathAround({ left, top }: { left: number; top: number }, { width, height }: Size, isRound?: boolean) {
  // The round hole is two half ellipses, drawn from the left edge to the right and back. The other
  // is a plain rectangle.
  const [rx, ry] = [width / 2, height / 2]
  const hole = isRound
    ? `M${left} ${top + ry}a${rx} ${ry} 0 0 0 ${width} 0a${rx} ${ry} 0 0 0 ${-width} 0z`
    : `M${left} ${top}h${width}v${height}h${-width}z`
  // The outer rectangle and the hole form one path. The even-odd fill rule leaves the inner shape
  // empty, so the path needs `fillRule="evenodd"` where it is drawn.
  return `M0 0H${2 * deviceWidth}V${2 * deviceHeight}H0z${hole}`
}

/**
 * The pose is the single source of truth: the offset of the picture's top left corner from the
 * frame's, and the scale. Fingers and the wheel both go through `applyPose`, and `choose` converts
 * the resulting pose to pixels of the original picture.
 */
function Cropper({ picture, crop, onChoose, removeComponent: close }: Props) {
  const frame = { width: FRAME_WIDTH, height: (FRAME_WIDTH * crop.height) / crop.width }
  const corner = { left: (deviceWidth - frame.width) / 2, top: (deviceHeight - frame.height) / 2 }
  // At scale 1 the picture just fills the frame.
  const fit = Math.max(frame.width / picture.width, frame.height / picture.height)
  // A 1000 by 500 picture in a 300 by 300 frame has a `fit` of 0.6, the larger of 0.3 and 0.6, so
  // it measures 600 by 300 and overhangs at the sides only.
  const size = { width: picture.width * fit, height: picture.height * fit }

  // Starts centred. In the example above, x is (300 - 600) / 2 = -150. Offsets are zero or
  // negative because the picture is at least as large as the frame.
  const [pose, setPose] = useState({ x: (frame.width - size.width) / 2, y: (frame.height - size.height) / 2, scale: 1 })
  const stage = useRef<ViewInstance>(null)
  // The fingers and the pose as they were when the gesture began. A ref is enough, since nothing
  // on screen is drawn from it.
  const gesture = useRef<{ grip: Grip; pose: Pose }>(null)

  // The limits depend on the scaled size, so zooming out also has to correct the offset. Set the
  // pose through here, or the frame could show an area outside the picture.
  const applyPose = ({ x, y, scale }: Pose) =>
    setPose({
      x: clampOffset(x, size.width * scale, frame.width),
      y: clampOffset(y, size.height * scale, frame.height),
      scale,
    })
  // Moves a point from the stage's coordinates to the frame's, in which the pose is measured.
  const inFrame = ({ x, y }: Point) => ({ x: x - corner.left, y: y - corner.top })

  function grab(event: GestureResponderEvent) {
    gesture.current = { grip: gripOf(event), pose }
  }

  // Each move is worked out from the start of the gesture, not from the previous move, so clamping
  // and rounding do not add up along the way.
  function move(event: GestureResponderEvent) {
    const start = gesture.current
    const grip = gripOf(event)
    // When a finger is added or lifted, the old grip no longer compares with the new one and the
    // picture would jump. The gesture starts afresh from the current pose instead, as it does when
    // there is no start yet.
    if (grip.fingers !== start?.grip.fingers) return grab(event)
    // Fingers that go from a spread of 50 to 150 triple the scale. Two spreads of 0 divide to NaN,
    // which `|| 1` turns into no zoom.
    applyPose(moved(start.pose, inFrame(start.grip), inFrame(grip), grip.spread / start.grip.spread || 1))
  }

  // The same point serves as start and end, so the wheel zooms about the middle of the frame
  // without moving the picture.
  useMouseWheel(stage, (travel) => {
    const middle = { x: frame.width / 2, y: frame.height / 2 }
    applyPose(moved(pose, middle, middle, 2 ** (-travel / WHEEL_TRAVEL_PER_DOUBLING)))
  })

  useBackPress(close)

  function choose() {
    // One picture pixel covers `fit * scale` units on screen. With a fit of 0.6 at scale 2, a 300
    // unit frame spans 250 pixels, and an offset of -150 becomes an origin of 125.
    const inPixels = (length: number) => Math.abs(length) / (fit * pose.scale)
    // The size is rounded first because the origins are limited by it. In a picture 1001 pixels
    // wide, a width and an origin of 500.5 would both round to 501 and end at 1002; the limit
    // brings the origin to 500.
    const [width, height] = [Math.round(inPixels(frame.width)), Math.round(inPixels(frame.height))]
    // Rounding must not carry the area past the picture's edge, which a phone refuses.
    const originX = Math.min(Math.round(inPixels(pose.x)), picture.width - width)
    const originY = Math.min(Math.round(inPixels(pose.y)), picture.height - height)
    // Must come before `close`, since `showCropper` reads the area as soon as the layer has
    // closed.
    onChoose({ originX, originY, width, height })
    close()
  }

  // The offsets are in unscaled units, so they come before the scale; after it they would be
  // multiplied by it. The top left origin in the style keeps that corner in place while the scale
  // changes.
  const transform = [{ translateX: pose.x }, { translateY: pose.y }, { scale: pose.scale }]
  // The picture, veil and frame ignore pointers, so touches reach the stage beneath them. The
  // buttons come after the stage and so lie on top of it.
  return (
    <View role="dialog" aria-modal aria-label="裁剪图片" style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <View
        ref={stage}
        style={[styles.stage, takesDrags]}
        onStartShouldSetResponder={() => true}
        onResponderGrant={grab}
        onResponderMove={move}
      >
        <View style={[styles.picture, corner, size, { transform }]}>
          <Image source={picture.uri} style={StyleSheet.absoluteFill} />
        </View>
        <View style={styles.veil}>
          <Svg width="100%" height="100%">
            <Path d={pathAround(corner, frame, crop.round)} fill={Color._000_60} fillRule="evenodd" />
          </Svg>
        </View>
        <View style={[styles.frame, corner, frame, crop.round && styles.round]} />
      </View>
      <View style={styles.buttons}>
        <Touchable style={styles.button} onPress={close}>
          <Text style={styles.label}>取消</Text>
        </Touchable>
        <Touchable style={styles.button} onPress={choose}>
          <Text style={[styles.label, styles.choose]}>选择</Text>
        </Touchable>
      </View>
    </View>
  )
}

const ImageCropper = FixedComponent(Cropper)

/** Lets the user move and zoom the picture under a frame. Returns what lies in it, or undefined without "选择". */
export async function showCropper(picture: PickedPicture, crop: Crop) {
  // Stays undefined when the cancel button or the back key closes the layer, as neither calls
  // `onChoose`.
  let chosen: ImageArea | undefined
  await whenClosed(ImageCropper.show({ picture, crop, onChoose: (area) => (chosen = area) }))
  return chosen
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: Color._000 },
  stage: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  picture: { position: 'absolute', transformOrigin: 'top left', pointerEvents: 'none' },
  veil: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  frame: {
    position: 'absolute',
    borderWidth: 1,
    borderColor: Color._fff,
    pointerEvents: 'none',
  },
  round: { borderRadius: FRAME_WIDTH / 2 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', paddingBottom: BOTTOM_INSET },
  button: { padding: '40px' },
  label: { fontSize: '34px', color: Color._fff },
  choose: { fontWeight: '600', color: Color.brand },
})
