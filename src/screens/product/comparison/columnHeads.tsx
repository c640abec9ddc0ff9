/*
 * Draws the cells of the table's top row: the edit switch over the titles, one head per product,
 * and the cell that adds a product. None of them keeps state; they show what they are given and
 * report presses to their owner. Their widths are the constants from `tableCells`, so a head is as
 * wide as the column it belongs to.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Switch } from '@/components/inputs/Switch'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { PRODUCT_COLUMN_WIDTH, TITLE_COLUMN_WIDTH } from './tableCells'

/**
 * The switch shows `isOn` and nothing else, so it moves for good only when the owner takes over
 * the value passed to `onSwitch`.
 */
export function EditModeHead({ isOn, onSwitch }: { isOn: boolean; onSwitch(isOn: boolean): void }) {
  return (
    <View style={[styles.head, styles.centred, styles.firstColumn]}>
      <Text style={styles.label}>编辑模式</Text>
      <Switch aria-label="编辑模式" value={isOn} size={{ width: '80px', height: '44px' }} onValueChange={onSwitch} />
    </View>
  )
}

interface ProductHeadProps {
  name: string
  isLocked: boolean
  /**
   * Called for locking and for unlocking alike; the owner has to tell from its own state which one
   * is meant.
   */
  onLock(): void
  /** Left out while the comparison cannot spare a product. */
  onRemove?(): void
}

/**
 * The upper half holds the name and the remove button, the lower half the lock. The name shrinks
 * to one line, so a long one is cut and does not push the button out of the cell.
 */
export function ProductHead({ name, isLocked, onLock, onRemove }: ProductHeadProps) {
  return (
    <View style={[styles.head, isLocked && styles.locked]}>
      <View style={[styles.half, styles.nameCell]}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {onRemove && (
          <Touchable aria-label={`移除${name}`} hitSlop={slop(16)} onPress={onRemove}>
            <Icon name="product_close" size="small" />
          </Touchable>
        )}
      </View>
      <Touchable style={styles.half} onPress={onLock}>
        <Icon name={isLocked ? 'product_locked' : 'product_lock'} size="tiny" />
        <Text style={[styles.label, { color: isLocked ? Color._fe7849 : Color._207be4 }]}>
          {isLocked ? '取消锁定' : '锁到最左'}
        </Text>
      </Touchable>
    </View>
  )
}

/**
 * Has the same frame as a product's head, so it can stand at the end of the row as one more
 * column.
 */
export function AddHead({ onPress }: { onPress(): void }) {
  return (
    <Touchable style={[styles.head, styles.centred]} onPress={onPress}>
      <Icon name="product_add" fill={Color._000_65} size="small" />
      <Text style={styles.label}>添加保险</Text>
    </Touchable>
  )
}

/**
 * The fixed height keeps the heads level with each other. `firstColumn` must come after `head` in
 * a style list, because the later width wins.
 */
const styles = StyleSheet.create({
  head: {
    width: PRODUCT_COLUMN_WIDTH,
    height: '152px',
    borderRightWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  centred: { alignItems: 'center', justifyContent: 'center', gap: '14px' },
  firstColumn: { width: TITLE_COLUMN_WIDTH, backgroundColor: Color._f6f6f6 },
  locked: { backgroundColor: '#F9F9F9' },
  half: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: '8px' },
  nameCell: { paddingHorizontal: '12px', borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  name: { flexShrink: 1, fontSize: '24px', fontWeight: 'bold', color: Color._000_85 },
  label: { fontSize: '24px', color: Color._000_65 },
})
