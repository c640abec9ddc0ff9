/*
 * Shows the web page of one product with a bar of actions below it. The page reports its record,
 * and the title, the bar and its buttons follow from that. An edit opens the editor with a
 * callback that clears the record and reloads the page, so the same cycle starts again.
 */
import { useRef, useState } from 'react'
import { getH5Url } from '@/components/format/addresses'
import { usePageUrl } from '@/components/webViews/usePageUrl'
import { darkButton, ShareActionBar } from '@/features/share/ShareActionBar'
import { NavigationService } from '@/navigation/NavigationService'
import { functionParam, numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import type { WebFrameHandle } from '@/platform/webPage'
import { useStore } from '@/store/hooks'
import type { ProductRecord } from './editor/customProduct'
import { ProductPage } from './ProductPage'
import { shareProduct } from './shopShare'

/** A custom product of the adviser's shop. */
export default function ProductDetail({ route }: ScreenProps<'ProductDetail'>) {
  const productId = numberParam(route.params.productId) ?? ''
  const onLinkProduct = functionParam(route.params.onLinkProduct)
  const user = useStore((state) => state.user)
  const uri = usePageUrl(getH5Url('/pages/shop/detail', { productId }), ['clientId', 'sid', 'udid'])
  const page = useRef<WebFrameHandle>(null)

  // A link can bring another id to the open screen.
  const [loaded, setLoaded] = useState<{ productId: typeof productId; product: ProductRecord }>()
  // A record counts only for the id it was loaded with. If it came for 1 and the route now says 2,
  // product is undefined and the bar stays away until the new page reports.
  const product = loaded?.productId === productId ? loaded.product : undefined
  // Any state other than 'OFFLINE' counts as online, an absent one too.
  const isOnline = product !== undefined && product.state !== 'OFFLINE'

  // The key aims at this screen, even if another one has been opened on top while a link was under
  // way.
  const close = () => NavigationService.back(route.key)
  const share = () => product && shareProduct(productId, product, user)

  function reload() {
    // The next edit must not start from the former texts.
    setLoaded(undefined)
    page.current?.reload()
  }

  // The record's own id goes first, and the route's id steps in where the record has none.
  function edit() {
    // Without its id the product would be saved as a new one.
    const stored = { ...product, productId: product?.productId ?? numberParam(productId) }
    NavigationService.push('AddCustomProduct', { product: stored, successCallback: reload })
  }

  // A result of false, or no callback at all, leaves the screen open.
  async function link() {
    if (await onLinkProduct?.()) close()
  }

  // A product that was taken down gets the edit button alone. An online one gets edit and share,
  // or edit and link if a link callback came with the route; sharing then remains possible from
  // the header.
  function renderBar() {
    if (!isOnline) return <ShareActionBar {...darkButton} btnTxt="编辑" iconName="master_cardEdit" btnPress={edit} />

    const tabList = [{ title: '编辑', iconName: 'master_cardEdit', onPress: edit }] as const
    if (!onLinkProduct) return <ShareActionBar tabList={tabList} btnPress={share} />
    return <ShareActionBar {...darkButton} tabList={tabList} btnTxt="关联该产品" iconName="shop_link" btnPress={link} />
  }

  return (
    <>
      <ProductPage
        key={productId}
        ref={page}
        uri={uri}
        title={product?.productName}
        onRecord={(record) => setLoaded({ productId, product: record })}
        onBack={close}
        onShare={isOnline ? share : undefined}
      />
      {product && renderBar()}
    </>
  )
}
