/*
 * Lets the user turn a wheel and confirm the choice. Turning just moves an index kept here, and
 * the owner hears of it when "完成" is pressed, with the entry at that index. The index is the one
 * piece of state: the wheel's `selectedValue` is derived from it at each render.
 */
import { useState } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { WheelPicker } from './WheelPicker'

export interface PickerEntry {
  /** Unique within the list. */
  selectId: number | string
  /**
   * The text of the entry's row on the wheel.
   */
  selectName: string
}

interface Props<Entry> {
  /**
   * A missing list counts as an empty one.
   */
  items?: readonly Entry[]
  containerStyle?: StyleProp<ViewStyle>
  /**
   * Gets the owner's own object, with whatever fields it has beyond the two that the wheel is
   * given.
   */
  onComplete?(entry: Entry, index: number): void
}

/** A wheel that starts on the first entry, under a bar with "完成". */
export function PickerPanel<Entry extends PickerEntry>({ items = [], containerStyle, onComplete }: Props<Entry>) {
  const [index, setIndex] = useState(0)
  // Undefined for an empty list or an index past its end, and then a press on "完成" reports
  // nothing.
  const entry = items[index]
  return (
    <View style={[styles.panel, containerStyle]}>
      <Touchable style={styles.finish} onPress={() => entry && onComplete?.(entry, index)}>
        <Text style={styles.finishText}>完成</Text>
      </Touchable>
      <WheelPicker
        items={items.map(({ selectId, selectName }) => ({ value: selectId, label: selectName }))}
        selectedValue={entry?.selectId}
        style={styles.wheel}
        itemStyle={styles.rows}
        onValueChange={(_, turnedTo) => setIndex(turnedTo)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { position: 'absolute', right: 0, bottom: 0, left: 0, backgroundColor: '#F9F9F9' },
  finish: { height: '88px', alignSelf: 'flex-end', justifyContent: 'center', paddingHorizontal: '32px' },
  finishText: { fontSize: '34px', fontWeight: '700', color: Color.defaultTextColor },
  wheel: { paddingBottom: BOTTOM_INSET, backgroundColor: Color.card },
  rows: { height: '500px' },
})
