/*
 * Shows a menu button and a recommend button for one shop product and reports what the owner does
 * to the host card. The product's source decides whether it can be edited and which callback
 * removes it. The recommended state is kept here, so that the button can change before the host
 * has answered, and follows the host again when its prop changes.
 */
import { useRef, useState } from 'react'
import type { ViewInstance } from 'react-native'
import type { ShopProduct } from '@/api/answers/shop'
import Icon from '@/components/icons/Icon'
import { ETrianglePosition, TrianglePopMenu, type MenuEntry } from '@/components/popups/TrianglePopMenu'
import { px, slop } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { confirm } from '@/overlays/confirm'
import { Toast } from '@/overlays/Toast'
import { CardButton } from './CardButton'
import { ESource, MOST_RECOMMENDED } from './shopKinds'

export interface EditBarProps {
  product: ShopProduct
  /** The product is recommended. */
  initialChecked?: boolean
  /** How many of the shop's products are. */
  recommendCount?: number
  /** The card updates optimistically, and reverts when this returns `false`. */
  onRecStateChange?(recommend: boolean, productId: number, typeId: number): Promise<boolean> | void
  /** A custom product is to be taken down. */
  onUnShelve?(productId: number, typeId: number): unknown
  /** A platform product is to be removed. */
  onDelete?(productId: number, typeId: number): unknown
  onEditSuccess?(): void
}

/** What the shop's owner can do with a product: edit, remove and recommend it. */
export function EditBar({ product, initialChecked = false, recommendCount = 0, ...host }: EditBarProps) {
  const { productId, typeId } = product
  const isCustom = product.source === ESource.custom
  const more = useRef<ViewInstance>(null)

  const [flag, setFlag] = useState({ initialChecked, checked: initialChecked })
  // State is reset during rendering when the prop changes, so the old button is never shown with
  // the new value. Storing the prop alongside makes the condition false on the next pass, which
  // ends the loop.
  if (flag.initialChecked !== initialChecked) setFlag({ initialChecked, checked: initialChecked })

  async function recommend(checked: boolean) {
    // The limit only stops adding: with the count at the limit, a product can still be taken off.
    if (checked && recommendCount >= MOST_RECOMMENDED) return Toast.show({ message: '抱歉，推荐产品数量已达10个上限' })
    setFlag({ initialChecked, checked })
    // `flag` is still the value from the render in which the button was pressed, so setting it
    // undoes the change. Only an explicit `false` does that; a missing callback or one that
    // returns nothing keeps it.
    if ((await host.onRecStateChange?.(checked, productId, typeId)) === false) setFlag(flag)
  }

  function edit() {
    NavigationService.push('AddCustomProduct', { product, successCallback: () => host.onEditSuccess?.() })
  }

  async function confirmRemoval() {
    // A custom product is taken down and can be restored from the removal records; a platform
    // product is removed and has to be added again. The message below must match this choice.
    const remove = isCustom ? host.onUnShelve : host.onDelete
    const isConfirmed = await confirm({
      title: '产品移除确认',
      message: isCustom ? '移除后可从移除记录中恢复' : '移除后可从添加平台产品中重新添加',
      confirmText: '确认移除',
    })
    if (isConfirmed) await remove?.(productId, typeId)
  }

  function openMenu() {
    const menuList: MenuEntry[] = [{ menuIcon: 'shop_delete', menuTxt: '移除产品', onMenuClick: confirmRemoval }]
    if (isCustom) menuList.unshift({ menuIcon: 'shop_edit', menuTxt: '编辑产品', onMenuClick: edit })
    // The offset grows with the menu: `px(132)` for one entry, `px(234)` for two.
    TrianglePopMenu.show({
      menuList,
      trianglePosition: ETrianglePosition.bottomLeft,
      offsetY: px(102 * menuList.length + 30),
      getViewRef: () => more.current,
    })
  }

  return (
    <>
      <Touchable ref={more} aria-label="更多操作" hitSlop={slop(30)} onPress={openMenu}>
        <Icon name="shop_moreMenu" size={{ width: '39px', height: '34px' }} />
      </Touchable>
      {flag.checked ? (
        <CardButton text="取消推荐" variant="plain" onPress={() => recommend(false)} />
      ) : (
        <CardButton text="加入推荐" variant="recommend" onPress={() => recommend(true)} />
      )}
    </>
  )
}
