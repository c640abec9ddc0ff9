/*
 * Draws the bottom bar for a product that was taken down. Deleting and restoring each wait for a
 * confirmation and then call the parent, which does the actual work. Editing opens the form page
 * at once and hands it `onEditSuccess` as its callback.
 */
import type { ShopProduct } from '@/api/answers/shop'
import { Color } from '@/components/Color'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { confirm } from '@/overlays/confirm'
import { CardButton } from './CardButton'

/**
 * `ShopProductCell` builds its own props on these and spreads them into the bar, so a renamed
 * member changes the card's interface too.
 */
export interface UnShelveBarProps {
  product: ShopProduct
  onRestore?(product: Pick<ShopProduct, 'productId' | 'typeId' | 'typeName'>): unknown
  onDelete?(productId: number, typeId: number): unknown
  onEditSuccess?(): void
}

/** What the shop's owner can do with a product that was taken down: delete, edit and restore it. */
export function UnShelveBar({ product, onRestore, onDelete, onEditSuccess }: UnShelveBarProps) {
  const { productId, typeId, typeName } = product

  async function confirmDeletion() {
    const question = { title: '是否确认将该产品删除?', confirmText: '确认删除', confirmColor: Color.red }
    // A declined question ends here, before the parent hears of it. The callback gets the type
    // along with the product's id.
    if (await confirm(question)) await onDelete?.(productId, typeId)
  }

  async function confirmRestore() {
    const question = { message: '是否确认将该产品重新加入产品店铺?', confirmText: '加入店铺' }
    // The parent gets just the id and the type's two fields, not the whole product.
    if (await confirm(question)) await onRestore?.({ productId, typeId, typeName })
  }

  function edit() {
    NavigationService.push('AddCustomProduct', { product, successCallback: onEditSuccess })
  }

  return (
    <>
      <Touchable hitSlop={slop(30)} onPress={confirmDeletion}>
        <Text style={styles.delete}>彻底删除</Text>
      </Touchable>
      <CardButton text="编辑" variant="plain" style={styles.edit} onPress={edit} />
      <CardButton text="重新加入店铺" variant="plain" style={styles.restore} onPress={confirmRestore} />
    </>
  )
}

const styles = StyleSheet.create({
  delete: { fontSize: '24px', color: Color._000_45 },
  edit: { marginLeft: '46px' },
  restore: { width: '184px' },
})
