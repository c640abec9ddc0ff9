import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

/** Follows the name of whoever made the thing that is commented on. It may stand inside a `Text`. */
export function AuthorTag({ text = '作者', style }: { text?: string; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.tag, style]}>
      <Text style={styles.text}>{text}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  tag: {
    width: '58px',
    height: '30px',
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: '8px',
    borderWidth: '1px',
    borderRadius: '6px',
    borderColor: Color.gold,
  },
  text: { fontSize: '20px', lineHeight: '26px', color: Color.gold },
})
