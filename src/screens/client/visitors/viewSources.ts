// The content through which a visitor came to a shared card or shop.
import type { Footprint } from '@/api/answers/ifa'
import { Toast } from '@/overlays/Toast'
import { openContent, type ContentRoute } from '@/screens/client/contentTypes'

interface SourceKind extends ContentRoute {
  readonly label: string
  /** The source's title follows the label. */
  readonly hasTitle?: boolean
}

export const EViewSourceKind: { readonly [src: string]: SourceKind | undefined } = {
  SOURCE_ARTICLE: { label: '文章', hasTitle: true, pageName: 'ArticleDetail', keyName: 'articleId' },
  SOURCE_CARD: { label: '名片', pageName: 'MasterIndex', keyName: 'uid' },
  SOURCE_MORNING_PAPER: { label: '早报', hasTitle: true, pageName: 'MorningPage', keyName: 'morningPaperId' },
  SOURCE_NEWS: { label: '快讯', hasTitle: true, pageName: 'NewsDetail', keyName: 'newsId' },
  SOURCE_BEDTIME_CLASS: { label: '小课堂', hasTitle: true, pageName: 'BedtimeClass', keyName: 'bedtimeClassId' },
  SOURCE_MARKET_REVIEW: { label: '收评', hasTitle: true, pageName: 'MarketReview', keyName: 'marketReviewId' },
  SOURCE_POSTER: { label: '海报', pageName: 'Poster' },
  SOURCE_ESTATE: { label: '产品', hasTitle: true, pageName: 'EstateDetail', keyName: 'estateId' },
  // The server's own spelling: this key has no "SOURCE_".
  SUB_INSURE: { label: '产品', hasTitle: true, pageName: 'DomesticDetail', keyName: 'insureId' },
  SOURCE_SHOP: { label: '店铺', pageName: 'ShopDetail', keyName: 'uid' },
  SOURCE_PRODUCT: { label: '产品', hasTitle: true, pageName: 'ProductDetail', keyName: 'productId' },
}

export function sourceLabel({ src = '', srcTitle }: Footprint) {
  const kind = EViewSourceKind[src]
  if (!kind) return ''
  return kind.hasTitle && srcTitle ? `${kind.label}: ${srcTitle}` : kind.label
}

export function openSource({ src = '', srcContentId, srcTitle, articleType, isDeleted }: Footprint) {
  const kind = EViewSourceKind[src]
  if (!kind) return

  // The server did not always record a source's id.
  const lacksId = Boolean(kind.keyName) && (!srcContentId || srcContentId === '0')
  if (lacksId && !isDeleted) Toast.show({ message: '12月24日前的来源无法访问' })
  else openContent(kind, { contentId: srcContentId, title: srcTitle, articleType, isDeleted })
}
