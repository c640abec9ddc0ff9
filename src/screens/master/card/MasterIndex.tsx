/*
 * Shows one adviser's card by uid, or the signed-in user's own card when they are no adviser. The
 * profile comes from the masterObj slice, which useRecordLoad fills on opening; pulling down, a
 * login and a return to the screen ask for it again through one refresh function. Until there is
 * something to show, a placeholder or a gone state takes the page. Sharing goes to shareCard,
 * while the bar for style, editing and sharing appears on the user's own card alone.
 */
import { useEffect, useEffectEvent } from 'react'
import { Animated, View } from 'react-native'
import { Click, EEventId, stats } from '@/api/analytics'
import { EMiniAccountOriginId, openMiniProgram } from '@/api/weChatJump'
import { usePress } from '@/components/buttons/usePress'
import { Color } from '@/components/Color'
import { nameFormat } from '@/components/format/textCutting'
import { PageHeader } from '@/components/headers/PageHeader'
import { LoadStatus } from '@/components/lists/ListFooters'
import { RefreshControl } from '@/components/lists/RefreshControl'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { scrollDefaults } from '@/components/ScrollView'
import { GoneState } from '@/components/states/GoneState'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { px, StyleSheet } from '@/components/StyleSheet'
import { selectIsAr } from '@/features/advisers/ArRoleTag'
import { ShareActionBar } from '@/features/share/ShareActionBar'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Dialog } from '@/overlays/Dialog'
import { useScrollOffset } from '@/platform/scrollOffset'
import { FadingHeader } from '@/screens/master/FadingHeader'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { addLoginSuccess } from '@/store/session'
import { entry } from '@/store/slice'
import { CardAvatarHeader, CardPhotoHeader } from './CardHeaders'
import { CardIntroSection } from './CardIntroSection'
import { CardStylePicker, ECardShareType } from './CardStylePicker'
import { shareCard } from './shareCard'

/**
 * The header's clear state covers offsets 0 to HEADER_HEIGHT and its solid state goes from there
 * to this value. With a HEADER_HEIGHT of 88 and px(96) equal to 48, the second range would be 88
 * to 136.
 */
const SOLID_BAR_OFFSET = HEADER_HEIGHT + px(96)

const record = (label: string) => stats(EEventId.Businesscard, { [Click]: label })

/** An adviser's business card. */
export default function MasterIndex({ route, navigation }: ScreenProps<'MasterIndex'>) {
  // A missing uid becomes an empty string, which the card treats as nobody's: it is not the user's
  // own and gives useRecordLoad no id.
  const uid = textParam(route.params.uid) ?? ''
  // The next adviser's card starts at its top.
  return <Card key={uid} uid={uid} navigation={navigation} />
}

