/*
 * Lets the user sign in by phone number, WeChat or Apple, and also collects the phone number for
 * an account that has none. The number goes to loginToken, and after a code was sent the Token
 * screen takes over and finishes the sign-in. A provider account with a phone finishes right here;
 * one without a phone turns this same screen into the binding form. Both ways of signing in
 * require the agreement, which is kept in the store. While the screen is mounted, modal layers are
 * hidden, and its unmounting announces that the sign-in has closed.
 */
import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { EEventId, stats } from '@/api/analytics'
import appleBindLogo from '@/assets/login/appleBindLogo.png'
import loginBgHigher from '@/assets/login/loginBgHigher.png'
import loginBgNormal from '@/assets/login/loginBgNormal.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { cutPhoneNumber } from '@/components/format/textCutting'
import { CheckBox } from '@/components/inputs/CheckBox'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import { Touchable } from '@/components/Touchable'
import { completeSignIn, LoginType, requestAccount, type Binding, type Provider } from '@/features/signIn/accounts'
import { WeChatAvatar } from '@/features/signIn/WeChatAvatar'
import { NavigationService } from '@/navigation/NavigationService'
import { flagParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useBackPress } from '@/overlays/backPress'
import { confirm } from '@/overlays/confirm'
import { hideModalLayers } from '@/overlays/FixedComponent'
import { Toast } from '@/overlays/Toast'
import { dismissKeyboard } from '@/platform/keyboard'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { emitSignInClosed } from '@/store/session'
import { loginToken } from './loginToken'
import { OtherWays } from './OtherWays'
import { SignInPage } from './SignInPage'

const heading = { title: '手机号登录', normal: loginBgNormal, higher: loginBgHigher }

/**
 * The page's prefix is added here, so record('继续') would send '填写手机号登录页-继续'.
 */
const record = (label: string) => stats(EEventId.Login, { 'phonenumberloginPage-click': `填写手机号登录页-${label}` })
/**
 * Closes the whole stack, including any agreement page or code screen on top of this one.
 */
const leave = () => NavigationService.dismiss('SmsSignInStack')

export default function SmsSignIn({ route }: ScreenProps<'SmsSignIn'>) {
  const { loginType, userData } = route.params
  const bindMobile = flagParam(route.params.bindMobile)
  const showWx = flagParam(route.params.showWx)
  const showApple = flagParam(route.params.showApple)
  const isAgreed = useStore((state) => Boolean(state.global.agreedProtocal))
  const dispatch = useDispatch()
  const [account, setAccount] = useState('')
  /** Set when the sign-in on this screen was to an account without a phone. */
  const [newAccount, setNewAccount] = useState<Binding>()
  // A 1 followed by ten digits, eleven in all. The button stays disabled for anything else.
  const isComplete = /^1\d{10}$/.test(account)
  // An account found on this screen takes precedence over one passed in the route. Undefined means
  // a plain sign-in, and much of the screen below depends on that.
  const binding = newAccount ?? (bindMobile ? { loginType, userData } : undefined)

  function changeAccount(text: string) {
    // One more digit, typed anywhere in a complete number, would push out its last one.
    const isDigitTooMany = isComplete && /^\d{12}$/.test(text)
    // With 12345678901 in the field, a 9 typed in front gives twelve digits and is ignored; the
    // controlled input keeps its value. Other text, such as a pasted number with spaces, still
    // goes through cutPhoneNumber.
    if (!isDigitTooMany) setAccount(cutPhoneNumber(text))
  }

  // Shared by the code request and the provider buttons. Both must stop when it returns false,
  // since it just shows the toast and blocks nothing itself.
  function checkAgreement() {
    // On a small phone, the keyboard covers the checkbox.
    dismissKeyboard()
    if (!isAgreed) Toast.show({ message: '请先同意隐私协议' })
    return isAgreed
  }

  async function askForCode() {
    // Recorded before the agreement check, so presses that the check turns away are counted too.
    record('点击续按钮')
    if (!checkAgreement()) return
    // Whether a phone is being bound is passed here and again to Token, which picks its endpoint
    // by it. Without a result the user stays on this screen with the number kept.
    const sent = await loginToken(Boolean(binding), account)
    // A link or a push may have closed the sign-in meanwhile.
    if (sent && NavigationService.isOpen('SmsSignInStack'))
      NavigationService.navigate('Token', { account, delay: sent.delay, bindMobile: Boolean(binding) })
  }

  async function signInWith(provider: Provider) {
    if (!checkAgreement()) return
    if (provider === LoginType.wechat) record('点击微信登录按钮')
    const data = await requestAccount(provider)
    if (!data) return
    // The account is not signed in yet. Storing it as the binding renders the screen again as the
    // binding form, and completeSignIn is left to Token once the phone is bound.
    if (!data.hasMobile) return setNewAccount({ loginType: provider, userData: data.user })
    // Comes before leaving, so that the sign-in is completed by the time the unmounting announces
    // the closing.
    completeSignIn(data)
    leave()
  }

  async function close() {
    record('点击关闭按钮')
    dismissKeyboard()
    // A plain sign-in closes at once. During a binding the user would lose the account just
    // obtained, so the dialog asks first, and any answer but the confirming one keeps the screen
    // open.
    if (!binding || (await confirm({ title: '是否放弃本次登录？', confirmText: '放弃' }))) leave()
  }
  // The system's back press takes the same path as the close button, including the question during
  // a binding.
  useBackPress(() => void close())

  // Sheets and dialogs lie over every screen, so they stay out of sight until the sign-in has closed.
  useEffect(() => {
    const showAgain = hideModalLayers()
    // Runs however the screen goes away: by closing, after a sign-in here, or when Token dismisses
    // the stack. The layers are given back first, so listeners to the closing event find them
    // restored.
    return () => {
      showAgain()
      emitSignInClosed()
    }
  }, [])

  // A binding removes the heading picture, shows the account instead of the lead text and drops
  // the other ways to sign in. The agreement row disappears only when there is a binding and the
  // user has already agreed. A binding without agreement still needs the checkbox, or
  // checkAgreement would refuse every press with no way to consent.
  return (
    <SignInPage name="phonenumberloginPage" heading={binding ? undefined : heading} exit="close" onExit={close}>
      {binding ? <Account {...binding} /> : <Text style={styles.lead}>方便同步您账户在其它终端下已购买的内容</Text>}
      <View style={styles.field}>
        <TextInput
          placeholder={binding ? '请输入绑定的手机号码' : '请输入手机号码'}
          keyboardType="phone-pad"
          value={account}
          style={styles.input}
          onChangeText={changeAccount}
          onFocus={() => record('点击激活输入框')}
        />
      </View>
      <BlockButton text="继续" disabled={!isComplete} btnCellStyle={styles.button} onPress={askForCode} />
      {!(binding && isAgreed) && (
        <Agreement
          isAgreed={isAgreed}
          onToggle={() => dispatch(Actions.app.setAgreedProtocol({ agreedProtocal: !isAgreed }))}
        />
      )}
      {!binding && <OtherWays showWx={showWx} showApple={showApple} onPress={signInWith} />}
    </SignInPage>
  )
}

