/*
 * Draws a floating button for similar templates and opens the panel that lists them.
 * `showSimilarTemplates` passes its params to the panel's one route, and both the list and its
 * header read them from there. Using a template hands the imported editor state to `onUse`, while
 * the header's left button gives the focus back to the name's field and then leaves the list.
 */
import { Image } from 'expo-image'
import findSimilarPro from '@/assets/shop/findSimilarPro.png'
import { Color } from '@/components/Color'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { PopupPanel } from '@/components/popups/PopupPanel'
import type { PanelNav, PanelPageProps } from '@/components/popups/SwitchPanel'
import { deviceHeight } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { AddWillFocusListener } from '@/navigation/useWillFocus'
import { dismissKeyboard, keepsFocus } from '@/platform/keyboard'
import { TemplateList } from '@/screens/shop/TemplateList'
import type { Template } from '@/slices/shop'
import type { ShopProductUIState } from './customProduct'

/** Floats over the keyboard's bar while the name is typed and templates like it exist. */
export function FindSimilarButton({ isShow, onPress }: { isShow: boolean; onPress(): void }) {
  if (!isShow) return null
  return (
    <KeyboardAvoider {...keepsFocus} style={styles.band}>
      <Touchable aria-label="查看相似产品模板" activeOpacity={0.8} style={styles.button} onPress={onPress}>
        <Image source={findSimilarPro} style={styles.picture} />
      </Touchable>
    </KeyboardAvoider>
  )
}

interface Params {
  templateList: readonly Template[]
  /**
   * Receives the template already converted to the editor's state, not the template itself.
   */
  onUse(imported: ShopProductUIState): void
  /** Gives the focus back to the name's field. */
  invokeProductNameFunc(): void
  addWillFocusListener: AddWillFocusListener
}

export function showSimilarTemplates(params: Params) {
  // The keyboard goes away before the panel comes up, so the name's field loses the focus.
  // `leftBtn` is the way back to it.
  dismissKeyboard()
  // The panel takes four fifths of the device's height, for example 640 of 800.
  PopupPanel.show({
    routes: { similarListScreen: SimilarList },
    initRouteParams: params,
    headerStyle: styles.header,
    style: { height: deviceHeight * 0.8 },
  })
}

function SimilarList({ nav }: PanelPageProps<Params>) {
  const { templateList, onUse, addWillFocusListener } = nav.params
  return (
    <TemplateList
      templateList={templateList}
      panel={nav}
      addWillFocusListener={addWillFocusListener}
      onUse={(_, imported) => onUse(imported)}
    />
  )
}

// A function of the panel's navigation, since the title counts the templates in the params: three
// of them give `找到3款相似的产品模板`.
SimilarList.navOptions = ({ params, goBack }: PanelNav<Params>) => ({
  title: (
    <Text role="heading" style={styles.title}>
      找到<Text style={styles.count}>{params.templateList.length}</Text>款相似的产品模板
    </Text>
  ),
  // In this module only this button asks for the focus again. `onUse` does not, so a caller that
  // wants it after an import has to see to that.
  leftBtn() {
    params.invokeProductNameFunc()
    goBack()
  },
})

const styles = StyleSheet.create({
  band: { position: 'absolute', right: 0, bottom: 0, left: 0, alignItems: 'center', pointerEvents: 'box-none' },
  // 26px above the keyboard's bar.
  button: { marginBottom: '114px' },
  picture: { width: '253px', height: '88px' },
  header: { backgroundColor: Color._f8f8f8 },
  title: { fontSize: '28px', fontWeight: '500', color: Color.defaultTextColor },
  count: { color: Color.gold },
})
