/*
 * Builds the cards for sharing a shop or one of its products and hands them to the share service.
 * Both functions first register the share to obtain its ids, then stop if the user has left the
 * screen meanwhile. The ids and the user's invitation go into the link's query, and a failed
 * registration still gives a usable link.
 */
import type { Id } from '@/api/answers/common'
import type { Shop } from '@/api/answers/shop'
import { getH5Url } from '@/components/format/addresses'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { EContentType, ESubContentType, getShareParams } from '@/features/share/shareConfig'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import type { RootState } from '@/slices'
import type { ProductRecord } from './editor/customProduct'

type User = RootState['user']

/**
 * Uses `||`, so an empty name or avatar on the shop also gives way to the user's own.
 */
export const ownerOf = (shop: Shop | undefined, user: User) => ({
  name: shop?.master?.showName || user.nickname || '',
  avatar: shop?.master?.avatar || user.avatar,
})

export async function shareShop(shop: Shop, user: User) {
  // Has to come before the first `await`, or it would remember whichever screen is open by then.
  const isStillHere = NavigationService.rememberScreen()
  const channels = await ShareService.getAvailableChannels({ needLogin: true })
  // Ends before `getShareParams`, so no share is registered when there are no channels.
  if (!channels) return

  const { shopId } = shop
  const { inviter, sign } = user.invite ?? {}
  const ids = await getShareParams({ contentId: shopId, contentType: EContentType.shop })
  if (!isStillHere()) return
  const page = { shopId, s: 'shop', s2: shopId }
  const tracking = { eid: inviter, eidSign: sign, shareId: ids?.shareId, lcsShareId: ids?.lcsShareId }
  // Without ids the link keeps only the page and the invitation; `eid`, `eidSign` and `userType`
  // are dropped along with the ids.
  const query = ids
    ? { ...page, ...tracking, inviter, sign, userType: user.userType?.toLowerCase() }
    : { ...page, inviter, sign }

  const { name, avatar } = ownerOf(shop, user)
  const card = {
    type: 'news',
    title: `${name}的金融产品店铺`,
    description: '近期金融投资热选，欢迎查看咨询',
    webpageUrl: getH5Url('/pages/shop/index', query),
    imageUrl: avatar,
  } as const
  // The same card is repeated for each channel, so the sheet can treat them separately.
  await ShareService.showShareOverlay(channels.map((channel) => ({ ...card, channel })))
}

export async function shareProduct(productId: Id, { productName, cover }: ProductRecord, user: User) {
  const { inviter, sign } = user.invite ?? {}
  const isStillHere = NavigationService.rememberScreen()
  const ids = await getShareParams({
    contentId: productId,
    contentType: EContentType.product,
    subContentType: ESubContentType.subOther,
  })
  if (!isStillHere()) return

  // Unlike the shop's link, this one keeps `userType`, `eid` and `eidSign` when there are no ids.
  // Only the three members read from `ids` become undefined.
  await ShareService.share({
    type: 'news',
    title: productName,
    description: `${user.nickname ?? ''}为您精选了这款产品，欢迎查看咨询`,
    imageUrl: resizeImgUrl(cover, 180),
    webpageUrl: getH5Url('/pages/shop/detail', {
      productId,
      userType: user.userType?.toLowerCase(),
      s: 'PRODUCT',
      s2: productId,
      eid: inviter,
      eidSign: sign,
      shareId: ids?.shareId,
      opinionId: ids?.opinionId,
      lcsShareId: ids?.lcsShareId,
      inviter,
      sign,
    }),
  })
}
