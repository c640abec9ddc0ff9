import type { Id } from '@/api/answers/common'

export const SearchTabKey = { All: 'all', Master: 'master', Article: 'article', News: 'news', Shop: 'shop' } as const
export type SearchTabKey = (typeof SearchTabKey)[keyof typeof SearchTabKey]

/** The result screen's tabs, in their order. */
export const searchTabList = [
  { key: SearchTabKey.All, txt: '综合' },
  { key: SearchTabKey.Master, txt: '理财师' },
  { key: SearchTabKey.Article, txt: '文章' },
  { key: SearchTabKey.News, txt: '快讯' },
  { key: SearchTabKey.Shop, txt: '产品店铺' },
] as const

/** A key that names no tab selects the first. */
export const tabIndexOf = (key?: string) =>
  Math.max(
    0,
    searchTabList.findIndex((tab) => tab.key === key),
  )

export const tabAt = (index: number) => searchTabList[index] ?? searchTabList[0]

/** What the adviser searches their own shop for: to manage its products, or to link one to some content. */
export interface ShopOptions {
  shopOperateType?: 'edit' | 'link'
  /** Returns whether the product was linked. */
  callLinkProduct?(productId: number): Promise<boolean>
  linkedProductIds?: readonly Id[]
}

/** What is searched. The search page and the result screen hand it to each other. */
export interface SearchScope {
  currentPageKey?: SearchTabKey
  shop?: ShopOptions
}
