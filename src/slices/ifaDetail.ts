/*
 * Caches what an adviser sees about shares and their visitors: four kinds of detail, the visitors'
 * tracks and the remarks. A fetch action turns its request into a `DetailRef` and sets the started
 * flags there. All four details come back through one set action, whose success is a ready-made
 * patch and whose failure is a ref. Tracks and remarks have maps of their own, by union id. A
 * sign-out drops everything.
 */
import type { Id } from '@/api/answers/common'
import type {
  ContentType,
  ForwardDetail,
  ShareDetail,
  Track,
  ViewDetail,
  Visitor,
  VisitorDetail,
  VisitorSort,
} from '@/api/answers/ifa'
import { Actions } from '@/store/actions'
import { deepMerge } from '@/store/merge'
import { mergeEntries, slice, type ById, type Keyed } from '@/store/slice'
import { fetchFailed, fetchStarted, type LoadFlags, type Paging } from './paging'

export interface ShareRequest extends LoadFlags {
  readonly shareId: Id
  readonly sort?: VisitorSort
}

export interface TrackRequest extends LoadFlags {
  readonly unionId: string
}

export interface VisitorRequest extends TrackRequest {
  readonly openId?: string
}

/** One visitor and one share. */
export interface VisitRequest extends VisitorRequest {
  readonly shareId: Id
  readonly contentType?: ContentType
}

export interface RemarkChange {
  readonly unionId: string
  readonly remark: string
  readonly showLoading?: boolean
}

export type VisitorRows = readonly { readonly visitor?: Visitor }[] | undefined

export interface Details {
  /** Under the share's id. */
  readonly shareDetail?: ShareDetail
  /** Under the visitor's union id. */
  readonly visitorDetail?: VisitorDetail
  /** These three are keyed by `visitKey`. */
  readonly viewDetail?: ViewDetail
  readonly forwardDetail?: ForwardDetail
  readonly forwardDetailFetched?: boolean
  /** Each detail holds a list of visitors or visits. These are the flags of its request. */
  readonly shareDetailPaging?: Paging
  readonly visitorDetailPaging?: Paging
  readonly viewDetailPaging?: Paging
  readonly forwardDetailPaging?: Paging
}

/** Names one detail in the slice. */
export interface DetailRef {
  readonly key: Id
  readonly detail: 'shareDetail' | 'visitorDetail' | 'viewDetail' | 'forwardDetail'
}

export type DetailsByKey = ById<Details>

export interface Tracks {
  /** By union id. */
  readonly trackList: ById<Partial<Track> & Paging>
}

export interface Remarks {
  /** What the adviser has noted about each visitor, by union id. Every list reads its remarks here. */
  readonly remarkList: ById<string>
}

/**
 * Detail entries sit at the top level, beside `trackList` and `remarkList`. Share ids, union ids
 * and visit keys share that level, so the field name inside an entry tells which detail it is.
 */
type IfaDetailState = Keyed<Tracks & Remarks, Details>

/** Some visitors have no open id. */
export const visitKey = ({ openId, unionId, shareId }: Omit<VisitRequest, 'contentType'>) =>
  `${openId || unionId}${shareId}`

/**
 * A failure has to carry the same ref as its request. With another key or detail, `fetchFailed`
 * would land elsewhere and the started flags would stay.
 */
export const shareRef = ({ shareId }: ShareRequest): DetailRef => ({ key: shareId, detail: 'shareDetail' })
/**
 * `openId` plays no part here, so requests that differ in it alone share one entry.
 */
export const visitorRef = ({ unionId }: VisitorRequest): DetailRef => ({ key: unionId, detail: 'visitorDetail' })
/**
 * With no `openId`, `unionId` 'u1' and `shareId` 7 give the key 'u17'. `forwardRef` gives the same
 * key, so one entry holds both details of a visit, with separate flags.
 */
export const viewRef = (request: VisitRequest): DetailRef => ({ key: visitKey(request), detail: 'viewDetail' })
export const forwardRef = (request: VisitRequest): DetailRef => ({ key: visitKey(request), detail: 'forwardDetail' })

/**
 * Also returned as it is at sign-out, so no handler may change it in place.
 */
const initial: IfaDetailState = { trackList: {}, remarkList: {} }

function withFlags(state: IfaDetailState, { key, detail }: DetailRef, flags: Paging) {
  // For example, 'viewDetail' gives 'viewDetailPaging'. A new detail needs a flags field in
  // `Details` named by the same pattern.
  const flagsName = `${detail}Paging` as const
  return mergeEntries(state, { [key]: { [flagsName]: flags } })
}

export const ifaDetail = slice(initial, (on) => [
  on(Actions.ifaDetail.fetchShareDetail, (state, request) =>
    withFlags(state, shareRef(request), fetchStarted(request)),
  ),
  on(Actions.ifaDetail.fetchVisitorDetail, (state, request) =>
    withFlags(state, visitorRef(request), fetchStarted(request)),
  ),
  on(Actions.ifaDetail.fetchViewDetail, (state, request) => withFlags(state, viewRef(request), fetchStarted(request))),
  on(Actions.ifaDetail.fetchForwardDetail, (state, request) =>
    withFlags(state, forwardRef(request), fetchStarted(request)),
  ),
  on(Actions.ifaDetail.setShareDetail, {
    // No flags are added here, so the details must bring the paging that ends the load.
    next: (state, details) => mergeEntries(state, details),
    throw: (state, ref) => withFlags(state, ref, fetchFailed),
  }),

  on(Actions.ifaDetail.fetchTrackList, (state, request) =>
    deepMerge(state, { trackList: { [request.unionId]: fetchStarted(request) } }),
  ),
  on(Actions.ifaDetail.setTrackList, {
    next: deepMerge,
    // Touches one visitor's flags. A success is merged as it comes, so it must already be nested
    // under `trackList` and the union id.
    throw: (state, { unionId }) => deepMerge(state, { trackList: { [unionId]: fetchFailed } }),
  }),

  on(Actions.ifaDetail.setRemarkList, deepMerge),
  on(Actions.user.clear, () => initial),
])
