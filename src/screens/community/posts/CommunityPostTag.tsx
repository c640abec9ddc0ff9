/*
 * Draws a small tinted icon with a short text beside it in the same colour, and leaves no trace
 * where the text is missing.
 */
import { View } from 'react-native'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

const TINT = '#DDD1B7'

/** The industry of a post's or comment's writer. */
export function CommunityPostTag({ tagText }: { tagText?: string }) {
  // An empty string counts as missing too, so no lone icon with its left margin is left behind.
  if (!tagText) return null
  return (
    <View style={styles.tag}>
      <Icon name="community_tag" size={styles.icon} fill={TINT} />
      <Text style={styles.text}>{tagText}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  tag: { flexDirection: 'row', alignItems: 'center', gap: '4px', marginLeft: '12px' },
  icon: { width: '20px', height: '20px' },
  text: { fontSize: '20px', color: TINT },
})