function Card({ uid, navigation }: { uid: string } & Pick<ScreenProps<'MasterIndex'>, 'navigation'>) {
  const user = useStore((state) => state.user)
  const adviser = useStore((state) => entry(state.masterObj, uid))
  // One flag serves the whole slice, not each uid, so it does not tell which card is being
  // refreshed.
  const refreshing = useStore((state) => state.masterObj.refreshing)
  const isAr = useStore(selectIsAr)
  const dispatch = useDispatch()
  const [scrollY, onScroll] = useScrollOffset(SOLID_BAR_OFFSET)

  const profile = adviser?.profile
  // The empty check matters when nobody is signed in: two empty uids would otherwise match and
  // turn an unknown card into the user's own.
  const isMySelf = uid !== '' && uid === user.uid
  // Whoever is no adviser has no profile, or one that holds only the card's style: their card shows their own data.
  const isPlainUser = isMySelf && !user.isMaster && !user.isLCS

  const { placeholder } = useRecordLoad({
    id: uid === '' || isPlainUser ? undefined : uid,
    request: (onRefused) => Actions.masterObj.fetchMasterDetail({ uid, detailFrom: 'FROM_DETAIL', onRefused }),
  })

  // Unlike the opening request, this one carries refresh and no onRefused, and it also runs for a
  // plain user, whose profile may hold a card style.
  const refresh = () =>
    void dispatch(Actions.masterObj.fetchMasterDetail({ uid, detailFrom: 'FROM_DETAIL', refresh: true }))

  useEffect(() => {
    dispatch(Actions.user.fetchUserCouponCount('ASK', 'VALID'))
  }, [dispatch])

  // An effect event reads the current uid and dispatch when called, so the two subscriptions below
  // need not list them as dependencies or be set up again. It may be called only from effects.
  const refreshCard = useEffectEvent(refresh)
  useEffect(() => addLoginSuccess(() => refreshCard()).remove, [])
  useEffect(() => {
    // The first focus comes with the opening, which has its own request.
    let wasLeft = false
    // After the first blur wasLeft stays true, so each later focus refreshes the card, for example
    // on coming back from CardEdit.
    const stops = [
      navigation.addListener('blur', () => (wasLeft = true)),
      navigation.addListener('focus', () => wasLeft && refreshCard()),
    ]
    return () => stops.forEach((stop) => stop())
  }, [navigation])

  // Both share buttons come through here and differ only in the label recorded. The promise of
  // shareCard is returned so that usePress can see how long the press lasts.
  const { press: share } = usePress((label: string) => {
    record(label)
    return shareCard({ uid, profile, user, isAr })
  })

  // A locked card gets the explanation and returns first, so neither the navigation nor the click
  // record happens.
  function edit() {
    if (isAr) return explainLockedCard()
    NavigationService.navigate('CardEdit')
    record('名片页-点击编辑名片按钮')
  }

  // An entry marked isDetail that still has no profile means the adviser does not exist; before
  // that mark, the placeholder of useRecordLoad stands in. A plain user passes without a profile,
  // so everything below must cope with an undefined one.
  if (!profile && !isPlainUser) {
    return (
      <>
        <PageHeader />
        {adviser?.isDetail ? <GoneState text="该理财师不存在" /> : placeholder}
      </>
    )
  }

  const { job, company, city } = profile?.cardInfo ?? {}
  // With || an empty value falls back to the avatar layout too, not just a missing one.
  const cardShareType = profile?.cardInfo?.cardShareType || ECardShareType.avatarLayout
  const Header = cardShareType === ECardShareType.pictureLayout ? CardPhotoHeader : CardAvatarHeader
  // Others' cards can be shared only when their masterType is MASTER; without this the header gets
  // no onShare.
  const canShare = isMySelf || profile?.masterType === 'MASTER'

  return (
    <View style={styles.page}>
      <Animated.ScrollView
        {...scrollDefaults}
        scrollEventThrottle={10}
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl refreshing={refreshing} progressViewOffset={HEADER_HEIGHT} onRefresh={refresh} />
        }
        onScroll={onScroll}
      >
        <Header
          avatar={isPlainUser ? user.avatar : profile?.avatar}
          masterName={profile?.name || user.nickname}
          job={job}
          company={company}
          city={city}
          isAr={isAr}
        />
        <CardIntroSection {...profile} intro={profile?.resume} />
        <LoadStatus />
      </Animated.ScrollView>
      <FadingHeader
        hasDiscs
        isDarkOnAndroid
        scrollY={scrollY}
        clearRange={[0, HEADER_HEIGHT]}
        solidRange={[HEADER_HEIGHT, SOLID_BAR_OFFSET]}
        title={isPlainUser ? nameFormat(user.nickname, 12) : nameFormat(profile?.name, 20)}
        onShare={canShare ? () => share('名片页-点击右上角分享按钮') : undefined}
      />
      {isMySelf && (
        <ShareActionBar
          tabList={[
            {
              title: '名片样式',
              iconName: 'master_card',
              // The picker receives the layout in effect, so a card with no stored style passes
              // avatarLayout rather than undefined.
              onPress: () => CardStylePicker.show(uid, cardShareType),
            },
            { title: '编辑名片', iconName: 'master_cardEdit', onPress: edit },
          ]}
          btnTxt="分享名片"
          btnPress={() => share('名片页-点击分享名片按钮')}
        />
      )}
    </View>
  )
}

function explainLockedCard() {
  Dialog.show({
    title: '无法修改名片信息',
    subTitle: '当前身份暂不支持修改名片信息，如需修改请「联系客服」。',
    buttons: [
      { text: '联系客服', onPress: () => openMiniProgram(EMiniAccountOriginId.varno, '/pages/onlineService/index') },
      { text: '我知道了' },
    ],
  })
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  content: { paddingBottom: '200px' },
})
