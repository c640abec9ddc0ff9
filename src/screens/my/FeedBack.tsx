/*
 * Collects one piece of feedback, posts it, thanks the user and closes the screen. Typed text goes
 * into `text` unless it contains an emoji, in which case the whole change is dropped and the field
 * keeps its former value. `send` checks that state, posts it and copies what was accepted into
 * `sentText`. The leave guard compares the two, so it is on just while the field differs from what
 * has been delivered.
 */
import { useState } from 'react'
import { mainApi, submitApi } from '@/api/client'
import { Color } from '@/components/Color'
import { hasEmoji } from '@/components/format/emojiPattern'
import { useHeader } from '@/components/headers/useHeader'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import { useLeaveGuard, withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { Dialog } from '@/overlays/Dialog'
import { Toast } from '@/overlays/Toast'
import { dismissKeyboard } from '@/platform/keyboard'
import { timeout } from '@/platform/timing'

const MAX_LENGTH = 120
const THANKS = '感谢您的反馈，我们将努力改进产品的功能及体验。'
const THANKS_DELAY_MS = 500

export default function FeedBack({ route }: ScreenProps<'FeedBack'>) {
  const [text, setText] = useState('')
  const [sentText, setSentText] = useState('')
  // Text over the limit stays in the field and only turns the counter red; `send` is what refuses
  // it. A length of 120 still passes, 121 does not.
  const isTooLong = text.length > MAX_LENGTH

  async function send() {
    if (!text) return void Toast.show({ message: '还没有输入，不能发送' })
    if (isTooLong) return void Toast.show({ message: `不能发送,最多输入${MAX_LENGTH}字` })
    dismissKeyboard()
    // Taken before the first await, because the user can move to another screen during the request
    // or the delay after it.
    const isStillHere = NavigationService.rememberScreen()
    // On a falsy result the text stays unsent, so the guard remains on and the user can press send
    // again.
    if (!(await submitApi(mainApi.user.user_report, { params: { resVer: '', content: text } }))) return
    setSentText(text)

    await timeout(THANKS_DELAY_MS)
    // Typing during the delay makes `text` differ from `sentText` again, hence the explicit bypass
    // of the guard.
    const leave = () => withoutAsking(() => NavigationService.back(route.key))
    if (isStillHere()) {
      Dialog.show({ subTitle: THANKS, cancelable: false, buttons: [{ text: '好的', onPress: leave }] })
    } else {
      // Whoever came back to the text would send it again.
      leave()
      Toast.show({ message: THANKS })
    }
  }

  // Both values start as '', so an untouched or emptied form can be left without a question.
  useLeaveGuard(text !== sentText)
  useHeader({ right: { title: '发送', style: styles.send, titleStyle: styles.sendText, onPress: send } })

  return (
    <KeyboardAvoider style={styles.page}>
      <TextInput
        multiline
        autoFocus
        placeholder="遇到的问题或者建议反馈…"
        value={text}
        style={styles.input}
        onChangeText={(typed) => !hasEmoji(typed) && setText(typed)}
      />
      <Text style={styles.counter}>
        <Text style={isTooLong && styles.tooLong}>{text.length}</Text>/{MAX_LENGTH}
      </Text>
    </KeyboardAvoider>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: BOTTOM_INSET, backgroundColor: Color.card },
  send: { height: '52px', paddingHorizontal: '20px', borderWidth: 1, borderRadius: '8px', borderColor: Color._000_25 },
  sendText: { fontSize: '26px' },
  input: { height: 'auto', padding: '30px', lineHeight: '44px', textAlignVertical: 'top' },
  counter: {
    paddingHorizontal: '30px',
    paddingVertical: '24px',
    fontSize: '26px',
    textAlign: 'right',
    color: Color.lightTextColor,
  },
  tooLong: { color: '#FF3139' },
})
