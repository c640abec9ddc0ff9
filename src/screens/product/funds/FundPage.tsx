/*
 * Shows a fund web page inside the app and connects it with the native header, the share bar and
 * the page history. The page sends messages: a report about a fund replaces the one held in state,
 * and sharing or diagnosis then uses that state. A request to share a diagnosis is answered
 * directly from its own message.
 */
import { useState } from 'react'
import { getMutualShareUrl, isFundOrigin } from '@/components/format/addresses'
import { shareButton } from '@/components/headers/headerItems'
import { useHeader } from '@/components/headers/useHeader'
import { cardOf } from '@/features/share/pageCard'
import { ShareActionBar, type BarTab } from '@/features/share/ShareActionBar'
import { ShareService } from '@/features/share/ShareService'
import { appUserAgent, textOf, type Message, type PageState } from '@/platform/webPage'
import { BackAndClose } from '@/screens/product/BackAndClose'
import { ProductPage, usePageHistory } from '@/screens/product/ProductPage'
import { useStore } from '@/store/hooks'
import { fundDetailUrl } from './fundLinks'

interface Fund {
  fundId?: string
  shortName?: string
  /** The change over the last year, in percent. */
  rrInSingleYear?: string
}

interface Props {
  uri: string | undefined
  title: string
  /** Stands until the page reports a fund. */
  initialFund?: Fund
  canShare: boolean
  onDiagnose(fundId: string): void
  onPageChange?(url: string): void
}

/**
 * All three fields are taken from the new message, so nothing of the previous fund is mixed in.
 */
const fundOf = ({ fundId, shortName, rrInSingleYear }: Message): Fund => ({
  fundId: textOf(fundId),
  shortName: textOf(shortName),
  rrInSingleYear: textOf(rrInSingleYear),
})

const shareDiagnosis = (message: Message) =>
  ShareService.share({ ...cardOf(message), description: 'Varnolo为您提供基金诊断结果' })

/** A page about public funds, with its header and bar. Sharing and diagnosis take the fund that it last reported. */
export function FundPage({ uri, title, initialFund = {}, canShare, onDiagnose, onPageChange }: Props) {
  const invite = useStore((state) => state.user.invite)
  // `initialFund` is read only when the component mounts. The callers therefore set a `key`, so
  // that another page starts with fresh state.
  const [{ fundId, shortName = '', rrInSingleYear }, setFund] = useState(initialFund)
  const { frame, onNavigationStateChange, goBack } = usePageHistory()

  function share() {
    // Until a fund is known, a press on either share button does nothing.
    if (!fundId) return
    return ShareService.share({
      type: 'news',
      title: `${shortName}(${fundId})`,
      description: rrInSingleYear ? `我正在关注这只基金，近一年涨跌幅${rrInSingleYear}%` : '我正在关注这只基金',
      webpageUrl: getMutualShareUrl(fundDetailUrl({ fundId }), invite?.inviter, invite?.sign),
    })
  }

  // The history needs each change so that `goBack` matches the page; the caller only gets the
  // address.
  function handleNavigation(page: PageState) {
    onNavigationStateChange(page)
    onPageChange?.(page.url)
  }

  useHeader({ title, left: <BackAndClose onBack={goBack} />, right: canShare && shareButton(share) })

  const diagnosisTab: BarTab = {
    title: '诊断',
    iconName: 'product_funcDiagnose',
    iconSize: { width: '50px', height: '50px' },
    // An empty id is stopped here as well, so `onDiagnose` can count on a real one.
    onPress: () => fundId && onDiagnose(fundId),
  }

  return (
    <>
      <ProductPage
        ref={frame}
        uri={uri}
        userAgentSuffix={appUserAgent()}
        hasBottomInset={!canShare}
        reports={{ onFundDetailShare: (message) => setFund(fundOf(message)) }}
        requests={{ onDiagnoseShare: shareDiagnosis }}
        isOwnOrigin={isFundOrigin}
        onNavigationStateChange={handleNavigation}
      />
      {canShare && <ShareActionBar tabList={[diagnosisTab]} btnTxt="分享" btnPress={share} />}
    </>
  )
}
