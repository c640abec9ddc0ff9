import { Image } from 'expo-image'
import { View } from 'react-native'
import doubleBg from '@/assets/activity/report/doubleBg.png'
import doubleSlogan from '@/assets/activity/report/doubleSlogan.png'
import singleBg from '@/assets/activity/report/singleBg.png'
import singleSlogan from '@/assets/activity/report/singleSlogan.png'
import { Color } from '@/components/Color'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { useStore } from '@/store/hooks'
import type { Badge } from './badges'

const BADGES_PER_ROW = 3

function shortName(nickname: string) {
  const characters = [...nickname]
  return characters.length > 5 ? `${characters.slice(0, 4).join('')}...` : nickname
}

/** The picture that an adviser shares of their year: avatar, name and badges. */
export function AnnualReportCard({ badges }: { badges: readonly Badge[] }) {
  const avatar = useStore((state) => state.user.avatar)
  const nickname = useStore((state) => state.user.nickname) ?? ''
  const isDouble = badges.length > BADGES_PER_ROW
  const layout = isDouble ? double : single

  return (
    <View style={[styles.card, layout.card]}>
      <Image source={isDouble ? doubleBg : singleBg} style={StyleSheet.absoluteFill} />
      <View style={styles.person}>
        <Avatar imgUri={avatar} avatarSize={isDouble ? '151px' : '160px'} borderWidth={2} borderColor={INK} />
        <View style={[styles.tag, layout.tag]}>
          <Text numberOfLines={1} style={[styles.name, layout.name]}>
            {shortName(nickname)}
          </Text>
        </View>
      </View>
      <View style={[styles.badges, layout.badges]}>
        {badges.map(({ name, picture }) => (
          <View key={name} style={[styles.cell, layout.cell]}>
            <Image source={picture} alt={name} style={layout.badge} />
          </View>
        ))}
      </View>
      <Image source={isDouble ? doubleSlogan : singleSlogan} style={[styles.slogan, layout.slogan]} />
    </View>
  )
}

const INK = Color.defaultTextColor

const styles = StyleSheet.create({
  card: { height: '960px', alignSelf: 'center', backgroundColor: Color.card },
  person: { position: 'absolute', top: '110px', left: '50px', width: '168px', height: '168px' },
  tag: {
    position: 'absolute',
    bottom: 0,
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: INK,
    backgroundColor: Color.card,
  },
  // The line is higher than the tag. It must not shrink, or the text would leave the middle.
  name: { flexShrink: 0, fontWeight: 'bold', textAlign: 'center', color: INK },
  badges: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  cell: { alignItems: 'center' },
  slogan: { alignSelf: 'center' },
})

/** One row of badges. */
const single = StyleSheet.create({
  card: { width: '600px', marginBottom: '24px' },
  tag: { left: '9px', width: '137px', height: '36px' },
  name: { fontSize: '22px' },
  badges: { marginTop: '434px', marginHorizontal: '20px' },
  cell: { width: '177px', marginBottom: '16px' },
  badge: { width: '148px', height: '240px' },
  slogan: { width: '445px', height: '88px', marginTop: '80px' },
})

/** Two rows of badges. */
const double = StyleSheet.create({
  card: { width: '540px', marginBottom: '21px' },
  tag: { left: '10px', width: '123px', height: '32px' },
  name: { fontSize: '20px' },
  badges: { marginTop: '390px', marginHorizontal: '18px' },
  cell: { width: '160px', marginBottom: '14px' },
  badge: { width: '133px', height: '216px' },
  slogan: { width: '342px', height: '90px', marginTop: '20px' },
})
