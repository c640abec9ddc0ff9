// The lines that describe an overseas product in the list, the chooser and the detail screens.
import { View } from 'react-native'
import type { InsureListItem } from '@/api/answers/product'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

/**
 * The name takes one line and may shrink beside the icon, so a long one is cut off instead of
 * pushing the row wider. Without a name the icon stands alone.
 */
export function InsurerLine({ companyName }: { companyName?: string }) {
  return (
    <View style={styles.insurer}>
      <Icon name="product_bao" size="tiny" />
      <Text numberOfLines={1} style={styles.company}>
        {companyName}
      </Text>
    </View>
  )
}

/**
 * The type decides which lines appear: `MEDICAL` has no payment period, `ACCIDENT` has no
 * guaranteed period, and another type shows all three lines. A value that is missing leaves its
 * label standing, because the checks look at the type and not at the value.
 */
export function TermLines({ product }: { product: InsureListItem }) {
  const { insureType, insureAgeRange, paymentPeriod, guaranteedPeriod } = product

  return (
    <View style={styles.terms}>
      <Text style={styles.term}>投保年龄 {insureAgeRange}</Text>
      {insureType !== 'MEDICAL' && (
        <Text numberOfLines={1} style={styles.term}>
          缴费年期 {paymentPeriod}
        </Text>
      )}
      {insureType !== 'ACCIDENT' && <Text style={styles.term}>保障年期 {guaranteedPeriod}</Text>}
    </View>
  )
}

const styles = StyleSheet.create({
  insurer: { flexDirection: 'row', alignItems: 'center', gap: '8px' },
  company: { flexShrink: 1, fontSize: '24px', lineHeight: '34px', color: Color._000_65 },
  terms: { flexShrink: 1 },
  term: { fontSize: '24px', lineHeight: '36px', color: Color._000_45 },
})
