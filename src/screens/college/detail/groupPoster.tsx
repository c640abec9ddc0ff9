/*
 * Builds the invitation poster of a group buy and opens it in the share screen. The same poster is
 * rendered twice from one link, smaller as a preview and at full width off screen for the capture,
 * with the inviter's card as a separate view. Sizes are design pixels multiplied by a scale that
 * the caller picks, so both renderings keep the same proportions.
 */
import { Image } from 'expo-image'
import { useEffect } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { getH5Url } from '@/components/format/addresses'
import { Avatar } from '@/components/pictures/Avatar'
import { QRCode } from '@/components/pictures/QRCode'
import { getScreenWidth } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import type { RootState } from '@/slices'
import { ECourseType } from '@/slices/courseKinds'

type User = RootState['user']

/** How much narrower than the screen the preview is, in device units. */
const PREVIEW_INSET = 95

/** Device units for each design pixel. The poster is laid out twice: to be seen, and to be captured. */
const scaleOf = (isFullSize: boolean) => (getScreenWidth() - (isFullSize ? 0 : PREVIEW_INSET)) / 750

/** Opens the poster whose code lets a friend join the user's group. */
export function openGroupPoster(courseId: number, groupPic: string | undefined, user: User) {
  // Carries the inviter and the signature besides the course. A user without an invitation leaves
  // these two undefined.
  const link = getH5Url('/pages/courseGroupPurchase/index', {
    courseId,
    inviterId: user.invite?.inviter,
    sign: user.invite?.sign,
    s: 'course',
    s2: courseId,
    type: ECourseType.series,
  })

  NavigationService.navigate('PosterShare', {
    autoHeight: true,
    reportDisable: true,
    componentView: <GroupPoster picture={groupPic} link={link} scale={scaleOf(false)} />,
    // Only this copy gets onLoadEnd, since the capture has to wait for its picture; the preview
    // may fill in whenever it is ready.
    offScreenShotView: (onLoadEnd) => (
      <GroupPoster picture={groupPic} link={link} scale={scaleOf(true)} onLoadEnd={onLoadEnd} />
    ),
    cardView: (isFullSize) => <InviterCard user={user} scale={scaleOf(isFullSize)} />,
  })
}

interface PosterProps {
  picture: string | undefined
  link: string
  /**
   * On a screen 375 units wide the full size has a scale of 0.5 and the preview (375 - 95) / 750,
   * about 0.373. The poster is then 538 or about 402 units high.
   */
  scale: number
  onLoadEnd?(): void
}

function GroupPoster({ picture, link, scale, onLoadEnd }: PosterProps) {
  useEffect(() => {
    // Without a picture the image has nothing to load and would not report an end, so it is
    // reported here. A failed load counts as an end too: the capture then shows the plain
    // background with the code, instead of waiting forever.
    if (!picture) onLoadEnd?.()
  }, [picture, onLoadEnd])

  return (
    <View style={[styles.poster, { width: 750 * scale, height: 1076 * scale }]}>
      <Image source={picture} style={StyleSheet.absoluteFill} onLoad={onLoadEnd} onError={onLoadEnd} />
      <View style={[styles.code, { margin: 55 * scale, padding: 15 * scale }]}>
        <QRCode text={link} size={176 * scale} />
      </View>
    </View>
  )
}

/**
 * Takes the user as a prop, so it shows whoever was passed when the poster was opened.
 */
function InviterCard({ user, scale }: { user: User; scale: number }) {
  return (
    <View style={[styles.card, { top: 65 * scale, left: 45 * scale, gap: 24 * scale }]}>
      <Avatar imgUri={user.avatar} avatarSize={109 * scale} />
      <View style={[styles.texts, { gap: 5 * scale }]}>
        <Text numberOfLines={1} style={[styles.nickname, { fontSize: 43 * scale, lineHeight: 60 * scale }]}>
          {user.nickname}
        </Text>
        <Text style={[styles.offer, { fontSize: 26 * scale }]}>精品课程限时免费领取</Text>
      </View>
    </View>
  )
}

/**
 * What depends on the scale is set inline above; only values shared by both sizes belong here.
 */
const styles = StyleSheet.create({
  poster: { alignItems: 'flex-end', justifyContent: 'flex-end', backgroundColor: Color.priceColor },
  code: { borderRadius: '10px', backgroundColor: Color.card },
  card: { position: 'absolute', right: '30px', height: '120px', flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1 },
  nickname: { fontWeight: 'bold', color: Color._fff },
  offer: { color: Color._fff },
})
