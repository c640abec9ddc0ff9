/*
 * Offers a signed-in user one of two ways to hand out a binding link, chosen by the `channel`
 * route parameter. The `brio` channel opens the share sheet over a picture while the screen has
 * focus, and goes back once the sheet closes. Other channels show a poster with a QR code, to be
 * saved as a picture or copied as a link. Both links are built from the user's store state, so an
 * empty `uid` leaves just the header and a sign-in prompt.
 */
import { useFocusEffect, useRoute } from '@react-navigation/native'
import { Image } from 'expo-image'
import { useCallback, useRef } from 'react'
import { View, type ViewInstance } from 'react-native'
import { copyForWeChat } from '@/api/weChatJump'
import invitationBg from '@/assets/client/invitationBg.png'
import servicePoster from '@/assets/client/servicePoster.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { nameFormat } from '@/components/format/textCutting'
import { PageHeader } from '@/components/headers/PageHeader'
import Icon from '@/components/icons/Icon'
import { QRCode } from '@/components/pictures/QRCode'
import { ScrollView } from '@/components/ScrollView'
import { SignInFirst } from '@/components/states/SignInFirst'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ShareService } from '@/features/share/ShareService'
import { onSaveToCameraRoll } from '@/features/share/viewShots'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { whenClosed } from '@/overlays/FixedComponent'
import { settings } from '@/settings'
import { useStore } from '@/store/hooks'
import { EBindChannel, invitationLink, serviceLink } from './bindChannels'

/** Hands a client the link by which they are bound to the adviser. */
export default function BindRelationshipScreen({ route }: ScreenProps<'bindRelationship'>) {
  const uid = useStore((state) => state.user.uid)
  const isInvitation = route.params.channel === EBindChannel.brio

  // The invitation comes before the header, because its picture fills the whole page and would
  // otherwise be painted over the title. It mounts only with a `uid`, so the share sheet does not
  // open for someone signed out.
  return (
    <View style={styles.page}>
      {uid !== '' && isInvitation && <Invitation />}
      <PageHeader title={isInvitation ? '邀请关系绑定' : '服务关系绑定'} background="transparent" />
      {uid !== '' && !isInvitation && <ServicePoster link={serviceLink(uid)} />}
      {uid === '' && <SignInFirst />}
    </View>
  )
}

/** A picture with the share sheet over it. */
function Invitation() {
  // All three values are dependencies of the focus effect. If the name or link changes while the
  // screen has focus, the cleanup hides the open sheet and a new one is shared with the new
  // values.
  const { key } = useRoute()
  const showName = useStore((state) => nameFormat(state.user.nickname))
  const webpageUrl = useStore((state) => invitationLink(state.user.invite))

  // The sheet is an overlay, and would stay over any other screen.
  useFocusEffect(
    useCallback(() => {
      // Belongs to one run of the effect. The cleanup lowers it, so a sheet closed by leaving the
      // screen or by changed data does not also navigate back.
      let isFocused = true
      const sheet = ShareService.share(
        {
          type: 'news',
          showName,
          title: '邀请您体验Varno智投',
          description: '科技赋能理财，共享财富之美',
          webpageUrl,
          imageUrl: settings.bindShareImageUrl,
        },
        { showFaceToFace: true },
      )
      // Android's back key closes the sheet, and without it there is nothing to do here.
      sheet.then(async (handle) => {
        // Without a handle there is no closing to wait for, and the screen is left at once if it
        // still has focus.
        if (handle) await whenClosed(handle)
        if (isFocused) NavigationService.back(key)
      })
      // The flag must drop before the sheet is hidden, or the hiding would count as the user's own
      // closing. Hiding is chained to the promise because focus can be lost before the sheet has
      // opened.
      return () => {
        isFocused = false
        sheet.then(ShareService.hide)
      }
    }, [key, showName, webpageUrl]),
  )

  return <Image source={invitationBg} alt="" contentPosition="top" style={StyleSheet.absoluteFill} />
}

/**
 * The ref sits on the inner poster view, so the saved picture holds the artwork and the code but
 * not the hint or the buttons. `collapsable={false}` stops Android from flattening that view away,
 * which would leave nothing to capture. The code box ends at 352 + 12 + 138 + 12 = 514px of the
 * poster's 582px.
 */
function ServicePoster({ link }: { link: string }) {
  const poster = useRef<ViewInstance>(null)

  return (
    <ScrollView contentContainerStyle={styles.room}>
      <View style={styles.card}>
        <Icon name="client_ropay" size={styles.brand} />
        <Text style={styles.hint}>分享给渠道客户，建立绑定关系</Text>
        <View ref={poster} collapsable={false} style={styles.poster}>
          <Image source={servicePoster} alt="" style={StyleSheet.absoluteFill} />
          <View style={styles.code}>
            <QRCode text={link} size="138px" />
          </View>
        </View>
        <BlockButton
          text="保存海报到相册"
          gColors={['#494949', '#333333']}
          btnCellStyle={styles.save}
          btnTextStyle={styles.saveText}
          onPress={() => onSaveToCameraRoll(poster, { format: 'jpg', quality: 0.95 })}
        />
        <Touchable hitSlop={slop(24)} onPress={() => copyLink(link)}>
          <Text style={styles.hint}>复制邀请链接</Text>
        </Touchable>
      </View>
    </ScrollView>
  )
}

function copyLink(link: string) {
  return copyForWeChat(link, { title: '链接复制成功', subTitle: '绑定链接已复制到剪贴板，是否立即前往微信去粘贴？' })
}

/**
 * `flexGrow` in `room` lets a short card sit in the middle of the viewport, while a taller one
 * still scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color._f5f5f5 },
  room: { flexGrow: 1, justifyContent: 'center', paddingBottom: '60px' },
  card: {
    alignItems: 'center',
    gap: '30px',
    marginHorizontal: '70px',
    paddingVertical: '56px',
    borderRadius: '12px',
    backgroundColor: Color.card,
  },
  brand: { width: '418px', height: '50px' },
  hint: { fontSize: '26px', color: Color.lightTextColor },
  poster: { width: '437px', height: '582px', alignItems: 'center' },
  code: { marginTop: '352px', padding: '12px', borderRadius: '8px', backgroundColor: Color.card },
  save: { width: '437px', marginTop: '16px', borderRadius: '50px' },
  saveText: { color: Color._fff },
})
