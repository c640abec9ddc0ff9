/*
 * Edits one job or one school in a shared form, with the route's type choosing the kind and the
 * texts. A save or a deletion sends the complete list of that kind: the other entries from the
 * store's profile, plus the edited one when saving. Both go through send, which leaves the screen
 * after the store reports success. For jobs there are also two month rows, of which one at a time
 * can unfold its wheels.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { shallowEqual } from 'react-redux'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { isBlank } from '@/components/format/blank'
import { cutToLength } from '@/components/format/textCutting'
import { useHeader } from '@/components/headers/useHeader'
import { CountedTextInput } from '@/components/inputs/CountedTextInput'
import { LineHeng } from '@/components/Line'
import { ListItem } from '@/components/lists/ListItem'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { useLeaveGuard, withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { confirm } from '@/overlays/confirm'
import { dismissKeyboard } from '@/platform/keyboard'
import type { BaseEdit } from '@/slices/adviserCard'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { entry } from '@/store/slice'
import { DateWheelPicker } from './DateWheelPicker'
import { PageType, withoutEntry } from './experiences'
import { currentMonth, monthAt, monthText, secondsOf, type YearMonth } from './months'

/**
 * Used both by the inputs and by finalText, so what is shown and what is sent obey the same limit.
 */
const TEXT_LIMIT = 15

const titles = {
  AddWorkExp: '添加工作履历',
  EditWorkExp: '编辑工作履历',
  AddEduExp: '添加教育经历',
  EditEduExp: '编辑教育经历',
}

const workTexts = {
  name: { label: '公司', placeholder: '请输入公司名称' },
  position: { label: '职位', placeholder: '请输入职位' },
}
const schoolTexts = {
  name: { label: '学校', placeholder: '请输入学校名称' },
  position: { label: '学位 (非必填)', placeholder: '请输入学位' },
}

interface Form {
  /** The employer or the school. */
  name: string
  /** The job or the degree. */
  position: string
  /**
   * The months stay undefined for a school, and for a new job until its row is pressed.
   */
  start?: YearMonth
  end?: YearMonth
}

type MonthField = 'start' | 'end'

/** A field cuts its text only once it has lost the focus. */
const finalText = (text: string) => cutToLength(text, TEXT_LIMIT).trim()

