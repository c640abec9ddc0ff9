// The only file that knows which list component lies underneath. Screens use `BaseListComponent`.
import { useImperativeHandle, useMemo, useRef, useState, type ComponentType, type ReactElement, type Ref } from 'react'
import { Animated, FlatList, View, type FlatListProps, type ScrollViewProps } from 'react-native'
import { scrollDefaults } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { useDragEnd } from '@/platform/dragEnd'
import { useNextPage, type NextPage } from './useNextPage'

export type RenderItem<Row> = (info: { item: Row; index: number }) => ReactElement | null

export interface RowListProps<Row> extends Pick<
  ScrollViewProps,
  'style' | 'contentContainerStyle' | 'bounces' | 'testID'
> {
  dataList: readonly Row[] | undefined
  keyExtractor(row: Row, index: number): string
  renderItem: RenderItem<Row>
  /** Scrolls with the rows, and shows in all four states. */
  ListHeaderComponent?: ReactElement | null
  ItemSeparatorComponent?: ComponentType
  numColumns?: number
  /**
   * For section titles among the rows: such a row stays at the top until the next one pushes it away. In the browser,
   * `scrollToRow` finds it only with `getRowHeight`.
   */
  isStickyRow?(row: Row): boolean
  /**
   * Saves measuring the rows of a long list of one column. The height includes the separator, and the content must
   * have no top padding. Keep the function's reference.
   */
  getRowHeight?(row: Row, index: number): number
  /** How many rows the first frame renders; 10 by default. */
  initialNumToRender?: number
  /** A function, or the handler of `useScrollOffset`. */
  onScroll?: ScrollViewProps['onScroll']
  onDragEnd?(offset: number): void
}

export interface ScrollHandle {
  scrollToTop(): void
  scrollToOffset(offset: number, animated?: boolean): void
  /** Brings the row to that edge of the list. */
  scrollToRow(index: number, edge?: 'top' | 'bottom', animated?: boolean): void
}

interface Props<Row> extends RowListProps<Row>, Pick<ScrollViewProps, 'refreshControl'> {
  /** Shown while there are no rows. */
  placeholder: ReactElement | null
  footer: ReactElement | null
  nextPage: NextPage
  ref: Ref<ScrollHandle>
}

/** A virtualised list of rows. */
export function RowList<Row>({
  dataList = [],
  placeholder,
  footer,
  ListHeaderComponent,
  contentContainerStyle,
  isStickyRow,
  getRowHeight,
  onDragEnd,
  ref,
  ...props
}: Props<Row>) {
  const list = useRef<FlatList<Row>>(null)
  const [headerHeight, setHeaderHeight] = useState(0)
  const dragHandlers = useDragEnd('y', (_, offset) => onDragEnd?.(offset))

  const rowLayouts = useMemo(
    () => getRowHeight && layOutRows(dataList, getRowHeight, headerHeight),
    [dataList, getRowHeight, headerHeight],
  )

  const scrollToOffset = (offset: number, animated?: boolean) => list.current?.scrollToOffset({ offset, animated })

  useImperativeHandle(ref, () => ({
    scrollToOffset,
    scrollToTop: () => scrollToOffset(0),
    scrollToRow(index, edge = 'top', animated) {
      if (index < 0 || index >= dataList.length) return
      const line = Math.floor(index / (props.numColumns ?? 1))
      list.current?.scrollToIndex({ index: line, viewPosition: edge === 'top' ? 0 : 1, animated })
    },
  }))

  const header = (
    <View onLayout={getRowHeight && (({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height))}>
      {ListHeaderComponent}
    </View>
  )
  // The header has the index 0.
  const stickyIndices = isStickyRow && dataList.flatMap((row, index) => (isStickyRow(row) ? index + 1 : []))

  // An animated component inspects all its props on each render, so only a list that reports its offset is one.
  const List = props.onScroll ? (AnimatedPagingList as typeof PagingList) : PagingList

  return (
    <List
      {...scrollDefaults}
      {...props}
      {...dragHandlers}
      ref={list}
      data={dataList}
      ListHeaderComponent={header}
      ListEmptyComponent={placeholder ?? undefined}
      ListFooterComponent={footer ?? undefined}
      contentContainerStyle={[dataList.length === 0 && styles.withoutRows, contentContainerStyle]}
      stickyHeaderIndices={stickyIndices}
      getItemLayout={rowLayouts && ((_, index) => rowLayouts[index] ?? { index, offset: 0, length: 0 })}
      // Each batch renders the whole list again. Rows that need no measuring keep up with a fast scroll in fewer ones.
      updateCellsBatchingPeriod={rowLayouts ? 150 : 50}
      maxToRenderPerBatch={rowLayouts ? 6 : 10}
      windowSize={7}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      // The row has not been measured yet: go to where it probably is.
      onScrollToIndexFailed={({ index, averageItemLength }) => scrollToOffset(index * averageItemLength)}
    />
  )
}

function PagingList<Row>({ nextPage, ...props }: FlatListProps<Row> & { nextPage: NextPage; ref: Ref<FlatList<Row>> }) {
  const handlers = useNextPage(props, nextPage)
  return <FlatList {...props} {...handlers} />
}

const AnimatedPagingList = Animated.createAnimatedComponent(PagingList)

function layOutRows<Row>(rows: readonly Row[], getRowHeight: (row: Row, index: number) => number, start: number) {
  let offset = start
  return rows.map((row, index) => {
    const layout = { index, offset, length: getRowHeight(row, index) }
    offset += layout.length
    return layout
  })
}

const styles = StyleSheet.create({
  // Lets the loading and error states centre themselves. With rows, the content keeps its own height: a change of
  // that height is how a page too short to fill the list is noticed.
  withoutRows: { flexGrow: 1 },
})
