/*
 * Shows the product's pictures in a grid, with a count, a delete icon on each and a tile that adds
 * more while there is room. The list belongs to the caller, and both adding and deleting hand it a
 * new array through `change`.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import Icon from '@/components/icons/Icon'
import { pickAndUpload } from '@/components/pictures/uploadPictures'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { animateNextLayout } from './EditorPage'

const MAX_IMAGES = 9

interface Props {
  images: readonly string[]
  onChange(images: readonly string[]): void
}

export function ProductImages({ images, onChange }: Props) {
  // The animation is set up first, so that it covers the layout the new list causes.
  function change(changed: readonly string[]) {
    animateNextLayout()
    onChange(changed)
  }

  async function add() {
    // Asks for no more than still fit: with 7 pictures held, the limit is 2.
    const links = await pickAndUpload(MAX_IMAGES - images.length)
    // No links means nothing was added, and the list stays as it is. The cut keeps the maximum
    // even if more links come back than were asked for.
    if (links.length > 0) change([...images, ...links].slice(0, MAX_IMAGES))
  }

  // Deleting goes by position, so of two equal links only the pressed one disappears. At the
  // maximum the add tile is left out, so `add` always has room for at least one.
  return (
    <>
      <View style={styles.heading}>
        <Text style={styles.title}>添加产品图片 (选填)</Text>
        <Text style={styles.count}>{`${images.length}/${MAX_IMAGES}`}</Text>
      </View>
      <View style={styles.grid}>
        {images.map((link, index) => (
          <View key={index}>
            <Image source={resizeImgUrl(link, 400)} style={styles.tile} />
            <Touchable
              aria-label="删除图片"
              hitSlop={slop(12)}
              style={styles.remove}
              onPress={() => change(images.filter((_, other) => other !== index))}
            >
              <Icon name="shop_closeCircle" />
            </Touchable>
          </View>
        ))}
        {images.length < MAX_IMAGES && (
          <Touchable aria-label="添加图片" style={[styles.tile, styles.add]} onPress={() => void add()}>
            <Icon name="shop_addImage" size="medium" />
          </Touchable>
        )}
      </View>
    </>
  )
}

/**
 * Three tiles with their gaps take 3 × 186 + 2 × 26 = 610px, which the grid must offer for three
 * to stand in a row.
 */
const styles = StyleSheet.create({
  heading: { height: '96px', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: '28px', fontWeight: '500', color: Color._000_85 },
  count: { fontSize: '24px', color: Color.lightTextColor },
  // The margin is room for rounding, which would push the third tile into the next row.
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: '26px', marginRight: '-4px' },
  tile: { width: '186px', height: '186px', borderRadius: '8px', backgroundColor: Color._f4f4f4 },
  add: { alignItems: 'center', justifyContent: 'center' },
  remove: { position: 'absolute', top: '-14px', right: '-14px' },
})
