/*
 * Shows the form's cover row and turns a press on it into a new cover link. The press offers two
 * sources, an album picture that is cropped and uploaded, or the platform's library, and both end
 * in `change`. The chosen cover is not stored here: it goes out through `onChange` and comes back
 * as the `cover` prop. The suggestion bubble is a component of its own, and its owner decides when
 * it shows.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import { generateImgFileName, getImgFileType, IMGTYPECOVER } from '@/api/richTextImages'
import { saveImageToOss } from '@/api/upload'
import popImg from '@/assets/shop/popImg.png'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { pickPictures } from '@/components/pictures/pickPictures'
import { showActionSheet } from '@/components/popups/ActionSheet'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { showCoverLibrary } from './ChooseProductCover'
import { animateNextLayout } from './EditorPage'
import { Item } from './Item'

interface Props {
  cover: string
  /** The library puts the covers that suit it first. */
  productName: string
  onChange(cover: string): void
}

export function CoverItem({ cover, productName, onChange }: Props) {
  // The animation is set up before `onChange`, because it applies to the next layout, which is the
  // one the new cover causes.
  function change(chosen: string) {
    animateNextLayout()
    onChange(chosen)
  }

  async function uploadFromAlbum() {
    // 1800 by 1020 has the same ratio as the 180 by 102 cover in the preview, so an uploaded
    // picture fills that one without losing its edges.
    const [picture] = await pickPictures('album', { quality: 0.8, crop: { width: 1800, height: 1020 } })
    // An empty selection leaves `picture` undefined, and the present cover stays.
    if (!picture) return
    const name = generateImgFileName(IMGTYPECOVER, getImgFileType(picture.uri) ?? '')
    const link = await saveImageToOss(name, picture.uri)
    if (link) change(link)
  }

  async function choose() {
    // The choice comes back as the label itself, so the labels compared below must match these
    // options letter by letter. Another result does nothing.
    const source = await showActionSheet({ title: '添加产品封面图', options: ['相册上传', '平台封面图库'] })
    if (source === '相册上传') uploadFromAlbum()
    if (source === '平台封面图库') showCoverLibrary({ productName, onSuccess: change })
  }

  const right = cover ? (
    <Image source={resizeImgUrl(cover, 360)} style={styles.cover} />
  ) : (
    <Text style={styles.placeholder}>请选择</Text>
  )
  return <Item title="封面图" isRequired right={right} onPress={choose} />
}

/** The bubble that offers a cover that suits the name. Its place is right after `CoverItem`, over the rows below. */
export function RecommendCoverView({ cover, onPress }: { cover: string; onPress(): void }) {
  return (
    <Touchable activeOpacity={0.9} style={styles.bubble} onPress={onPress}>
      <Image source={popImg} style={StyleSheet.absoluteFill} />
      <Text style={styles.bubbleText}>推荐封面</Text>
      <View style={styles.frame}>
        <Image source={resizeImgUrl(cover, 360)} style={styles.offered} />
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  cover: { width: '143px', height: '80px', borderRadius: '6px', backgroundColor: Color._eee },
  placeholder: { fontSize: '28px', color: Color.lightTextColor },
  bubble: {
    position: 'absolute',
    zIndex: 1,
    right: '30px',
    top: '-50px',
    width: '228px',
    height: '210px',
    alignItems: 'center',
    paddingTop: '36px',
  },
  bubbleText: { marginBottom: '10px', fontSize: '24px', lineHeight: '34px', color: Color._000_65 },
  frame: { borderWidth: '1px', borderColor: Color._ededed, backgroundColor: Color.card },
  offered: { width: '180px', height: '103px' },
})
