/*
 * Shows an adviser's certificates as rounded pictures, one alone or a list of them in a sideways
 * row built from the same picture.
 */
import { Image } from 'expo-image'
import type { Certificate } from '@/api/answers/adviser'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'

export function CertificatePicture({ iconLink, selectName }: Certificate) {
  // 248 is also the width in the style, so the two should change together.
  return <Image source={resizeImgUrl(iconLink, 248)} accessibilityLabel={selectName} style={styles.picture} />
}

/** A row that scrolls sideways. It reaches through its block's padding to the edges of the screen. */
export function CertificateStrip({ pecList }: { pecList: readonly Certificate[] }) {
  return (
    <ScrollView horizontal style={styles.strip} contentContainerStyle={styles.pictures}>
      {pecList.map((certificate, index) => (
        <CertificatePicture key={index} {...certificate} />
      ))}
    </ScrollView>
  )
}

/**
 * The strip's -30px margin and the 30px padding of its content cancel out, so the first picture
 * starts level with the block's title.
 */
const styles = StyleSheet.create({
  picture: { width: '248px', height: '186px', borderRadius: '6px', backgroundColor: Color._f6f6f6 },
  strip: { marginHorizontal: '-30px' },
  pictures: { gap: '20px', paddingHorizontal: '30px' },
})
