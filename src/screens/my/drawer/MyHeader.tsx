/*
 * Draws the top of the drawer in two forms: for a user, one tappable row with avatar, name and
 * role titles; for a visitor, a picture, a sign-in button and two links. The user's data comes
 * from the store and the roles are derived from it on each render, so neither form keeps state of
 * its own. Screens open through navigateTo, which also records the click, while the sign-in button
 * calls NavigationService directly and records nothing here.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import visitorBg from '@/assets/my/visitorBg.png'
import { Arrow } from '@/components/Arrow'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { nameFormat } from '@/components/format/textCutting'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { AR, Avatar } from '@/components/pictures/Avatar'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { getRole } from '@/slices/roles'
import { useStore } from '@/store/hooks'
import { navigateTo } from './mineEvents'

export function MyHeader() {
  const { uid, avatar, nickname, roleList } = useStore((state) => state.user)
  // The default stands in when getRole gives no titles, because length and join below need an
  // array. An empty array hides the second line, and two titles A and B show as A/B. Either flag,
  // isAR or isSR, gives the avatar the same AR type.
  const { isAR, isSR, ERoleTxtArr = [] } = getRole(roleList)

  return (
    <Touchable style={styles.header} onPress={() => navigateTo('MasterIndex', { uid, needLogin: true })}>
      <Avatar imgUri={avatar} avatarSize="104px" tagSize="25px" type={isAR || isSR ? AR : null} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {nameFormat(nickname)}
        </Text>
        {ERoleTxtArr.length > 0 && (
          <Text numberOfLines={1} style={styles.roles}>
            {ERoleTxtArr.join('/')}
          </Text>
        )}
      </View>
      <Arrow />
    </Touchable>
  )
}

/** All that the drawer shows while nobody is signed in. */
export function VisitorHeader() {
  // The auto margin above the links takes up the free height of the column, which pushes them to
  // the bottom edge while the picture and the button stay at the top.
  return (
    <View style={styles.visitor}>
      <Image source={visitorBg} style={styles.picture} />
      <BlockButton text="登录" btnCellStyle={styles.signIn} onPress={() => void NavigationService.toSignIn()} />
      <View style={styles.links}>
        <Link icon="set" text="设置" onPress={() => navigateTo('Setting')} />
        <Link icon="my_feedBack" text="意见反馈" onPress={() => navigateTo('FeedBack')} />
      </View>
    </View>
  )
}

/**
 * Both links have flex: 1 and so share the width equally, whatever the length of their texts.
 */
function Link({ icon, text, onPress }: { icon: IconName; text: string; onPress(): void }) {
  return (
    <Touchable style={styles.link} onPress={onPress}>
      <Icon name={icon} size={styles.linkIcon} fill={Color.descTextColor} />
      <Text style={styles.linkText}>{text}</Text>
    </Touchable>
  )
}

/**
 * The 30 goes through px() because it is added to BOTTOM_INSET: a string such as '30px' would be
 * joined to it as text. The picture's height follows from its width at a ratio of 320 / 400 = 0.8,
 * so a width of 360 gives a height of 450.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: '30px', paddingBottom: '10px' },
  texts: { flex: 1, gap: '6px', marginLeft: '24px' },
  name: { fontSize: '40px', fontWeight: '600', color: Color._000_85 },
  roles: { fontSize: '24px', color: Color._000_45 },

  visitor: { flex: 1, paddingBottom: BOTTOM_INSET + px(30), backgroundColor: Color.card },
  picture: { width: '100%', aspectRatio: 320 / 400 },
  signIn: { marginTop: '20px', marginHorizontal: '80px' },
  links: { flexDirection: 'row', marginTop: 'auto' },
  link: { flex: 1, height: '96px', flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: '12px' },
  linkIcon: { width: '36px', height: '36px' },
  linkText: { fontSize: '28px', color: Color.descTextColor },
})
