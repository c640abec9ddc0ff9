/*
 * Draws a column of type tabs on the left and the caller's list on the right. It holds no
 * selection itself: a press goes to onSelect, and the highlight moves when the caller passes a new
 * selected value.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { EInsureType, type InsureType } from '@/slices/insureTypes'

/**
 * NoInfer keeps the handler out of the inference, so Type comes from types and selected, and a
 * handler that does not accept those types is an error.
 */
interface Props<Type> {
  types: readonly Type[]
  /**
   * If this is not among types, no tab is highlighted.
   */
  selected: Type
  /** Not called for the type that is selected already. */
  onSelect(type: NoInfer<Type>): void
  /** The list of the selected type. */
  children: ReactNode
}

/** A column of insurance types beside a list. */
export function TypeTabs<Type extends InsureType>({ types, selected, onSelect, children }: Props<Type>) {
  return (
    <View style={styles.row}>
      <View role="tablist" style={styles.column}>
        {types.map((type) => {
          const isSelected = type === selected
          // activeOpacity 1 turns off the fade on press, so the highlight is the one visible
          // change.
          return (
            <Touchable
              key={type}
              role="tab"
              aria-selected={isSelected}
              activeOpacity={1}
              style={[styles.tab, isSelected && styles.selectedTab]}
              onPress={() => !isSelected && onSelect(type)}
            >
              <Text style={[styles.name, isSelected && styles.selectedName]}>{EInsureType[type].name}</Text>
            </Touchable>
          )
        })}
      </View>
      <View style={styles.list}>{children}</View>
    </View>
  )
}

/**
 * The selected tab has the same background as the list, so it appears joined to it, while the
 * other tabs show the column's page colour.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  column: { width: '162px', backgroundColor: Color.page },
  tab: { height: '98px', alignItems: 'center', justifyContent: 'center' },
  selectedTab: { backgroundColor: Color.card },
  name: { fontSize: '26px', color: Color._000_65 },
  selectedName: { fontWeight: '500', color: Color._000_85 },
  list: { flex: 1, backgroundColor: Color.card },
})
