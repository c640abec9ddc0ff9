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
import { slice, type ById, type Keyed } from '@/store/slice'
import { endRefresh, startRefresh, type LoadFlags } from './paging'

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
  /** These three under `visitKey`. */
  readonly viewDetail?: ViewDetail
  readonly forwardDetail?: ForwardDetail
  readonly forwardDetailFetched?: boolean
}

export type DetailsByKey = ById<Details>

export interface Tracks {
  /** By union id. */
  readonly trackList: ById<Track>
}

export interface Remarks {
  /** What the adviser has noted about each visitor, by union id. Every list reads its remarks here. */
  readonly remarkList: ById<string>
}

export type IfaDetailState = Keyed<Tracks & Remarks & { readonly refreshing: boolean }, Details>

export const visitKey = ({ openId = '', shareId }: Pick<VisitRequest, 'openId' | 'shareId'>) => `${openId}${shareId}`

const initial: IfaDetailState = { trackList: {}, remarkList: {}, refreshing: false }

const answered = {
  next: (state: IfaDetailState, details: DetailsByKey | Tracks) => deepMerge(state, { ...details, refreshing: false }),
  throw: endRefresh<IfaDetailState>,
}

export const ifaDetail = slice(initial, (on) => [
  on(Actions.ifaDetail.fetchShareDetail, startRefresh),
  on(Actions.ifaDetail.fetchViewDetail, startRefresh),
  on(Actions.ifaDetail.fetchVisitorDetail, startRefresh),
  on(Actions.ifaDetail.fetchTrackList, startRefresh),
  on(Actions.ifaDetail.setShareDetail, answered),
  on(Actions.ifaDetail.setTrackList, answered),
  on(Actions.ifaDetail.setRemarkList, deepMerge),
  on(Actions.user.clear, () => initial),
])
