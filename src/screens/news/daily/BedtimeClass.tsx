/*
 * Wraps the web page of one lesson in `DailyPage` and supplies the parts that differ for lessons.
 * The page sends its data in a message, which is kept in state and then feeds the share and the
 * linked products. Other messages from the page lead to another lesson, the lesson list or a
 * question.
 */
import { useState } from 'react'
import { EEventId, stats } from '@/api/analytics'
import type { Id } from '@/api/answers/common'
import { usePress } from '@/components/buttons/usePress'
import { shareButton } from '@/components/headers/headerItems'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { textOf, type Message, type MessageHandlers } from '@/platform/webPage'
import { DailyPage } from './DailyPage'
import { shareLesson } from './dailyShares'
import { goToQaDetail, idOf } from './pageMessages'
import { readLessonData, type LessonData } from './pageRecords'

/** One lesson of the bedtime class. */
export default function BedtimeClass({ route }: ScreenProps<'BedtimeClass'>) {
  // An id that cannot be read becomes '', for which `DailyPage` shows its gone state. The key
  // gives another lesson fresh state, so the data of the last one cannot be shared under the new
  // id.
  const bedtimeClassId = idOf(route.params.bedtimeClassId) ?? ''
  return <Lesson key={bedtimeClassId} bedtimeClassId={bedtimeClassId} title={textParam(route.params.title)} />
}

function Lesson({ bedtimeClassId, title }: { bedtimeClassId: Id; title?: string }) {
  // Undefined until the page sends `savePageData`; a share before that passes undefined on.
  const [pageData, setPageData] = useState<LessonData>()
  const { press: share } = usePress(() => shareLesson(bedtimeClassId, title, pageData))

  const handlers: MessageHandlers = {
    savePageData: (message) => setPageData(readLessonData(message.pageData)),
    goToQaDetail,
    goBedtimeDetail,
    goBedtimeListPage: ({ categoryId }) => NavigationService.navigate('BedTimeList', { categoryId: idOf(categoryId) }),
    goShare() {
      share()
      stats(EEventId.BedtimeClass, { Click: '今日小课堂-点击顶部分享按钮' })
    },
  }

  return (
    <DailyPage
      kind="bedtimeClass"
      contentId={bedtimeClassId}
      title={title || '今日小课堂'}
      headerButton={shareButton(share)}
      linked={{ articleId: pageData?.articleId, products: pageData?.products }}
      handlers={handlers}
      onShare={share}
      onReopen={() => NavigationService.navigate('BedtimeClass', { bedtimeClassId, title })}
    />
  )
}

/**
 * Pushed and not navigated to, so that going back returns to the lesson the user came from. A
 * message without an id does nothing.
 */
function goBedtimeDetail(message: Message) {
  const bedtimeClassId = idOf(message.bedtimeClassId)
  if (bedtimeClassId) NavigationService.push('BedtimeClass', { bedtimeClassId, title: textOf(message.title) })
}
