// Registers shares with the server, so that later visits can be traced back to a share and its adviser.
import type { Id } from '@/api/answers/common'
import type { ContentType, ShareConfigType, SubContentType } from '@/api/answers/ifa'
import { execApi, mainApi, unseen, type CallFlags } from '@/api/client'
import { isLogin } from '@/store/session'

export const EContentType = {
  article: 'ARTICLE',
  card: 'CARD',
  poster: 'POSTER',
  morningPaper: 'MORNING_PAPER',
  marketReview: 'MARKET_REVIEW',
  bedtimeClass: 'BEDTIME_CLASS',
  activity: 'ACTIVITY',
  insure: 'INSURE',
  estate: 'ESTATE',
  shop: 'SHOP',
  product: 'PRODUCT',
} as const

export const ESubContentType = { subInsure: 'SUB_INSURE', subEstate: 'SUB_ESTATE', subOther: 'SUB_OTHER' } as const

export const EUserShareConfigType = {
  china: 'SHARE_MORNING_PAPER',
  oversea: 'SHARE_MORNING_PAPER_INTERNATIONAL',
  marketReview: 'SHARE_MARKET_REVIEW',
} as const

export type NewsShareKind = 'NEWS_STATISTIC_TYPE_LIST' | 'NEWS_STATISTIC_TYPE_DETAIL'

interface Registration {
  contentId?: Id
  contentType: ContentType
  subContentType?: SubContentType
  /** The sharer's opinion. */
  content?: string
  /** The sharer wants no opinion to go with the content. */
  setEmptyOpinion?: boolean
}

/** Registers a share, and returns the ids for its link; null after a failure. A visitor shares without ids. */
export function getShareParams(
  { setEmptyOpinion = false, subContentType, ...content }: Registration,
  { showLogin = isLogin() }: CallFlags = {},
) {
  const params = { ...content, setEmptyOpinion, subContentType: subContentType ?? 'SUB_CONTENT_TYPE_DEFAULT' }
  return execApi(mainApi.ifa.share, { params, showLoading: false, showLogin })
}

/** The share id of an adviser's business card. */
export const getShareId = (uid: Id, { showLogin }: CallFlags = {}) =>
  execApi(mainApi.ifa.get_card_share_id_by_uid, { params: { uid }, showLoading: false, showLogin })

/** How the adviser wants the card of a morning paper or a market review to look. */
export const getShareConfig = (configType: ShareConfigType) =>
  execApi(mainApi.article.get_share_config, { params: { configType }, showLoading: false, showLogin: true })

export const reportNewsShare = (newsId: Id, type: NewsShareKind) =>
  void execApi(mainApi.news.news_statistic, { params: { newsId, type }, ...unseen })
