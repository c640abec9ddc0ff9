/*
 * Holds the form for one consultation service, new or existing. The fields shown are the stored
 * record overlaid with what has been typed, so nothing is copied into state when the record
 * arrives. From those merged values come the flags that enable the submit button and the leave
 * guard. Submitting checks the form, asks for confirmation and then dispatches the save.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { hasEmoji } from '@/components/format/emojiPattern'
import { formatMoneyShort, parseMoney } from '@/components/format/money'
import { useHeader } from '@/components/headers/useHeader'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import { CounterBar } from '@/features/questions/CounterBar'
import { blueHeader } from '@/features/questions/orders/blueHeader'
import { confirmSaving } from '@/navigation/confirmSaving'
import { useLeaveGuard } from '@/navigation/leaveGuard'
import { numberParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { entry } from '@/store/slice'
import { faultOf, MAX_CONTENT_LENGTH, MAX_TITLE_LENGTH, titleToSave } from './serviceForm'
import { submitButton } from './submitButton'

type Field = 'title' | 'price' | 'content'

/** Creates a consultation service, or edits the one that `consultId` names. */
export default function ConsultEdit({ route }: ScreenProps<'ConsultEdit'>) {
  const consultId = numberParam(route.params.consultId)
  // A consultId that numberParam cannot read also makes this a new service.
  const isNew = consultId === undefined
  const uid = useStore((state) => state.user.uid)
  const stored = useStore((state) => (isNew ? undefined : entry(state.consultDetail, consultId)))
  // Holds only the fields that the adviser has touched. A missing key means that the stored value
  // still applies.
  const [typed, setTyped] = useState<Partial<Record<Field, string>>>({})
  const [focused, setFocused] = useState<Field>('title')
  const { placeholder, isLoaded } = useRecordLoad({
    id: consultId,
    isPersonal: true,
    request: (onRefused) =>
      Actions.consultDetail.fetchConsultDetail({ consultId: consultId ?? '', showLoading: true, onRefused }),
  })

  // Limits in the route win over those of the record. A new service has no record, so its limits
  // can come from the route alone.
  const minPriceE2 = numberParam(route.params.minPriceE2) ?? stored?.minPriceE2
  const maxPriceE2 = numberParam(route.params.maxPriceE2) ?? stored?.maxPriceE2
  const saved = { title: stored?.title ?? '', priceE2: stored?.priceE2 ?? 0, content: stored?.content ?? '' }
  // The defaults apply to undefined and not to '', so a field that has been cleared stays empty
  // instead of springing back to the stored text.
  const { title = saved.title, content = saved.content } = typed
  // The price is kept as typed text, so the input is not reformatted under the cursor. A stored 0
  // is turned into undefined to get the '' fallback, and the field shows its placeholder rather
  // than a zero.
  const price = typed.price ?? formatMoneyShort(saved.priceE2 || undefined, { fallback: '' })
  const priceE2 = parseMoney(price) ?? 0

  // A new service waits for the uid, which submit may need as masterId. An existing one waits for
  // its record, since the fields would otherwise be compared with blanks.
  const isReady = isNew ? Boolean(uid) : isLoaded
  const complete = title !== '' && priceE2 > 0 && content !== ''
  // The price is compared as a parsed amount and not as text, so writing the same amount
  // differently is no change.
  const modified = title !== saved.title || priceE2 !== saved.priceE2 || content !== saved.content
  // A new service needs all three fields, an existing one any difference. Emptying a stored title
  // therefore enables the button as well, and submit still puts the form through faultOf.
  const canSubmit = isReady && (isNew ? complete : modified)

  // The updater form merges into the latest state, so one field's change cannot drop another's.
  const change = (field: Field, text: string) => setTyped((others) => ({ ...others, [field]: text }))

  function changePrice(text: string) {
    // Returning without a state change keeps the old value in the controlled input, so the emoji
    // does not stay.
    if (hasEmoji(text)) return
    // Text that does not parse as money empties the field.
    change('price', parseMoney(text) === undefined ? '' : text)
  }

  async function submit() {
    const fault = faultOf({ title, priceE2, content }, { minPriceE2, maxPriceE2 })
    if (fault) return Toast.show({ message: fault })
    // The question comes after the check, so nobody is asked to confirm a form that faultOf
    // refuses.
    if (!(await confirmSaving('确定要提交审核吗？'))) return
    // The || lets an empty masterId fall back to the user's own uid as well as a missing one.
    const masterId = textParam(route.params.masterId) || uid
    const form = { consultId, masterId, title: titleToSave(title), priceE2, content }
    await dispatchAndWait(Actions.consultDetail.saveConsult(form))
  }

  // These hooks must stay above the early return below, because React needs the same hooks on
  // every render.
  useLeaveGuard(canSubmit)
  useHeader({ ...blueHeader, right: submitButton('提交审核', canSubmit, submit) })

  if (!isReady) return placeholder
  // Price limits appear as the placeholder only when there is a maximum; a missing minimum is then
  // shown as 0. An edit that brings an emoji into the content is dropped whole. The counter
  // follows the focused field, and the price has none.
  return (
    <KeyboardAvoider style={styles.page}>
      <View style={styles.row}>
        <TextInput
          autoFocus
          value={title}
          placeholder="输入服务名称"
          style={styles.title}
          onFocus={() => setFocused('title')}
          onChangeText={(text) => change('title', text)}
        />
      </View>
      <View style={styles.row}>
        <Text style={styles.label}>服务价格(Varno币)</Text>
        <TextInput
          aria-label="服务价格"
          inputMode="decimal"
          value={price}
          placeholder={maxPriceE2 ? `${formatMoneyShort(minPriceE2 ?? 0)} - ${formatMoneyShort(maxPriceE2)}` : ''}
          style={styles.price}
          onFocus={() => setFocused('price')}
          onChangeText={changePrice}
        />
      </View>
      <TextInput
        multiline
        value={content}
        placeholder="输入服务简介"
        style={styles.content}
        onFocus={() => setFocused('content')}
        onChangeText={(text) => hasEmoji(text) || change('content', text)}
      />
      {focused === 'title' && <CounterBar length={title.length} limit={MAX_TITLE_LENGTH} />}
      {focused === 'content' && <CounterBar length={content.length} limit={MAX_CONTENT_LENGTH} />}
    </KeyboardAvoider>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: BOTTOM_INSET, backgroundColor: Color.card },
  row: {
    height: '110px',
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: '30px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  title: { fontSize: '34px', fontWeight: '600' },
  label: { fontSize: '30px', color: Color.defaultTextColor },
  price: { textAlign: 'right', color: Color.priceColor },
  content: { height: 'auto', padding: '30px', lineHeight: '48px', textAlignVertical: 'top' },
})
