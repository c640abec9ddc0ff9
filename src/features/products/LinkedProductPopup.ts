import { PopupPanel } from '@/components/popups/PopupPanel'
import { px } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import { whenClosed } from '@/overlays/FixedComponent'
import { LinkedProductView, type LinkRequest } from './LinkedProductView'
import { ELinkedProductResult, getShopTypeList, type LinkedProductResult } from './productLinks'

async function show(request: LinkRequest) {
  const isStillHere = NavigationService.rememberScreen()
  const typeListResult = await getShopTypeList()
  if (!typeListResult || !isStillHere()) return null

  return new Promise<LinkedProductResult>((resolve) => {
    const panel = PopupPanel.show({
      routes: { LinkedProductView },
      initRouteParams: { ...request, typeListResult, onLinked: () => resolve(ELinkedProductResult.linked) },
      style: { height: px(1144) },
    })
    whenClosed(panel).then(() => resolve(ELinkedProductResult.close))
  })
}

/**
 * The panel in which an adviser links one product of their shop to a piece of content. `show` gives `linked` once that
 * is done, `close` when the panel is closed without it, and null when the shop could not be loaded or the user has gone
 * to another screen meanwhile.
 *
 * @example
 * const addWillFocusListener = useWillFocus()
 *
 * async function linkProduct() {
 *   const result = await LinkedProductPopup.show({
 *     linkedArticleType: ELinkedArticleType.morningPaper,
 *     articleId: morningPaperId,
 *     linkedProductIds: products.map(({ productId }) => productId),
 *     addWillFocusListener,
 *   })
 *   if (result === ELinkedProductResult.linked) reload()
 * }
 *
 * async function unlinkProduct(recommendId: Id) {
 *   if (await removeRecommendProduct(recommendId)) reload()
 * }
 */
export const LinkedProductPopup = { show }
