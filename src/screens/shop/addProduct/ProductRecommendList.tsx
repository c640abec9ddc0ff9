/*
 * Shows the templates found for a type and leads to AddCustomProduct, with a chosen template or
 * with just the type. The templates arrive as panel parameters, so nothing is requested here.
 * TemplateList handles the preview and calls back with the record.
 */
import { Color } from '@/components/Color'
import type { PanelPageProps } from '@/components/popups/SwitchPanel'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { TemplateList } from '@/screens/shop/TemplateList'
import type { Template } from '@/slices/shop'
import type { AddProductPages } from './addProductPages'

/** The templates that the server recommends for the type of a new custom product. */
export function ProductRecommendList({ nav }: PanelPageProps<AddProductPages['productRecommendList']>) {
  const { typeId, templateList, addWillFocusListener } = nav.params

  // Uses the list's record and ignores the imported state. The panel needs no closing here,
  // because TemplateDetail closes it before it calls back.
  function startFromTemplate(product: Template) {
    NavigationService.push('AddCustomProduct', { product, disableRecommendTemplate: true })
  }

  // Skipping bypasses the preview, so the panel is closed here.
  function skip() {
    NavigationService.push('AddCustomProduct', { typeId })
    nav.close()
  }

  return (
    <>
      <TemplateList
        templateList={templateList}
        panel={nav}
        addWillFocusListener={addWillFocusListener}
        onUse={startFromTemplate}
      />
      <Touchable style={styles.skip} onPress={skip}>
        <Text style={styles.skipText}>跳过，继续创建</Text>
      </Touchable>
    </>
  )
}

// A function, because `styles` is declared further down and is not ready yet while this line runs.
ProductRecommendList.navOptions = () => ({
  title: (
    <Text role="heading" style={styles.title}>
      智能推荐
    </Text>
  ),
  headerStyle: styles.header,
})

const styles = StyleSheet.create({
  header: { backgroundColor: Color._f8f8f8 },
  title: { fontSize: '30px', fontWeight: 'bold', color: Color.defaultTextColor },
  skip: { paddingBottom: BOTTOM_INSET, backgroundColor: Color.card },
  skipText: { fontSize: '30px', lineHeight: '100px', textAlign: 'center', color: Color._000_65 },
})
