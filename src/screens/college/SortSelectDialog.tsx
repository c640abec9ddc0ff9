/*
 * Drops a panel of sort orders over a shaded backdrop, as a radio group with the current order
 * ticked. `FixedComponent` turns it into an overlay that the caller shows with its props and that
 * gets `removeComponent` to take itself away. A choice is reported to the caller while the panel
 * slides shut.
 */
import { Fragment, useState } from 'react'
import { Animated, Pressable, View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { LineHeng } from '@/components/Line'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useSlide } from '@/components/useSlide'
import { useBackPress } from '@/overlays/backPress'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import type { SortType } from '@/slices/college'

export interface SortWay {
  readonly sortDesc: string
  readonly sortType: SortType
}

interface Props extends LayerProps {
  list: readonly SortWay[]
  /**
   * An index outside the list, such as -1, ticks no row.
   */
  selectedWayIndex: number
  /** Where the panel begins, in device units from the top of the screen. */
  toTop: number
  onSortItemClick(way: SortWay, index: number): void
}

function SortSelect({ list, selectedWayIndex, toTop, onSortItemClick, removeComponent }: Props) {
  const [isOpen, setIsOpen] = useState(true)
  // Closing goes through `isOpen` so that the 50 ms slide back can play before the layer is
  // removed.
  const { progress } = useSlide(isOpen, removeComponent, { showMs: 100, hideMs: 50 })
  useBackPress(() => setIsOpen(false))

  // Picking the order that is already ticked is reported like any other; no comparison is made
  // here.
  function choose(way: SortWay, index: number) {
    setIsOpen(false)
    onSortItemClick(way, index)
  }

  // The panel comes down by 10 units while it fades in: at half progress it sits 5 above its place
  // at half opacity.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-10, 0] })
  // The pressable fills the screen, but its shade begins at `toTop`. The header thus stays bright,
  // yet a press there closes the dialog too, at once and without the slide. The panel comes after
  // the backdrop and so lies on top of it.
  return (
    <>
      <Pressable testID="overlay" accessible={false} tabIndex={-1} style={styles.backdrop} onPress={removeComponent}>
        <View style={[styles.shade, { marginTop: toTop }]} />
      </Pressable>
      <Animated.View
        role="radiogroup"
        aria-label="排序"
        style={[styles.panel, { marginTop: toTop, opacity: progress, transform: [{ translateY }] }]}
      >
        {list.map((way, index) => (
          <Fragment key={way.sortType}>
            {index > 0 && <LineHeng />}
            <Touchable
              role="radio"
              aria-checked={index === selectedWayIndex}
              style={styles.row}
              onPress={() => choose(way, index)}
            >
              <Text style={styles.text}>{way.sortDesc}</Text>
              {index === selectedWayIndex && <Icon name="tick" size={styles.tick} />}
            </Touchable>
          </Fragment>
        ))}
      </Animated.View>
    </>
  )
}

/** Drops down from the header. */
export const SortSelectDialog = FixedComponent(SortSelect)

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  shade: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  panel: { paddingHorizontal: '30px', backgroundColor: Color.card },
  row: { height: '140px', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  text: { fontSize: '30px', color: Color.defaultTextColor },
  tick: { width: '30px', height: '20px' },
})
