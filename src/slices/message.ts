/*
 * Keeps four lists of messages, the red dots and the notification switches in one slice. A request
 * marks its list as loading, and the page or failure that follows carries the same kind, from
 * which `listOf` finds the list again. Dots and switches are merged into the stored ones, so an
 * update may name just some of them. Clearing the user restores the initial state.
 */
import type { Message, Reaction } from '@/api/answers/message'
import { Actions } from '@/store/actions'
import { merge } from '@/store/merge'
import { slice } from '@/store/slice'
import {
  appendNewById,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isNotShortPage,
  replaceWith,
  type RequestFlags,
} from './paging'

/** The notification switches, each with the name by which the server knows it. */
export const EConfigType = {
  pushOpen: 'PUSH_OPEN',
  activityOpen: 'ACTIVITY_OPEN',
  askedOpen: 'ASKED_OPEN',
  commentOpen: 'COMMENT_OPEN',
  likeOpen: 'LIKE_OPEN',
  bonusOpen: 'BONUS_OPEN',
  replyOpen: 'TWO_LEVEL_OPEN',
  morningPaperOpen: 'MORNING_PAPER',
  newsOpen: 'NEWS',
  viewContentOpen: 'VIEW_CONTENT',
  transContentOpen: 'TRANS_CONTENT',
  viewCardOpen: 'VIEW_CARD',
  transCardOpen: 'TRANS_CARD',
  copyCardOpen: 'COPY_CARD',
  viewShopOpen: 'VIEW_SHOP',
  transShopOpen: 'TRANS_SHOP',
  viewProductOpen: 'VIEW_PRODUCT',
  transProductOpen: 'TRANS_PRODUCT',
} as const

export type Switch = keyof typeof EConfigType
/**
 * `isOpenWxPush` is held beside the switches but has no entry in `EConfigType`, so it is not a
 * `Switch`.
 */
export type Switches = { readonly [Name in Switch | 'isOpenWxPush']?: boolean }

/** `ALL_TYPE` marks the message centre's own entry. */
export type RedDot = 'SYSTEM' | 'SERVICE' | 'INCOME' | 'COMMENT_LIKE' | 'ALL_TYPE'
export type RedDots = { readonly [Dot in RedDot]?: boolean }

type ListName = 'system' | 'service' | 'COMMENT' | 'LIKE'

/** Comments and likes come from one endpoint, "ca". */
export type Kind = { type: 'system' | 'service'; listType?: undefined } | { type: 'ca'; listType: 'COMMENT' | 'LIKE' }

export type ListRequest = Kind & { pageNo: number; refresh?: boolean; reload?: boolean; svrType?: string }

export type ListPage = Kind & {
  dataList?: readonly (Message | Reaction)[]
  currentPage: number
  refresh?: boolean
  reload?: boolean
}

export interface MessagePages<Row> extends RequestFlags {
  readonly dataList: readonly Row[]
  readonly currentPage: number
  readonly hasNext: boolean
}

interface MessageState {
  readonly system: MessagePages<Message>
  readonly service: MessagePages<Message>
  readonly COMMENT: MessagePages<Reaction>
  readonly LIKE: MessagePages<Reaction>
  readonly redDot: RedDots
  /** Empty until it has been loaded. */
  readonly cfgList: Switches
}

/**
 * The result is also the key in the state: `{ type: 'ca', listType: 'LIKE' }` gives `LIKE`, and `{
 * type: 'system' }` gives `system`.
 */
export const listOf = (kind: Kind): ListName => (kind.type === 'ca' ? kind.listType : kind.type)

/**
 * Page 0 means that none has arrived. With rows of type `never`, one constant fits the lists of
 * messages and of reactions.
 */
const empty: MessagePages<never> = { dataList: [], currentPage: 0, hasNext: false }

const initial: MessageState = {
  system: empty,
  service: empty,
  COMMENT: empty,
  LIKE: empty,
  redDot: { SYSTEM: false, SERVICE: false, INCOME: false, COMMENT_LIKE: false, ALL_TYPE: false },
  cfgList: {},
}

export const message = slice(initial, (on) => [
  on(Actions.message.fetchDataList, (state, request) => {
    const name = listOf(request)
    // The rows stay while the request runs. A `reload` leaves `refreshing` off, because
    // `fetchStarted` reads `refresh` alone.
    return { ...state, [name]: { ...state[name], ...fetchStarted(request) } }
  }),
  on(Actions.message.setDataList, {
    next: (state, page) => {
      const name = listOf(page)
      const isReload = page.refresh || page.reload
      // A further page may repeat messages that are stored already; by `msgId` these keep their
      // place and their stored content.
      const dataList = isReload
        ? replaceWith(page.dataList)
        : appendNewById(state[name].dataList, page.dataList, 'msgId')
      // Ten rows give true and nine give false. A response without `dataList` also gives true,
      // unlike one with an empty list.
      const hasNext = isNotShortPage(page.dataList)
      return { ...state, [name]: { ...fetchSucceeded, dataList, hasNext, currentPage: page.currentPage } }
    },
    throw: (state, kind) => {
      const name = listOf(kind)
      // `currentPage` and `hasNext` survive a failure along with the rows, so the same page can be
      // requested again.
      return { ...state, [name]: { ...state[name], ...fetchFailed } }
    },
  }),
  on(Actions.message.setRedDot, (state, { redDot }) => merge(state, { redDot: merge(state.redDot, redDot) })),
  on(Actions.message.setMsgCfg, (state, { cfgList }) => merge(state, { cfgList: merge(state.cfgList, cfgList) })),
  on(Actions.user.clear, () => initial),
])
