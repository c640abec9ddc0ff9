/*
 * Wraps the web page of a morning paper in `DailyPage`. Two messages fill the state: `pageData` is
 * used for the poster, `responseData` for the edition, title, release time and products. Sharing
 * and its settings depend on the second, so they are off until it has arrived. The user's opinion
 * is kept by `useOpinion` and joins the share.
 */
import { useState } from 'react'
import { EEventId, stats } from '@/api/analytics'
import type { Id } from '@/api/answers/common'
import { usePress } from '@/components/buttons/usePress'
import { paperTimeFormat } from '@/components/format/timeFormats'
import { EContentType, getShareParams } from '@/features/share/shareConfig'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { textOf, type MessageHandlers } from '@/platform/webPage'
import { joinTitle } from './dailyKinds'
import { DailyPage } from './DailyPage'
import { checkPunchIn, shareEdition } from './dailyShares'
import { MorningPaperPosterCard } from './MorningPaperPosterCard'
import { posterLinkOf } from './pageLinks'
import { copyMessageText, idOf } from './pageMessages'
import { readPaperData, readResponseData, type PaperData, type ResponseData } from './pageRecords'
import { useOpinion } from './useOpinion'

const recordClick = (Click: string) => stats(EEventId.Morningpaper, { Click })

/** The morning paper, in its China edition or its international one. */
export default function MorningPage({ route }: ScreenProps<'MorningPage'>) {
  // An id that cannot be read becomes '', which leads to the gone state. The key prevents one
  // paper's data from being shown or shared with the next.
  const morningPaperId = idOf(route.params.morningPaperId) ?? ''
  return <Paper key={morningPaperId} morningPaperId={morningPaperId} source={textParam(route.params.source) ?? ''} />
}

function Paper({ morningPaperId, source }: { morningPaperId: Id; source: string }) {
  const [responseData, setResponseData] = useState<ResponseData>()
  const [pageData, setPageData] = useState<PaperData>()
  const { opinion, saveUserOpinion, editOpinion } = useOpinion(morningPaperId)
  // Only `responseData` tells the edition, so the share and its settings wait for it.
  const dataSource = responseData?.articleType === 'MORNING_PAPER' ? 'china' : 'oversea'

  function openSettings() {
    // The header button is disabled in this case, but the page's own `goShare` message can still
    // get here. Without the check the settings would open for `oversea` whatever the edition is.
    if (!responseData) return
    NavigationService.navigate('MorningPageShareSetting', {
      dataSource,
      title: responseData.realTitle,
      needLogin: true,
    })
  }

  const share = () =>
    shareEdition({
      dataSource,
      contentId: morningPaperId,
      pageTitle: responseData?.realTitle,
      opinion,
      // Passes on where the user came from, as the route's `source` says, when a share is clicked.
      onClick: () => checkPunchIn(source),
    })

  const { press: goPosterShare } = usePress(async () => {
    // Must be taken before the wait. If the user has left by the time the share parameters arrive,
    // the poster would otherwise open over an unrelated screen. It does not open without the
    // parameters either, since its link is made from them.
    const isStillHere = NavigationService.rememberScreen()
    const ids = await getShareParams({ contentId: morningPaperId, contentType: EContentType.morningPaper })
    if (!ids || !isStillHere()) return
    NavigationService.navigate('PosterShare', {
      autoHeight: true,
      nameCardDisabled: true,
      reportDisable: true,
      componentView: <MorningPaperPosterCard pageData={pageData} link={posterLinkOf(morningPaperId, ids)} />,
    })
  })

  // Built anew on each render, so the handlers see the current data. The two save messages are
  // independent and may come in either order.
  const handlers: MessageHandlers = {
    savePageData: (message) => setPageData(readPaperData(message.pageData)),
    saveResponseData: (message) => setResponseData(readResponseData(message.responseData)),
    saveUserOpinion,
    goPosterShare,
    goEditOpinion() {
      editOpinion()
      recordClick('早报页-点击编辑观点按钮')
    },
    goShare() {
      openSettings()
      recordClick('早报页-点击顶部分享按钮')
    },
    goWebview({ url }) {
      // The address comes from the page, so a message without a usable text opens nothing.
      const uri = textOf(url)
      if (uri) NavigationService.push('WebView', { source: { uri } })
    },
    copyOverView(message) {
      copyMessageText(message)
      recordClick('早报页-点击复制要闻按钮')
    },
  }

  const name = dataSource === 'china' ? '今日早报' : '今日国际'
  // `onShare` is undefined until the response has come, and `DailyPage` disables the share bar by
  // that. The linked article takes its id from the route and does not have to wait.
  return (
    <DailyPage
      kind="morningPaper"
      contentId={morningPaperId}
      title={joinTitle(name, paperTimeFormat(responseData?.releaseTime, false))}
      headerButton={{ icon: 'newSet', 'aria-label': '分享设置', disabled: !responseData, onPress: openSettings }}
      linked={{ articleId: morningPaperId, products: responseData?.products }}
      handlers={handlers}
      onShare={responseData && share}
      onReopen={() => NavigationService.navigate('MorningPage', { morningPaperId, source })}
    />
  )
}
