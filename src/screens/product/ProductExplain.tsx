/*
 * Shows a web page chosen by the route's `pointId`, and answers that page's requests to go back or
 * to copy. Going back closes the whole screen here.
 */
import { Color } from '@/components/Color'
import { getCampaignUrl } from '@/components/format/addresses'
import { useHeader } from '@/components/headers/useHeader'
import { usePageUrl } from '@/components/webViews/usePageUrl'
import { useClosePage } from '@/features/campaign/CampaignPage'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { settings } from '@/settings'
import { clickCopyWX } from './clickCopyWX'
import { ProductPage } from './ProductPage'

/** Introduces the private assistant. The page picks its section by the fragment. */
export default function ProductExplain({ route }: ScreenProps<'ProductExplain'>) {
  // Without a `pointId` the overseas page opens, with an empty fragment.
  const pointId = textParam(route.params.pointId) ?? ''
  const pageId = pointId === 'domestic' ? settings.domesticAssistantPageId : settings.overseasAssistantPageId
  const url = usePageUrl(getCampaignUrl(pageId), ['clientId', 'sid', 'udid'])
  const close = useClosePage()

  useHeader({ background: Color.card })

  // The fragment is added last because it must follow any query in an address, and it is encoded
  // so that special characters cannot break it. `url &&` passes an address that is not there yet
  // on as it is.
  return (
    <ProductPage
      hasBottomInset
      uri={url && `${url}#${encodeURIComponent(pointId)}`}
      requests={{ goBack: close, copy: clickCopyWX }}
    />
  )
}
