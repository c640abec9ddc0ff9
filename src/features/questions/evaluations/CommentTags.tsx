import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { rowsOf } from '@/store/merge'

/** What evaluations have said, as chips that take no press. */
export function CommentTags({ tags, style }: { tags: readonly string[] | undefined; style?: StyleProp<ViewStyle> }) {
  if (rowsOf(tags).length === 0) return null
  return (
    <View style={[styles.tags, style]}>
      {rowsOf(tags).map((tag, index) => (
        <View key={index} style={styles.tag}>
          <Text style={styles.text}>{tag}</Text>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: '18px' },
  tag: {
    height: '56px',
    justifyContent: 'center',
    paddingHorizontal: '24px',
    borderWidth: '2px',
    borderRadius: '28px',
    borderColor: Color.divider,
  },
  text: { fontSize: '24px', fontWeight: '500', color: Color.lightTextColor },
})
