// What tells the three daily pages apart, and the editions that have share settings.
import { ELinkedArticleType } from '@/features/products/productLinks'
import { EContentType, EUserShareConfigType } from '@/features/share/shareConfig'
import { settings } from '@/settings'

export const dailyKinds = {
  morningPaper: {
    contentType: EContentType.morningPaper,
    linkedArticleType: ELinkedArticleType.morningPaper,
    maxProducts: 3,
    playerPicture: '/common/app/morningPaperBg01.png',
  },
  marketReview: {
    contentType: EContentType.marketReview,
    linkedArticleType: ELinkedArticleType.marketReview,
    maxProducts: 3,
    playerPicture: '/common/app/marketReviewBg01.png',
  },
  bedtimeClass: {
    contentType: EContentType.bedtimeClass,
    linkedArticleType: ELinkedArticleType.bedTimeClass,
    maxProducts: 1,
    playerPicture: '/common/app/bedTimeClassBg1.png',
  },
} as const

export type DailyKind = keyof typeof dailyKinds

export const pagePathOf = (kind: DailyKind) => `/pages/article/${kind}`

export const hostedPicture = (path: string) => settings.imageHost + path

// The descriptions hold look-alikes of common characters, which are written as escapes so that they can be seen.
const PAPER_DESCRIPTION = '已为您准备好\uF9BA\u2F00份今晨财经要闻，请享受充满资讯的早晨'

export const editions = {
  china: {
    configType: EUserShareConfigType.china,
    name: '早报',
    fallbackTitle: '今日早报',
    description: PAPER_DESCRIPTION,
    icon: '/2021_varnoShareIcon/chinaIcon.png',
  },
  oversea: {
    configType: EUserShareConfigType.oversea,
    name: '国际早报',
    fallbackTitle: '国际早报',
    description: PAPER_DESCRIPTION,
    icon: '/2021_varnoShareIcon/overseaIcon.png',
  },
  marketReview: {
    configType: EUserShareConfigType.marketReview,
    name: '收评',
    fallbackTitle: '今日收评',
    description: '为您解读今\u2F47证券市场动态',
    icon: '/2021_varnoShareIcon/marketReviewIcon.png',
  },
} as const

export type DataSource = keyof typeof editions

const unknownEdition = { ...editions.oversea, configType: EUserShareConfigType.china, icon: undefined }

/** For the route parameter `dataSource`, which may be anything. */
export const editionOf = (dataSource: unknown) =>
  Object.entries(editions).find(([name]) => name === dataSource)?.[1] ?? unknownEdition

/** "今日早报 | 3月5日"; a part that is missing takes its separator along. */
export const joinTitle = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' | ')
