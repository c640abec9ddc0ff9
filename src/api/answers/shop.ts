import type { Id } from './common'

/** A product type, which is a category of the shop. */
export interface ShopType {
  readonly typeId: number
  readonly typeName: string
}

export interface Shop {
  readonly shopId: number
  /** The shop has a tab of recommended products. */
  readonly isShowRecommend?: boolean
  /** The types that hold a product, in the shop's order. */
  readonly typeList?: readonly ShopType[]
  readonly master?: { readonly showName?: string; readonly avatar?: string; readonly briefIntro?: string }
  readonly hasAllPlatformProduct?: boolean
  /** The platform products that are in the shop already. */
  readonly exceptInsureIdList?: readonly Id[]
  readonly exceptEstateIdList?: readonly Id[]
}

/** A key figure of a product. */
export interface ProductIndex {
  readonly indexName: string
  readonly indexValue: string
}

/** The fields that a product and a template share. */
export interface ProductContent {
  readonly cover?: string
  readonly mainIndexName?: string
  readonly mainIndexValue?: string
  readonly secondaryIndexNameOne?: string
  readonly secondaryIndexValueOne?: string
  readonly secondaryIndexNameTwo?: string
  readonly secondaryIndexValueTwo?: string
  readonly recommendReason?: string
  readonly productDesc?: string
}

export type PlatformProductType = 'DOMESTIC_INSURE' | 'ESTATE'
export type RecommendType = 'IS_RECOMMEND' | 'NOT_RECOMMEND'

export interface ShopProduct extends ShopType, ProductContent {
  readonly productId: number
  readonly productName: string
  readonly source: 'PLATFORM' | 'CUSTOM'
  readonly isRecommend?: RecommendType
  /** "OFFLINE" once it has been taken down. */
  readonly state?: 'ONLINE' | 'OFFLINE'
  /** Of a platform product: its kind, and its `insureId` or `estateId`. */
  readonly platformProductType?: PlatformProductType
  readonly outerId?: number
  /** Of a custom product. */
  readonly otherIndexNameAndValue?: readonly ProductIndex[]
  readonly imgUrls?: readonly string[]
}

/** A type that a custom product can have, with the figures that the editor offers for it. */
export interface CustomType extends ShopType {
  readonly mainIndexName?: string
  readonly secondaryIndexNameOne?: string
  readonly secondaryIndexNameTwo?: string
  readonly otherIndexNameOne?: string
  readonly otherIndexNameTwo?: string
  /** The type holds as many custom products as it may. */
  readonly isOverflow?: boolean
}

export interface Cover {
  readonly coverId: number
  readonly cover: string
  /** The cover suits a product whose name holds one of these. */
  readonly keywords?: readonly string[]
}

export interface ProductTemplate extends ProductContent {
  readonly templateId: number
  readonly templateName: string
  readonly productType?: ShopType
  readonly baseIndex?: readonly ProductIndex[]
  readonly images?: readonly string[]
}

/** A change to one product. "ALL" leaves its state as it is, and "RECOMMEND_DEFAULT" its recommendation. */
export interface ProductOperation {
  readonly productId: Id
  readonly state: 'ONLINE' | 'OFFLINE' | 'DELETE' | 'ALL'
  readonly recommendType: RecommendType | 'RECOMMEND_DEFAULT'
}

export interface ProductPage {
  list?: readonly ShopProduct[]
  total: number
}

export interface ShopAnswers {
  'shop/shop_homepage': Shop
  'shop/shop_type_list': { list?: readonly ShopType[]; isShowRecommend?: boolean }
  'shop/product_list': ProductPage
  'shop/get_removed_list': ProductPage
  'shop/product_sort_list': { list?: readonly ShopProduct[] }
  'shop/product_type_list_for_app': { list?: readonly CustomType[]; isShowRecommend?: boolean }
  'shop/check_sensitive_words': { sensitiveWords?: string | readonly string[] }
  'shop/get_cover_list': { list?: readonly Cover[] }
  'shop/template_list': { list?: readonly ProductTemplate[] }
  'shop/template_recommend': { list?: readonly ProductTemplate[] }
}