/** Adds, edits or deletes one entry of the work history or the education. */
export default function ExpEdit({ route }: ScreenProps<'ExpEdit'>) {
  const { type, workExpItem, eduExpItem } = route.params
  const isWork = type === PageType.AddWorkExp || type === PageType.EditWorkExp
  const uid = useStore(({ user }) => user.uid)
  const profile = useStore((state) => entry(state.masterObj, uid)?.profile)
  // State without a setter keeps this first form as one unchanging object for the life of the
  // screen. Both isTouched and the leave guard compare with it, so rebuilding it on each render
  // would break the identity test.
  const [savedForm] = useState<Form>({
    name: workExpItem?.name ?? eduExpItem?.schoolName ?? '',
    position: workExpItem?.job ?? eduExpItem?.certificate ?? '',
    start: workExpItem && monthAt(workExpItem.startTime),
    end: workExpItem && monthAt(workExpItem.endTime),
  })
  const [form, setForm] = useState(savedForm)
  const [openWheel, setOpenWheel] = useState<MonthField>()

  const { start, end } = form
  // The edited entry is left out of these lists. Saving appends its new version, so an edited job
  // or school is sent as the last one, and deleting sends the list as it stands here.
  const otherJobs = withoutEntry(profile?.workExp, workExpItem)
  const otherSchools = withoutEntry(profile?.eduExp, eduExpItem)
  // Compares identity: change builds a new object, so after the first change the form counts as
  // touched even if the old text is typed in again.
  const isTouched = form !== savedForm
  // A job needs a position and both months. A school needs just its name, so a touched form with a
  // school name and an empty degree can be saved.
  const hasWorkDetails = !isBlank(form.position) && start !== undefined && end !== undefined
  const canSave = isTouched && !isBlank(form.name) && (hasWorkDetails || !isWork)

  // Merges into the latest form, not the rendered one, so two changes in quick succession do not
  // overwrite each other.
  const change = (fields: Partial<Form>) => setForm((current) => ({ ...current, ...fields }))

  // Pressing the open row closes it, and pressing the other row moves the wheels there, since one
  // state value names the open row.
  function toggleWheel(field: MonthField) {
    dismissKeyboard()
    setOpenWheel(openWheel === field ? undefined : field)
    // Gives an unset month the current one. Without it the row would be marked open but show no
    // wheels, as MonthRow draws them only for an existing value.
    change({ [field]: form[field] ?? currentMonth() })
  }

  // Resolves after the store has answered. On failure the screen and the form stay as they are; on
  // success the form still differs from the saved one, so the leave guard has to be bypassed.
  async function send(lists: BaseEdit['baseInfo'], deleteType?: BaseEdit['deleteType']) {
    const edit = Actions.masterObj.masterBaseEdit({ uid, baseInfo: { uid, ...lists }, deleteType })
    if (await dispatchAndWait(edit)) withoutAsking(() => NavigationService.back(route.key))
  }

  function save() {
    const name = finalText(form.name)
    const position = finalText(form.position)
    if (!isWork) return send({ eduExp: [...otherSchools, { schoolName: name, certificate: position }] })
    // The button is already disabled while a job lacks a month; this line lets the type checker
    // see that both values exist before they are turned into seconds.
    if (!start || !end) return
    return send({
      workExp: [...otherJobs, { startTime: secondsOf(start), endTime: secondsOf(end), name, job: position }],
    })
  }

  async function remove() {
    // Nothing is sent unless the user confirms. The deleteType then tells a deletion from an
    // ordinary save, which also sends a whole list.
    if (!(await confirm({ title: '确认删除吗？' }))) return
    return isWork ? send({ workExp: otherJobs }, 'WORK_DELETE') : send({ eduExp: otherSchools }, 'EDU_DELETE')
  }

  // Compares the fields one by one, unlike isTouched, so a text that was typed and then restored
  // does not cause a question on leaving.
  useLeaveGuard(!shallowEqual(form, savedForm))
  // The delete button appears only when the route brought an entry; when adding, "right" is false.
  useHeader({
    title: titles[type],
    right: Boolean(workExpItem ?? eduExpItem) && {
      title: '删除',
      titleStyle: styles.delete,
      onPress: remove,
    },
  })

  const texts = isWork ? workTexts : schoolTexts
  // Builds the props that tie one MonthRow to its field in the form, so the start and end rows
  // share the same logic.
  const monthRow = (field: MonthField) => ({
    value: form[field],
    isOpen: openWheel === field,
    onPress: () => toggleWheel(field),
    onChange: (month: YearMonth) => change({ [field]: month }),
  })

  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <View style={styles.block}>
        <TextRow {...texts.name} value={form.name} onChange={(name) => change({ name })} />
        <LineHeng style={styles.line} />
        <TextRow {...texts.position} value={form.position} onChange={(position) => change({ position })} />
      </View>
      {isWork && (
        <View style={styles.block}>
          <MonthRow label="开始时间" {...monthRow('start')} />
          <LineHeng style={styles.line} />
          <MonthRow nowSwitch label="结束时间" {...monthRow('end')} />
        </View>
      )}
      <BlockButton text="保存" disabled={!canSave} btnCellStyle={styles.save} onPress={save} />
    </ScrollView>
  )
}

interface TextRowProps {
  label: string
  placeholder: string
  value: string
  onChange(text: string): void
}

function TextRow({ label, placeholder, value, onChange }: TextRowProps) {
  return (
    <View style={styles.textRow}>
      <Text style={styles.label}>{label}</Text>
      <CountedTextInput
        placeholder={placeholder}
        value={value}
        maxLength={TEXT_LIMIT}
        style={styles.input}
        onChangeText={onChange}
      />
    </View>
  )
}

interface MonthRowProps {
  label: string
  value?: YearMonth
  isOpen: boolean
  /**
   * Set for the end month alone, because only a job's end can be "至今".
   */
  nowSwitch?: boolean
  onPress(): void
  onChange(value: YearMonth): void
}

/**
 * The row shows "请选择" until it has a value. The first press sets the open row and the month
 * together, so the wheels unfold at once on the current month.
 */
function MonthRow({ label, value, isOpen, nowSwitch, onPress, onChange }: MonthRowProps) {
  return (
    <>
      <ListItem
        noArrow
        noBorder
        label={label}
        labelStyle={styles.label}
        text={value ? monthText(value) : '请选择'}
        textStyle={[styles.month, isOpen && styles.openMonth]}
        onPress={onPress}
      />
      {isOpen && value && <DateWheelPicker value={value} nowSwitch={nowSwitch} onDateChange={onChange} />}
    </>
  )
}

const styles = StyleSheet.create({
  delete: { fontSize: '30px', fontWeight: '600', color: Color.defaultTextColor },
  block: { marginBottom: '20px', backgroundColor: Color.card },
  line: { marginLeft: '30px' },
  textRow: { height: '120px', flexDirection: 'row', alignItems: 'center', gap: '20px', paddingHorizontal: '30px' },
  label: { fontSize: '30px', lineHeight: '42px', fontWeight: '600', color: Color.defaultTextColor },
  input: { padding: 0, textAlign: 'right', color: Color.lightTextColor },
  month: { paddingRight: 0, fontSize: '30px', lineHeight: '42px', color: Color.descTextColor },
  openMonth: { fontWeight: 'bold', color: Color.gold },
  save: { marginVertical: '40px', marginHorizontal: '30px' },
})
