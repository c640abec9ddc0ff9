// Readers for the records that a daily page sends. A member of the wrong kind counts as missing.
import type { ShopProduct } from '@/api/answers/shop'
import { textOf } from '@/platform/webPage'
import { isRecord } from '@/store/merge'
import { idOf } from './pageMessages'

export type LinkedProduct = Pick<ShopProduct, 'productId' | 'outerId' | 'source' | 'platformProductType'>

const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : [])

const isProduct = (value: unknown): value is LinkedProduct => isRecord(value) && textOf(value.productId) !== undefined

const productsOf = (productList: unknown) =>
  listOf(productList)
    .map((item) => isRecord(item) && item.product)
    .filter(isProduct)

/** The `responseData` of a morning paper or a market review. */
export function readResponseData(record: unknown) {
  if (!isRecord(record)) return undefined
  return {
    title: textOf(record.title),
    realTitle: textOf(record.realTitle),
    articleType: textOf(record.articleType),
    releaseTime: textOf(record.releaseTime),
    products: productsOf(record.productList),
  }
}

/** The `pageData` of a morning paper. */
export function readPaperData(record: unknown) {
  if (!isRecord(record)) return undefined
  return {
    overView: listOf(record.overView).flatMap((headline) => textOf(headline) ?? []),
    releaseTime: textOf(record.releaseTime),
  }
}

/** The `pageData` of a bedtime lesson. `content` is HTML. */
export function readLessonData(record: unknown) {
  if (!isRecord(record)) return undefined
  return {
    articleId: idOf(record.articleId),
    title: textOf(record.title),
    categoryName: textOf(record.categoryName),
    content: textOf(record.content),
    products: productsOf(record.productList),
  }
}

export type ResponseData = ReturnType<typeof readResponseData>
export type PaperData = ReturnType<typeof readPaperData>
export type LessonData = ReturnType<typeof readLessonData>
