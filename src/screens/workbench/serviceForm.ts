/*
 * Checks the title, then the price, then the content, and returns the first fault as a message for
 * the user, or undefined if there is none.
 */
import { isBlank } from '@/components/format/blank'
import { EMOJI_PATTERN } from '@/components/format/emojiPattern'
import { withoutLineBreaks } from '@/components/format/lineBreaks'

export const MAX_TITLE_LENGTH = 30
export const MAX_CONTENT_LENGTH = 1000

interface ServiceForm {
  readonly title: string
  /** 0 for none. */
  readonly priceE2: number
  readonly content: string
}

interface PriceRange {
  readonly minPriceE2?: number
  readonly maxPriceE2?: number
}

export const titleToSave = (title: string) => withoutLineBreaks(title.replace(EMOJI_PATTERN, ''))

/** The first thing that keeps the form from being submitted. */
export function faultOf(
  { title, priceE2, content }: ServiceForm,
  { minPriceE2 = 0, maxPriceE2 = Infinity }: PriceRange,
) {
  // A title of nothing but emoji is blank once cleaned. The length check below counts the title as
  // typed.
  if (isBlank(titleToSave(title))) return '请输入服务名称'
  if (title.length > MAX_TITLE_LENGTH) return '服务名称最多30字'
  // Comes before the range, whose default minimum of 0 would let a missing price through.
  if (priceE2 === 0) return '请输入价格'
  if (priceE2 < minPriceE2) return '输入价格小于最小值'
  // Both ends of the range are allowed: 50000 passes a maximum of 50000.
  if (priceE2 > maxPriceE2) return '输入价格大于最大值'
  if (isBlank(content)) return '请输入服务简介'
  if (content.length > MAX_CONTENT_LENGTH) return '请输入服务简介字数小于1000'
}
