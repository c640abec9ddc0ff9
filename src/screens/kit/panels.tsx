/*
 * Defines two popup panels and the functions that open them: a payment panel with two pages, and a
 * comment panel with one. Pages move through the nav object they receive, and their static
 * navOptions supply the header's title and right button.
 */
import { View } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { CountedTextInput } from '@/components/inputs/CountedTextInput'
import { PopupPanel } from '@/components/popups/PopupPanel'
import type { PanelNav, PanelPageProps } from '@/components/popups/SwitchPanel'
import { StyleSheet } from '@/components/StyleSheet'
import { Dialog } from '@/overlays/Dialog'
import { say } from './Section'

interface CouponsParams {
  count: number
}

function Pay({ nav }: PanelPageProps<undefined, { Coupons: CouponsParams }>) {
  // The panel is hidden, not closed, before the dialog opens, and the dialog's button brings it
  // back. The dialog is not cancelable because dismissing it another way would leave the panel
  // hidden.
  function stepAside() {
    nav.hideToOutside()
    Dialog.show({ title: '面板已让开', cancelable: false, buttons: [{ text: '回来', onPress: nav.showFromOutside }] })
  }

  return (
    <View style={styles.page}>
      <BlockButton text="选择优惠券" onPress={() => nav.navigate('Coupons', { count: 3 })} />
      <BlockButton text="暂时让开" onPress={stepAside} />
    </View>
  )
}
// A plain object is enough here, as this title depends on no parameters.
Pay.navOptions = { title: '确认支付' }

function Coupons({ nav }: PanelPageProps<CouponsParams>) {
  return (
    <View style={styles.page}>
      <BlockButton
        text="使用说明"
        onPress={() => Dialog.show({ title: '每单限用一张', buttons: [{ text: '知道了' }] })}
      />
      <BlockButton text="关闭面板" onPress={nav.close} />
    </View>
  )
}
// A function, because the title needs the page's parameters: Pay navigates with count 3, which
// gives "3张可用". The right button goes back to the previous page.
Coupons.navOptions = (nav: PanelNav<CouponsParams>) => ({
  title: `${nav.params.count}张可用`,
  rightBtn: { text: '不使用', onPress: nav.goBack },
})

function Comment() {
  return (
    <CountedTextInput
      autoFocus
      multiline
      maxLength={140}
      enableFloatView={{ hideFinishButton: true }}
      placeholder="说说你的看法"
      style={styles.comment}
    />
  )
}
Comment.navOptions = { title: '写评论', rightBtn: { text: '发布', onPress: () => say('发布') } }

/**
 * The keys of routes are the names used for navigation, so renaming the Coupons function also
 * means changing the navigate call in Pay. Pay takes no parameters, hence the explicit undefined.
 */
export const showPayPanel = () =>
  PopupPanel.show({ routes: { Pay, Coupons }, initRouteName: 'Pay', initRouteParams: undefined, style: styles.pay })

/**
 * The input focuses itself as the panel opens, so the keyboard comes up at once; keyboard
 * avoidance is turned on for that reason.
 */
export const showCommentPanel = () =>
  PopupPanel.show({
    routes: { Comment },
    initRouteParams: undefined,
    style: styles.commentPanel,
    enableKeyboardAvoid: true,
    enableOverlayClose: true,
  })

const styles = StyleSheet.create({
  pay: { height: '700px' },
  page: { gap: '20px', padding: '30px' },
  commentPanel: { height: '412px' },
  comment: { padding: '30px', textAlignVertical: 'top' },
})
