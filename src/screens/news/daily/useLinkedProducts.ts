/*
 * Carries out what a daily page asks for its linked shop products: adding one through a popup,
 * removing one on the server, or opening one in the shop. The hook keeps no list of its own. It
 * works on the products and article id passed in, and calls onChange after a successful link or
 * unlink.
 */
import type { Id } from '@/api/answers/common'
import { usePress } from '@/components/buttons/usePress'
import { goProductDetail } from '@/features/products/goProductDetail'
import { LinkedProductPopup } from '@/features/products/LinkedProductPopup'
import { ELinkedProductResult, removeRecommendProduct } from '@/features/products/productLinks'
import { useWillFocus } from '@/navigation/useWillFocus'
import type { Message } from '@/platform/webPage'
import { selectIsAdviser } from '@/slices/roles'
import { useStore } from '@/store/hooks'
import { dailyKinds, type DailyKind } from './dailyKinds'
import { idOf } from './pageMessages'
import type { LinkedProduct } from './pageRecords'

export interface LinkedContent {
  articleId?: Id
  /** Absent until the page has sent its record. */
  products?: readonly LinkedProduct[]
}

/** Links, unlinks and opens the shop products that a daily page lists. */
export function useLinkedProducts(kind: DailyKind, { articleId, products }: LinkedContent, onChange: () => void) {
  const { linkedArticleType, maxProducts } = dailyKinds[kind]
  const isAdviser = useStore(selectIsAdviser)
  const addWillFocusListener = useWillFocus()

  const { press: link } = usePress(async () => {
    // An absent list stops here, since the popup needs the ids already linked. An empty list is
    // fine while the maximum is above zero. With a maximum of 3, two products go on and three
    // stop.
    if (!isAdviser || articleId === undefined || !products || products.length >= maxProducts) return
    const linkedProductIds = products.map(({ productId }) => productId)
    const result = await LinkedProductPopup.show({
      linkedArticleType,
      articleId,
      linkedProductIds,
      addWillFocusListener,
    })
    if (result === ELinkedProductResult.linked) onChange()
  })

  const { press: unlink } = usePress(async (message: Message) => {
    const recommendId = idOf(message.recommendId)
    if (recommendId !== undefined && (await removeRecommendProduct(recommendId))) onChange()
  })

  function open(message: Message) {
    // Both ids are compared as strings, so 12 matches '12'. The message supplies only the id, and
    // the product that opens comes from the list.
    const product = products?.find(({ productId }) => String(productId) === String(message.productId))
    if (product) goProductDetail(product)
  }

  return { link, unlink, open }
}
