// The kinds of content that an adviser shares: how each is tagged, and where it opens.
import type { ContentType, SharedContent, SubContentType } from '@/api/answers/ifa'
import type { IconName } from '@/components/icons/registry'
import { NavigationService } from '@/navigation/NavigationService'
import type { RouteName } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'

export interface ContentRoute {
  readonly pageName: RouteName
  /** The route's parameter that carries the content's id. */
  readonly keyName?: string
}

interface ContentKind extends ContentRoute {
  readonly icon: IconName
  /** The tag word. */
  readonly txt: string
}

/** Posters have no entry, and the server may send further types. */
export const typeEnum: { readonly [Type in ContentType]?: ContentKind } = {
  ARTICLE: { icon: 'ifa_article', txt: '文章', pageName: 'ArticleDetail', keyName: 'articleId' },
  CARD: { icon: 'ifa_card', txt: '名片', pageName: 'MasterIndex', keyName: 'uid' },
  MORNING_PAPER: { icon: 'ifa_mp', txt: '早报', pageName: 'MorningPage', keyName: 'morningPaperId' },
  MARKET_REVIEW: { icon: 'ifa_mr', txt: '收评', pageName: 'MarketReview', keyName: 'marketReviewId' },
  BEDTIME_CLASS: { icon: 'ifa_bc', txt: '小课堂', pageName: 'BedtimeClass', keyName: 'bedtimeClassId' },
  ACTIVITY: { icon: 'ifa_activity', txt: '活动', pageName: 'ReceiveVisitorsDetail', keyName: 'activityId' },
  INSURE: { icon: 'ifa_insure', txt: '产品', pageName: 'DomesticDetail', keyName: 'insureId' },
  ESTATE: { icon: 'ifa_estate', txt: '产品', pageName: 'EstateDetail', keyName: 'estateId' },
  SHOP: { icon: 'ifa_shop', txt: '店铺', pageName: 'ShopDetail', keyName: 'uid' },
  PRODUCT: { icon: 'ifa_product', txt: '产品', pageName: 'ProductDetail', keyName: 'productId' },
}

export const ESubContentType: { readonly [Type in SubContentType]?: ContentType } = {
  SUB_INSURE: 'INSURE',
  SUB_ESTATE: 'ESTATE',
  SUB_OTHER: 'PRODUCT',
}

type Content = Partial<SharedContent>

export const kindByType = ({ contentType }: Content) => (contentType ? typeEnum[contentType] : undefined)

/** A product's sub-type wins over the content type. */
export function kindBySubType({ contentType, subContentType }: Content) {
  const productType = subContentType && ESubContentType[subContentType]
  return kindByType({ contentType: productType || contentType })
}

/** "#文章 标题", or the title alone for a kind without a tag. */
export const taggedTitle = (kind: ContentKind | undefined, title?: string) =>
  [kind && `#${kind.txt}`, title].filter(Boolean).join(' ')

/** An insurance page reports only that it was opened: no forwards and no durations. */
export const hasViewsOnly = (contentType?: ContentType) => contentType === 'INSURE'

export function openContent(route: ContentRoute | undefined, { contentId, title, articleType, isDeleted }: Content) {
  if (isDeleted) return void Toast.show({ message: '来源内容已删除' })
  if (!route?.pageName) return

  // Tells the morning paper's page which edition to show.
  const dataSource = articleType === 'MORNING_PAPER' ? 'china' : 'oversea'
  const id = route.keyName ? { [route.keyName]: contentId } : {}
  NavigationService.navigateByName(route.pageName, { ...id, title, dataSource })
}
