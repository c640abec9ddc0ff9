// The kinds of content that advisers forward, and where each of them opens.
import type { FeedItem } from '@/api/answers/home'
import type { RouteName } from '@/navigation/routes'

export const EWeShareType = {
  article: 'ITEM_ARTICLE',
  bedTime: 'ITEM_BED_TIME',
  poster: 'ITEM_POSTER',
  activity: 'ITEM_GET_USER',
} as const

interface Kind {
  readonly pageName: RouteName
  /** The route's parameter that carries the item. */
  readonly keyName: string
  readonly tagName: string
}

/** The server may send a type that has no entry. */
export const weShareEnum: { readonly [Type in FeedItem['type']]?: Kind } = {
  ITEM_ARTICLE: { pageName: 'ArticleDetail', keyName: 'articleId', tagName: '' },
  ITEM_BED_TIME: { pageName: 'BedtimeClass', keyName: 'bedtimeClassId', tagName: '小课堂' },
  ITEM_POSTER: { pageName: 'PosterShare', keyName: 'posterItem', tagName: '海报' },
  ITEM_GET_USER: { pageName: 'ReceiveVisitorsDetail', keyName: 'activityId', tagName: '获客活动' },
}

export type NavigateTo = (route: RouteName, params?: object) => void

export interface CellProps extends FeedItem {
  navigateTo: NavigateTo
}

/** What a press on a cell does. A poster carries its sharer's card, so it needs a signed-in user. */
export function openItem({ id, type, imgUrl, navigateTo }: CellProps, moreParams?: object) {
  const kind = weShareEnum[type]
  if (!kind) return
  const params =
    type === EWeShareType.poster
      ? { [kind.keyName]: { pic: imgUrl, posterId: id }, needLogin: true }
      : { [kind.keyName]: id, ...moreParams }
  navigateTo(kind.pageName, params)
}
