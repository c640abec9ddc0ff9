/*
 * Lets an adviser pick one of two layouts for the shared card, each shown as a small drawing, and
 * saves the choice. The two Layout constants hold the texts, the drawing's parts and the value to
 * store. The screen keeps the selected constant in its state, and the drawings, the tips and save
 * all read from it. The stored value changes when save is pressed; a tap on a drawing changes the
 * state alone.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { backButton } from '@/components/headers/headerItems'
import { useHeader } from '@/components/headers/useHeader'
import Icon from '@/components/icons/Icon'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { SignInFirst } from '@/components/states/SignInFirst'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { useRoleGate } from '@/screens/master/useRoleGate'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'

interface Layout {
  /**
   * Compared with the route's cardShareType on opening and sent under the same name on saving.
   */
  value: 'FIRST_LAYOUT' | 'SECOND_LAYOUT'
  title: string
  tips: string
  explanation: string
  /** `isService` marks what only this layout shows. */
  modules: readonly { name: string; height: number; isService?: boolean }[]
}

/**
 * The heights are numbers made by px, because MockUp puts them inline, while lengths in the sheet
 * are written as strings. Names serve as React keys and must differ within a layout.
 */
const standard: Layout = {
  value: 'FIRST_LAYOUT',
  title: '标准版式',
  tips: '- 展示Varnolo服务',
  explanation: '标准模式对外展示的名片页，将完整展示你在Varnolo的讲堂、在线问答服务等信息',
  modules: [
    { name: '个人简介', height: px(73) },
    { name: '咨询', height: px(60), isService: true },
    { name: '观点', height: px(36) },
  ],
}

/**
 * Has no service part, so selecting it turns no module blue.
 */
const simplified: Layout = {
  value: 'SECOND_LAYOUT',
  title: '精简版式',
  tips: '- 不展示Varnolo服务',
  explanation:
    '精简模式对外展示的名片页，将不会展示你在Varnolo的讲堂、在线问答服务等信息，且不展示你的金牌理财师标识、擅长领域等信息',
  modules: [
    { name: '个人简介', height: px(73) },
    { name: '观点', height: px(73) },
  ],
}

/** Chooses how much the shared web page of the card shows. */
export default function CardShareStyle({ route }: ScreenProps<'CardShareStyle'>) {
  const uid = useStore(({ user }) => user.uid)
  const isCanEdit = useRoleGate()
  // Any value other than FIRST_LAYOUT, a missing one included, opens with the simplified layout.
  // The route is read for the first render; after that the user's taps decide.
  const [selected, select] = useState(route.params.cardShareType === standard.value ? standard : simplified)
  // Passes this screen's own route key, for the header's button and for a finished save alike.
  const back = () => NavigationService.back(route.key)

  // tintColor stands after the spread, so it wins over a tint that backButton might set.
  useHeader({
    background: Color.card,
    left: { ...backButton(back), tintColor: Color.themeColor },
  })

  async function save() {
    // The edit carries the user's id and this one field of the card, nothing else.
    const edit = Actions.masterCard.updateCard({ uid, cardInfo: { cardShareType: selected.value } })
    // Leaves the screen after a successful save. Otherwise it stays open with the choice intact,
    // ready for another press.
    if (await dispatchAndWait(edit)) back()
  }

  // These returns come after all the hooks, since React needs the same hooks in the same order at
  // every render. Without a uid the sign-in prompt is shown, and without the right to edit,
  // nothing. The save button is therefore drawn only when there is a uid to send.
  if (!uid) return <SignInFirst />
  if (!isCanEdit) return null
  // The constants themselves are compared with ===, which works because the state holds one of
  // these two objects and never a copy.
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <View role="radiogroup" style={styles.options}>
          {[standard, simplified].map((layout) => (
            <MockUp
              key={layout.value}
              layout={layout}
              isSelected={layout === selected}
              onPress={() => select(layout)}
            />
          ))}
        </View>
        <Text style={styles.tips}>
          <Text style={styles.tipsTitle}>{selected.title} </Text>
          {selected.tips}
        </Text>
        <Text style={styles.explanation}>{selected.explanation}</Text>
      </ScrollView>
      <View style={styles.saveBar}>
        <BlockButton text="保存" btnCellStyle={styles.save} btnTextStyle={styles.saveText} onPress={save} />
      </View>
    </View>
  )
}

/**
 * Keeps no state; the screen says which drawing is selected, so exactly one is checked at a time.
 * The label gives a screen reader the layout's title in place of the module names inside the
 * drawing.
 */
function MockUp({ layout, isSelected, onPress }: { layout: Layout; isSelected: boolean; onPress(): void }) {
  // A service module turns blue when its layout is selected, and the mark in the corner appears
  // then too.
  return (
    <Touchable role="radio" aria-checked={isSelected} aria-label={layout.title} activeOpacity={0.9} onPress={onPress}>
      <View style={[styles.mockUp, isSelected && styles.selectedMockUp]}>
        <View style={styles.top} />
        <View style={styles.nameBar} />
        <View style={[styles.nameBar, styles.placeBar]} />
        {layout.modules.map(({ name, height, isService }) => (
          <View key={name} style={styles.module}>
            <Text style={[styles.moduleName, isSelected && isService && styles.blueText]}>{name}</Text>
            <View style={[styles.moduleBar, { height }, isSelected && isService && styles.blueBar]} />
          </View>
        ))}
        {isSelected && <Icon name="selected" size="medium" style={styles.mark} />}
      </View>
      <Text style={[styles.title, isSelected && styles.blueText]}>{layout.title}</Text>
    </Touchable>
  )
}

const GREY_BAR = '#CECECE'

/**
 * The drawing's 560px include its 4px borders, so parts beyond the 552px inside are cut off. The
 * save bar has the button's colour, which carries the button visually through the bottom inset to
 * the edge of the screen.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  content: { padding: '30px' },
  options: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingBottom: '44px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  mockUp: {
    width: '330px',
    height: '560px',
    borderWidth: '4px',
    borderRadius: '12px',
    borderColor: Color.divider,
    overflow: 'hidden',
  },
  selectedMockUp: { borderColor: Color.themeColor },
  mark: { position: 'absolute', top: 0, right: 0 },
  top: { height: '116px', marginBottom: '10px', backgroundColor: Color._ededed },
  nameBar: { width: '96px', height: '14px', marginTop: '12px', marginLeft: '24px', backgroundColor: GREY_BAR },
  placeBar: { width: '170px' },
  module: { gap: '8px', marginTop: '18px', marginHorizontal: '24px' },
  moduleName: { fontSize: '22px', lineHeight: '30px', color: Color.descTextColor },
  moduleBar: { borderRadius: '4px', backgroundColor: GREY_BAR },
  blueBar: { backgroundColor: Color.themeColor },
  title: { marginTop: '24px', fontSize: '30px', textAlign: 'center', color: Color.defaultTextColor },
  blueText: { color: Color.themeColor },
  tips: { marginTop: '44px', fontSize: '28px', color: Color.lightTextColor },
  tipsTitle: { fontWeight: '600', color: Color.defaultTextColor },
  explanation: { marginTop: '16px', fontSize: '26px', lineHeight: '42px', color: Color.lightTextColor },
  saveBar: { paddingBottom: BOTTOM_INSET, backgroundColor: Color.themeColor },
  save: { height: '100px', borderRadius: 0, backgroundColor: Color.themeColor },
  saveText: { color: Color._fff },
})
