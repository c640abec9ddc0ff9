/*
 * Lays the pictures side by side in one wide row and moves that row with a single animated
 * position. ZoomablePicture reports drags: onPull shifts the row along with the finger, and
 * onRelease hands the last pull to letGo, which closes the viewer or passes a step to slideBy. The
 * arrow keys call slideBy too. Pulls are measured from `shown`, which also limits the mounted
 * pages to the current one and its direct neighbours.
 */
import { useEffect, useRef, useState } from 'react'
import { Animated, StatusBar, View, type ViewInstance } from 'react-native'
import { clamp } from '@/components/clamp'
import { Color } from '@/components/Color'
import { Easings } from '@/components/Easings'
import { addPadForiPhoneX } from '@/components/notchPadding'
import { deviceHeight, deviceWidth } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { useBackPress } from '@/overlays/backPress'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { useNativeDriver } from '@/platform/animation'
import { dismissKeyboard } from '@/platform/keyboard'
import { useKeys } from '@/platform/keysAndMouse'
import type { Point } from './pinch'
import { ZoomablePicture } from './ZoomablePicture'

const SLIDE_MS = 200
/**
 * This limit and the next are compared with the pull left over once a picture is at its edge, not
 * with the finger's whole travel, so panning a zoomed picture uses up neither.
 */
const PAGE_SWIPE_DISTANCE = 60
const PULL_TO_CLOSE = 100

interface Props {
  imageUrls: readonly string[]
  /** The picture that is shown first. */
  index?: number
}

/** An address may carry the picture's size: `…/Width1080.Height720.jpg`. */
function ratioOf(url: string) {
  // The whole match comes first, turns into NaN and is skipped. Width1080.Height720 gives 720 /
  // 1080, about 0.67; without a match both sizes are 0 and the ratio stays unknown.
  const [, width = 0, height = 0] = url.match(/width(\d+).height(\d+)/i)?.map(Number) ?? []
  return width > 0 && height > 0 ? height / width : undefined
}

function Viewer({ imageUrls, index = 0, removeComponent }: Props & LayerProps) {
  // An index outside the list falls back to the first picture.
  const [shown, setShown] = useState(imageUrls[index] === undefined ? 0 : index)
  const [frame, setFrame] = useState({ width: deviceWidth, height: deviceHeight })
  /** The horizontal offset is in pictures, the vertical one in device units. */
  const [position] = useState(() => new Animated.ValueXY({ x: shown, y: 0 }))
  const view = useRef<ViewInstance>(null)

  function slideBy(step: number) {
    // At either end the clamp keeps the same page, so the animation only brings a dragged row
    // back. A step of 0 does the same after a drag that was too short.
    const x = clamp(shown + step, 0, imageUrls.length - 1)
    setShown(x)
    Animated.timing(position, {
      toValue: { x, y: 0 },
      duration: SLIDE_MS,
      easing: Easings.easeOutCubic,
      useNativeDriver,
    }).start()
  }

  // A pull of 80 to the left arrives as x = -80 and gives step 1, the next picture; an x of 40
  // gives step 0.
  function letGo({ x, y }: Point) {
    if (y > PULL_TO_CLOSE) removeComponent()
    else slideBy(Math.abs(x) > PAGE_SWIPE_DISTANCE ? -Math.sign(x) : 0)
  }

  useEffect(() => {
    dismissKeyboard()
    view.current?.focus()
  }, [])
  useBackPress(removeComponent)
  useKeys(view, { ArrowLeft: () => slideBy(-1), ArrowRight: () => slideBy(1), Enter: removeComponent })

  // Positions past 1 continue the same line: in a frame 400 wide, position 2 puts the row at -800.
  const translateX = position.x.interpolate({ inputRange: [0, 1], outputRange: [0, -frame.width] })
  return (
    <View
      ref={view}
      role="dialog"
      aria-label={`图片 ${shown + 1}/${imageUrls.length}`}
      tabIndex={0}
      renderToHardwareTextureAndroid
      style={styles.viewer}
      onLayout={({ nativeEvent: { layout } }) => setFrame({ width: layout.width, height: layout.height })}
    >
      <StatusBar barStyle="light-content" />
      <Animated.View
        style={{
          flex: 1,
          width: frame.width * imageUrls.length,
          transform: [{ translateX }, { translateY: position.y }],
        }}
      >
        {imageUrls.map(
          (url, page) =>
            Math.abs(page - shown) <= 1 && (
              <View key={page} style={[styles.page, { left: page * frame.width }]}>
                <ZoomablePicture
                  url={url}
                  ratio={ratioOf(url)}
                  frame={frame}
                  isShown={page === shown}
                  onTap={removeComponent}
                  onPull={({ x, y }) => position.setValue({ x: shown - x / frame.width, y })}
                  onRelease={letGo}
                />
              </View>
            ),
        )}
      </Animated.View>
      <View style={styles.dots}>
        {imageUrls.map((_, page) => (
          <View key={page} style={[styles.dot, page === shown && styles.shownDot]} />
        ))}
      </View>
    </View>
  )
}

/**
 * Viewer needs at least one picture, or slideBy would clamp to an upper bound of -1; `show` below
 * keeps empty lists out.
 */
const layer = FixedComponent(Viewer)

/** Pictures on the whole screen, one at a time. A tap, a swipe down or the back key closes it. */
export const ImageViewer = {
  /** Opens nothing without pictures. */
  show: ({ imageUrls, index }: Partial<Props>) => (imageUrls?.length ? layer.show({ imageUrls, index }) : undefined),
  hide: layer.hide,
}

/**
 * Pages are placed absolutely because distant ones are not mounted: in normal flow the mounted
 * ones would move up into their places.
 */
const styles = StyleSheet.create({
  viewer: { flex: 1, backgroundColor: Color.black, overflow: 'hidden', outlineStyle: 'solid', outlineWidth: 0 },
  page: { position: 'absolute', top: 0 },
  dots: {
    position: 'absolute',
    right: '30px',
    bottom: addPadForiPhoneX('30px'),
    left: '30px',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: '16px',
    pointerEvents: 'none',
  },
  dot: { width: '14px', height: '14px', borderRadius: '7px', backgroundColor: '#CCCCCC', opacity: 0.3 },
  shownDot: { opacity: 1 },
})
