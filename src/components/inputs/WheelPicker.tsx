import { memo, useEffect, useMemo, useRef, useState } from 'react'
import {
  Animated,
  View,
  type GestureResponderEvent,
  type StyleProp,
  type TextStyle,
  type ViewInstance,
  type ViewStyle,
} from 'react-native'
import { clamp } from '@/components/clamp'
import { Color } from '@/components/Color'
import { Easings } from '@/components/Easings'
import { useScrollHold } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { useNativeDriver } from '@/platform/animation'
import { os } from '@/platform/device'
import { takesDrags, useKeys, useMouseWheel } from '@/platform/keysAndMouse'

// In device units.
const MIDDLE_ROW = 40
const SIDE_ROW = 30
const SIDE_ROWS = 3
const TAP_TRAVEL = 4

const SETTLE = 120

// On an iPhone, the wheel spins on after a flick: a drag that is still fast when the finger leaves.
/** In device units a millisecond. */
const FLICK_SPEED = 0.2
const FLICK_PAUSE = 50
const SPIN = 900
/** `easeOutCubic` starts three times as fast as it is on average. With that, the wheel goes on at the finger's speed. */
const EASING_START = 3

export interface WheelItem<Value> {
  value: Value
  label: string
  color?: string
}

interface Props<Value> {
  items: readonly WheelItem<Value>[]
  /** The selected value. When no row has it, the first row is selected. */
  selectedValue: Value | undefined
  /** At the end of every drag, also on the same row. */
  onValueChange?(value: Value, index: number): void
  /** `flex` and `height` go to the wheel, the rest to the text of every row. */
  itemStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
  'aria-label'?: string
}

/** Converts a distance below the wheel's centre into a number of rows from the middle row. */
function rowsAt(y: number) {
  const rows = Math.ceil((Math.abs(y) - MIDDLE_ROW / 2) / SIDE_ROW)
  return rows > 0 && rows <= SIDE_ROWS ? Math.sign(y) * rows : 0
}

const rowsToSpin = (speed: number) => (-speed * SPIN) / EASING_START / MIDDLE_ROW

/** Shorter where the last row is near. */
const spinDuration = (rows: number, speed: number) =>
  clamp(Math.abs((rows * MIDDLE_ROW * EASING_START) / speed), SETTLE, SPIN)

