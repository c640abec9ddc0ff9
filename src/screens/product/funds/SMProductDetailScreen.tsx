/*
 * Shows a private fund's web page in a native frame, with a native header and, for users with the
 * fund role, a share button and a share bar that appears after a delay. The address arrives in the
 * route params. The web page reports its title and its forward moves, which feed the header and
 * the back handling. Header back and hardware back both run goBack, whereas a goBack request from
 * the page closes the screen at once.
 */
import { useEffect, useRef, useState } from 'react'
import { getSMShareUrl, withMutualExcessUrl } from '@/components/format/addresses'
import { nameFormat } from '@/components/format/textCutting'
import { shareButton } from '@/components/headers/headerItems'
import { useHeader } from '@/components/headers/useHeader'
import { useClosePage } from '@/features/campaign/CampaignPage'
import { ShareActionBar } from '@/features/share/ShareActionBar'
import { ShareService } from '@/features/share/ShareService'
import { textParam } from '@/navigation/params'
import type { Routes, ScreenProps } from '@/navigation/routes'
import { useBackPress } from '@/overlays/backPress'
import { textOf, type WebFrameHandle } from '@/platform/webPage'
import { BackAndClose } from '@/screens/product/BackAndClose'
import { clickCopyWX } from '@/screens/product/clickCopyWX'
import { ProductPage } from '@/screens/product/ProductPage'
import { useRole } from '@/screens/product/useRole'
import { useStore } from '@/store/hooks'
import { sharedPrivateFundUrl } from './fundLinks'

const BAR_DELAY_MS = 2000

/** A private fund's page for advisers. */
export default function SMProductDetailScreen({ route: { params } }: ScreenProps<'smProductDetail'>) {
  const pageUrl = textParam(params.source?.uri)
  // The key remounts the page when the address changes, so the title, the bar's delay and the
  // moved-on flag start afresh.
  return <PrivateFundPage key={pageUrl} pageUrl={pageUrl} params={params} />
}

function PrivateFundPage({ pageUrl, params }: { pageUrl?: string; params: Routes['smProductDetail'] }) {
  const invite = useStore((state) => state.user.invite)
  const { isFUND: canShare } = useRole()
  const [title, setTitle] = useState<string>()
  const [isBarDue, setBarDue] = useState(false)
  const frame = useRef<WebFrameHandle>(null)
  // The page says when it has moved on. That is good for one step back.
  const hasMovedOn = useRef(false)
  const close = useClosePage()
  // Also decides the page's bottom inset: it is dropped once the bar takes that place.
  const hasBar = canShare && isBarDue

  // One report allows one step back inside the frame. The flag is cleared before stepping, so a
  // second press without a new report closes the screen.
  function goBack() {
    if (!hasMovedOn.current || !frame.current) return close()
    hasMovedOn.current = false
    frame.current.goBack()
  }

  function share() {
    // Built anew from the two ids instead of reusing pageUrl, to which openPrivateFund adds the
    // user's session key and device id.
    const url = sharedPrivateFundUrl({ productId: textParam(params.productId), reserveId: textParam(params.reserveId) })
    return ShareService.share({
      type: 'news',
      title: textParam(params.productName),
      description: '点击了解详情',
      webpageUrl: getSMShareUrl(url, invite?.inviter, invite?.sign),
    })
  }

  useEffect(() => {
    const timer = setTimeout(() => setBarDue(true), BAR_DELAY_MS)
    // Leaving within the delay cancels the timer, so it cannot set state on a page that is gone.
    return () => clearTimeout(timer)
  }, [])

  useBackPress(goBack)
  useHeader({
    title: title ? nameFormat(title, 20) : undefined,
    left: <BackAndClose onBack={goBack} />,
    right: canShare && shareButton(share),
  })

  return (
    <>
      <ProductPage
        ref={frame}
        bounces
        hasBottomInset={!hasBar}
        uri={pageUrl ? withMutualExcessUrl(pageUrl) : ''}
        reports={{
          setTitle: ({ data }) => setTitle(textOf(data)),
          goToNextPage: () => (hasMovedOn.current = true),
        }}
        requests={{ copy: clickCopyWX, goBack: close }}
      />
      {hasBar && <ShareActionBar btnTxt="分享" btnPress={share} />}
    </>
  )
}
