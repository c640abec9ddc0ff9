/*
 * Draws the given strings as bordered one-line labels that wrap onto further lines. The caller
 * sets the colours, and its style is applied to the row after the row's own.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  /** Those that are empty or missing are left out. */
  tags: readonly (string | undefined)[]
  color?: string
  borderColor?: string
  style?: StyleProp<ViewStyle>
}

/** A row of small framed labels. */
export function Tags({ tags, color = Color._000_45, borderColor = Color._000_25, style }: Props) {
  // The label text may repeat, so the key is the index after filtering: 'A', undefined, 'B' gives
  // keys 0 and 1. With nothing left, the empty row is still rendered.
  return (
    <View style={[styles.row, style]}>
      {tags.filter(Boolean).map((tag, index) => (
        <View key={index} style={[styles.tag, { borderColor }]}>
          <Text numberOfLines={1} style={[styles.text, { color }]}>
            {tag}
          </Text>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', gap: '10px' },
  tag: {
    maxWidth: '100%',
    height: '30px',
    justifyContent: 'center',
    paddingHorizontal: '10px',
    borderWidth: '1px',
    borderRadius: '2px',
  },
  text: { fontSize: '20px', lineHeight: '26px' },
})
