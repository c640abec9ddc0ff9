import { useEffect, useRef, useState } from 'react'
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
import { takesDrags, useKeys, useMouseWheel } from '@/platform/keysAndMouse'

// In device units.
const MIDDLE_ROW = 40
const SIDE_ROW = 30
const SIDE_ROWS = 3
const TAP_TRAVEL = 4

const SETTLE = 120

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

/** A wheel that turns by a drag, a tap on a row, the mouse wheel and the arrow keys. */
export function WheelPicker<Value>({ items, selectedValue, onValueChange, itemStyle, ...props }: Props<Value>) {
  const selected = Math.max(
    0,
    items.findLastIndex(({ value }) => value === selectedValue),
  )
  const { flex, height = 216, ...textStyle } = StyleSheet.flatten(itemStyle) ?? {}
  /** In rows. A drag moves it without a re-render. */
  const [position] = useState(() => new Animated.Value(selected))
  const [isDragging, setIsDragging] = useState(false)
  const view = useRef<ViewInstance>(null)
  const centre = useRef(0)
  const touch = useRef({ pageY: 0, locationY: 0, isTap: true })
  const wheelTravel = useRef(0)
  useScrollHold(isDragging)

  useEffect(() => {
    if (isDragging) return
    const settling = Animated.timing(position, {
      toValue: selected,
      duration: SETTLE,
      easing: Easings.easeOutCubic,
      useNativeDriver,
    })
    settling.start()
    return () => settling.stop()
  }, [position, selected, isDragging])

  const withinRows = (row: number) => clamp(row, 0, items.length - 1)
  const travelOf = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageY - touch.current.pageY

  function report(row: number) {
    const index = Math.round(withinRows(row))
    const item = items[index]
    if (item) onValueChange?.(item.value, index)
  }

  function grab({ nativeEvent: { pageY, locationY } }: GestureResponderEvent) {
    touch.current = { pageY, locationY, isTap: true }
    setIsDragging(true)
    // Keeps a scroll view around the wheel from taking the drag on Android.
    return true
  }

  function drag(event: GestureResponderEvent) {
    if (Math.abs(travelOf(event)) > TAP_TRAVEL) touch.current.isTap = false
    position.setValue(withinRows(selected - travelOf(event) / MIDDLE_ROW))
  }

  function release(event: GestureResponderEvent) {
    const { isTap, locationY } = touch.current
    report(selected + (isTap ? rowsAt(locationY - centre.current) : -travelOf(event) / MIDDLE_ROW))
    setIsDragging(false)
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
        onResponderTerminate={() => setIsDragging(false)}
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

/** Every row of the list, behind a window that shows a few. */
function Column({ window, items, position, textStyle }: ColumnProps) {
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
}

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