/**
 * Any login type other than Apple gets the WeChat avatar. The user data is optional, so the
 * picture's address and the nickname may both be undefined.
 */
function Account({ loginType, userData }: Binding) {
  return (
    <View style={styles.account}>
      {loginType === LoginType.apple ? (
        <Image source={appleBindLogo} accessibilityLabel="Apple" style={styles.apple} />
      ) : (
        <View style={styles.weChat}>
          <WeChatAvatar uri={userData?.avatar} size="148px" />
        </View>
      )}
      <Text numberOfLines={1} style={styles.nickname}>
        {userData?.nickname}
      </Text>
    </View>
  )
}

function Agreement({ isAgreed, onToggle }: { isAgreed: boolean; onToggle(): void }) {
  return (
    <View style={styles.agreement}>
      <CheckBox aria-label="同意" checked={isAgreed} checkedIcon="agreed" style={styles.checkbox} onChange={onToggle} />
      <Text style={styles.small}>同意</Text>
      <Link text="《Varnolo用户注册协议》" to="SignRegister" />
      <Link text="《Varnolo隐私政策》" to="SignPrivacy" />
    </View>
  )
}

/**
 * Opens the agreement on top of the sign-in, so the number typed so far is still there on return.
 */
function Link({ text, to }: { text: string; to: 'SignRegister' | 'SignPrivacy' }) {
  return (
    <Touchable role="link" style={styles.link} onPress={() => NavigationService.navigate(to)}>
      <Text style={[styles.small, styles.linkText]}>{text}</Text>
    </Touchable>
  )
}

/**
 * The nickname is capped at the width of its padded box, so a long one is cut to a single line.
 * The links' vertical padding enlarges the area that can be pressed around their small text.
 */
const styles = StyleSheet.create({
  lead: { marginHorizontal: '80px', fontSize: '26px', color: Color.lightTextColor },
  account: { alignItems: 'center', paddingHorizontal: '80px' },
  apple: { width: '320px', height: '320px' },
  weChat: { marginTop: '70px', marginBottom: '24px' },
  nickname: { maxWidth: '100%', fontSize: '24px', fontWeight: 'bold', color: Color.defaultTextColor },
  field: {
    marginTop: '80px',
    marginHorizontal: '80px',
    flexDirection: 'row',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '#CCCCCC',
  },
  input: { fontSize: '36px' },
  button: { height: '96px', marginTop: '60px', marginHorizontal: '80px' },
  agreement: { marginTop: '32px', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  checkbox: { zIndex: 1, marginRight: '12px' },
  small: { fontSize: '24px', color: Color.lightTextColor },
  link: { paddingVertical: '20px' },
  linkText: { color: Color._207be4 },
})
