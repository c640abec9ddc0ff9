/*
 * Draws the card that belongs under an article: the reader's own business card, or an invitation
 * to sign in. The signed-in card reads its content from the store and a tap leads to the person's
 * own page, while the other card just starts the sign-in. Neither component checks whether
 * somebody is signed in, so the choice between them falls to the caller. Both share one base style
 * and lay their picture absolutely behind the text.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import { Click, EEventId, stats } from '@/api/analytics'
import { askToSignIn } from '@/api/feedback'
import arCardBg from '@/assets/article/arCardBg.png'
import nameCardBg from '@/assets/article/nameCardBg.png'
import nameCardBgNoLogin from '@/assets/article/nameCardBgNoLogin.png'
import defaultPicture from '@/assets/my/LcsDefault.png'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ArRoleTag, selectIsAr } from '@/features/advisers/ArRoleTag'
import { NavigationService } from '@/navigation/NavigationService'
import { useStore } from '@/store/hooks'
import { getUid } from '@/store/session'
import { ownProfile } from './ownCard'

/** The signed-in person's card, as their clients see it under a forwarded article. */
export function NameCard() {
  const nickname = useStore(({ user }) => user.nickname)
  const isAr = useStore(selectIsAr)
  // The fallback to an empty object lets the card render before a profile is in the store: job,
  // company and city are then undefined and their lines are left out.
  const { job, company, city } = useStore(ownProfile)?.cardInfo ?? {}
  // Missing parts are dropped before joining, so no separator is left dangling. Company X in city
  // Y gives "X · 工作城市：Y", the city alone gives "工作城市：Y", and neither gives an empty string, which
  // hides the line below.
  const workplace = [company, city && `工作城市：${city}`].filter(Boolean).join(' · ')
  // Depends on the same flag as the background picture, so the text stays readable only if the two
  // are changed together.
  const ink = { color: isAr ? '#453519' : Color._fff }

  function open() {
    NavigationService.navigate('MasterIndex', { uid: getUid() })
    stats(EEventId.Articalshare, { [Click]: 'A端文章详情-点击名片按钮' })
  }

  return (
    <Touchable activeOpacity={0.9} style={[styles.card, styles.nameCard]} onPress={open}>
      <Image source={isAr ? arCardBg : nameCardBg} style={styles.background} />
      <View style={styles.nameRow}>
        <Text numberOfLines={1} style={[styles.name, ink]}>
          {nickname}
        </Text>
        <ArRoleTag />
      </View>
      {Boolean(job) && <Text style={[styles.line, ink]}>{job}</Text>}
      {workplace !== '' && <Text style={[styles.line, ink]}>{workplace}</Text>}
    </Touchable>
  )
}

/** Shown instead of the card to a signed-out user. */
export function SignInCard() {
  return (
    <Touchable activeOpacity={0.9} style={[styles.card, styles.signInCard]} onPress={askToSignIn}>
      <Image source={nameCardBgNoLogin} style={styles.background} />
      <Text style={styles.invitation}>
        <Text style={styles.signIn}>登录</Text> 后可展示
      </Text>
      <Text style={styles.invitation}>你的个人名片，并可添加观点。</Text>
      <Image source={defaultPicture} style={styles.portrait} />
    </Touchable>
  )
}

/**
 * The portrait sticks out 60px above the sign-in card, and the card's top margin of 60px keeps
 * that room free. The name card has a minimum height instead of a fixed one, because its job and
 * workplace lines are optional.
 */
const styles = StyleSheet.create({
  card: { justifyContent: 'center', paddingHorizontal: '40px' },
  background: { ...StyleSheet.absoluteFill, borderRadius: '12px' },
  nameCard: { minHeight: '220px', gap: '4px', paddingVertical: '32px' },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: '16px', marginBottom: '8px' },
  name: { flexShrink: 1, fontSize: '42px', lineHeight: '60px', fontWeight: 'bold' },
  line: { fontSize: '26px', lineHeight: '40px', opacity: 0.85 },
  signInCard: { height: '164px', marginTop: '60px' },
  invitation: { fontSize: '28px', lineHeight: '46px', color: Color._fff },
  signIn: { fontWeight: 'bold', color: Color.brand },
  portrait: {
    position: 'absolute',
    top: '-60px',
    right: '36px',
    width: '146px',
    height: '146px',
    borderRadius: '73px',
    borderWidth: '12px',
    borderColor: Color._fff,
  },
})
