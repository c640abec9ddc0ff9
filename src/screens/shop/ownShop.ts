/*
 * Takes the first shop in the store's homepage record, undefined while that is empty, and defines
 * two tabs that carry list keys in place of product types.
 */
import type { Shop } from '@/api/answers/shop'
import type { ShopTab } from '@/features/products/ShopTypeTabView'
import type { RootState } from '@/slices'
import { EListKey } from '@/slices/shop'

/** The signed-in adviser's shop, once it has been loaded. */
export const selectOwnShop = (state: RootState): Shop | undefined => Object.values(state.shop.homepage)[0]

export const RECOMMEND_TAB: ShopTab = { typeId: EListKey.recommend, typeName: '推荐' }
export const ALL_TAB: ShopTab = { typeId: EListKey.all, typeName: '全部' }
