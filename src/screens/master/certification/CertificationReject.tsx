/*
 * Rejects a submitted credential with one of two ready-made reasons or a typed one. The chosen
 * option and the typed text are separate states, and the reason is put together from them only
 * when the button is pressed. A blank reason stops there with a toast; otherwise the decision goes
 * out with finish as its callback, which reports the result and returns to the audit screen.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { isBlank } from '@/components/format/blank'
import Icon from '@/components/icons/Icon'
import { KeyboardAvoider, useKeyboardHeight } from '@/components/KeyboardAvoider'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { GoneState } from '@/components/states/GoneState'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import { Touchable } from '@/components/Touchable'
import { useUnsavedInput } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { staffOnly } from './staffOnly'

/**
 * Serves as the label of the third option and as the mark that the typed text counts. Compare with
 * this constant, never with a copy of the text, or a changed label would itself be sent as the
 * reason.
 */
const TYPED_REASON = '手动输入理由'
const choices = ['照片不符合要求', '图片不够清晰、无法辨识', TYPED_REASON] as const

/**
 * Needs nothing from the component, so it stands outside. It names no initialPage, which gives the
 * tab of waiting credentials, the one a rejected application came from.
 */
function finish() {
  Toast.show({ message: '已驳回认证申请' })
  NavigationService.navigate('CertificationAudit')
}

function CertificationReject({ route }: ScreenProps<'CertificationReject'>) {
  const authId = numberParam(route.params.authId)
  const name = textParam(route.params.name)
  // An open keyboard covers the home indicator, so the bar drops its bottom inset then; keeping it
  // would leave a gap above the keys.
  const hasKeyboard = useKeyboardHeight() > 0
  const [chosen, choose] = useState<string>(choices[0])
  const [typedReason, setTypedReason] = useState('')
  // Typed text counts as unsaved even after a ready-made reason is chosen, because it stays in
  // state and reappears when the third option is selected again.
  useUnsavedInput(typedReason !== '')

  function reject() {
    // With the third option chosen and 照片模糊 typed, the typed text is sent; with the first option
    // chosen, its label is sent and any typed text is ignored.
    const refuseReason = chosen === TYPED_REASON ? typedReason : chosen
    if (isBlank(refuseReason)) return Toast.show({ message: '请输入驳回理由' })
    // The as const keeps REFUSE and SUBMIT as literal types. Without it both would widen to string
    // and no longer fit an action that expects particular values.
    const decision = { authId, authStatus: 'REFUSE', refuseReason, name, sourceType: 'SUBMIT' } as const
    return dispatchAndWait(Actions.masterAudit.authOperate({ ...decision, callBack: finish }))
  }

  // As on the detail screen, an authId is required; the hooks above have to run before this
  // return.
  if (authId === undefined) return <GoneState />
  return (
    <KeyboardAvoider style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.cards}>
        {choices.map((choice) => (
          <View key={choice} style={styles.card}>
            <Touchable
              role="radio"
              aria-checked={choice === chosen}
              style={styles.choice}
              onPress={() => choose(choice)}
            >
              <Icon name={choice === chosen ? 'checked' : 'unCheck'} size={{ width: '44px', height: '44px' }} />
              <Text style={styles.choiceText}>{choice}</Text>
            </Touchable>
            {choice === TYPED_REASON && choice === chosen && (
              <View style={styles.field}>
                <TextInput
                  multiline
                  maxLength={30}
                  placeholder="请输入驳回理由，限30字"
                  placeholderTextColor="#AAAAAA"
                  value={typedReason}
                  style={styles.input}
                  onChangeText={setTypedReason}
                />
              </View>
            )}
          </View>
        ))}
      </ScrollView>
      <Text style={styles.tip}>驳回理由将以PUSH通知形式发送给该用户</Text>
      <View style={[styles.bar, !hasKeyboard && styles.aboveHomeIndicator]}>
        <BlockButton text="确认驳回" btnCellStyle={styles.button} onPress={reject} />
      </View>
    </KeyboardAvoider>
  )
}

export default staffOnly(CertificationReject)

/**
 * The input has a fixed height, so its text is aligned to the top; Android would otherwise centre
 * it vertically.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  cards: { gap: '30px', padding: '30px', paddingTop: '58px' },
  card: { paddingHorizontal: '30px', borderRadius: '24px', backgroundColor: Color.card },
  choice: { height: '120px', flexDirection: 'row', alignItems: 'center', gap: '24px' },
  choiceText: { fontSize: '28px', color: Color.defaultTextColor },
  field: { flexDirection: 'row', borderTopWidth: '1px', borderColor: Color.divider },
  input: { height: '259px', paddingHorizontal: 0, paddingVertical: '24px', textAlignVertical: 'top' },
  tip: {
    fontSize: '24px',
    lineHeight: '48px',
    fontWeight: '600',
    textAlign: 'center',
    color: Color.brand,
    backgroundColor: '#F3F0EC',
  },
  bar: { backgroundColor: Color.card },
  aboveHomeIndicator: { paddingBottom: BOTTOM_INSET },
  button: { marginHorizontal: '30px', marginVertical: '24px' },
})
