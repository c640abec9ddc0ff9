/*
 * Draws the name and value fields of key figures, as a single row or as a list with delete icons,
 * and the link that adds a row. The rows belong to the caller. A single row reports itself whole,
 * while the list reports a function that turns the current rows into the new ones.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { IndexRow } from './customProduct'
import { EditorInput } from './EditorInput'
import { animateNextLayout } from './EditorPage'

interface Fields {
  namePlaceholder: string
  valuePlaceholder: string
  /**
   * Runs for the name field and the value field alike.
   */
  onFocus?(): void
}

interface RowProps extends Fields {
  row: IndexRow
  /**
   * Gets the whole row: the half that was not typed in is carried over from `row`.
   */
  onChange(row: IndexRow): void
  /** Without it there is no delete icon. */
  onRemove?(): void
}

/** The name and the value of one key figure. */
export function IndexInputRow({ row, namePlaceholder, valuePlaceholder, onFocus, onChange, onRemove }: RowProps) {
  return (
    <View style={styles.row}>
      <View style={styles.name}>
        <EditorInput
          maxLength={8}
          placeholder={namePlaceholder}
          value={row.name}
          onChangeText={(name) => onChange({ ...row, name })}
          onFocus={onFocus}
        />
      </View>
      <Text style={styles.colon}>{' : '}</Text>
      <EditorInput
        multiline
        maxLength={16}
        placeholder={valuePlaceholder}
        value={row.value}
        onChangeText={(value) => onChange({ ...row, value })}
        onFocus={onFocus}
      />
      {onRemove && (
        <Touchable aria-label="删除指标" hitSlop={slop(20)} style={styles.remove} onPress={onRemove}>
          <Icon name="shop_reduce" />
        </Touchable>
      )}
    </View>
  )
}

interface RowsProps extends Fields {
  rows: readonly IndexRow[]
  /** Apply the change to the current rows: a removed field still reports its text, cut to the limit. */
  onChange(change: (rows: readonly IndexRow[]) => readonly IndexRow[]): void
}

export function IndexRows({ rows, onChange, ...fields }: RowsProps) {
  function remove(index: number) {
    animateNextLayout()
    // Rows are told apart by position, so two rows with equal texts can be removed one at a time.
    onChange((current) => current.filter((_, other) => other !== index))
  }

  // The index is the key, so removing row 0 of two unmounts the field with key 1, not the one that
  // was pressed. If that field then reports its text for index 1, the map over the one remaining
  // row finds no such position and changes nothing. A report that carried a full array would bring
  // the removed row back.
  return rows.map((row, index) => (
    <IndexInputRow
      {...fields}
      key={index}
      row={row}
      onChange={(changed) => onChange((current) => current.map((held, other) => (other === index ? changed : held)))}
      onRemove={() => remove(index)}
    />
  ))
}

export function AddRowLink({ text, onPress }: { text: string; onPress(): void }) {
  function add() {
    // Has to come before `onPress`, whose new row causes the layout to be animated.
    animateNextLayout()
    onPress()
  }

  return (
    <Touchable style={styles.link} onPress={add}>
      <Icon name="shop_add_yellow" />
      <Text style={styles.linkText}>{text}</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingVertical: '24px' },
  name: { width: '228px', flexDirection: 'row' },
  colon: { marginRight: '10px', fontSize: '28px', lineHeight: '44px', color: Color._000_45 },
  remove: { marginTop: '4px', marginLeft: '20px' },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: '12px', padding: '14px' },
  linkText: { fontSize: '28px', color: Color._000_65 },
})
