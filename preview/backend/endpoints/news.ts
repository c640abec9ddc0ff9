/*
 * Serves the news flashes, newest part first by a time cursor, and records a punch-in per person.
 */
import type { Id } from '@/api/answers/common'
import { news as flashes } from '../data/news'
import { found, pageOf, refuse, type Endpoints } from '../endpoint'
import { personalMemory } from '../memory'

const punchInOf = personalMemory(() => ({ isDone: false }))

export const news: Endpoints = {
  'news/news_list': ({ newsTime }: { newsTime?: string }) => {
    // The comparison is strict, so the flash whose time the client sends is not repeated. With
    // times 30, 20 and 10, a `newsTime` of "20" leaves just 10.
    const older = flashes().filter(({ time }) => !newsTime || Number(time) < Number(newsTime))
    return { newsList: pageOf(older, {}).list }
  },
  'news/news_detail': ({ newsId }: { newsId: Id }) => ({
    news: found(flashes().find((flash) => flash.newsId === Number(newsId))),
  }),
  'act/lcs_punch_in': (_, { me }) => {
    // `refuse` ends the request, so a second punch-in never reaches the success answer.
    if (punchInOf(me).isDone) refuse(9000409, '今日已打卡')
    punchInOf(me).isDone = true
    return {}
  },
}
