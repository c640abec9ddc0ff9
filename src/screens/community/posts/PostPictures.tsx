/*
 * Lays out a post's pictures and opens the viewer at the one that is pressed. A failed load is
 * remembered by its URL. That record puts a placeholder in the cell and also keeps the URL out of
 * the viewer's list.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { View } from 'react-native'
import brokenPicture from '@/assets/community/brokenPicture.png'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { ImageViewer } from '@/components/pictures/ImageViewer'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { getImgSize } from './postLayout'

const GRID_CELL = { width: 190, height: 190 }

/** One picture in its own shape, or a grid of them. Those that fail to load stay out of the viewer. */
export function PostPictures({ urls }: { urls: readonly string[] }) {
  // Holds URLs and not positions, so if one URL occurs twice, a failure marks both cells. The URL
  // may then be recorded twice, which changes nothing, as the list is only searched with includes.
  const [failedUrls, setFailedUrls] = useState<readonly string[]>([])

  function view(url: string) {
    // The index has to count within the filtered list: with a, b and c of which a failed, pressing
    // c opens index 1, not 2. Pressing a failed picture does nothing, as it is no longer in the
    // list.
    const imageUrls = urls.filter((other) => !failedUrls.includes(other))
    if (imageUrls.includes(url)) ImageViewer.show({ imageUrls, index: imageUrls.indexOf(url) })
  }

  if (urls.length === 0) return null
  // Four pictures get a width of 400px, which holds two cells and their gap (190 + 10 + 190 = 390)
  // but not a third, so they form a square of two by two.
  return (
    <View style={[styles.grid, urls.length === 4 && styles.twoColumns]}>
      {urls.map((url, index) => {
        // The width found here sizes the cell and is also the one passed to resizeImgUrl.
        const { width, height } = urls.length === 1 ? getImgSize(url) : GRID_CELL
        return (
          <Touchable
            key={index}
            aria-label="查看图片"
            activeOpacity={0.8}
            style={[styles.cell, { width: px(width), height: px(height) }]}
            onPress={() => view(url)}
          >
            {failedUrls.includes(url) ? (
              <Image source={brokenPicture} style={styles.broken} />
            ) : (
              <Image
                source={resizeImgUrl(url, width)}
                style={StyleSheet.absoluteFill}
                onError={() => setFailedUrls((failed) => [...failed, url])}
              />
            )}
          </Touchable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: '10px', marginTop: '16px' },
  twoColumns: { width: '400px' },
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '12px',
    backgroundColor: '#ECECEC',
    overflow: 'hidden',
  },
  broken: { width: '125px', height: '135px' },
})
