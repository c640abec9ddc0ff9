/*
 * Draws grids of choice cells for profile questions, one variant for a single answer and one for
 * several. Neither keeps state: the caller passes the selection in, and a press reports the new
 * choice through a callback. A cell changes its look only when the caller renders again with the
 * updated selection.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { StyleSheet } from '@/components/StyleSheet'
import { getSelectedTagColor } from '@/components/tagColors'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { Labels } from '@/features/questions/investorProfile'

/**
 * `Code` ties the icons to the labels: if icons are given, there must be one for each label.
 * `selected` is a plain string, so a value that matches no code simply leaves all cells
 * unselected.
 */
interface SingleProps<Code extends string> {
  labels: Readonly<Record<Code, string>>
  icons?: Readonly<Record<Code, IconName>>
  selected: string
  onSelect(code: Code): void
}

/**
 * Cells follow JavaScript's key order: integer-like codes come first, ascending, and the rest as
 * written. Pressing the selected cell calls `onSelect` with the same code again; it does not clear
 * the choice.
 */
export function SingleChoice<Code extends string>({ labels, icons, selected, onSelect }: SingleProps<Code>) {
  return (
    <View role="radiogroup" style={styles.grid}>
      {(Object.keys(labels) as Code[]).map((code) => {
        const isSelected = code === selected
        // Shared by icon and label, so both stay readable on the gradient drawn behind a selected
        // cell.
        const color = isSelected ? Color._fff : Color.descTextColor
        return (
          <Touchable
            key={code}
            role="radio"
            aria-checked={isSelected}
            style={styles.cell}
            onPress={() => onSelect(code)}
          >
            {isSelected && (
              <LinearGradient
                colors={['#4CCB8B', '#2CC4D6']}
                start={[0, 0.5]}
                end={[1, 0.5]}
                style={StyleSheet.absoluteFill}
              />
            )}
            <Icon name={icons?.[code]} size="small" fill={color} />
            <Text style={[styles.label, { color }]}>{labels[code]}</Text>
          </Touchable>
        )
      })}
    </View>
  )
}

interface MultipleProps {
  labels: Labels
  /** In the order of picking. */
  selected: readonly string[]
  /**
   * Receives the complete new selection as a new array; the one passed in is left unchanged.
   */
  onChange(selected: readonly string[]): void
}

/**
 * Removing a code keeps the order of the others, and adding one puts it last: with ['a', 'c'],
 * pressing b gives ['a', 'c', 'b'], and pressing a then gives ['c', 'b']. The colour of a selected
 * cell comes from its position among the labels, not from the order of picking.
 */
export function MultipleChoice({ labels, selected, onChange }: MultipleProps) {
  return (
    <View style={styles.grid}>
      {Object.entries(labels).map(([code, label], index) => {
        const isSelected = selected.includes(code)
        return (
          <Touchable
            key={code}
            role="checkbox"
            aria-checked={isSelected}
            style={[styles.cell, isSelected && { backgroundColor: getSelectedTagColor(index) }]}
            onPress={() => onChange(isSelected ? selected.filter((other) => other !== code) : [...selected, code])}
          >
            <Text style={[styles.label, { color: isSelected ? Color._fff : Color.descTextColor }]}>{label}</Text>
            {isSelected && <Icon name="article_selected" size="small" style={styles.mark} />}
          </Touchable>
        )
      })}
    </View>
  )
}

/**
 * The cell's `overflow: 'hidden'` clips the gradient and the corner mark to its rounded corners.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: '20px' },
  cell: {
    width: '195px',
    height: '76px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '8px',
    borderRadius: '8px',
    backgroundColor: Color.page,
    overflow: 'hidden',
  },
  label: { fontSize: '26px' },
  mark: { position: 'absolute', top: 0, right: 0 },
})
