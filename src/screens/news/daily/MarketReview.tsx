/*
 * Wraps the web page of a market review in `DailyPage`. The page sends its data in a message, from
 * which the title, the release time and the products are taken. The user's opinion comes from
 * `useOpinion` and goes out with the share.
 */
import { useState } from 'react'
import { EEventId, stats } from '@/api/analytics'
import type { Id } from '@/api/answers/common'
import { paperTimeFormat } from '@/components/format/timeFormats'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import type { MessageHandlers } from '@/platform/webPage'
import { joinTitle } from './dailyKinds'
import { DailyPage } from './DailyPage'
import { shareEdition } from './dailyShares'
import { copyMessageText, goToQaDetail, idOf } from './pageMessages'
import { readResponseData, type ResponseData } from './pageRecords'
import { useOpinion } from './useOpinion'

/**
 * Given to both the share and its settings screen, which must name the same source for the chosen
 * settings to apply.
 */
const dataSource = 'marketReview'

const recordClick = (Click: string) => stats(EEventId.MarketReview, { Click })

/** The review of a trading day. */
export default function MarketReview({ route }: ScreenProps<'MarketReview'>) {
  // An unreadable id becomes '' and ends in the gone state. The key drops the data and the opinion
  // state of the last review when the id changes.
  const marketReviewId = idOf(route.params.marketReviewId) ?? ''
  return <Review key={marketReviewId} marketReviewId={marketReviewId} />
}

function Review({ marketReviewId }: { marketReviewId: Id }) {
  const [responseData, setResponseData] = useState<ResponseData>()
  const { opinion, saveUserOpinion, editOpinion } = useOpinion(marketReviewId)
  const pageTitle = responseData?.title

  // Used by the header button and by the page's `goShare` message, which here opens the settings;
  // the sharing itself is done from the bar below.
  const openSettings = () =>
    NavigationService.navigate('MorningPageShareSetting', { dataSource, title: pageTitle, needLogin: true })

  const handlers: MessageHandlers = {
    // Until this message comes, the header title is built without a release time and no products
    // are passed on.
    saveResponseData: (message) => setResponseData(readResponseData(message.responseData)),
    saveUserOpinion,
    goToQaDetail,
    goEditOpinion() {
      editOpinion()
      recordClick('收评-点击编辑观点按钮')
    },
    goShare() {
      openSettings()
      recordClick('收评-点击顶部设置按钮')
    },
    copyOpinion(message) {
      copyMessageText(message)
      recordClick('收评-点击复制观点按钮')
    },
  }

  // The linked article is the review itself, so its id is known from the route before any message
  // has come.
  return (
    <DailyPage
      kind="marketReview"
      contentId={marketReviewId}
      title={joinTitle('今日收评', paperTimeFormat(responseData?.releaseTime, false))}
      headerButton={{ icon: 'newSet', 'aria-label': '分享设置', onPress: openSettings }}
      linked={{ articleId: marketReviewId, products: responseData?.products }}
      handlers={handlers}
      onShare={() => shareEdition({ dataSource, contentId: marketReviewId, pageTitle, opinion })}
      onReopen={() => NavigationService.navigate('MarketReview', { marketReviewId })}
    />
  )
}
