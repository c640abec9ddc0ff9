/*
 * Lets the user apply to withdraw money to WeChat. Withdraw is the gate: it mounts the form only
 * for a signed-in user whose balance has been fetched, so the form can cap amounts from the first
 * keystroke. Typed text passes through `nextInput`, and its value in hundredths drives the warning
 * and the request. An accepted request lowers the stored balance, then opens PaymentResult, or
 * merely closes the form if the user has moved on.
 */
import { useCallback, useEffect, useRef, useState } from 'react'
import { View, type TextInputInstance } from 'react-native'
import { callApiBase, mainApi } from '@/api/client'
import { toastFailure } from '@/api/feedback'
import { isKickedOut } from '@/api/refusal'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { parseMoney } from '@/components/format/money'
import Icon from '@/components/icons/Icon'
import { ErrorState } from '@/components/states/ErrorState'
import { SignInFirst } from '@/components/states/SignInFirst'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import { Touchable } from '@/components/Touchable'
import { WeChatAvatar } from '@/features/signIn/WeChatAvatar'
import { WeChatBindPopup } from '@/features/signIn/WeChatBindPopup'
import { useUnsavedInput } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { nextInput, rangeWarning } from './withdrawAmount'

export default function Withdraw() {
  const uid = useStore(({ user }) => user.uid)
  const { isFetched = false, isError } = useStore(({ cash }) => cash)
  const dispatch = useDispatch()

  // A link opens the form without the account, which loads the balance.
  const loadBalance = useCallback(() => dispatch(Actions.cash.fetchUserCash()), [dispatch])
  // Signed-out users trigger no request; the load starts once a `uid` appears. The effect does not
  // run again while this stays true, so after a failure the next attempt comes from the retry
  // button.
  const needsBalance = Boolean(uid) && !isFetched
  useEffect(() => {
    if (needsBalance) loadBalance()
  }, [needsBalance, loadBalance])

  if (!uid) return <SignInFirst />
  // Checked before `isError`, so a later failed refresh does not take away a form in use. The key
  // gives another user a fresh form without the former user's amount.
  if (isFetched) return <WithdrawForm key={uid} />
  return isError ? <ErrorState onRetry={loadBalance} /> : <Waiting />
}

function WithdrawForm() {
  const weChat = useStore(({ user }) => user.weChat)
  const cashAmtE2 = useStore(({ cash }) => cash.cashAmtE2 ?? 0)
  const totalAmtE2 = useStore(({ cash }) => cash.totalAmtE2)
  const dispatch = useDispatch()
  const [inputValue, setInputValue] = useState('')
  const input = useRef<TextInputInstance>(null)
  // Guards against leaving only while something is typed.
  useUnsavedInput(inputValue !== '')

  // In hundredths: "19.99" becomes 1999.
  const amountE2 = parseMoney(inputValue)
  const warning = rangeWarning(amountE2)

  function showAccount() {
    input.current?.blur()
    WeChatBindPopup.show()
  }

  async function goDraw() {
    // An empty field already disables the button; this check also narrows `amountE2` to a number
    // for the code below.
    if (!amountE2) return Toast.show({ message: '请输入提现金额' })
    input.current?.blur()
    // Both must be taken before the request, while this form is the current screen. Afterwards
    // `form` says which screen to close, and `isStillHere` whether the user is still on it.
    const form = NavigationService.currentKey()
    const isStillHere = NavigationService.rememberScreen()
    const params = { amtE2: String(amountE2) }
    const { data: body } = await callApiBase(mainApi.bonus.apply_withdraw, {
      params,
      showLoading: true,
      showLogin: true,
    })
    // Ends without a toast from here; the form and the balance stay as they are.
    if (isKickedOut(body?.code)) return
    // A request without a response has no code, so it lands here too.
    if (body?.code !== 0) return toastFailure(body?.message)

    // The amount in the answer takes precedence over the one typed, which stands in if the answer
    // has none.
    const { amtE2 = amountE2, createTime } = body.data ?? {}
    // From 20,000 a withdrawal of 1,999 leaves 18,001; the result is held at zero or above. The
    // total is passed on unchanged.
    dispatch(Actions.cash.setUserCash({ cashAmtE2: Math.max(0, cashAmtE2 - amtE2), totalAmtE2 }))
    // The form stays beneath PaymentResult, whose "完成" button pops both.
    if (isStillHere()) return NavigationService.navigate('PaymentResult', { amtE2, createTime })
    // Closes the form by its key, leaving the screen the user has since opened; the toast replaces
    // the confirmation screen.
    NavigationService.back(form)
    Toast.show({ message: '提现申请已提交' })
  }

  // The field is controlled, so when `nextInput` refuses a change, the previous text stays in it.
  return (
    <>
      <Text style={styles.caption}>提现至微信号</Text>
      <Touchable style={styles.account} onPress={showAccount}>
        <WeChatAvatar uri={weChat?.avatar} size="70px" />
        <Text numberOfLines={1} style={styles.nickname}>
          {weChat ? weChat.nickname : '未绑定'}
        </Text>
        <Icon name="arrow" size={styles.arrow} />
      </Touchable>

      <Text style={styles.caption}>提现金额</Text>
      <View style={styles.field}>
        <Text style={styles.currency}>￥</Text>
        <TextInput
          ref={input}
          aria-label="提现金额"
          placeholder="10~1000"
          inputMode="decimal"
          maxLength={8}
          value={inputValue}
          style={styles.input}
          onChangeText={(text) => setInputValue(nextInput(text, inputValue, cashAmtE2))}
        />
      </View>
      <Text aria-live="polite" style={[styles.hint, warning !== '' && styles.warning]}>
        {warning || '* 每天限发起1次提现申请'}
      </Text>

      <ThemeButton text="立即提现" disabled={inputValue === '' || warning !== ''} onPress={goDraw} />
    </>
  )
}

/**
 * `as const` keeps "row" and "center" as literal types, which the styles that spread this object
 * need.
 */
const row = {
  flexDirection: 'row',
  alignItems: 'center',
  paddingHorizontal: '30px',
  backgroundColor: Color.card,
} as const

const styles = StyleSheet.create({
  caption: {
    marginTop: '24px',
    marginBottom: '16px',
    marginLeft: '30px',
    fontSize: '24px',
    color: Color.lightTextColor,
  },
  account: { ...row, height: '120px', gap: '20px' },
  nickname: { flex: 1, fontSize: '30px', color: Color.defaultTextColor },
  arrow: { width: '20px', height: '20px' },
  field: { ...row, gap: '12px' },
  currency: { fontSize: '48px', fontWeight: '600', color: Color.defaultTextColor },
  input: { height: '160px', fontSize: '72px', fontWeight: '600' },
  hint: { paddingHorizontal: '30px', paddingVertical: '16px', fontSize: '24px', color: Color.lightTextColor },
  warning: { color: '#FF7200', backgroundColor: '#FFF3EA' },
})
