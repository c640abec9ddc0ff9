/*
 * Shows template records with the shop's product card and runs the hand-over from the panel to the
 * preview. Pressing a card hides the panel, registers how it returns when the screen regains
 * focus, and opens TemplateDetail with callbacks for showing or closing the panel. When the
 * template is used there, `onUse` receives the pressed record together with the imported state.
 */
import { Color } from '@/components/Color'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import type { PanelNav } from '@/components/popups/SwitchPanel'
import { StyleSheet } from '@/components/StyleSheet'
import { ShopProductCell } from '@/features/products/ShopProductCell'
import { NavigationService } from '@/navigation/NavigationService'
import type { AddWillFocusListener } from '@/navigation/useWillFocus'
import type { Template } from '@/slices/shop'
import type { ShopProductUIState } from './editor/customProduct'

interface Props {
  templateList: readonly Template[]
  panel: Pick<PanelNav, 'close' | 'hideToOutside' | 'showFromOutside'>
  addWillFocusListener: AddWillFocusListener
  /** Gets the list's record, and the editor's state for the record that the preview has shown. */
  onUse(template: Template, imported: ShopProductUIState): void
}

/** Templates as cards, inside a panel. A card opens its preview. */
export function TemplateList({ templateList, panel, addWillFocusListener, onUse }: Props) {
  function preview(template: Template) {
    panel.hideToOutside()
    // For the back key and the back gesture.
    addWillFocusListener(panel.showFromOutside, panel.close)
    NavigationService.push('TemplateDetail', {
      templateId: template.templateId,
      panelShowFromOutside: panel.showFromOutside,
      panelClose: panel.close,
      // The closure keeps the pressed record, since the preview passes back just the state that it
      // has imported.
      useTemplateCallback: (imported) => onUse(template, imported),
    })
  }

  // The card reads product fields, so the template's name goes in as `productName` and the reason
  // is blanked.
  return (
    <BaseListComponent
      dataList={templateList}
      keyExtractor={({ templateId }) => String(templateId)}
      renderItem={({ item }) => (
        <ShopProductCell
          product={{ ...item, productName: item.templateName, recommendReason: '' }}
          onItemPress={() => preview(item)}
        />
      )}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  )
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: Color._f8f8f8 },
  content: { paddingTop: '30px' },
})
