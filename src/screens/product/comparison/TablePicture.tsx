/*
 * Lays the complete table out at full width outside the screen, where the owner of `ref` can
 * capture it. The banner comes first, then the product names, then each group's band with its
 * rows. It has no state: hidden rows must be gone from `groups` before they get here, and marks
 * arrive as cell keys.
 */
import { Fragment, type Ref } from 'react'
import { View, type ViewInstance } from 'react-native'
import type { InsureBasic } from '@/api/answers/product'
import { Color } from '@/components/Color'
import { OffScreen } from '@/components/pictures/OffScreen'
import { deviceWidth } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { PictureBanner } from './PictureBanner'
import { cellKey, GroupBand, PRODUCT_COLUMN_WIDTH, ProductCell, TITLE_COLUMN_WIDTH, TitleCell } from './tableCells'
import type { TableGroup } from './tableRows'

interface Props {
  ref: Ref<ViewInstance>
  products: readonly InsureBasic[]
  /**
   * The cells of a row go by position: `cells[i]` belongs to `products[i]`, so both must come from
   * the same list in the same order.
   */
  groups: readonly TableGroup[]
  markedCells: readonly string[]
}

/** The whole table as a client gets it, laid out beside the screen to be captured. */
export function TablePicture({ ref, products, groups, markedCells }: Props) {
  // Each column but the last has a divider. With three products `lastColumn` is 2, so columns 0
  // and 1 get one.
  const lastColumn = products.length - 1
  // Wide enough for all columns without scrolling, and never narrower than the device. The
  // negative `left` of the same size puts the right edge of the picture at the left edge of its
  // parent.
  const width = Math.max(deviceWidth, TITLE_COLUMN_WIDTH + products.length * PRODUCT_COLUMN_WIDTH)

  return (
    <OffScreen ref={ref} style={{ width, left: -width }}>
      <PictureBanner kind="table" />
      <View style={styles.row}>
        <TitleCell title="保险名称" />
        {products.map(({ insureId, insureName }, column) => (
          <ProductCell key={insureId} text={insureName} hasDivider={column < lastColumn} style={styles.cell} />
        ))}
      </View>
      <View style={styles.strip} />
      {groups.map((group) => (
        <Fragment key={group.module}>
          <GroupBand group={group} />
          {group.rows.map((row) => (
            <View key={row.key} style={styles.row}>
              <TitleCell title={row.title} />
              {products.map((product, column) => (
                <ProductCell
                  key={product.insureId}
                  text={row.cells[column]}
                  hasDivider={column < lastColumn}
                  style={[styles.cell, markedCells.includes(cellKey(product, row)) && styles.marked]}
                />
              ))}
            </View>
          ))}
        </Fragment>
      ))}
    </OffScreen>
  )
}

/**
 * `flex` lets the product cells share the spare width when few products leave the columns narrower
 * than the device.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  cell: { flex: 1 },
  marked: { backgroundColor: Color.brand },
  strip: { height: '16px', backgroundColor: '#F9F9F9' },
})
