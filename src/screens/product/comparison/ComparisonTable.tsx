/*
 * Draws a comparison as two halves inside one vertical scroll: titles with the locked column, and
 * a horizontal scroll with the remaining columns. A row is therefore rendered twice under the same
 * key, and useRowHeights collects the height from both halves and returns the minimum that keeps
 * them level. The comparison supplies products, lock and groups, while the editing prop says what
 * is hidden or marked and receives the taps. The table keeps no selection of its own.
 */
import { Fragment, type ReactNode } from 'react'
import { View } from 'react-native'
import type { InsureBasic } from '@/api/answers/product'
import { Color } from '@/components/Color'
import { deviceWidth } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { CustomFade, Placeholder } from '@/components/states/Placeholder'
import { StyleSheet } from '@/components/StyleSheet'
import { AddHead, EditModeHead, ProductHead } from './columnHeads'
import { MIN_PRODUCTS } from './limits'
import {
  cellKey,
  GroupBand,
  GroupGap,
  PRODUCT_COLUMN_WIDTH,
  ProductCell,
  TITLE_COLUMN_WIDTH,
  TitleCell,
} from './tableCells'
import { withoutRows, type TableRow } from './tableRows'
import type { Comparison } from './useComparison'
import { useRowHeights } from './useRowHeights'

/**
 * Owned by the caller. hiddenRows holds row keys, and markedCells holds keys made by cellKey, so a
 * mark belongs to one product in one row.
 */
interface Editing {
  isOn: boolean
  hiddenRows: readonly string[]
  markedCells: readonly string[]
  onSwitch(isOn: boolean): void
  toggleRow(rowKey: string): void
  toggleCell(cellKey: string): void
}

