import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import invitationBg from '@/assets/college/invitationBg.png'
import invitationFoot from '@/assets/college/invitationFoot.png'
import { Color } from '@/components/Color'
import { getH5Url } from '@/components/format/addresses'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { formatMoneyShort } from '@/components/format/money'
import { PageHeader } from '@/components/headers/PageHeader'
import { ShareEarnBadge } from '@/components/headers/ShareEarnBadge'
import { Avatar } from '@/components/pictures/Avatar'
import { SnapCarousel } from '@/components/pictures/SnapCarousel'
import { BOTTOM_INSET, HEADER_HEIGHT } from '@/components/screenMetrics'
import { GoneState } from '@/components/states/GoneState'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { drawPoster } from '@/features/posters/drawPoster'
import { getQrCode, qrLink, type QrCodeParams } from '@/features/posters/getQrCode'
import { SHARE_CHANNEL_WX } from '@/features/share/channels'
import { imageContent } from '@/features/share/ShareItem'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { isIPhoneX } from '@/platform/deviceTraits'
import { useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { DiscButton } from './DiscButton'

/** A card and the space between two. */
const CARD_STEP = px(540 + 40)

export default function InvitationCard({ route }: ScreenProps<'InvitationCard'>) {
  const { data } = route.params
  const courseId = numberParam(data?.courseId)
  const pictures = rowsOf(data?.inviteImageList)

  if (courseId === undefined || pictures.length === 0) {
    return (
      <>
        <PageHeader />
        <GoneState />
      </>
    )
  }
  return (
    <Invitation
      key={courseId}
      courseId={courseId}
      courseType={textParam(data?.eCourseType)}
      pictures={pictures}
      commissionE2={numberParam(data?.distributionBackAmtE2) ?? 0}
    />
  )
}

interface Props {
  courseId: number
  courseType: string | undefined
  pictures: readonly string[]
  commissionE2: number
}

function Invitation({ courseId, courseType, pictures, commissionE2 }: Props) {
  const [qrCodeParams] = useState(() => ({
    s: 'course',
    s2: courseId,
    url: getH5Url('/pages/course/index', { courseId, type: courseType }),
  }))
  const [qrCode, setQrCode] = useState<string>()
  const [selectedIndex, setSelectedIndex] = useState(0)

  useEffect(() => void getQrCode(qrCodeParams).then(setQrCode), [qrCodeParams])

  return (
    <View style={styles.page}>
      <Image source={invitationBg} style={StyleSheet.absoluteFill} />
      <View style={styles.foot}>
        <Image source={invitationFoot} contentFit="fill" style={StyleSheet.absoluteFill} />
        <Text style={styles.hint}>点击右上角分享给好友</Text>
      </View>
      <PageHeader
        background="transparent"
        barStyle="light-content"
        left={<DiscButton icon="back" onPress={() => NavigationService.back()} />}
        right={<DiscButton icon="share" onPress={() => share(pictures[selectedIndex], qrCodeParams)} />}
      />
      <SnapCarousel index={selectedIndex} itemWidth={CARD_STEP} onSnap={setSelectedIndex}>
        {pictures.map((picture, index) => qrCode && <Card key={index} picture={picture} qrCode={qrCode} />)}
      </SnapCarousel>
      {commissionE2 > 0 && <ShareEarnBadge price={formatMoneyShort(commissionE2)} cellStyle={styles.badge} />}
    </View>
  )
}

function Card({ picture, qrCode }: { picture: string; qrCode: string }) {
  const avatar = useStore(({ user }) => user.avatar)
  const nickname = useStore(({ user }) => user.nickname)

  return (
    <View style={[styles.card, isIPhoneX() && styles.cardUnderNotch]}>
      <Image source={resizeImgUrl(picture, 540)} alt="邀请卡" style={styles.picture} />
      <View style={styles.sender}>
        <Avatar imgUri={avatar} avatarSize="90px" />
        <View style={styles.names}>
          <Text numberOfLines={1} style={styles.nickname}>
            {nickname}
          </Text>
          <Text style={styles.recommends}>向你推荐</Text>
        </View>
        <Image source={qrCode} alt="二维码" style={styles.qrCode} />
      </View>
    </View>
  )
}

/** WeChat gets the card as a picture. Without it, the link of the card's code can be copied. */
async function share(courseImage: string | undefined, qrCodeParams: QrCodeParams) {
  const isStillHere = NavigationService.rememberScreen()
  const channels = await ShareService.getAvailableChannels()
  if (!channels?.includes(SHARE_CHANNEL_WX)) return ShareService.share({ webpageUrl: qrLink(qrCodeParams) })

  const imageUrl = await drawPoster({ template: 'INVITAIONCARD', courseImage, qrCodeParams })
  if (!imageUrl || !isStillHere()) return
  return ShareService.share(imageContent(imageUrl))
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#2E4072' },
  badge: { position: 'absolute', zIndex: 2, top: HEADER_HEIGHT + px(10), right: '30px', pointerEvents: 'none' },
  card: {
    width: '540px',
    height: '869px',
    alignSelf: 'center',
    marginTop: '77px',
    borderRadius: '12px',
    backgroundColor: '#E5E5E5',
    overflow: 'hidden',
  },
  cardUnderNotch: { marginTop: px(77) + HEADER_HEIGHT },
  picture: { width: '540px', height: '733px' },
  sender: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: '16px',
    paddingHorizontal: '20px',
    backgroundColor: Color.card,
  },
  names: { flex: 1, gap: '4px' },
  nickname: { fontSize: '28px', fontWeight: 'bold', color: Color.defaultTextColor },
  recommends: { fontSize: '22px', color: Color.lightTextColor },
  qrCode: { width: '104px', height: '104px' },
  foot: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: px(157) + BOTTOM_INSET,
    justifyContent: 'center',
    paddingTop: '30px',
    paddingBottom: BOTTOM_INSET,
  },
  hint: { fontSize: '28px', textAlign: 'center', color: Color._fff_85 },
})
