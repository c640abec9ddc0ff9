/*
 * Draws a pressable box with an add icon beside a title, a description below and a frame icon
 * behind them. The caller supplies both texts, the press handler and, if it likes, extra styles
 * that are applied after the cell's own.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

interface Props {
  title: string
  desc: string
  onAddPress(): void
  cellStyle?: StyleProp<ViewStyle>
}

/** A dashed box that invites the adviser to add an entry. */
export function AddEntryCell({ title, desc, onAddPress, cellStyle }: Props) {
  // The arrow around onAddPress drops the press event, so the handler is called without arguments.
  // The frame comes first among the children, so the texts are painted over it.
  return (
    <Touchable style={[styles.cell, cellStyle]} onPress={() => onAddPress()}>
      <Icon name="dash" size={SIZE} style={styles.frame} />
      <View style={styles.titleRow}>
        <Icon name="add" size={{ width: '26px', height: '26px' }} />
        <Text style={styles.title}>{title}</Text>
      </View>
      <Text style={styles.desc}>{desc}</Text>
    </Touchable>
  )
}

/**
 * Shared by the cell and its absolutely placed frame, so that the two coincide. A cellStyle that
 * changes the width or height would leave the frame at this size.
 */
const SIZE = { width: '690px', height: '217px' } as const

const styles = StyleSheet.create({
  cell: { ...SIZE, alignItems: 'center', justifyContent: 'center', marginTop: '30px' },
  frame: { position: 'absolute', top: 0, left: 0 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: '12px' },
  title: { fontSize: '30px', lineHeight: '42px', fontWeight: '600', color: Color.defaultTextColor },
  desc: { marginTop: '8px', fontSize: '26px', lineHeight: '37px', color: Color.lightTextColor },
})
