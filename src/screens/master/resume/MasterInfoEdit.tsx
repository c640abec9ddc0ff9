/*
 * Lets users rewrite their own introduction, starting from the text that the route passes in.
 * Typing updates local state, which feeds the counter, the leave guard and the paleness of the
 * save button. Saving runs the text through `checkIntro`, asks for confirmation, then sends the
 * cleaned version through the store and leaves only if that succeeded.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { KeyboardAvoider, useKeyboardHeight } from '@/components/KeyboardAvoider'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { GoneState } from '@/components/states/GoneState'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import { confirmSaving } from '@/navigation/confirmSaving'
import { useLeaveGuard, withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { checkIntro, INTRO_LIMIT } from './introText'

/** The editor of the plain introduction on the résumé page. */
export default function MasterInfoEdit({ route }: ScreenProps<'MasterInfoEdit'>) {
  const uid = textParam(route.params.uid) ?? ''
  const intro = textParam(route.params.intro) ?? ''
  // The empty check matters because a missing `uid` param becomes '', which would otherwise equal
  // the '' of a user who is not signed in.
  const isOwn = useStore(({ user }) => uid !== '' && user.uid === uid)
  const hasKeyboard = useKeyboardHeight() > 0
  const [text, setText] = useState(intro)
  const modified = text !== intro

  // A refused text stops here with a toast, before the question is asked. Emoji are dropped only
  // from what is sent, so the field keeps them.
  async function save() {
    const checked = checkIntro(text)
    if ('refusal' in checked) return Toast.show({ message: checked.refusal })
    if (!(await confirmSaving('确定要保存简介吗？'))) return
    const isSaved = await dispatchAndWait(Actions.masterCard.saveInfoEdit({ uid, resume: checked.resume }))
    // `text` still differs from the `intro` param after a save, so the guard is still on and would
    // ask about work that is already stored.
    if (isSaved) withoutAsking(() => NavigationService.back(route.key))
  }

  // These hooks stand above the `isOwn` return because React needs the same hooks in the same
  // order on each render.
  useLeaveGuard(modified)
  useHeader({
    background: Color.themeColor,
    tint: Color._fff,
    barStyle: 'light-content',
    left: {
      icon: 'master_close',
      iconSize: styles.close,
      'aria-label': '关闭',
      onPress: () => NavigationService.back(route.key),
    },
    right: isOwn && { title: '保存', style: [styles.save, !modified && styles.pale], onPress: save },
  })

  if (!isOwn) return <GoneState text="只能编辑自己的个人简介" />
  // The counter uses the length that `checkIntro` tests, emoji included: 999 characters and one 😀,
  // which takes two units, read 1001/1000 with the number in red.
  return (
    <KeyboardAvoider style={styles.page}>
      <TextInput
        multiline
        autoFocus
        placeholder="输入简介……"
        placeholderTextColor={Color.lightTextColor}
        value={text}
        style={styles.input}
        onChangeText={setText}
      />
      <View style={!hasKeyboard && styles.aboveHomeIndicator}>
        <Text style={styles.counter}>
          <Text style={text.length > INTRO_LIMIT && styles.overLimit}>{text.length}</Text>/{INTRO_LIMIT}
        </Text>
      </View>
    </KeyboardAvoider>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color._f8f8f8 },
  close: { width: '29px', height: '29px' },
  save: { width: '96px', height: '54px', borderWidth: '2px', borderRadius: '27px', borderColor: Color._fff },
  pale: { opacity: 0.4 },
  input: {
    height: 'auto',
    padding: '30px',
    lineHeight: '48px',
    textAlignVertical: 'top',
    color: Color.defaultTextColor,
  },
  aboveHomeIndicator: { paddingBottom: BOTTOM_INSET },
  counter: {
    paddingHorizontal: '30px',
    fontSize: '24px',
    lineHeight: '60px',
    textAlign: 'right',
    color: Color.lightTextColor,
  },
  overLimit: { color: '#f00' },
})
