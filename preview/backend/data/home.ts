import type { Banner, BannerType, CornerMarker, HomeHead, KeyVisual } from '@/api/answers/home'
import { showing, type MotifName } from '../drawing/motifs'
import { pictureUrl } from '../pictures'
import { DAY, HOUR, now } from '../samples'
import { chinaPaper, overseaPaper, review } from './dailyTexts'

export const keyVisual: KeyVisual = {
  link: 'tesk://ArticleDetail?articleId=12',
  bgImage: pictureUrl('keyVisual', showing('summit', 2), '家庭资产配置季\n陪客户理清家里的四笔钱'),
  bgColor: '#1B2C54',
}

/** The most recent time at which it was that hour in China. */
const lastTimeAt = (hour: number) => now() - ((now() + (8 - hour) * HOUR) % DAY)

/** Their ids are apart from those of the articles: an opinion is kept by its id alone. */
export const papers = (): HomeHead => ({
  morningPaper: {
    morningPaperId: 6001,
    title: chinaPaper.title,
    releaseTime: lastTimeAt(7),
  },
  morningPaperOversea: {
    morningPaperId: 6002,
    title: overseaPaper.title,
    releaseTime: lastTimeAt(8),
  },
  marketReview: {
    marketReviewId: 6003,
    title: review.title,
    releaseTime: lastTimeAt(16),
    stockIndex: {
      hsIndexList: [
        { name: '上证指数', changePoint: '+18.42' },
        { name: '深证成指', changePoint: '+36.75' },
        { name: '创业板指', changePoint: '-4.13' },
        { name: '科创50', changePoint: '0.00' },
      ],
    },
  },
})

const banner = (motif: MotifName, seed: number, title: string, link: string): Banner => ({
  imageUrl: pictureUrl('banner', showing(motif, seed), title),
  jumpUrl: `tesk://${link}`,
})

export const banners: Record<BannerType, readonly Banner[]> = {
  CAROUSEL_BANNER_A: [
    banner('savings', 3, '个人养老金怎么讲\n一篇文章，帮客户算清这笔账', 'ArticleDetail?articleId=3'),
    banner('book', 0, '商学院本月上新\n每天十分钟，练好基本功', 'KezCourseDetail?courseId=301'),
    banner('house', 2, '提前还贷，还是投资？\n来看看同行怎么说', 'TopicDetail?topicId=1'),
    banner('wallet', 4, '我的产品店铺\n把好产品摆到客户面前', 'ShopDetail'),
  ],
  // The drawer's only ways to these screens. Few, because the carousel shows one at a time; the messages lead further.
  USER_CENTER_CAROUSEL_BANNER: [
    banner('book', 4, '问问理财师\n48 小时内，语音为你解答', 'QaRegion'),
    banner('wallet', 3, '我的红包\n每一笔收入都在这里', 'Cash'),
    banner('savings', 5, '我的Varno币\n余额和交易记录', 'Asset'),
    banner('plan', 0, '我的问答\n提过的问题，听过的回答', 'MyQuestionsList'),
    banner('summit', 2, '消息中心\n通知、活动和福利', 'MessageCenter'),
  ],
}

/** An expert finds it before the other banners of the drawer. */
export const workbenchBanner = banner('book', 1, '我的待办\n有新的提问等你解答', 'MasterTodoList')

export const markers: readonly CornerMarker[] = [
  { entranceType: 'ARTICLE_FORWARD', markType: 'HOT' },
  { entranceType: 'POSTER_FORWARD', markType: 'CONTENT_NEW' },
  { entranceType: 'VISITOR', markType: 'FEATURE_NEW' },
  { entranceType: 'RECEIVE_VISITOR', markType: 'CUSTOM', url: pictureUrl('marker', 0, '限时') },
]
