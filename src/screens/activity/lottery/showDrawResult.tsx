/*
 * Announces the outcome of a draw. A draw without a prize gets a toast; a win opens a dialog that
 * names the prize and offers a button to the place where it is used. The wording and the action
 * for each kind of prize come from one lookup, and the claiming functions are shared with the list
 * of winnings. The caller's reload brings that list up to date once the user has dealt with the
 * dialog.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import type { Prize, PrizeType } from '@/api/answers/welfare'
import won from '@/assets/activity/lottery/won.png'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { Dialog } from '@/overlays/Dialog'
import { Toast } from '@/overlays/Toast'
import { settings } from '@/settings'
import { copyGo, goCoupon, goRedBag } from './claimPrize'

/**
 * What the dialog says and does for one kind of prize. The name is kept out of the texts because
 * it is styled differently.
 */
interface Announcement {
  /** The texts before and after the prize's name. */
  before: string
  /**
   * Left out where the sentence ends with the prize's name.
   */
  after?: string
  button: string
  /**
   * The result is ignored, so an action that takes time, such as copyGo, goes on while the dialog
   * closes.
   */
  claim(): unknown
}

/**
 * Gives undefined for a kind without a case here, and the dialog then shows no sentence. Both
 * coupon kinds share one announcement, as they are used on the same screen.
 */
function announcementOf(prizeType: PrizeType): Announcement | undefined {
  switch (prizeType) {
    case 'GIFT': {
      const after = `,去微信号${settings.serviceWeChatId}领取`
      return { before: '获得了', after, button: '复制并前往微信领取', claim: copyGo }
    }
    case 'BONUS':
      return { before: '太棒了，你获得一个', button: '查看', claim: goRedBag }
    case 'ASK_COUPON':
    case 'LISTEN_COUPON':
      return { before: '手气不错，你获得一张', button: '去使用', claim: goCoupon }
  }
}

/** Tells what a draw has won, and where to use it. */
export function showDrawResult(prize: Prize, reload: () => void) {
  // Nothing was won, so there is no new winning to fetch and reload is not called.
  if (prize.prizeType === 'EMPTY') return void Toast.show({ message: '别灰心，下⼀条锦鲤就是你' })
  // Cancelling the dialog reloads too, so a new prize reaches the list even if neither button is
  // pressed.
  Dialog.show({ content: (close) => <WonPrize prize={prize} reload={reload} close={close} />, onCancel: reload })
}

function WonPrize({ prize, reload, close }: { prize: Prize; reload(): void; close(): void }) {
  const announcement = announcementOf(prize.prizeType)

  // Shared by the plain link and by claiming, so both ways out refresh the winnings before the
  // dialog goes.
  function dismiss() {
    reload()
    close()
  }

  function claim() {
    if (!announcement) return close()
    // For a coupon this navigates to the coupon screen first; the lottery behind it is then
    // reloaded and the dialog closed.
    announcement.claim()
    dismiss()
  }

  return (
    <View style={styles.box}>
      <Image source={won} style={styles.picture} />
      {announcement && (
        <Text style={styles.text}>
          {announcement.before}
          <Text style={styles.prizeName}>{prize.prizeName}</Text>
          {announcement.after}
        </Text>
      )}
      <ThemeButton
        text={announcement?.button ?? '返回'}
        buttonType="cross"
        buttonWrapStyle={styles.button}
        onPress={claim}
      />
      <Touchable style={styles.link} onPress={dismiss}>
        <Text style={styles.linkText}>知道了</Text>
      </Touchable>
    </View>
  )
}

/**
 * The button's own bottom margin is set to zero because the link below brings its padding, which
 * also enlarges the area to press.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center' },
  picture: { width: '580px', height: '300px' },
  text: {
    marginHorizontal: '40px',
    fontSize: '30px',
    lineHeight: '46px',
    textAlign: 'center',
    color: Color.defaultTextColor,
  },
  prizeName: { fontWeight: '600', color: Color.themeColor },
  button: { width: '530px', marginTop: '40px', marginBottom: 0, borderRadius: '8px' },
  link: { paddingHorizontal: '60px', paddingVertical: '28px' },
  linkText: { fontSize: '28px', color: Color.lightTextColor },
})
