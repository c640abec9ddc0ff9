/*
 * Renders the price of a course, with the full price struck through beside it during a discount,
 * or a call to study once the course is bought. A course without a price gets no price row at all.
 */
import { View } from 'react-native'
import type { Course } from '@/api/answers/course'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { purchased } from '@/features/courses/course'
import { coins, currentPriceE2, hasPrice, priceLabel, type Priced } from '@/features/courses/price'

export function PriceRow({ course }: { course: Priced }) {
  if (!hasPrice(course)) return null
  return (
    <View style={styles.row}>
      <Text style={styles.price}>{priceLabel(currentPriceE2(course))}</Text>
      {Boolean(course.isDiscount) && <Text style={styles.fullPrice}>{`${coins(course.priceE2)} `}</Text>}
    </View>
  )
}

/** The price, or the call to study a course that is bought. */
export function PriceOrStudy({ course }: { course: Course }) {
  // The purchase is checked before the price, so a bought course shows the call to study even if
  // it has no price.
  return purchased(course.payState) ? <Text style={styles.study}>立即学习</Text> : <PriceRow course={course} />
}

/**
 * Wrapping lets the full price drop to a second line in a narrow space, and the baseline alignment
 * keeps the two font sizes level when they share one.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: '12px' },
  price: { fontSize: '28px', fontWeight: '500', color: Color.priceColor },
  fullPrice: { fontSize: '22px', textDecorationLine: 'line-through', color: Color.lightTextColor },
  study: { fontSize: '28px', fontWeight: '500', color: Color.gold },
})
