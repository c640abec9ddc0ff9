import type { Id } from '@/api/answers/common'
import type { AddWillFocusListener } from '@/navigation/useWillFocus'
import type { Template } from '@/slices/shop'

export interface AddProductOptions {
  shopId: Id
  hasAllPlatformProduct?: boolean
  /** The list to load again after platform products have been added. */
  currentTypeId?: Id
  /** From `useWillFocus` of the screen that opens the panel. */
  addWillFocusListener: AddWillFocusListener
}

/** The parameters of the panel's pages. */
export interface AddProductPages {
  platformSelect: AddProductOptions
  optimization: AddProductOptions
  custom: AddProductOptions
  productRecommendList: AddProductOptions & { typeId: number; templateList: readonly Template[] }
}
