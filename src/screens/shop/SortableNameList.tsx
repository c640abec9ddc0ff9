/*
 * Shows a list of names and keeps the user's new order on top of the loaded one until fresh data
 * comes. Dragging and the button for the top both end in `move`, which changes the order on show
 * first and then waits for `onMove`. The kept order is tied to the `dataList` it was made from, so
 * no effect is needed to clear it.
 */
import { useState, type ReactElement } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { SortableList } from '@/components/lists/SortableList'
import { EmptyList } from '@/components/states/EmptyList'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { Move } from '@/slices/shop'
import { rowsOf } from '@/store/merge'

/**
 * `idOf` must differ from row to row, since the rows' keys are made from it.
 */
interface Props<Row> {
  /** In the server's order. Keep the reference: another one replaces the order on show. */
  dataList: readonly Row[] | undefined
  headerTitle: string
  idOf(row: Row): number
  nameOf(row: Row): string
  /** Gives whether the move was saved. */
  onMove(row: Row, move: Pick<Move, 'dragType' | 'dragValue'>): Promise<boolean>
}

/** Names that are sorted by dragging or by moving one to the top. A move shows at once, and is undone if it is refused. */
export function SortableNameList<Row>({ dataList, headerTitle, idOf, nameOf, onMove }: Props<Row>) {
  const [moved, setMoved] = useState<{ loaded: typeof dataList; rows: readonly Row[] }>()
  // The comparison is by reference: as soon as another `dataList` arrives, the kept order no
  // longer counts.
  const rows = moved && moved.loaded === dataList ? moved.rows : rowsOf(dataList)

  async function move(from: number, to: number) {
    const row = rows[from]
    if (!row) return
    // `to` is the place in the finished list, so the row is taken out before it is put in. Moving
    // A in A, B, C, D from 0 to 2 leaves B, C, D and gives B, C, A, D.
    const others = rows.filter((other) => other !== row)
    const order = { loaded: dataList, rows: [...others.slice(0, to), row, ...others.slice(to)] }
    setMoved(order)

    // The server gets a direction and a distance: 0 to 2 is `DOWN` by 2, and 2 to 0 is `UP` by 2.
    const isSaved = await onMove(row, { dragType: to > from ? 'DOWN' : 'UP', dragValue: Math.abs(to - from) })
    // A later move may have taken over meanwhile.
    if (!isSaved) setMoved((current) => (current === order ? moved : current))
  }

  // The first row has neither a divider nor a button for the top, as it is there already. The
  // handle comes from `SortableList`.
  function renderRow(row: Row, index: number, handle: ReactElement) {
    const name = nameOf(row)
    return (
      <View style={styles.row}>
        {index > 0 && <View style={styles.divider} />}
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {index > 0 && (
          <Touchable
            aria-label={`移置顶部：${name}`}
            hitSlop={slop(30)}
            style={styles.toTop}
            onPress={() => void move(index, 0)}
          >
            <Icon name="shop_toTop" />
          </Touchable>
        )}
        {handle}
      </View>
    )
  }

  if (rows.length === 0) return <EmptyList desc="暂无数据" />
  return (
    <>
      <View style={styles.header}>
        <Text style={[styles.caption, styles.title]}>{headerTitle}</Text>
        <Text style={styles.caption}>移置顶部</Text>
        <Text style={styles.caption}>拖动排序</Text>
      </View>
      <SortableList
        rows={rows}
        keyOf={(row) => String(idOf(row))}
        nameOf={nameOf}
        renderRow={renderRow}
        onMove={move}
      />
    </>
  )
}

const styles = StyleSheet.create({
  header: { height: '74px', flexDirection: 'row', alignItems: 'center', gap: '40px', paddingHorizontal: '30px' },
  caption: { fontSize: '22px', color: Color.lightTextColor },
  title: { flex: 1 },
  row: { height: '88px', flexDirection: 'row', alignItems: 'center', paddingLeft: '30px', backgroundColor: Color.card },
  divider: {
    position: 'absolute',
    top: 0,
    right: '30px',
    left: '30px',
    height: StyleSheet.hairlineWidth,
    backgroundColor: Color.divider,
  },
  name: { width: '431px', marginRight: 'auto', fontSize: '30px', color: Color.defaultTextColor },
  toTop: { marginRight: '36px' },
})
