// The browser's own refresh control never pulls. This one does, by touch and by mouse.
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ActivityIndicator, View, type ViewInstance } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import type * as Phone from './RefreshControl'

const DISC_SIZE = 36
/** How far the disc must be pulled to refresh. It moves half as far as the finger. */
const TRIGGER_DISTANCE = 56

export const RefreshControl: typeof Phone.RefreshControl = (props) => {
  const { refreshing = false, onRefresh, progressViewOffset = 0, children } = props
  const frame = useRef<ViewInstance>(null)
  const [pulled, setPulled] = useState(0)

  // The listeners are attached once, but an effect event sees the latest `refreshing` and
  // `onRefresh`. The disc goes back at once, and stays out only if the owner then sets
  // `refreshing`.
  const release = useEffectEvent((distance: number) => {
    setPulled(0)
    if (distance >= TRIGGER_DISTANCE && !refreshing) onRefresh()
  })

  // The scroller must be the first element in the frame, which is why `children` are rendered
  // before the disc. The returned function removes the listeners on unmount.
  useEffect(() => {
    const scroller = frame.current instanceof HTMLElement && frame.current.firstElementChild
    if (scroller instanceof HTMLElement) return watchPulls(scroller, setPulled, (distance) => release(distance))
  }, [])

  // While refreshing, the disc rests at the trigger distance. Pulled to 28 without an offset, it
  // has its top at 28 - 36 = -8, half its opacity and a turn of 140 degrees.
  const down = refreshing ? TRIGGER_DISTANCE : pulled
  return (
    <View ref={frame} style={styles.frame}>
      {children}
      {down > 0 && (
        <View
          style={[
            styles.disc,
            { top: progressViewOffset + down - DISC_SIZE, opacity: Math.min(down / TRIGGER_DISTANCE, 1) },
          ]}
        >
          <ActivityIndicator
            aria-label={refreshing ? '正在刷新' : '下拉刷新'}
            animating={refreshing}
            hidesWhenStopped={false}
            color={Color.brand}
            style={{ transform: [{ rotate: `${down * 5}deg` }] }}
          />
        </View>
      )}
    </View>
  )
}

type Report = (distance: number) => void

/** A pull is a drag that starts at the top of the scroller and sets off downwards. */
function watchPulls(scroller: HTMLElement, onPull: Report, onRelease: Report) {
  // One signal takes off all the listeners together. `capture` lets them run before handlers
  // further inside, and `passive` promises the browser that scrolling is not held up.
  const watch = new AbortController()
  const options = { signal: watch.signal, capture: true, passive: true }
  let start: { clientX: number; clientY: number } | undefined
  // Zero also means that no pull has been recognised yet, so a finger that returns to its start is
  // judged afresh.
  let distance = 0

  const pointOf = (event: MouseEvent | TouchEvent) => ('touches' in event ? event.touches[0] : event)

  // Some browsers report a negative `scrollTop` while the content bounces, hence `<=`. A drag that
  // begins further down leaves `start` empty, and `move` ignores it.
  function begin(event: MouseEvent | TouchEvent) {
    start = scroller.scrollTop <= 0 ? pointOf(event) : undefined
  }

  function move(event: MouseEvent | TouchEvent) {
    const point = pointOf(event)
    if (!start || !point) return
    // Under 10 pixels the direction is still open. A move of 20 down and 5 aside gives a distance
    // of 10, while 15 down and 20 aside, or any first move upwards, drops the drag. It takes 112
    // pixels to reach the trigger, and from 168 on the disc stays at 84.
    const down = point.clientY - start.clientY
    const aside = Math.abs(point.clientX - start.clientX)
    if (distance === 0 && Math.hypot(down, aside) < 10) return
    if (distance === 0 && down < aside) start = undefined
    else onPull((distance = Math.max(0, Math.min(down / 2, TRIGGER_DISTANCE * 1.5))))
  }

  // A cancelled touch reports 0, which puts the disc back without a refresh.
  function end({ type }: Event) {
    if (distance > 0) onRelease(type === 'touchcancel' ? 0 : distance)
    start = undefined
    distance = 0
  }

  // Otherwise a phone's browser would start its own pull to refresh, and reload the page.
  scroller.style.overscrollBehaviorY = 'none'
  for (const type of ['mousedown', 'touchstart'] as const) scroller.addEventListener(type, begin, options)
  // Moves and releases are heard on the window, so a drag that leaves the scroller is still
  // followed to its end.
  for (const type of ['mousemove', 'touchmove'] as const) window.addEventListener(type, move, options)
  for (const type of ['mouseup', 'touchend', 'touchcancel']) window.addEventListener(type, end, options)
  return () => watch.abort()
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  disc: {
    position: 'absolute',
    width: DISC_SIZE,
    height: DISC_SIZE,
    alignSelf: 'center',
    justifyContent: 'center',
    borderRadius: DISC_SIZE / 2,
    backgroundColor: Color.card,
    boxShadow: `0 1px 5px ${Color._000_20}`,
    pointerEvents: 'none',
  },
})
