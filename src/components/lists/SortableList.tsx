// The only file that imports the drag libraries. They are large: keep this list out of what start-up imports.
import { useRef, useState, type ReactElement } from 'react'
import { View, type ViewInstance } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import Animated, { configureReanimatedLogger, ReanimatedLogLevel, useAnimatedRef } from 'react-native-reanimated'
import Sortable from 'react-native-sortables'
import Icon from '@/components/icons/Icon'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { scrollDefaults } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { impactHeavy } from '@/platform/haptics'
import { useKeys } from '@/platform/keysAndMouse'

// `react-native-sortables` lists dependencies for the browser, about which Reanimated warns on a phone.
configureReanimatedLogger({ level: ReanimatedLogLevel.error })

interface Props<Row> {
  rows: readonly Row[]
  keyOf(row: Row): string
  /** What a screen reader calls the row. */
  nameOf(row: Row): string
  /** The row places `handle`, by which it is dragged. */
  renderRow(row: Row, index: number, handle: ReactElement): ReactElement
  /** The owner answers with `rows` in the new order. Not called for a row that is dropped where it was. */
  onMove(from: number, to: number): void
}

/** A short list whose rows are reordered by dragging their handles, by a screen reader's actions or by arrow keys. */
export function SortableList<Row>({ rows, keyOf, nameOf, renderRow, onMove }: Props<Row>) {
  const scroller = useAnimatedRef<Animated.ScrollView>()
  const [draggedKey, setDraggedKey] = useState<string>()

  function move(from: number, to: number) {
    if (to !== from && to >= 0 && to < rows.length) onMove(from, to)
  }

  function renderItem({ item, index }: { item: Row; index: number }) {
    const handle = (
      <Handle name={nameOf(item)} index={index} count={rows.length} onMoveBy={(step) => move(index, index + step)} />
    )
    return <View style={keyOf(item) === draggedKey && styles.dragged}>{renderRow(item, index, handle)}</View>
  }

  return (
    <GestureHandlerRootView>
      <Animated.ScrollView
        {...scrollDefaults}
        ref={scroller}
        scrollEnabled={draggedKey === undefined}
        contentContainerStyle={styles.content}
      >
        <Sortable.Grid
          customHandle
          data={[...rows]}
          keyExtractor={keyOf}
          renderItem={renderItem}
          sortEnabled={rows.length > 1}
          scrollableRef={scroller}
          overDrag="vertical"
          dragActivationDelay={0}
          // A touch on a handle is a drag, however far a quick finger has moved by the next frame.
          dragActivationFailOffset={Infinity}
          enableActiveItemSnap={false}
          activeItemScale={1}
          activeItemShadowOpacity={0}
          inactiveItemOpacity={1}
          onDragStart={({ key }) => {
            impactHeavy()
            setDraggedKey(key)
          }}
          onDragEnd={({ fromIndex, toIndex }) => {
            impactHeavy()
            setDraggedKey(undefined)
            move(fromIndex, toIndex)
          }}
        />
      </Animated.ScrollView>
    </GestureHandlerRootView>
  )
}

interface HandleProps {
  name: string
  index: number
  count: number
  onMoveBy(step: number): void
}

function Handle({ name, index, count, onMoveBy }: HandleProps) {
  const view = useRef<ViewInstance>(null)
  useKeys(view, { ArrowUp: () => onMoveBy(-1), ArrowDown: () => onMoveBy(1) })

  return (
    <Sortable.Handle>
      <View
        ref={view}
        accessible
        tabIndex={0}
        role="slider"
        aria-label={`拖动排序：${name}`}
        aria-valuetext={`第${index + 1}项，共${count}项`}
        accessibilityActions={[
          { name: 'increment', label: '上移' },
          { name: 'decrement', label: '下移' },
        ]}
        onAccessibilityAction={({ nativeEvent }) => onMoveBy(nativeEvent.actionName === 'increment' ? -1 : 1)}
        style={styles.handle}
      >
        <Icon name="shop_dragSort" />
      </View>
    </Sortable.Handle>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: BOTTOM_INSET },
  dragged: { boxShadow: [{ offsetX: 0, offsetY: '6px', blurRadius: '12px', color: 'rgba(0, 0, 0, 0.5)' }] },
  handle: { width: '148px', height: '88px', alignItems: 'center', justifyContent: 'center' },
})
