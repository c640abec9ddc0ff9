/*
 * Draws the top of an adviser's business card in two styles, a round portrait on a panel or a
 * photo with a name plate. Both pass their props on to Lines, which writes the name, job and
 * place, and differ in the text styles they hand it. `isAr` picks the gold pictures in either
 * style.
 */
import { Image } from 'expo-image'
import { View, type StyleProp, type TextStyle } from 'react-native'
import arHeadBg from '@/assets/master/arHeadBg.png'
import cover from '@/assets/master/cover.png'
import headBg from '@/assets/master/headBg.png'
import photoCardBg from '@/assets/master/photoCardBg.png'
import photoCardRmBg from '@/assets/master/photoCardRmBg.png'
import defaultPicture from '@/assets/my/LcsDefault.png'
import { Color } from '@/components/Color'
import { nameFormat } from '@/components/format/textCutting'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { ArRoleTag } from '@/features/advisers/ArRoleTag'
import { settings } from '@/settings'

/**
 * Everything but isAr may be missing. An empty job, company or city takes no room on the card.
 */
interface Props {
  avatar?: string
  masterName?: string
  job?: string
  company?: string
  city?: string
  /** Draws the card in gold. */
  isAr: boolean
}

/** A round portrait on the edge of a white panel, under a banner. */
export function CardAvatarHeader(props: Props) {
  // The panel is pulled 110px up over the 406px banner. The portrait's top of -75px is half its
  // 150px size, which puts its centre on the panel's upper edge; the panel's 99px padding then
  // leaves 24px between portrait and name.
  return (
    <View>
      <Image source={props.isAr ? arHeadBg : headBg} style={styles.banner} />
      <View style={styles.panel}>
        <View style={styles.portrait}>
          <Avatar imgUri={props.avatar} avatarSize="150px" borderWidth="6px" borderColor={Color._ededed} />
        </View>
        <Lines {...props} nameStyle={styles.darkName} lineStyle={styles.darkLine} />
      </View>
    </View>
  )
}

/** The portrait at full width, with a name plate over its lower edge. */
export function CardPhotoHeader(props: Props) {
  // An avatar that is missing or an empty string falls back to the picture from the settings, and
  // then to the bundled one.
  const { avatar, isAr } = props

  // For a gold card, brown comes last in the line style and replaces the colour, while the bold
  // weight of lightLine stays.
  return (
    <View>
      <View>
        <Image source={avatar || settings.defaultAvatarUrl || defaultPicture} transition={150} style={styles.photo} />
        <Image source={cover} style={styles.fade} />
      </View>
      <View style={styles.plate}>
        <Image source={isAr ? photoCardRmBg : photoCardBg} style={styles.plateBackground} />
        <Lines
          {...props}
          nameStyle={isAr ? styles.brown : styles.lightName}
          lineStyle={[styles.lightLine, isAr && styles.brown]}
        />
      </View>
    </View>
  )
}

/**
 * Extends Props so that the headers can spread theirs whole; Lines itself reads neither avatar nor
 * isAr.
 */
interface LinesProps extends Props {
  nameStyle: StyleProp<TextStyle>
  lineStyle: StyleProp<TextStyle>
}

function Lines({ masterName, job, company, city, nameStyle, lineStyle }: LinesProps) {
  // Empty parts are dropped before joining, so no separator is left over. With company A and city
  // 上海 it gives "A · 工作城市：上海", with the city alone "工作城市：上海", and with neither an empty string,
  // which hides the line.
  const place = [company, city && `工作城市：${city}`].filter(Boolean).join(' · ')

  // Boolean(job) turns an empty job into false. The bare string would end up directly in a View,
  // where React Native accepts no text.
  return (
    <View style={styles.lines}>
      <View style={styles.nameRow}>
        <Text role="heading" style={[styles.name, nameStyle]}>
          {nameFormat(masterName, 12)}
        </Text>
        <ArRoleTag />
      </View>
      {Boolean(job) && <Text style={[styles.line, lineStyle]}>{job}</Text>}
      {place !== '' && <Text style={[styles.line, lineStyle]}>{place}</Text>}
    </View>
  )
}

/**
 * The plate's -126px margin is half its 252px minimum height, so a plate of that height lies half
 * on the photo and half below it. Longer texts make it grow downwards. Its 690px leave 30px free
 * on either side of the 750px photo.
 */
const styles = StyleSheet.create({
  banner: { height: '406px' },
  panel: {
    marginTop: '-110px',
    paddingHorizontal: '58px',
    paddingTop: '99px',
    paddingBottom: '44px',
    borderTopLeftRadius: '12px',
    borderTopRightRadius: '12px',
    borderBottomWidth: '16px',
    borderColor: Color._f6f6f6,
    backgroundColor: Color.card,
  },
  portrait: {
    position: 'absolute',
    top: '-75px',
    left: '52px',
    borderRadius: '75px',
    boxShadow: '0 4px 12px rgba(24, 36, 66, 0.16)',
  },
  darkName: { color: Color._000_85 },
  darkLine: { color: Color._000_45 },

  photo: { width: '750px', height: '750px', backgroundColor: Color._ededed },
  fade: { position: 'absolute', bottom: -1, width: '750px', height: '96px' },
  plate: {
    width: '690px',
    minHeight: '252px',
    alignSelf: 'center',
    justifyContent: 'center',
    marginTop: '-126px',
    marginBottom: '12px',
    paddingHorizontal: '44px',
    paddingVertical: '36px',
    borderRadius: '8px',
    boxShadow: '0 8px 20px rgba(24, 36, 66, 0.2)',
  },
  plateBackground: { ...StyleSheet.absoluteFill, borderRadius: '8px' },
  lightName: { color: Color._fff },
  lightLine: { fontWeight: 'bold', color: Color._fff_45 },
  brown: { color: '#453519' },

  lines: { gap: '6px' },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: '16px', marginBottom: '6px' },
  name: { fontSize: '48px', lineHeight: '66px', fontWeight: 'bold', letterSpacing: '2px' },
  line: { fontSize: '26px', lineHeight: '38px' },
})
