/*
 * Draws two kinds of card in one style: a past comparison with the names of its products, and a
 * single product in the basket. Both turn the type code into a label through `typeNameOf`. What a
 * tap on a past comparison does, and how a product is removed, is left to the caller; opening a
 * product's detail page is handled here.
 */
import { View } from 'react-native'
import type { CompareRecord } from '@/api/answers/product'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { EInsureType, isInsureType } from '@/slices/insureTypes'
import { rowsOf } from '@/store/merge'
import type { BasketEntry } from './useBasket'

/**
 * The check comes before the lookup because the code may be missing or unknown; such a record gets
 * the general word for insurance in place of a type name.
 */
const typeNameOf = (code?: string) => (isInsureType(code) ? EInsureType[code].name : '保险')

/**
 * The position serves as key, because two lines may carry the same name and the lines hold no
 * state that could end up on the wrong one.
 */
export function HistoryCard({ record, onPress }: { record: CompareRecord; onPress(): void }) {
  return (
    <Touchable activeOpacity={0.8} style={styles.card} onPress={onPress}>
      <View style={styles.texts}>
        <Text style={styles.type}>{typeNameOf(record.insureType)}</Text>
        {rowsOf(record.insureList).map(({ insureName }, index) => (
          <Text key={index} style={styles.name}>
            {insureName}
          </Text>
        ))}
      </View>
      <Icon name="product_vs" size={{ width: '64px', height: '44px' }} style={styles.versus} />
    </Touchable>
  )
}

export function BasketCard({ entry, onRemove }: { entry: BasketEntry; onRemove(): void }) {
  const { insureId, insureName, insureType } = entry

  // A product with an unknown type has no page to go to, so the tap does nothing.
  function openDetail() {
    // Pushed, because the detail screen that opened the basket may lie beneath it.
    if (isInsureType(insureType)) NavigationService.push(EInsureType[insureType].pageName, { insureType, insureId })
  }

  // The two touch areas are siblings, not nested, so a press on the delete icon does not open the
  // detail page as well.
  return (
    <View style={styles.card}>
      <Touchable style={styles.texts} onPress={openDetail}>
        <Text style={styles.type}>{typeNameOf(insureType)}</Text>
        <Text style={styles.name}>{insureName}</Text>
      </Touchable>
      <Touchable aria-label={`删除${insureName}`} hitSlop={slop(40)} style={styles.remove} onPress={onRemove}>
        <Icon name="product_delete" />
      </Touchable>
    </View>
  )
}

/**
 * `versus` is placed absolutely, so the icon takes no width from the names beside it.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: '30px',
    marginBottom: '30px',
    borderRadius: '12px',
    backgroundColor: Color.card,
  },
  texts: { flex: 1, gap: '8px', padding: '36px' },
  type: { marginBottom: '8px', fontSize: '32px', fontWeight: 'bold', color: Color._000_85 },
  name: { fontSize: '28px', lineHeight: '42px', color: Color._000_65 },
  versus: { position: 'absolute', top: '36px', right: '36px' },
  remove: { marginRight: '40px' },
})
