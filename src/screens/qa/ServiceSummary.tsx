import { View } from 'react-native'
import { Color } from '@/components/Color'
import { withoutLineBreaks } from '@/components/format/lineBreaks'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  title: string
  /** How often it was booked. Left out, it is not mentioned. */
  peopleNum?: number
  /** A percentage, or "新入驻" for a newcomer. */
  goodPercent?: string
}

/** A service's name and reputation. */
export function ServiceSummary({ title, peopleNum, goodPercent }: Props) {
  const hasCount = peopleNum !== undefined

  return (
    <View style={styles.block}>
      <Text role="heading" style={styles.title}>
        {withoutLineBreaks(title)}
      </Text>
      <Text style={styles.line}>
        {hasCount && ` ${peopleNum}次聊过`}
        {hasCount && Boolean(goodPercent) && '  ·  '}
        <Text style={styles.rating}>{goodPercent}</Text>
        {Boolean(goodPercent) && goodPercent !== '新入驻' && ' 好评度'}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { flexShrink: 1, gap: '16px' },
  title: { fontSize: '36px', lineHeight: '52px', fontWeight: '600', color: Color.defaultTextColor },
  line: { fontSize: '24px', color: Color.lightTextColor },
  rating: { color: Color.priceColor },
})
