/*
 * Shows an icon with a text that wraps beside it, or nothing when there is no text.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

/** The server's explanation of an order's state, after an info mark. */
export function Prompt({ text, style }: { text?: string; style?: StyleProp<ViewStyle> }) {
  // An empty string is treated like a missing one, so the icon never stands alone.
  if (!text) return null
  return (
    <View style={[styles.row, style]}>
      <Icon name="info" size={{ width: '25px', height: '25px' }} style={styles.icon} />
      <Text style={styles.text}>{text}</Text>
    </View>
  )
}

/**
 * Both flexShrink values are needed for a long text to wrap inside a narrow parent. The icon's top
 * margin centres it on the first line: (36 - 25) / 2 is about 6.
 */
const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', gap: '10px' },
  icon: { marginTop: '6px' },
  text: { flexShrink: 1, fontSize: '24px', lineHeight: '36px', color: Color.lightTextColor },
})
