import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import inviteBg from '@/assets/activity/inviteBg.png'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { useFadeSnap } from '@/components/headers/fades'
import { PageHeader } from '@/components/headers/PageHeader'
import { EmptyList } from '@/components/states/EmptyList'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { useScrollOffset } from '@/platform/scrollOffset'
import { invitationCard } from '@/screens/activity/shareCards'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { ColumnTitles, InviteeList } from './InviteeList'
import { requestPrizes } from './requests'

/** The scroll offset at which the header has become a white bar. */
const SOLID_BAR_OFFSET = 150

/** Recommends the app to friends, and lists those who have registered. */
export default function Invite() {
  const uid = useStore((state) => state.user.uid)
  const dispatch = useDispatch()
  const [hasPrizes, setHasPrizes] = useState(false)
  const [scrollY, onScroll] = useScrollOffset(SOLID_BAR_OFFSET)
  useFadeSnap(scrollY, [0, SOLID_BAR_OFFSET])

  useEffect(() => {
    dispatch(Actions.user.refresh())
    requestPrizes().then((prizes) => setHasPrizes(Boolean(prizes?.rows.length)))
  }, [dispatch, uid])

  const opacity = scrollY.interpolate({ inputRange: [0, SOLID_BAR_OFFSET], outputRange: [0, 1], extrapolate: 'clamp' })

  return (
    <>
      <InviteeList
        marksBuyers
        bounces={false}
        renderHeader={() => <Invitation />}
        ListEmptyComponent={<EmptyList desc="暂无数据" height={px(40)} emptyViewStyle={styles.empty} />}
        onScroll={onScroll}
      />
      <View style={styles.header}>
        <Animated.View style={[styles.whiteBar, { opacity }]} />
        <PageHeader
          background="transparent"
          title={
            <Animated.View style={{ opacity }}>
              <Text role="heading" style={styles.title}>
                邀请好友
              </Text>
            </Animated.View>
          }
          right={hasPrizes && { title: '我的奖品', onPress: () => NavigationService.navigate('MyPrize') }}
        />
      </View>
    </>
  )
}

function Invitation() {
  const user = useStore((state) => state.user)

  return (
    <>
      <View style={styles.invitation}>
        <Image source={inviteBg} alt="邀请好友，一起高效展业" style={StyleSheet.absoluteFill} />
        <ThemeButton
          text="立即推荐"
          buttonWrapStyle={styles.button}
          onPress={() => ShareService.share(invitationCard(user))}
        />
        <Text role="heading" style={[styles.title, styles.caption]}>
          我的历史邀请
        </Text>
      </View>
      <ColumnTitles />
    </>
  )
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, right: 0, left: 0 },
  whiteBar: { ...StyleSheet.absoluteFill, backgroundColor: Color.card },
  title: { fontSize: '32px', fontWeight: '600', color: Color.defaultTextColor },
  invitation: { height: '1235px', justifyContent: 'flex-end' },
  button: {
    position: 'absolute',
    top: '976px',
    right: '62px',
    width: '220px',
    height: '80px',
    marginHorizontal: 0,
    marginVertical: 0,
    borderRadius: '40px',
  },
  caption: { marginBottom: '26px', marginLeft: '30px' },
  empty: { paddingTop: '50px' },
})
