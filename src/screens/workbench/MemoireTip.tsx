/*
 * Edits one remark per order. The saved text comes from the store, typed text lies over it in
 * local state, and the difference between the two drives both the header button and the leave
 * guard. Saving runs through the checks and the confirmation before the action is dispatched.
 */
import { useState } from 'react'
import { Color } from '@/components/Color'
import { isBlank } from '@/components/format/blank'
import { EMOJI_PATTERN } from '@/components/format/emojiPattern'
import { useHeader } from '@/components/headers/useHeader'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { StyleSheet } from '@/components/StyleSheet'
import { TextInput } from '@/components/TextInput'
import { CounterBar } from '@/features/questions/CounterBar'
import { blueHeader } from '@/features/questions/orders/blueHeader'
import { confirmSaving } from '@/navigation/confirmSaving'
import { useLeaveGuard } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { submitButton } from './submitButton'

const MAX_LENGTH = 120

/** The adviser's private note on an order. */
export default function MemoireTip({ route }: ScreenProps<'MemoireTip'>) {
  const orderId = textParam(route.params.orderId) ?? ''
  const savedText = useStore((state) => state.memoireTip[orderId]?.remark) ?? ''
  // Undefined until the first keystroke. That differs from an empty string, which means the user
  // has cleared the field.
  const [typed, setTyped] = useState<string>()
  // An empty order id is turned into undefined here, so that it does not pass for a real id.
  const { placeholder, isLoaded } = useRecordLoad({
    id: orderId || undefined,
    isPersonal: true,
    request: (onRefused) => Actions.memoireTip.fetchMemoireTip({ orderId, showLoading: true, onRefused }),
  })
  // Uses ?? and not ||, so a cleared field stays empty instead of jumping back to the saved text.
  // With "abc" saved and everything deleted, text is "" and modified is true.
  const text = typed ?? savedText
  const modified = isLoaded && text !== savedText

  // Checks the remark without its emoji, so a text of nothing but emoji counts as blank. The
  // length limit is inclusive: 120 passes, 121 is refused. Nothing is dispatched unless the user
  // confirms.
  async function save() {
    const remark = text.replace(EMOJI_PATTERN, '')
    if (isBlank(remark)) return Toast.show({ message: '还没有输入，不能保存' })
    if (text.length > MAX_LENGTH) return Toast.show({ message: '不能保存,做多输入120字' })
    if (!(await confirmSaving('确定要保存备注吗？'))) return
    await dispatchAndWait(Actions.memoireTip.saveMemoireTip({ orderId, remark }))
  }

  // Before loading ends modified is false, so neither the guard nor the save button acts on a text
  // that has not arrived. Typing the saved text again also makes it false.
  useLeaveGuard(modified)
  useHeader({
    ...blueHeader,
    left: { icon: 'master_close', 'aria-label': '关闭', onPress: () => NavigationService.back(route.key) },
    right: submitButton('保存', modified, save),
  })

  if (!isLoaded) return placeholder
  return (
    <KeyboardAvoider style={styles.page}>
      <TextInput
        multiline
        autoFocus
        value={text}
        placeholder="输入服务进展情况……"
        style={styles.input}
        onChangeText={setTyped}
      />
      <CounterBar length={text.length} limit={MAX_LENGTH} />
    </KeyboardAvoider>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: BOTTOM_INSET, backgroundColor: Color._f8f8f8 },
  input: { height: 'auto', padding: '30px', lineHeight: '48px', textAlignVertical: 'top' },
})
