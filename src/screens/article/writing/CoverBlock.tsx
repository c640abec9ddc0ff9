/*
 * Lets the writer choose a cover and shows the current one. The parent holds the cover: a choice
 * is passed up with its address and a generated file name, and the new picture appears when it
 * comes back as a prop. The empty block and the button over the picture start the same steps.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import { generateImgFileName, getImgFileType, IMGTYPECOVER, type Cover } from '@/api/richTextImages'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { choosePictures } from '@/components/pictures/pickPictures'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

export function CoverBlock({ cover, onChange }: { cover: Cover | null; onChange(cover: Cover): void }) {
  async function choose() {
    // The crop has the proportions that the hint recommends, and its height is that of the block.
    const [picture] = await choosePictures({ cameraFirst: true, crop: { width: 690, height: 418 }, quality: 0.9 })
    // With no picture chosen, the destructured value is undefined, and the present cover is kept.
    if (!picture) return
    const { uri } = picture
    onChange({ fileName: generateImgFileName(IMGTYPECOVER, getImgFileType(uri) ?? ''), uri })
  }

  if (!cover) {
    return (
      <Touchable style={[styles.block, styles.empty]} onPress={choose}>
        <Icon name="article_add" size={styles.plus} />
        <Text style={styles.hint}>添加封面图片，建议分辨率690*418</Text>
      </Touchable>
    )
  }
  return (
    <View style={styles.block}>
      <Image source={cover.uri} accessibilityLabel="文章封面" style={StyleSheet.absoluteFill} />
      <Touchable style={styles.again} onPress={choose}>
        <Text style={styles.againText}>重新选择</Text>
      </Touchable>
    </View>
  )
}

/**
 * The picture fills the block without taking part in its layout, so the button sits over its top
 * right corner. The hidden overflow clips both to the rounded corners.
 */
const styles = StyleSheet.create({
  block: { height: '418px', marginTop: '60px', borderRadius: '12px', backgroundColor: Color.card, overflow: 'hidden' },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: '28px',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Color.divider,
  },
  plus: { width: '84px', height: '84px' },
  hint: { fontSize: '22px', color: Color.lightTextColor },
  again: {
    width: '180px',
    height: '60px',
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: '30px',
    backgroundColor: Color._000_45,
  },
  againText: { fontSize: '26px', color: Color._fff },
})
