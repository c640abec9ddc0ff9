/*
 * Collects a name and an identity number, sends them to the server and moves the user on by the
 * answer. IdentityCard holds the typed text and hands it to verify, which checks the number,
 * encrypts it and makes the request. A refusal opens a dialog and leaves the form as it was, while
 * success either resets to Main or sets the next step in the store. That stored step also decides
 * what the form shows: at wx_bind the input card gives way to a row that says the user is
 * verified.
 */
import { useState } from 'react'
import { Keyboard, View } from 'react-native'
import { callApiBase } from '@/api/client'
import { brioApi } from '@/api/endpoints'
import { whileLoading } from '@/api/feedback'
import { isKickedOut } from '@/api/refusal'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput, type TextInputProps } from '@/components/TextInput'
import { Touchable } from '@/components/Touchable'
import { WeChatBindPopup } from '@/features/signIn/WeChatBindPopup'
import { useUnsavedInput } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { Dialog } from '@/overlays/Dialog'
import { Toast } from '@/overlays/Toast'
import { timeout } from '@/platform/timing'
import { settings } from '@/settings'
import { EStepKey } from '@/slices/rmSign'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { openCustomerService } from './CustomerServiceButton'
import { isIdCardNumber } from './idCardNumber'
import { encryptRsa } from './rsa'
import { CardTitle, StepCard } from './StepLayout'

/**
 * How long a success waits, still inside whileLoading, before the form is left.
 */
const SUCCESS_PAUSE_MS = 1000

/** By the server's code. */
const limits: Readonly<Record<string, { title: string; reason: string }>> = {
  102018: { title: '实名认证次数超出限制', reason: '实名认证次数超出限制' },
  102019: { title: '实名认证当日次数超出限制', reason: '当日尝试次数已达上限' },
}

/**
 * A missing code becomes an empty string, which has no entry in limits, so it gets the general
 * dialog. Code 102019 finds its entry and gets the daily-limit text, with a second button for
 * customer service.
 */
function explainRefusal(code = '') {
  const limit = limits[code]
  if (!limit) return Dialog.show({ title: '身份核验失败，请核验填写的内容是否正确', buttons: [{ text: '知道了' }] })
  Dialog.show({
    title: limit.title,
    subTitle: `抱歉，${limit.reason}，如有疑问请联系客服进行咨询。`,
    buttons: [{ text: '知道了' }, { text: '咨询客服', onPress: openCustomerService }],
  })
}

