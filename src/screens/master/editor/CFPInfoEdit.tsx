/*
 * Edits one text value, chosen by the type in the route, and sends it to the store through an
 * action built for that type. The route's other params give the heading, the starting text and the
 * choice between a single line and a multiline input, while fieldOf supplies the limits, the
 * cutter, the keyboard and the note. Saving cuts and trims the text, lets refusalOf stop it, waits
 * for the store's answer and then leaves. The single-line form saves from a button under the
 * input, the multiline form from the header.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { CountedTextInput } from '@/components/inputs/CountedTextInput'
import { ScrollView } from '@/components/ScrollView'
import { GoneState } from '@/components/states/GoneState'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useLeaveGuard, withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { dismissKeyboard } from '@/platform/keyboard'
import { useRoleGate } from '@/screens/master/useRoleGate'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { fieldOf, NOT_SET, PageStyles, refusalOf, saveActionOf } from './cardFields'
import { OutlinedSave } from './OutlinedSave'

const MULTILINE_LIMIT = 1000

/** The editor of one text field of the card or the profile. */
export default function CFPInfoEdit({ route }: ScreenProps<'CFPInfoEdit'>) {
  const title = textParam(route.params.title) ?? ''
  const type = textParam(route.params.type) ?? ''
  // A caller may pass the text a row displays, including the NOT_SET wording. Removing it makes an
  // unset value start as an empty input, as a missing param does.
  const savedText = textParam(route.params.value)?.replace(NOT_SET, '') ?? ''
  const isMultiLine = route.params.pageStyle === PageStyles.multiLine
  // Shortcuts exist for weChatId alone. The "|| []" makes flatMap drop a value that textParam
  // turns into undefined or an empty text, so no blank pill is drawn.
  const quickValues = type === 'weChatId' ? rowsOf(route.params.byValue).flatMap((value) => textParam(value) || []) : []
  const uid = useStore(({ user }) => user.uid)
  const isCanEdit = useRoleGate()
  // savedText is the initial state only. Afterwards the input and the quick values change text,
  // and savedText stays as the yardstick for the leave guard.
  const [text, setText] = useState(savedText)

  const field = fieldOf(type)
  const maxLength = isMultiLine ? MULTILINE_LIMIT : field.maxLength
  // An empty text can be saved only for a field that has a deleteType; for the others the button
  // stays disabled until something is typed.
  const isDisabled = text === '' && !field.deleteType

  async function save() {
    // The field cuts its text only once it has lost the focus.
    const value = field.cut(text, maxLength).trim()
    // The check comes after cutting and trimming, so it judges the very value that would be sent.
    // A refusal shows its message and leaves the keyboard and the typed text as they are.
    const refusal = refusalOf(type, value)
    if (refusal) return Toast.show({ message: refusal })
    dismissKeyboard()
    // After a failed save the screen stays open with the text, so the user can try again. After a
    // successful one the text still differs from savedText, which is why going back has to be
    // wrapped in withoutAsking.
    const isSaved = await dispatchAndWait(saveActionOf(uid, type, value))
    // The nickname's worker closes the screen itself.
    if (isSaved && type !== 'nickname') withoutAsking(() => NavigationService.back(route.key))
  }

  // These hooks must stay above the early returns below, because React needs the same hooks in the
  // same order on each render. Typing something and then restoring the saved text turns the guard
  // off again.
  useLeaveGuard(text !== savedText)
  useHeader({ title, right: isMultiLine && <OutlinedSave disabled={isDisabled} onPress={save} /> })

  // The order matters: a signed-out user is asked to sign in before the role is looked at, and a
  // missing type is reported only to someone who may edit.
  if (!uid) return <SignInFirst />
  if (!isCanEdit) return null
  if (!type) return <GoneState />
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <View style={styles.field}>
        <CountedTextInput
          multiline={isMultiLine}
          value={text}
          maxLength={maxLength}
          cut={field.cut}
          keyboardType={field.keyboardType}
          enableFloatView={{ hideFinishButton: true }}
          placeholder={`请输入${title.replace('设置', '')}`}
          placeholderTextColor={Color.lightTextColor}
          style={[styles.input, isMultiLine && styles.multiLine]}
          onChangeText={setText}
        />
      </View>
      {quickValues.length > 0 && (
        <View style={styles.quickRow}>
          <Text style={styles.hint}>快捷输入：</Text>
          {quickValues.map((value) => (
            <Touchable key={value} style={styles.pill} onPress={() => setText(value)}>
              <Text numberOfLines={1} style={styles.pillText}>
                {value}
              </Text>
            </Touchable>
          ))}
        </View>
      )}
      {!isMultiLine && (
        <>
          {field.note !== undefined && <Text style={[styles.hint, styles.note]}>{field.note}</Text>}
          <ThemeButton text="保存" disabled={isDisabled} buttonWrapStyle={styles.save} onPress={save} />
        </>
      )}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row' },
  input: { height: '120px', paddingHorizontal: '30px', color: Color.defaultTextColor },
  multiLine: { height: 'auto', minHeight: '690px', paddingVertical: '30px', textAlignVertical: 'top' },
  quickRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: '20px',
    margin: '30px',
    marginBottom: 0,
  },
  hint: { fontSize: '24px', color: Color.lightTextColor },
  pill: {
    width: '203px',
    height: '66px',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: '33px',
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  pillText: { fontSize: '24px', color: Color.defaultTextColor },
  note: { marginTop: '30px', marginHorizontal: '30px' },
  save: { marginHorizontal: '30px' },
})
