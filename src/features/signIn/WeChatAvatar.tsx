import { Image } from 'expo-image'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet, toUnits, type Length } from '@/components/StyleSheet'

/** A WeChat account's picture with WeChat's mark. Without a picture it is an empty circle. */
export function WeChatAvatar({ uri, size }: { uri?: string; size: Length }) {
  const side = toUnits(size)
  const markSide = side * 0.36
  return (
    <View>
      <Image source={uri || null} style={[styles.picture, { width: side, height: side, borderRadius: side / 2 }]} />
      <Icon name="wxLogoCircle" size={{ width: markSide, height: markSide }} style={styles.mark} />
    </View>
  )
}

const styles = StyleSheet.create({
  picture: { backgroundColor: Color._eee },
  mark: { position: 'absolute', right: 0, bottom: 0 },
})
