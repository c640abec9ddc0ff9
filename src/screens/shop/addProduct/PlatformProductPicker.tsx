/*
 * Lets the adviser check insurance and property products on two tabs and add them to the shop in
 * one go. Each tab has its own paged list, held by this component, while the checked ids are kept
 * by type, apart from the rows. Changing the tab or reloading a list therefore leaves the
 * selection alone. The ids of both types go out together, and the panel closes on success.
 */
import { useState } from 'react'
import { View } from 'react-native'
import type { PlatformProductType } from '@/api/answers/shop'
import { Color } from '@/components/Color'
import { BaseListComponent, FIRST_LOAD } from '@/components/lists/BaseListComponent'
import { usePagedRows } from '@/components/lists/usePagedRows'
import type { PanelPageProps } from '@/components/popups/SwitchPanel'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { EShopOperateType } from '@/features/products/shopKinds'
import { ShopProductCell } from '@/features/products/ShopProductCell'
import { ShopTypeTabView } from '@/features/products/ShopTypeTabView'
import { ShareActionBar } from '@/features/share/ShareActionBar'
import { withoutId } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import type { AddProductOptions } from './addProductPages'
import { ETabList, requestEstates, requestInsurance } from './platformProducts'

/** The outer ids of the checked products. */
type Selection = Record<PlatformProductType, readonly number[]>

export function PlatformProductPicker({ nav }: PanelPageProps<AddProductOptions>) {
  const { shopId, currentTypeId, addWillFocusListener } = nav.params
  // Undefined if the store has no entry for the shop; the requests then carry no ids to leave out.
  const shop = useStore((state) => state.shop.homepage[shopId])
  const [selectedTab, setSelectedTab] = useState(0)
  const [selection, setSelection] = useState<Selection>({ DOMESTIC_INSURE: [], ESTATE: [] })
  // Both hooks run on each render, whichever tab is open, as React requires. The keys match the
  // `typeId` values of the tabs.
  const lists = {
    DOMESTIC_INSURE: usePagedRows(({ pageNo }) => requestInsurance({ pageNo, exceptIdList: shop?.exceptInsureIdList })),
    ESTATE: usePagedRows(({ pageNo }) => requestEstates({ pageNo, exceptIdList: shop?.exceptEstateIdList })),
  }
  const count = selection.DOMESTIC_INSURE.length + selection.ESTATE.length

  // Loads the first page of the tab that is opened, even if it has rows already. An index outside
  // the tabs falls back to the first tab's list.
  function changeTab(index: number) {
    const { typeId } = ETabList[index] ?? ETabList[0]
    setSelectedTab(index)
    // The rows stay until the new ones are there.
    lists[typeId].fetchData({ ...FIRST_LOAD, showLoading: false })
  }

  // Takes the id out first and appends it again if checked, so it stands in the list at most once.
  // With [7, 9], checking 9 gives [7, 9] and unchecking 7 gives [9]. The updater form keeps quick
  // taps from overwriting each other.
  function check(type: PlatformProductType, outerId: number, isChecked: boolean) {
    setSelection((current) => {
      const others = withoutId(current[type], outerId)
      return { ...current, [type]: isChecked ? [...others, outerId] : others }
    })
  }

  // Pressing a card puts the panel out of the way and registers its return for when the screen
  // gains focus again.
  function hideUntilReturn() {
    nav.hideToOutside()
    addWillFocusListener(nav.showFromOutside, nav.close)
  }

  // Sends an entry for both types, so insurance [7, 9] alone still goes with an empty property
  // list.
  function add() {
    const list = ETabList.map(({ typeId }) => ({ productType: typeId, outerIdList: selection[typeId] }))
    return dispatchAndWait(Actions.shop.addPlatformProduct({ typeId: currentTypeId, list, successCallback: nav.close }))
  }

  const renderList = (type: PlatformProductType) => (
    <BaseListComponent
      {...lists[type]}
      keyExtractor={({ outerId }) => String(outerId)}
      renderItem={({ item }) => (
        <ShopProductCell
          product={item}
          shopOperateType={EShopOperateType.add}
          checked={selection[type].includes(item.outerId)}
          onCheckChange={(isChecked) => check(type, item.outerId, isChecked)}
          onItemPress={hideUntilReturn}
        />
      )}
      contentContainerStyle={styles.list}
      emptyText="暂无产品"
    />
  )

  // With two insurance products and one property checked, the summary reads 3, 2 and 1; with none
  // it is gone and the button is disabled.
  return (
    <View style={styles.page}>
      <ShopTypeTabView
        lazy={false}
        typeList={ETabList}
        selectedTab={selectedTab}
        bgColor={Color.page}
        onChangeTab={changeTab}
        renderPageView={({ typeId }) => renderList(typeId)}
      />
      {count > 0 && (
        <Text style={styles.summary}>
          已选<Text style={styles.number}>{count}</Text>项：国内保险
          <Text style={styles.number}>{selection.DOMESTIC_INSURE.length}</Text>项、海外房产
          <Text style={styles.number}>{selection.ESTATE.length}</Text>项
        </Text>
      )}
      <ShareActionBar btnTxt="添加到店铺" disabled={count === 0} btnPress={add} />
    </View>
  )
}

PlatformProductPicker.navOptions = { title: '平台优选产品' }

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.page },
  list: { paddingTop: '10px' },
  summary: {
    paddingHorizontal: '30px',
    fontSize: '24px',
    lineHeight: '48px',
    color: Color._000_65,
    backgroundColor: Color._fff4c9,
  },
  number: { color: Color._f2610a },
})
