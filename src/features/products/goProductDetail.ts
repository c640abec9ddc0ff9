import type { ShopProduct } from '@/api/answers/shop'
import { NavigationService } from '@/navigation/NavigationService'
import { EOptimizationType, ESource } from './shopKinds'

export interface Linkable {
  /** With it the page offers to link the product. Returns whether that was done. */
  onLinkProduct?(): Promise<boolean>
}

type Item = Linkable & Partial<Pick<ShopProduct, 'productId' | 'outerId' | 'source' | 'platformProductType'>>

/** Opens the page that suits a shop product's kind. */
export function goProductDetail({ productId, outerId, source, platformProductType, onLinkProduct }: Item) {
  if (source === ESource.custom) NavigationService.navigate('ProductDetail', { productId, onLinkProduct })
  else if (platformProductType === EOptimizationType.DomesticInsure)
    NavigationService.navigate('DomesticDetail', { insureId: outerId, onLinkProduct })
  else if (platformProductType === EOptimizationType.OverSea)
    NavigationService.navigate('EstateDetail', { estateId: outerId, onLinkProduct })
}