/** The row titles and the locked product stay at the left; the other products scroll sideways. */
export function ComparisonTable({ comparison, editing }: { comparison: Comparison; editing: Editing }) {
  const { products, lockedId, canAdd } = comparison
  const { heights, report } = useRowHeights()
  // In edit mode nothing is filtered out, so that a hidden row stays in view, greyed, and can be
  // switched back on. Outside it, the hidden rows are dropped from both halves alike.
  const groups = withoutRows(comparison.groups, editing.isOn ? [] : editing.hiddenRows)
  // Empty without a lock; the left half is then only as wide as the titles.
  const locked = products.filter(({ insureId }) => insureId === lockedId)
  const scrolling = products.filter(({ insureId }) => insureId !== lockedId)

  const isHidden = (row: TableRow) => editing.hiddenRows.includes(row.key)

  // At the minimum number of products onRemove is undefined, so the comparison cannot shrink below
  // it from here.
  const renderHead = (product: InsureBasic) => (
    <ProductHead
      key={product.insureId}
      name={product.insureName}
      isLocked={product.insureId === lockedId}
      onLock={() => comparison.toggleLock(product.insureId)}
      onRemove={products.length > MIN_PRODUCTS ? () => comparison.remove(product) : undefined}
    />
  )

  // The cells of a row follow the order of products, not that of the two halves, so the index must
  // come from products. With A, B, C and B locked, C is second among the scrolling columns but its
  // text is cells[2]. Later styles win: hidden covers marked, and marked covers the locked tint. A
  // hidden row's cells take no taps.
  function renderCell(row: TableRow, product: InsureBasic) {
    const key = cellKey(product, row)
    return (
      <ProductCell
        key={key}
        text={row.cells[products.indexOf(product)]}
        style={[
          product.insureId === lockedId && styles.locked,
          editing.markedCells.includes(key) && styles.marked,
          isHidden(row) && styles.hidden,
        ]}
        onPress={editing.isOn && !isHidden(row) ? () => editing.toggleCell(key) : undefined}
      />
    )
  }

  // Called by both halves with the same row key. Until heights exist minHeight is undefined, and
  // each half lays the row out at its natural height, which it reports. It is a minimum rather
  // than a fixed height, so longer text can still grow the row and be reported anew.
  const renderRow = ({ key }: TableRow, cells: ReactNode) => (
    <View
      key={key}
      style={[styles.row, { minHeight: heights?.[key] }]}
      onLayout={({ nativeEvent }) => report(key, nativeEvent.layout.height)}
    >
      {cells}
    </View>
  )

  // The title can be tapped only in edit mode, also on a hidden row, as that is the way to show it
  // again.
  const renderFixedCells = (row: TableRow) => (
    <>
      <TitleCell
        title={row.title}
        isHidden={isHidden(row)}
        onToggle={editing.isOn ? () => editing.toggleRow(row.key) : undefined}
      />
      {locked.map((product) => renderCell(row, product))}
    </>
  )

  // While a product can be added, the head row ends in an extra column. The empty cell here fills
  // that column, so that the rows are as wide as the heads.
  const renderScrollingCells = (row: TableRow) => (
    <>
      {scrolling.map((product) => renderCell(row, product))}
      {canAdd && <ProductCell style={isHidden(row) && styles.hidden} />}
    </>
  )

  // Both halves must map the same groups in the same order, with GroupGap on the right keeping the
  // place of the band that reaches over from the left. The band ignores touches, so it does not
  // block what lies beneath it.
  return (
    <View style={styles.table}>
      <ScrollView contentContainerStyle={styles.halves}>
        <View style={[styles.fixedHalf, { width: TITLE_COLUMN_WIDTH + locked.length * PRODUCT_COLUMN_WIDTH }]}>
          <View style={styles.row}>
            <EditModeHead isOn={editing.isOn} onSwitch={editing.onSwitch} />
            {locked.map(renderHead)}
          </View>
          {groups.map((group) => (
            <Fragment key={group.module}>
              <GroupBand group={group} style={styles.band} />
              {group.rows.map((row) => renderRow(row, renderFixedCells(row)))}
            </Fragment>
          ))}
        </View>
        {/* The key returns the columns to their start when the lock changes, so that no figure is left half hidden. */}
        <ScrollView key={lockedId} horizontal directionalLockEnabled bounces={false}>
          <View>
            <View style={styles.row}>
              {scrolling.map(renderHead)}
              {canAdd && <AddHead onPress={comparison.openChooser} />}
            </View>
            {groups.map((group) => (
              <Fragment key={group.module}>
                <GroupGap group={group} />
                {group.rows.map((row) => renderRow(row, renderScrollingCells(row)))}
              </Fragment>
            ))}
          </View>
        </ScrollView>
      </ScrollView>
      {!heights && <Skeleton isWide={products.length > MIN_PRODUCTS} />}
    </View>
  )
}

/** Covers the table until its rows have their heights. */
function Skeleton({ isWide }: { isWide: boolean }) {
  return (
    <View style={styles.skeleton}>
      <CustomFade duration={1100} style={styles.pulse}>
        {Array.from({ length: 10 }, (_, row) => (
          <View key={row} style={styles.skeletonRow}>
            <Placeholder style={styles.square} />
            <View style={[styles.bars, isWide && styles.wideBars]}>
              <Placeholder style={styles.bar} />
              <Placeholder style={styles.bar} />
              <Placeholder style={styles.bar} />
            </View>
          </View>
        ))}
      </CustomFade>
    </View>
  )
}

const styles = StyleSheet.create({
  table: { flex: 1 },
  halves: { flexDirection: 'row', paddingBottom: '40px' },
  // Above the other half, because its bands reach across that.
  fixedHalf: { zIndex: 1 },
  band: { width: deviceWidth, pointerEvents: 'none' },
  row: { flexDirection: 'row' },
  locked: { backgroundColor: '#F9F9F9' },
  marked: { backgroundColor: Color._fff7d9 },
  hidden: { backgroundColor: Color._f6f6f6 },

  skeleton: {
    ...StyleSheet.absoluteFill,
    gap: '30px',
    padding: '20px',
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  pulse: { backgroundColor: Color._f4f4f4 },
  skeletonRow: { flexDirection: 'row', gap: '20px' },
  square: { width: '104px', height: '104px' },
  bars: { width: '448px', justifyContent: 'space-between' },
  wideBars: { width: '586px' },
  bar: { height: '24px' },
})
