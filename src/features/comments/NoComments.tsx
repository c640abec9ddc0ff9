/*
 * Shows a picture with a line of text centred below it; the caller decides when a section counts
 * as empty and may replace the default text, which invites the reader to write the first comment.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import noComment from '@/assets/article/noComment.png'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

/** The empty state of a comment section. */
export function NoComments({ text = '还没有评论，快来抢沙发' }: { text?: string }) {
  return (
    <View style={styles.block}>
      <Image source={noComment} style={styles.picture} />
      <Text style={styles.text}>{text}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: '20px', paddingVertical: '80px' },
  picture: { width: '240px', height: '180px' },
  text: { fontSize: '26px', color: Color.lightTextColor },
})
