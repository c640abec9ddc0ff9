import type { ReactNode } from 'react'
import { View } from 'react-native'
import { callApiBase, mainApi } from '@/api/client'
import { checkWx } from '@/api/weChatJump'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { PopupPanel } from '@/components/popups/PopupPanel'
import type { PanelPageProps } from '@/components/popups/SwitchPanel'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Toast } from '@/overlays/Toast'
import { os } from '@/platform/device'
import { dismissKeyboard } from '@/platform/keyboard'
import { getWeChatCode } from '@/platform/WeChatAPI'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { getStore } from '@/store/store'
import { WeChatAvatar } from './WeChatAvatar'

/** A bottom sheet that binds the WeChat account to which red packets are paid, or shows the one that is bound. */
export const WeChatBindPopup = {
  /** For the user who is signed in. Once an account is bound, `weChat` of the `user` slice holds it. */
  show() {
    dismissKeyboard()
    const Page = getStore()?.getState().user.weChat ? BoundWeChatPage : BindWeChatPage
    return PopupPanel.show({ routes: { Page }, initRouteParams: undefined, style: styles.sheet })
  },
}

function BindWeChatPage({ nav }: PanelPageProps) {
  const dispatch = useDispatch()

  async function bind(code: string) {
    const call = { params: { code }, showLoading: true, showToast: true, showLogin: true }
    const { data: body } = await callApiBase(mainApi.user.change_we_chat, call)
    if (body?.code !== 0) return
    dispatch(Actions.user.setWeChatInfo(body.data?.weChat ?? null))
    Toast.show({ message: '成功绑定微信' })
    dispatch(Actions.user.refresh())
    nav.close()
  }

  async function wechatLogin() {
    if (!(await checkWx())) return
    try {
      const code = await getWeChatCode()
      if (code !== null) await bind(code)
    } catch {
      Toast.show({ message: '微信登录出现异常，请稍后再试' })
    }
  }

  return (
    <>
      <LinkedAccounts picture={<Icon name="wxLogoCircleDisable" size="huge" />} name="未绑定" />
      <ThemeButton
        text="绑定微信"
        buttonTheme="green"
        icon="wxLogo"
        iconFill={Color._fff}
        iconSize={styles.buttonIcon}
        // Not returned: WeChat may never answer, and the button would stay busy.
        onPress={() => void wechatLogin()}
      />
    </>
  )
}
BindWeChatPage.navOptions = { title: '尚未绑定微信' }

function BoundWeChatPage(_: PanelPageProps) {
  const weChat = useStore((state) => state.user.weChat)
  return (
    <>
      <LinkedAccounts picture={<WeChatAvatar uri={weChat?.avatar} size="120px" />} name={weChat?.nickname} />
      <View style={styles.footer}>
        <Text style={styles.tip}>如需更换，请联系Varnolo客服</Text>
      </View>
    </>
  )
}
BoundWeChatPage.navOptions = { title: os === 'ios' ? '绑定微信号' : '提现微信号' }

/** The user's own account on the left, and the WeChat account on the right. */
function LinkedAccounts({ picture, name }: { picture: ReactNode; name?: string }) {
  const maskMobile = useStore((state) => state.user.maskMobile)
  return (
    <View style={styles.accounts}>
      <View style={styles.account}>
        <Icon name="logoCircle" size="huge" />
        <Text style={styles.name}>{maskMobile}</Text>
      </View>
      <View style={styles.link}>
        <View style={styles.ring} />
        <View style={[styles.ring, styles.secondRing]} />
      </View>
      <View style={styles.account}>
        {picture}
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: { height: '670px' },
  accounts: { flexDirection: 'row', justifyContent: 'center', paddingTop: '100px', paddingBottom: '30px' },
  account: { width: '240px', alignItems: 'center', gap: '24px' },
  name: { maxWidth: '100%', fontSize: '28px', lineHeight: '40px', color: Color.descTextColor },
  link: { height: '120px', flexDirection: 'row', alignItems: 'center', paddingHorizontal: '12px' },
  ring: { width: '44px', height: '26px', borderWidth: '4px', borderRadius: '13px', borderColor: Color.disabled },
  secondRing: { marginLeft: '-16px' },
  buttonIcon: { width: '40px', height: '40px' },
  footer: { margin: '60px', paddingTop: '50px', borderTopWidth: StyleSheet.hairlineWidth, borderColor: Color._ddd },
  tip: { fontSize: '26px', textAlign: 'center', color: Color.lightTextColor },
})
