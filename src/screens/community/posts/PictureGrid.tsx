/*
 * Shows the uploaded pictures as a grid with a remove button on each, plus a cell for adding more
 * while there is room. The links belong to the caller and change only through onChange. Choosing
 * and uploading are one awaited call, and the links it returns are appended when it ends.
 */
import { Image } from 'expo-image'
import type { Dispatch, SetStateAction } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import Icon from '@/components/icons/Icon'
import { pickAndUpload } from '@/components/pictures/uploadPictures'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { dismissKeyboard } from '@/platform/keyboard'

/**
 * Sets the room offered to the picker, decides when the adding cell disappears, and is printed in
 * the hint.
 */
const MAX_PICTURES = 9

interface Props {
  links: readonly string[]
  /**
   * Accepts an updater function as well as a list, because add() needs the links as they are when
   * the upload ends.
   */
  onChange: Dispatch<SetStateAction<readonly string[]>>
}

/** The pictures of a new post. Each is uploaded as soon as it is chosen. */
export function PictureGrid({ links, onChange }: Props) {
  async function add() {
    dismissKeyboard()
    // The picker is told how many places are left: with 4 links it gets 5.
    const added = await pickAndUpload(MAX_PICTURES - links.length, { tintColor: Color.gold })
    // Pictures can be removed while the upload runs. Appending to the current list keeps such a
    // removal, whereas the links seen when add() began would bring the picture back.
    onChange((current) => [...current, ...added])
  }

  // The same link may occur twice, so the index is part of each key, and removal goes by index to
  // drop just the one that was pressed.
  return (
    <>
      <View style={styles.grid}>
        {links.map((link, index) => (
          <View key={`${index}/${link}`}>
            <Image source={resizeImgUrl(link, 210)} style={styles.cell} />
            <Touchable
              aria-label="移除图片"
              hitSlop={slop(38)}
              style={styles.remove}
              onPress={() => onChange(links.filter((_, other) => other !== index))}
            >
              <Icon name="shop_closeCircle" size={styles.removeIcon} />
            </Touchable>
          </View>
        ))}
        {links.length < MAX_PICTURES && (
          <Touchable aria-label="添加图片" style={[styles.cell, styles.add]} onPress={add}>
            <Icon name="shop_addImage" size={styles.addIcon} />
          </Touchable>
        )}
      </View>
      <Text style={styles.hint}>最多可上传{MAX_PICTURES}张图片</Text>
    </>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: '16px' },
  cell: { width: '210px', height: '210px', borderRadius: '12px', backgroundColor: Color._eee },
  remove: { position: 'absolute', top: '8px', right: '8px' },
  removeIcon: { width: '32px', height: '32px' },
  add: { alignItems: 'center', justifyContent: 'center' },
  addIcon: { width: '40px', height: '40px' },
  hint: { marginTop: '20px', fontSize: '22px', color: Color.disabled },
})
