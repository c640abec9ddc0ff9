import type { Id } from '@/api/answers/common'
import { news as flashes } from '../data/news'
import { found, pageOf, type Endpoints } from '../endpoint'

export const news: Endpoints = {
  'news/news_list': ({ newsTime }: { newsTime?: number }) => {
    const older = flashes().filter(({ time }) => !newsTime || time < newsTime)
    return { newsList: pageOf(older, {}).list }
  },
  'news/news_detail': ({ newsId }: { newsId: Id }) => ({
    news: found(flashes().find((flash) => flash.newsId === Number(newsId))),
  }),
}
