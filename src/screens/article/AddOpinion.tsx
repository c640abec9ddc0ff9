/*
 * Edits one opinion and saves it through the store. The input keeps its own text and reports each
 * change to a ref, while the state records only whether the text differs from the one the screen
 * opened with, which drives the leave guard. Saving takes the focus away, waits, reads the ref and
 * dispatches. The screen closes only after a successful save, so a failed one leaves the text in
 * place.
 */
import { useRef, useState } from 'react'
import type { TextInputInstance } from 'react-native'
import { Color } from '@/components/Color'
import { isBlank } from '@/components/format/blank'
import { useHeader } from '@/components/headers/useHeader'
import { BLUR_TIME, CountedTextInput } from '@/components/inputs/CountedTextInput'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { StyleSheet } from '@/components/StyleSheet'
import { useLeaveGuard, withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { flagParam, functionParam, numberParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { timeout } from '@/platform/timing'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'

/** The editor of an opinion on an article, a morning paper or a market review. */
export default function AddOpinionScreen({ route }: ScreenProps<'AddOpinion'>) {
  const articleId = numberParam(route.params.articleId) ?? 0
  const txt = textParam(route.params.txt) ?? ''
  // The same number caps the input and is checked again in save. Lengths count UTF-16 units, so
  // many emoji take two of the 250.
  const limit = flagParam(route.params.isReview) ? 1000 : 250
  const onSaved = functionParam(route.params.callback)
  const input = useRef<TextInputInstance>(null)
  // Null until the first edit, so that save can tell untouched text, for which it uses txt, from
  // text that was cleared to an empty string.
  const typed = useRef<string>(null)
  const [hasChanges, setHasChanges] = useState(false)
  useLeaveGuard(hasChanges)

  async function save() {
    input.current?.blur()
    // The ref is read only after this wait, so a change that the input reports while losing focus
    // is still saved.
    await timeout(BLUR_TIME)
    const text = typed.current ?? txt
    if (text.length > limit) return
    // Blank text is saved as an empty opinion; other text goes out as typed, with its outer
    // spaces.
    const opinion = isBlank(text) ? '' : text
    const isSaved = await dispatchAndWait(Actions.article.saveUserOpinion(articleId, opinion, false, onSaved))
    // Not by the flow, which closes the screen in front: that may be another one by now.
    if (isSaved) withoutAsking(() => NavigationService.back(route.key))
  }

  useHeader({ background: Color.card, right: { title: '保存', titleStyle: styles.save, onPress: save } })

  return (
    <KeyboardAvoider style={styles.page}>
      <CountedTextInput
        ref={input}
        multiline
        autoFocus
        defaultValue={txt}
        maxLength={limit}
        enableFloatView={{ hideFinishButton: true }}
        placeholder="请输入你的观点…"
        placeholderTextColor={Color.lightTextColor}
        style={styles.input}
        onChangeText={(text) => {
          typed.current = text
          // Compared with the original text, so typing a word and deleting it again turns the
          // leave guard off.
          setHasChanges(text !== txt)
        }}
      />
    </KeyboardAvoider>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  save: { fontSize: '30px', color: Color.gold },
  // The margin leaves space for the character count bar.
  input: { height: 'auto', marginBottom: '88px', padding: '30px', lineHeight: '48px', textAlignVertical: 'top' },
})
