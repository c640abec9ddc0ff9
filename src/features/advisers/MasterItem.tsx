/*
 * Draws a square picture above a name with an icon and one line of introduction. It is memoized
 * and takes only texts, so a row that renders again with the same values leaves its tiles alone.
 */
import { Image } from 'expo-image'
import { memo } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  imgUrl: string | undefined
  showName: string | undefined
  briefIntro?: string
}

/** An expert as a tile of a row that scrolls sideways. Its host takes the press. */
export const MasterItem = memo(function MasterItem({ imgUrl, showName, briefIntro }: Props) {
  // The width asked for is that of the tile. An empty result means that there is no picture: the
  // image is then left out and the texts move up.
  const picture = resizeImgUrl(imgUrl, 360)

  return (
    <View style={styles.tile}>
      {picture !== '' && <Image source={picture} recyclingKey={picture} style={styles.picture} />}
      <View style={styles.texts}>
        <View style={styles.nameRow}>
          <Text numberOfLines={1} style={styles.name}>
            {showName}
          </Text>
          <Icon name="master" size="tiny" />
        </View>
        <Text numberOfLines={1} style={styles.intro}>
          {briefIntro}
        </Text>
      </View>
    </View>
  )
})

/**
 * The texts have a fixed height of 72, of which the two lines take 38 + 30 = 68, so 4 remain
 * between them. Longer names and introductions are cut to one line to keep to this.
 */
const styles = StyleSheet.create({
  tile: { width: '360px', marginLeft: '26px' },
  picture: { width: '360px', height: '360px', borderRadius: '12px', backgroundColor: '#E5E5E5' },
  texts: { height: '72px', justifyContent: 'space-between', marginTop: '23px' },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: '10px' },
  name: { flexShrink: 1, fontSize: '30px', lineHeight: '38px', fontWeight: 'bold', color: Color.defaultTextColor },
  intro: { fontSize: '22px', lineHeight: '30px', color: Color.lightTextColor },
})