/** A wheel that turns by a drag, a tap on a row, the mouse wheel and the arrow keys. */
export function WheelPicker<Value>({ items, selectedValue, onValueChange, itemStyle, ...props }: Props<Value>) {
  const selected = Math.max(
    0,
    items.findLastIndex(({ value }) => value === selectedValue),
  )
  const { flex, height, textStyle } = useMemo(() => {
    const { flex, height = 216, ...textStyle } = StyleSheet.flatten(itemStyle) ?? {}
    return { flex, height, textStyle }
  }, [itemStyle])
  /** In rows. A drag moves it without a re-render. */
  const [position] = useState(() => new Animated.Value(selected))
  /** A new object for each touch: one can be over before a render, and the wheel still has to settle. */
  const [hold, setHold] = useState({ isDragging: false })
  const view = useRef<ViewInstance>(null)
  const centre = useRef(0)
  const touch = useRef({ row: 0, pageY: 0, locationY: 0, isTap: true })
  const lastMove = useRef({ identifier: 0, pageY: 0, timestamp: 0, speed: 0 })
  /** While the wheel spins: where it stands, in rows, and the finger's speed. */
  const spin = useRef<{ row: number; speed: number }>(undefined)
  const wheelTravel = useRef(0)
  useScrollHold(hold.isDragging)

  useEffect(() => {
    if (hold.isDragging) return
    const spinning = spin.current
    // Only a listener is told how far a native animation has come.
    if (spinning) position.addListener(({ value }) => (spinning.row = value))
    const settling = Animated.timing(position, {
      toValue: selected,
      duration: spinning ? spinDuration(selected - spinning.row, spinning.speed) : SETTLE,
      easing: Easings.easeOutCubic,
      useNativeDriver,
    })
    settling.start(() => {
      position.removeAllListeners()
      spin.current = undefined
    })
    return () => settling.stop()
  }, [position, selected, hold])

  const withinRows = (row: number) => clamp(row, 0, items.length - 1)
  const travelOf = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageY - touch.current.pageY

  function report(row: number) {
    const index = Math.round(withinRows(row))
    const item = items[index]
    if (item) onValueChange?.(item.value, index)
  }

  function grab({ nativeEvent: { identifier, pageY, locationY, timestamp } }: GestureResponderEvent) {
    touch.current = { row: selected, pageY, locationY, isTap: true }
    lastMove.current = { identifier, pageY, timestamp, speed: 0 }
    if (spin.current) {
      // Whichever row is touched, the wheel stops on the nearest one.
      const row = Math.round(spin.current.row)
      touch.current = { row, pageY, locationY: centre.current, isTap: true }
      position.setValue(row)
    }
    setHold({ isDragging: true })
    // Keeps a scroll view around the wheel from taking the drag on Android.
    return true
  }

  function drag(event: GestureResponderEvent) {
    const { identifier, pageY, timestamp } = event.nativeEvent
    const last = lastMove.current
    // Another finger's moves come too.
    const speed = identifier === last.identifier ? (pageY - last.pageY) / (timestamp - last.timestamp) : 0
    lastMove.current = { identifier, pageY, timestamp, speed }
    if (Math.abs(travelOf(event)) > TAP_TRAVEL) touch.current.isTap = false
    position.setValue(withinRows(touch.current.row - travelOf(event) / MIDDLE_ROW))
  }

  /** The speed at which the finger has left, or 0 if the wheel does not spin on. */
  function flickSpeed({ nativeEvent }: GestureResponderEvent) {
    const { speed, timestamp } = lastMove.current
    const isFlick = Math.abs(speed) > FLICK_SPEED && nativeEvent.timestamp - timestamp < FLICK_PAUSE
    return os === 'ios' && isFlick ? speed : 0
  }

  function release(event: GestureResponderEvent) {
    const { row, isTap, locationY } = touch.current
    if (isTap) {
      report(row + rowsAt(locationY - centre.current))
    } else {
      const speed = flickSpeed(event)
      const end = withinRows(row - travelOf(event) / MIDDLE_ROW)
      if (speed !== 0) spin.current = { row: end, speed }
      report(end + rowsToSpin(speed))
    }
    setHold({ isDragging: false })
  }

  useKeys(view, {
    ArrowUp: () => report(selected - 1),
    ArrowDown: () => report(selected + 1),
    Home: () => report(0),
    End: () => report(items.length),
  })
  useMouseWheel(view, (travel) => {
    // A touch pad sends many small turns, a mouse one large turn for each notch.
    wheelTravel.current += travel
    if (Math.abs(wheelTravel.current) < MIDDLE_ROW) return
    report(selected + Math.sign(wheelTravel.current))
    wheelTravel.current = 0
  })

  const column = { items, position, textStyle }
  return (
    <View style={props.style}>
      <View
        ref={view}
        accessible
        tabIndex={0}
        role="spinbutton"
        aria-label={props['aria-label']}
        aria-valuetext={items[selected]?.label}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          report(selected + (nativeEvent.actionName === 'increment' ? 1 : -1))
        }
        style={[styles.wheel, takesDrags, { flex, height }]}
        onLayout={({ nativeEvent }) => (centre.current = nativeEvent.layout.height / 2)}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={grab}
        onResponderMove={drag}
        onResponderRelease={release}
        onResponderTerminate={() => setHold({ isDragging: false })}
      >
        <Column {...column} window="upper" />
        <Column {...column} window="middle" />
        <Column {...column} window="lower" />
      </View>
    </View>
  )
}

/** `shift`: how many rows below the window's top the selected row lies. */
const windows = {
  upper: { rows: SIDE_ROWS, rowHeight: SIDE_ROW, shift: SIDE_ROWS },
  middle: { rows: 1, rowHeight: MIDDLE_ROW, shift: 0 },
  lower: { rows: SIDE_ROWS, rowHeight: SIDE_ROW, shift: -1 },
}

interface ColumnProps {
  window: keyof typeof windows
  items: readonly WheelItem<unknown>[]
  position: Animated.Value
  textStyle: TextStyle
}

/** Every row of the list, behind a window that shows a few. Rendering hundreds of them would delay the wheel's spin. */
const Column = memo(function Column({ window, items, position, textStyle }: ColumnProps) {
  const { rows, rowHeight, shift } = windows[window]
  const translateY = position.interpolate({ inputRange: [shift, shift + 1], outputRange: [0, -rowHeight] })
  return (
    <View aria-hidden style={[styles.window, { height: rows * rowHeight }, window === 'middle' && styles.lines]}>
      <Animated.View style={{ height: items.length * rowHeight, transform: [{ translateY }] }}>
        {items.map(({ label, color }, index) => (
          <Text key={index} numberOfLines={1} style={[styles.row, styles[window], textStyle, color ? { color } : null]}>
            {label}
          </Text>
        ))}
      </Animated.View>
    </View>
  )
})

const side = { height: SIDE_ROW, lineHeight: SIDE_ROW, opacity: 0.5 }

const styles = StyleSheet.create({
  wheel: { justifyContent: 'center', overflow: 'hidden', cursor: 'pointer', outlineOffset: -2 },
  window: { overflow: 'hidden', pointerEvents: 'none' },
  lines: { borderTopWidth: StyleSheet.hairlineWidth, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: '#aaa' },
  row: { paddingHorizontal: '10px', color: Color.black, textAlign: 'center' },
  upper: { ...side, fontSize: 20 },
  middle: { height: MIDDLE_ROW, lineHeight: MIDDLE_ROW, fontSize: 28 },
  lower: { ...side, fontSize: 16 },
})
