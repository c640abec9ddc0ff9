/*
 * Shows the share sheet: a row of channel buttons under the income banner and, face to face, a QR
 * panel and a name switch. The sheet sends nothing itself: a pressed channel goes to the handler's
 * shareTo together with the state of the name switch. Closing takes two steps: isOpen empties the
 * popup, and the layer is removed when the popup reports that it is hidden.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { View } from 'react-native'
import recommend from '@/assets/share/recommend.png'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Popup } from '@/components/popups/Popup'
import { ScrollView } from '@/components/ScrollView'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useBackPress } from '@/overlays/backPress'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { SHARE_CHANNEL_CONFIG, SHARE_FACE_TO_FACE, SHARE_INVITATION_CARD, type ShareChannel } from './channels'
import { NameSwitch, QrPanel } from './FaceToFace'
import { IncomeBanner } from './IncomeBanner'
import type { ShareItem } from './ShareItem'
import { withHideHeader } from './shareTexts'

export interface ShareHandler {
  /** One for each channel. */
  readonly items: readonly ShareItem[]
  /**
   * Rejects for a channel without an item. showsName decides whether the sharer's name goes before
   * the title and how hideHeader is set in the link.
   */
  shareTo(channel: ShareChannel, showsName: boolean): Promise<void>
}

interface Props extends LayerProps {
  /**
   * The buttons, in their order. There may be fewer than the handler has items, because channels
   * that the phone cannot offer are left out.
   */
  channels: readonly ShareChannel[]
  shareHandler: ShareHandler
}

function ShareSheet({ channels, shareHandler, removeComponent }: Props) {
  const [isOpen, setOpen] = useState(true)
  // Stays true in the ordinary sheet, where the switch is not drawn.
  const [showsName, setShowsName] = useState(true)
  const [showsQrCode, setShowsQrCode] = useState(false)
  // Face to face the sheet is a part of the page: it dims nothing, and stays.
  const isFaceToFace = channels.includes(SHARE_FACE_TO_FACE)
  const title = isFaceToFace ? '选择邀请方式' : '分享'
  // Empty when there is no face-to-face item or it has no link. The QR code takes the link as it
  // is while the name shows, and passes it through withHideHeader once the name is off.
  const link = shareHandler.items.find(({ channel }) => channel === SHARE_FACE_TO_FACE)?.webpageUrl ?? ''

  // Only empties the popup; calling removeComponent here would take the layer away before it could
  // hide.
  const close = () => setOpen(false)
  useBackPress(close, isFaceToFace)

  // The face-to-face button toggles the QR panel, so a second press hides it. Any other channel is
  // sent without waiting for the result, and the ordinary sheet closes at once.
  function choose(channel: ShareChannel) {
    if (channel === SHARE_FACE_TO_FACE) setShowsQrCode(!showsQrCode)
    else shareHandler.shareTo(channel, showsName)
    if (!isFaceToFace) close()
  }

  return (
    <Popup
      modal={!isFaceToFace}
      aria-label={title}
      style={styles.sheet}
      overlayStyle={styles.veil}
      onOverlayPress={close}
      onHidden={removeComponent}
    >
      {isOpen && (
        <>
          <View style={styles.header}>
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
            {!isFaceToFace && (
              <Touchable aria-label="关闭" hitSlop={slop(30)} style={styles.close} onPress={close}>
                <Icon name="close" size="tiny" fill={Color.defaultTextColor} />
              </Touchable>
            )}
          </View>
          {isFaceToFace && <QrPanel isOpen={showsQrCode} link={showsName ? link : withHideHeader(link, true)} />}
          <IncomeBanner items={shareHandler.items} />
          {isFaceToFace && <NameSwitch value={showsName} onValueChange={setShowsName} />}
          <ScrollView horizontal contentContainerStyle={styles.channels}>
            {channels.map((channel) => (
              <Channel key={channel} channel={channel} onPress={() => choose(channel)} />
            ))}
          </ScrollView>
        </>
      )}
    </Popup>
  )
}

/** The sheet in which the user picks a channel. Only `ShareService` opens it. */
export const ShareOverlay = FixedComponent(ShareSheet)

function Channel({ channel, onPress }: { channel: ShareChannel; onPress(): void }) {
  // The table has an entry for every ShareChannel, so the lookup cannot come back empty.
  const { icon, text } = SHARE_CHANNEL_CONFIG[channel]
  return (
    <Touchable style={styles.channel} onPress={onPress}>
      <View>
        <Icon name={icon} size={styles.icon} />
        {channel === SHARE_INVITATION_CARD && <Image source={recommend} alt="" style={styles.badge} />}
      </View>
      <Text style={styles.label}>{text}</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  sheet: { backgroundColor: Color.card },
  header: { height: '100px', alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: '28px', color: Color.defaultTextColor },
  close: { position: 'absolute', top: '38px', left: '30px' },
  channels: { flexGrow: 1 },
  channel: { flexGrow: 1, width: '150px', alignItems: 'center', paddingTop: '54px', paddingBottom: '62px' },
  icon: { width: '96px', height: '96px' },
  badge: { position: 'absolute', top: '-18px', right: '-28px', width: '57px', height: '37px' },
  label: { marginTop: '28px', fontSize: '20px', color: Color.lightTextColor },
})
