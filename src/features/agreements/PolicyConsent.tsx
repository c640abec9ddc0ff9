// The dialog that asks for consent to newer agreements.
import { View } from 'react-native'
import { sdkInit } from '@/api/analytics'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { getH5Url } from '@/components/format/addresses'
import { ScrollView } from '@/components/ScrollView'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { useBackPress } from '@/overlays/backPress'
import { FixedComponent, whenClosed, type LayerHandle, type LayerProps } from '@/overlays/FixedComponent'
import { Toast } from '@/overlays/Toast'
import { device } from '@/platform/device'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { emitAgreePolicy, isLogin } from '@/store/session'
import { getStore } from '@/store/store'

/**
 * The dialog that was shown last. It is not cleared on closing, so whoever reads it also has to
 * ask the layer's size whether it is still open.
 */
let dialog: LayerHandle | undefined

/**
 * While a dialog is open, a second call does nothing. The handle therefore stays that of the
 * dialog on screen, which passesConsent may be waiting for.
 */
export function showPolicyConsent() {
  if (ConsentLayer.size === 0) dialog = ConsentLayer.show()
}

/** Nobody may sign in while the dialog is open. Resolves once it has closed, to whether the user has agreed. */
export async function passesConsent() {
  // With no dialog open there is nothing to wait for, and the answer is true without a look at the
  // store.
  if (!dialog || ConsentLayer.size === 0) return true
  await whenClosed(dialog)
  // Read only after the closing, because the dialog closes in two ways: onAgree has cleared the
  // flag by then, while goPolicy leaves it as it was, which gives false.
  return !getStore()?.getState().app.needShowPolicy
}

/**
 * Agreeing and opening one of the agreements both close the dialog. Declining only shows a toast.
 */
function PolicyConsentDialog({ removeComponent: onHide }: LayerProps) {
  // An agreement that the store does not hold gives an empty version, which onAgree passes on as
  // it is.
  const newRegVer = useStore(({ agreement }) => agreement.ifa_register?.version ?? '')
  const newPriVer = useStore(({ agreement }) => agreement.ifa_privacy?.version ?? '')
  const dispatch = useDispatch()

  // The back key does not close it, and still leaves the app for whoever does not agree.
  useBackPress(() => false)

  // Reading an agreement is not consent: the dialog closes, but needShowPolicy is left alone, so a
  // sign-in that waits in passesConsent is told that the user has not agreed.
  function goPolicy(page: string, title: string) {
    onHide()
    const uri = getH5Url(`/pages/agreement/${page}`, { appVersion: device.appVersion })
    // By name, which also closes a sign-in prompt that was open beneath the dialog.
    NavigationService.navigateByName('WebView', { source: { uri }, headerProps: { title } })
  }

  // The order matters. The flag is cleared before the dialog closes, since passesConsent reads it
  // as soon as that has happened, and the event comes last, so that its listeners find the flag
  // and the versions already updated.
  function onAgree() {
    sdkInit()
    const agreementSignVersions = { ifa_privacy: newPriVer, ifa_register: newRegVer }
    // Only a signed-in user has an account to sign for. For others the versions are just kept in
    // the store by setAgreementVer. The request is not awaited, so the dialog closes without its
    // answer.
    if (isLogin()) dispatch(Actions.agreement.fetchAgreementSign({ agreementSignVersions }))
    dispatch(Actions.app.flagShowedPolicy(false))
    dispatch(Actions.app.setAgreementVer({ newRegVer, newPriVer }))
    onHide()
    emitAgreePolicy()
  }

  // Leaves both the dialog and the flag as they are, so the user can still agree afterwards.
  const onCancel = () =>
    Toast.show({ message: '如需继续使用本产品，请阅读上述协议并充分理解后点击同意按钮继续', textStyle: styles.toast })

  // A text within the paragraph's text, so that the title flows and wraps with the sentence around
  // it.
  const link = (page: string, title: string) => (
    <Text role="link" style={styles.link} onPress={() => goPolicy(page, title)}>
      《{title}》
    </Text>
  )

  return (
    <View style={styles.veil}>
      <View role="dialog" aria-modal aria-label="温馨提示" style={styles.panel}>
        <Text style={styles.title}>温馨提示</Text>
        <ScrollView bounces={false}>
          <Text style={styles.paragraph}>
            感谢您下载使用VarnoloAPP产品和服务，依据当前最新法律法规和监管政策要求，请您在开始使用我们的产品前仔细阅读并充分理解
            {link('register', '用户协议')}、{link('privacy', '隐私政策')}（点击查看完整内容）。{'\n\n'}
            如您点击“同意”，即表示您已阅读并同意上述条款，Varnolo将尽全力保障您的合法权益和保护您个人信息安全。如您点击“不同意”，将无法继续使用我们的产品和服务。
          </Text>
        </ScrollView>
        <ThemeButton text="同意" buttonWrapStyle={styles.agree} onPress={onAgree} />
        <Touchable hitSlop={slop(20)} style={styles.decline} onPress={onCancel}>
          <Text style={styles.declineText}>不同意</Text>
        </Touchable>
      </View>
    </View>
  )
}

/**
 * Stands below the functions that use it, which works because they run only after the module has
 * been evaluated.
 */
const ConsentLayer = FixedComponent(PolicyConsentDialog)

/**
 * The panel keeps its 948 where there is room and shrinks to 94% of a lower screen. The
 * agreement's text scrolls, so the buttons need not.
 */
const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  panel: { width: '580px', height: '948px', maxHeight: '94%', borderRadius: '12px', backgroundColor: Color.card },
  title: {
    marginTop: '30px',
    marginBottom: '60px',
    fontSize: '34px',
    lineHeight: '48px',
    fontWeight: '700',
    color: Color.defaultTextColor,
    textAlign: 'center',
  },
  paragraph: { marginHorizontal: '48px', fontSize: '28px', lineHeight: '42px', color: Color.descTextColor },
  link: { color: Color.gold },
  agree: { marginHorizontal: '30px', marginVertical: '28px' },
  decline: {
    width: '240px',
    height: '38px',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: '36px',
  },
  declineText: { fontSize: '26px', color: '#CCCCCC' },
  toast: { lineHeight: '42px' },
})
