// The requests by which an adviser links a product of their shop to content that they forward.
import type { Id } from '@/api/answers/common'
import { execApi, mainApi, submitApi, type CallFlags } from '@/api/client'

export const ELinkedArticleType = {
  article: 'R_ARTICLE_DETAIL',
  bedTimeClass: 'R_BEDTIME_CLASS',
  morningPaper: 'R_MORNING_PAPER',
  marketReview: 'R_MARKET_REVIEW',
} as const
export type LinkedArticleType = (typeof ELinkedArticleType)[keyof typeof ELinkedArticleType]

export const ELinkedProductResult = { close: 0, linked: 1 } as const
export type LinkedProductResult = (typeof ELinkedProductResult)[keyof typeof ELinkedProductResult]

export const getShopTypeList = ({ showLogin = true }: CallFlags = {}) =>
  execApi(mainApi.shop.shop_type_list, { showLogin })

export const getProductList = (typeId: Id, isRecommend: boolean, pageNo: number) =>
  execApi(mainApi.shop.product_list, { params: { typeId, isRecommend, pageNo } })

export const recommendProduct = (articleType: LinkedArticleType, articleId: Id, productId: Id) =>
  submitApi(mainApi.article.recommend_product, { params: { articleType, articleId, productId } })

/** Removes a link. `id` is the `recommendId` with which the content lists the product. */
export const removeRecommendProduct = (id: Id) =>
  submitApi(mainApi.article.remove_recommend_product, { params: { id } })
