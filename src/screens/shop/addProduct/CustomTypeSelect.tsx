/*
 * Shows the product types from the store and starts a custom product of the chosen one. If
 * templates are offered and the switch is on, the choice first requests templates, and the
 * callback decides: some lead to the panel's recommendation page, none lead straight to
 * AddCustomProduct. Otherwise the same decision runs at once with an empty list. The type list is
 * requested when the page mounts and again on a retry.
 */
import { useEffect } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Switch } from '@/components/inputs/Switch'
import type { PanelPageProps } from '@/components/popups/SwitchPanel'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import type { Template } from '@/slices/shop'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import type { AddProductOptions, AddProductPages } from './addProductPages'

/** Asks for the type of a new custom product. */
export function CustomTypeSelect({ nav }: PanelPageProps<AddProductOptions, AddProductPages>) {
  const types = useStore((state) => state.shop.allTypeList)
  // Undefined while there is no paging state, which counts as not failed.
  const hasFailed = useStore((state) => state.shop.allTypeListPaging?.isError)
  const hasFullType = useStore((state) => state.shop.canShowTipsForChooseProductType)
  const offersTemplates = useStore((state) => state.shop.isShowRecommend)
  const wantsTemplates = useStore((state) => Boolean(state.global.userCustomerOpen))
  const dispatch = useDispatch()

  // `void` drops what dispatch returns, as an effect may return nothing but a cleanup function.
  useEffect(() => void dispatch(Actions.shop.fetchProductTypeListForApp()), [dispatch])

  function choose(typeId: number) {
    // Taken at the tap, before the request, so that `proceed` can tell whether the user has moved
    // to another screen in the meantime.
    const isStillHere = NavigationService.rememberScreen()

    // A late answer on another screen is dropped, so it neither moves the panel nor pushes a
    // screen.
    function proceed(templateList: readonly Template[]) {
      if (!isStillHere()) return
      // The parameters are spread because the next page needs `addWillFocusListener` from them,
      // beside the type and the templates.
      if (templateList.length > 0) return nav.navigate('productRecommendList', { ...nav.params, typeId, templateList })
      NavigationService.push('AddCustomProduct', { typeId })
      nav.close()
    }

    if (offersTemplates && wantsTemplates) dispatch(Actions.shop.fetchTemplateRecommend({ typeId, callback: proceed }))
    else proceed([])
  }

  // A failed reload leaves types that are already in the store on screen; the error takes over
  // just when there are none.
  if (hasFailed && types.length === 0) {
    return <ErrorState onRetry={() => dispatch(Actions.shop.fetchProductTypeListForApp())} />
  }

  // Types with `isOverflow` stay visible, but they are grey and cannot be pressed.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {hasFullType && <Text style={styles.note}>每个类型最多可创建20款自定义产品</Text>}
      <View style={styles.grid}>
        {types.map(({ typeId, typeName, isOverflow }) => (
          <Touchable
            key={typeId}
            disabled={isOverflow}
            style={[styles.cell, isOverflow && styles.fullCell]}
            onPress={() => choose(typeId)}
          >
            <Text numberOfLines={1} style={[styles.name, isOverflow && styles.fullName]}>
              {typeName}
            </Text>
          </Touchable>
        ))}
      </View>
      {offersTemplates && (
        <View style={styles.switchRow}>
          <Icon name="shop_robotHead" size={{ width: '44px', height: '44px' }} />
          <Text style={styles.switchText}>
            智能推荐热门产品{!wantsTemplates && <Text style={styles.note}>{' （自动跳过推荐步骤）'}</Text>}
          </Text>
          <Switch
            aria-label="智能推荐热门产品"
            value={wantsTemplates}
            onValueChange={(userCustomerOpen) => dispatch(Actions.app.setProductRecommendSwitch({ userCustomerOpen }))}
          />
        </View>
      )}
    </ScrollView>
  )
}

CustomTypeSelect.navOptions = { title: '选择添加的产品类型' }

/**
 * Three cells and two gaps take 3 × 209 + 2 × 30 = 687px of a row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color._f8f8f8 },
  content: { gap: '30px', padding: '30px', marginBottom: BOTTOM_INSET },
  note: { fontSize: '24px', color: Color.lightTextColor },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: '30px' },
  cell: {
    // A little under a third, so that rounding never pushes the third cell into the next row.
    width: '209px',
    height: '100px',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '12px',
    backgroundColor: Color.card,
  },
  fullCell: { backgroundColor: Color._eee },
  name: { fontSize: '30px', color: Color._000_85 },
  fullName: { color: Color._000_25 },
  switchRow: { flexDirection: 'row', alignItems: 'center', gap: '12px', marginTop: '20px' },
  switchText: { flex: 1, fontSize: '28px', color: Color._000_85 },
})
