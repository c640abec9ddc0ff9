import { Image } from 'expo-image'
import { View } from 'react-native'
import { AR, Avatar } from '@/components/Avatar'
import { BannerCarousel } from '@/components/BannerCarousel'
import { Color } from '@/components/Color'
import { GradientTag } from '@/components/GradientTag'
import { StyleSheet } from '@/components/StyleSheet'
import { samplePicture } from './samplePicture'
import { Sample, say, Section, Sections } from './Section'

const bannerList = ['新人专享好课', '获客训练营', '年度理财报告'].map((title, seed) => ({
  imageUrl: samplePicture('banner', seed, title),
  jumpUrl: title,
}))

export function Pictures() {
  return (
    <Sections>
      <Section title="BannerCarousel">
        <BannerCarousel bannerList={bannerList} cellStyle={styles.banner} navigateToWebview={say} />
      </Section>
      <Section title="Avatar">
        <Sample row note="默认 · 认证 · 理财师 · AR（仅部分角色可见）· 描边">
          <Avatar />
          <Avatar imgUri={samplePicture('avatar', 1)} identityType="master" tagSize="36px" />
          <Avatar imgUri={samplePicture('avatar', 2)} identityType="lcs" />
          <Avatar imgUri={samplePicture('avatar', 3)} avatarSize="84px" type={AR} />
          <Avatar imgUri={samplePicture('avatar', 4)} avatarSize="84px" borderWidth="4px" borderColor={Color._ffc900} />
        </Sample>
      </Section>
      <Section title="GradientTag">
        <Sample row>
          <View>
            <Image source={samplePicture('cover', 2)} style={styles.cover} />
            <GradientTag tagName="特惠" />
          </View>
          <View>
            <Image source={samplePicture('cover', 3)} style={styles.cover} />
            <GradientTag tagName="FREE" colors={[Color.lightBlue, Color.themeColor]} />
          </View>
        </Sample>
      </Section>
    </Sections>
  )
}

const styles = StyleSheet.create({
  banner: { marginTop: 0 },
  cover: { width: '240px', height: '146px', borderRadius: '8px' },
})
