/*
 * Shows the picture widgets with generated sample images, and lets the user pick and crop real
 * ones. The samples come from samplePicture, told apart by a kind and a seed, so the same seed can
 * be reused across sections. Pictures holds only the carousel's position; Picking keeps the chosen
 * images to itself, so choosing some does not render the carousels again.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { View } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { GradientTag } from '@/components/GradientTag'
import { AR, Avatar } from '@/components/pictures/Avatar'
import { BannerCarousel } from '@/components/pictures/BannerCarousel'
import { choosePictures, type PickOptions } from '@/components/pictures/pickPictures'
import { QRCode } from '@/components/pictures/QRCode'
import { SnapCarousel } from '@/components/pictures/SnapCarousel'
import { px, StyleSheet } from '@/components/StyleSheet'
import { samplePicture } from './samplePicture'
import { Sample, say, Section, Sections } from './Section'

/**
 * The array index is the seed, giving the three banners seeds 0 to 2. jumpUrl holds the title and
 * not an address, which suits the say handler given to the carousel as navigateToWebview: it can
 * only show text.
 */
const bannerList = ['新人专享好课', '获客训练营', '年度理财报告'].map((title, seed) => ({
  imageUrl: samplePicture('banner', seed, title),
  jumpUrl: title,
}))

/**
 * Button texts mapped to the options given to choosePictures. The first asks for up to three
 * pictures with a size bound; the other two ask for a crop of a set width and height, one of them
 * round.
 */
const pickings: Record<string, PickOptions> = {
  最多三张: { limit: 3, maxSide: 800 },
  裁成头像: { crop: { width: 300, height: 300, round: true } },
  裁成封面: { crop: { width: 690, height: 420 } },
}

export function Pictures() {
  // The carousel is controlled: it gets its index from here and reports a snap through setCard.
  // Without that write-back the index passed in would stay at 1.
  const [card, setCard] = useState(1)

  return (
    <Sections>
      <Section title="BannerCarousel">
        <BannerCarousel bannerList={bannerList} cellStyle={styles.banner} navigateToWebview={say} />
      </Section>
      <Section title="SnapCarousel">
        <SnapCarousel index={card} itemWidth={px(480)} inactiveOpacity={0.4} onSnap={setCard}>
          {[4, 5, 6].map((seed) => (
            <Image key={seed} source={samplePicture('cover', seed)} style={styles.card} />
          ))}
        </SnapCarousel>
      </Section>
      <Section title="Avatar">
        <Sample row note="默认 · 认证 · 理财师 · AR（仅部分角色可见）· 描边">
          <Avatar />
          <Avatar imgUri={samplePicture('avatar', 1)} identityType="master" tagSize="36px" />
          <Avatar imgUri={samplePicture('avatar', 2)} identityType="lcs" />
          <Avatar imgUri={samplePicture('avatar', 3)} avatarSize="84px" type={AR} />
          <Avatar imgUri={samplePicture('avatar', 4)} avatarSize="84px" borderWidth="4px" borderColor={Color.brand} />
        </Sample>
      </Section>
      <Section title="GradientTag">
        <Sample row>
          <View>
            <Image source={samplePicture('cover', 2)} alt="课程封面" style={styles.cover} />
            <GradientTag tagName="特惠" />
          </View>
          <View>
            <Image source={samplePicture('cover', 3)} style={styles.cover} />
            <GradientTag tagName="FREE" colors={[Color.lightBlue, Color.themeColor]} />
          </View>
        </Sample>
      </Section>
      <Section title="QRCode">
        <Sample row>
          <QRCode text="tesk://Kit" size="200px" />
          <QRCode text="tesk://Kit?group=Pictures" size="120px" />
        </Sample>
      </Section>
      <Picking />
    </Sections>
  )
}

/**
 * Each button passes its options to choosePictures, and the result replaces the pictures shown
 * before instead of adding to them. The uri is the React key, so the pictures of one result need
 * distinct uris.
 */
function Picking() {
  // Only uri is asked of a picked item, and readonly lets the result be stored as it comes, since
  // nothing here changes it.
  const [picked, setPicked] = useState<readonly { uri: string }[]>([])

  return (
    <Section title="choosePictures · ImageCropper">
      <Sample row>
        {Object.entries(pickings).map(([text, options]) => (
          <BlockButton
            key={text}
            text={text}
            btnCellStyle={styles.picker}
            onPress={() => choosePictures(options).then(setPicked)}
          />
        ))}
      </Sample>
      <Sample row>
        {picked.map(({ uri }) => (
          <Image key={uri} source={uri} alt="选中的图片" contentFit="contain" style={styles.picked} />
        ))}
      </Sample>
    </Section>
  )
}

/**
 * Three picked pictures of 210px with the row's two 20px gaps take 670px. They are drawn with
 * contentFit "contain", so a 690 by 420 crop appears whole, about 210 by 128, instead of being cut
 * to the square.
 */
const styles = StyleSheet.create({
  banner: { marginTop: 0 },
  card: { height: '260px', marginHorizontal: '12px', borderRadius: '16px' },
  picker: { flex: 1 },
  picked: { width: '210px', height: '210px' },
  cover: { width: '240px', height: '146px', borderRadius: '8px' },
})
