/*
 * Runs the plan generator in a web page and offers sharing once the user has moved past its first
 * page. The address of the plan is learned from the page's navigation events, and the header
 * button and the share card both depend on it.
 */
import { useState } from 'react'
import { Color } from '@/components/Color'
import { shareButton } from '@/components/headers/headerItems'
import { useHeader } from '@/components/headers/useHeader'
import { useClosePage } from '@/features/campaign/CampaignPage'
import { cardOf } from '@/features/share/pageCard'
import { ShareService } from '@/features/share/ShareService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { clickCopyWX } from '@/screens/product/clickCopyWX'
import { ProductPage } from '@/screens/product/ProductPage'

/** The partner's plan generator. Its first page is a form; the pages after it are plans, which can be shared. */
export default function ProductProposal({ route: { params } }: ScreenProps<'ProductProposal'>) {
  // Undefined while the user is still on the first page, which also keeps the share button away.
  const [planUrl, setPlanUrl] = useState<string>()
  const close = useClosePage()

  // Renames the route's plan texts to the card's fields; the link is the plan's address, not the
  // generator's.
  function share() {
    const { planShareTitle: title, planShareSubTitle: desc, planShareImageUrl: imgUrl } = params
    return ShareService.share(cardOf({ title, desc, imgUrl, link: planUrl }))
  }

  useHeader({ background: Color.card, right: planUrl ? shareButton(share) : null })

  // canGoBack tells the pages apart: the first page has nothing behind it, so its address is not
  // taken. Going from form to plan makes it true, and the plan's url is stored.
  return (
    <ProductPage
      hasBottomInset
      uri={textParam(params.generatePlanUrl) ?? ''}
      requests={{ goBack: close, copy: clickCopyWX }}
      onNavigationStateChange={({ url, canGoBack }) => canGoBack && setPlanUrl(url)}
    />
  )
}