/** Checks the user's name and identity number. In the signing, which `onlyAuth` is outside of, it also binds WeChat. */
export function RealNameAuthForm({ onlyAuth = false }: { onlyAuth?: boolean }) {
  // The step stands at wx_bind once the identity is accepted and only WeChat is still to be bound,
  // so the input card is no longer needed.
  const isVerified = useStore((state) => state.rmSign.stepKey === EStepKey.wx_bind)
  const hasWeChat = useStore((state) => Boolean(state.user.weChat))
  const dispatch = useDispatch()

  async function verify(name: string, idCardNumber: string) {
    // This comes before the request, because the server limits how many attempts a user has. A
    // mistyped number should not cost one.
    if (!isIdCardNumber(idCardNumber)) return void Toast.show({ message: '证件号不正确' })
    Keyboard.dismiss()

    // The padding of the encryption is random, so the same number gives a different text at each
    // submission. Two requests cannot be compared by this parameter.
    const params = { idCardNo: encryptRsa(idCardNumber, settings.encryptPublicKey), name }
    // The pause applies only where success leaves this form, for Main or for the face step. When
    // WeChat is still to be bound the form stays, so there is nothing to wait for.
    const code = await whileLoading(true, async () => {
      const { data } = await callApiBase(brioApi.rm_id_auth_handle, { params, showLogin: true })
      if (data?.code === '0') {
        dispatch(Actions.rmSign.getIdAuthStatusByRm())
        if (onlyAuth || hasWeChat) await timeout(SUCCESS_PAUSE_MS)
      }
      return data?.code
    })
    // This must come before the general check, since such a code is not '0' either and would open
    // the refusal dialog as well. A missing code turns into NaN here and goes on to that dialog.
    if (isKickedOut(Number(code))) return
    if (code !== '0') return void explainRefusal(code)

    Toast.show({ message: '认证成功' })
    // Setting wx_bind keeps this form open with the identity marked as done; SignStep sets the
    // face step as soon as the store holds a WeChat account. With an account already there, that
    // stop is skipped.
    if (onlyAuth) NavigationService.reset('Main')
    else dispatch(Actions.rmSign.setRmSignStepKey({ stepKey: hasWeChat ? EStepKey.face : EStepKey.wx_bind }))
  }

  return (
    <KeyboardAvoider style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.cards}>
        {isVerified ? (
          <StepCard style={styles.row}>
            <CardTitle>实名认证</CardTitle>
            <Text style={styles.status}>已认证</Text>
          </StepCard>
        ) : (
          <IdentityCard onSubmit={verify} />
        )}
        {!onlyAuth && (
          <StepCard>
            <Touchable style={styles.row} onPress={() => void WeChatBindPopup.show()}>
              <CardTitle>绑定微信</CardTitle>
              <Text style={[styles.status, !hasWeChat && styles.openStatus]}>{hasWeChat ? '已绑定' : '未绑定'}</Text>
              <Icon name="rightArrow" size={styles.arrow} />
            </Touchable>
          </StepCard>
        )}
      </ScrollView>
    </KeyboardAvoider>
  )
}

/**
 * The typed text lives here and not in the form, so it survives a refused attempt and is dropped
 * when the verified row replaces this card.
 */
function IdentityCard({ onSubmit }: { onSubmit(name: string, idCardNumber: string): Promise<void> }) {
  const [name, setName] = useState('')
  const [idCardNumber, setIdCardNumber] = useState('')
  // Text in either field counts as unsaved input, although the button needs both.
  useUnsavedInput(name !== '' || idCardNumber !== '')

  return (
    <StepCard title="实名认证">
      <Field label="姓名" placeholder="请输入姓名" maxLength={20} value={name} onChangeText={setName} />
      <Field
        label="身份证"
        placeholder="请输入身份证"
        keyboardType="ascii-capable"
        maxLength={18}
        value={idCardNumber}
        onChangeText={setIdCardNumber}
      />
      <BlockButton
        text="确定"
        disabled={name === '' || idCardNumber === ''}
        btnCellStyle={styles.submit}
        onPress={() => onSubmit(name, idCardNumber)}
      />
    </StepCard>
  )
}

/**
 * The caller's props are spread first, so the label, the autocomplete setting, the style and the
 * wrapped handler here win over them. The wrapper turns each line break into a space, so pasted
 * text stays on one line: "a\nb" arrives as "a b".
 */
function Field({ label, onChangeText, ...input }: TextInputProps & { label: string }) {
  return (
    <View style={styles.field}>
      <Text style={styles.label}>{label}</Text>
      <TextInput
        {...input}
        aria-label={label}
        autoComplete="off"
        style={styles.input}
        onChangeText={(text) => onChangeText?.(text.replace(/[\r\n]/g, ' '))}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  cards: { gap: '30px', paddingVertical: '46px' },
  row: { height: '100px', flexDirection: 'row', alignItems: 'center', gap: '16px' },
  status: { flex: 1, fontSize: '28px', textAlign: 'right', color: Color._000_25 },
  openStatus: { color: Color._f2610a },
  arrow: { width: '13px', height: '23px' },
  field: {
    height: '104px',
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  label: { width: '140px', fontSize: '28px', color: Color._000_65 },
  input: { fontSize: '28px' },
  submit: { marginVertical: '40px' },
})
