import { Image } from 'expo-image'
import { View } from 'react-native'
import defaultPicture from '@/assets/my/LcsDefault.png'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet, toUnits, type Length } from '@/components/StyleSheet'

/** The mark's width as a share of the picture's. */
const MARK_SHARE = 48 / 148

/** A WeChat account's picture, or else the default picture, with WeChat's mark. */
export function WeChatAvatar({ uri, size }: { uri?: string; size: Length }) {
  const side = toUnits(size)
  const markSide = side * MARK_SHARE
  return (
    <View>
      <Image
        source={uri || defaultPicture}
        style={[styles.picture, { width: side, height: side, borderRadius: side / 2 }]}
      />
      <Icon name="wxLogoCircle" size={{ width: markSide, height: markSide }} style={styles.mark} />
    </View>
  )
}

const styles = StyleSheet.create({
  picture: { backgroundColor: Color._eee },
  mark: { position: 'absolute', right: 0, bottom: 0 },
})
