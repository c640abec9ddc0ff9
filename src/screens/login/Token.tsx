/*
 * Takes the code sent by text message and finishes the sign-in or the phone binding. The fourth
 * character submits without a button. Success completes the sign-in and closes the whole stack, an
 * expired code requests a new one, and any other failure empties the field for another try. A
 * countdown, started with the delay from the route, holds back the resend button until it ends.
 * The previous screen has already requested the first code, so none is requested on mounting.
 */
import { useRef, useState } from 'react'
import { View, type TextInputInstance } from 'react-native'
import { EEventId, stats } from '@/api/analytics'
import { mainApi } from '@/api/client'
import codeBgHigher from '@/assets/login/codeBgHigher.png'
import codeBgNormal from '@/assets/login/codeBgNormal.png'
import { ButtonContent } from '@/components/buttons/ButtonContent'
import { usePress } from '@/components/buttons/usePress'
import { Color } from '@/components/Color'
import { CountDown } from '@/components/CountDown'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import { Touchable } from '@/components/Touchable'
import { completeSignIn, requestSignIn } from '@/features/signIn/accounts'
import { NavigationService } from '@/navigation/NavigationService'
import { flagParam, numberParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { dismissKeyboard } from '@/platform/keyboard'
import { loginToken } from './loginToken'
import { SignInPage } from './SignInPage'

const CODE_LENGTH = 4
const CODE_EXPIRED = 9004001

const heading = { title: '输入验证码', normal: codeBgNormal, higher: codeBgHigher }

/**
 * Unlike its namesake in SmsSignIn, it adds no prefix, so callers pass the whole label.
 */
const record = (label: string) => stats(EEventId.Login, { 'messageverifyPage-click': label })
/**
 * Splits after the third and seventh digits: 12345678901 becomes 123 4567 8901.
 */
const inGroups = (mobile: string) => `${mobile.slice(0, 3)} ${mobile.slice(3, 7)} ${mobile.slice(7)}`

export default function Token({ route }: ScreenProps<'Token'>) {
  const account = textParam(route.params.account) ?? ''
  // Sixty seconds apply when the route carries no usable delay.
  const delay = numberParam(route.params.delay) ?? 60
  const bindMobile = flagParam(route.params.bindMobile)
  const [value, setValue] = useState('')
  const input = useRef<TextInputInstance>(null)
  const countDown = useRef<CountDown>(null)

  // Used by the resend button and, after an expired code, by onComplete. Both cases are recorded
  // under the same label.
  const { press: retryToken } = usePress(async () => {
    // The analytics reports expect the label with the radical "⻚" (U+2EDA) in it.
    record('短信验证码\u2EDA-点击重新发送按钮')
    // The old code is cleared before the request, since it is of no use once a new one is on its
    // way.
    setValue('')
    dismissKeyboard()
    const sent = await loginToken(bindMobile, account)
    // On failure the countdown is not restarted, so a resend button already showing stays
    // available.
    if (!sent) return
    // The new delay comes from the answer and may differ from the one in the route. Focusing the
    // input afterwards brings back the keyboard dismissed above.
    countDown.current?.start(sent.delay)
    input.current?.focus()
  })

  const { press: onComplete } = usePress(async (token: string) => {
    // Both endpoints take the same phone number and code; the flag from the previous screen
    // decides between signing in and binding.
    const endpoint = bindMobile ? mainApi.user.bind_mobile : mainApi.user.login
    const { data, code } = await requestSignIn(endpoint, { mobile: account, token })
    if (data) {
      completeSignIn(data)
      // Closes SmsSignIn along with this screen, and that screen's cleanup then announces the end
      // of the sign-in.
      NavigationService.dismiss('SmsSignInStack')
    } else if (code === CODE_EXPIRED) retryToken()
    else setValue('')
  })

  function type(text: string) {
    setValue(text)
    // The text is handed over directly because value still holds the previous input until the next
    // render. Only the length is checked, and maxLength keeps it from going past four.
    if (text.length === CODE_LENGTH) onComplete(text)
  }

  function back() {
    record('短信验证码页-点击返回按钮')
    NavigationService.back(route.key)
  }

  // Takes the place of the seconds when the countdown ends.
  const resend = (
    <Touchable hitSlop={slop(24)} onPress={() => retryToken()}>
      <ButtonContent>
        <Text style={styles.resend}>重新获取</Text>
      </ButtonContent>
    </Touchable>
  )

  // The 'oneTimeCode' content type lets iOS suggest the code from the message above the keyboard.
  // A suggested code goes through the same change handler and so is submitted at once.
  return (
    <SignInPage name="messageverifyPage" heading={heading} exit="back" onExit={back}>
      <Text style={styles.lead}>{`短信验证码已发送至 ${inGroups(account)}`}</Text>
      <View style={styles.row}>
        <TextInput
          ref={input}
          autoFocus
          placeholder="请输入验证码"
          textContentType="oneTimeCode"
          keyboardType="number-pad"
          clearButtonMode="never"
          maxLength={CODE_LENGTH}
          value={value}
          style={styles.input}
          onChangeText={type}
          onFocus={() => record('短信验证码页-点击激活输入框')}
        />
        <View style={styles.count}>
          <CountDown ref={countDown} second={delay} endState={resend}>
            {(seconds) => <Text style={styles.seconds}>{`${seconds}s后重新获取`}</Text>}
          </CountDown>
        </View>
      </View>
    </SignInPage>
  )
}

/**
 * Keeps the underline of the row and the divider before the countdown in one colour.
 */
const line = { borderColor: '#CCCCCC' }

/**
 * Tabular numerals give all digits the same width, so the centred countdown does not jitter as the
 * seconds change.
 */
const styles = StyleSheet.create({
  lead: { marginHorizontal: '80px', fontSize: '28px', color: Color.lightTextColor },
  row: {
    ...line,
    marginTop: '80px',
    marginHorizontal: '80px',
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  input: { fontSize: '36px', color: Color.defaultTextColor },
  count: { ...line, width: '230px', alignItems: 'center', borderLeftWidth: StyleSheet.hairlineWidth },
  seconds: { fontSize: '28px', color: Color.lightTextColor, fontVariant: ['tabular-nums'] },
  resend: { fontSize: '28px', color: Color.lightBlue },
})
