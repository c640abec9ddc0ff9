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
  USER_CENTER_CAROUSEL_BANNER: [
    banner('book', 4, '消息中心\n通知、评论和赞都在这里', 'MessageCenter'),
    banner('house', 1, '完善个人资料\n换上头像，让大家认识你', 'Account'),
    banner('book', 5, '兑换课程\n体验码 VARNO2026STUDY88', 'Exchange'),
    banner('wallet', 3, '邀请同行，一起成长\n每邀请一位都有奖励', 'Invite'),
    banner('savings', 5, '每日抽奖\n今天的好运还没领取', 'Lottery'),
    banner(
      'book',
      2,
      '向周明远提问\n48 小时内，语音为你解答',
      'QaOnlineList?uid=10003&qaStatus=OPEN_QA&subQaStatus=OPEN_SUB_QA',
    ),
    banner('savings', 1, '理财讲堂\n十分钟，听懂一个理财问题', 'Course'),
    banner('wallet', 2, '找一位理财师\n认证理财师与机构都在这里', 'Master'),
    banner('house', 4, '1对1语音咨询\n半小时，理清一家人的账', 'ConsultRegion'),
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
