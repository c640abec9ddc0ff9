import type { Article } from './article'
import type { Id } from './common'

// Times and durations are in seconds.

export type ContentType =
  | 'ARTICLE'
  | 'CARD'
  | 'MORNING_PAPER'
  | 'MARKET_REVIEW'
  | 'BEDTIME_CLASS'
  | 'ACTIVITY'
  | 'INSURE'
  | 'ESTATE'
  | 'SHOP'
  | 'PRODUCT'
  | 'POSTER'

/** The kind of a shared product. */
export type SubContentType = 'SUB_INSURE' | 'SUB_ESTATE' | 'SUB_OTHER'

export type VisitorSort = 'VIEW_TIMES' | 'FORWARD_TIMES' | 'VIEW_DURATION' | 'VIEW_TIME'

export interface SharedContent {
  readonly contentType: ContentType
  readonly subContentType?: SubContentType
  readonly contentId?: Id
  readonly title?: string
  readonly articleType?: string
  readonly isDeleted?: boolean
}

export interface Share extends SharedContent {
  readonly shareId: Id
  readonly viewTimes: number
  readonly forwardTimes: number
  readonly averageDuration: number
  readonly lastViewTime: number
}

export interface ShareTotals {
  readonly visitorTotal: number
  readonly viewTotal: number
  readonly forwardTotal: number
  /** Visitors who have left their phone number. */
  readonly clueNum?: number
}

export interface MyShares extends ShareTotals {
  readonly shares?: readonly Share[]
}

/** Somebody as WeChat knows them. */
export interface Visitor {
  readonly unionId: string
  readonly openId: string
  readonly nickname?: string
  readonly avatar?: string
  readonly mobile?: string
  /** What the adviser has noted about them. */
  readonly remark?: string
}

export interface Attention {
  readonly viewTimes: number
  readonly viewDuration: number
  readonly forwardTimes: number
  readonly lastViewTime: number
}

export interface VisitorRow extends Attention {
  readonly visitor?: Visitor
  /** Of an activity: how often they took part, and whether they left their phone number. */
  readonly takeNum?: number
  readonly mobileClue?: boolean
}

/** A visitor of any of the adviser's shares, with the content that they viewed last. */
export interface AudienceRow extends VisitorRow, Omit<SharedContent, 'contentId' | 'title'> {
  readonly lastViewContentId?: Id
  readonly lastViewTitle?: string
}

/** What one visitor did with one share. */
export interface ViewRow extends VisitorRow, SharedContent {
  readonly shareId: Id
}

/** One visitor's forwards of one share. */
export interface ForwardRow extends SharedContent {
  readonly shareId: Id
  readonly uid?: string
  readonly visitor?: Visitor
  readonly forwardTimes: number
  /** How often their forwards were viewed. */
  readonly viewTimes: number
  readonly lastForwardTime: number
}

export interface ShareDetail extends ShareTotals {
  readonly takeNum?: number
  readonly subContentType?: SubContentType
  readonly visitors?: readonly VisitorRow[]
}

/** One thing that a visitor did with a share. `src` and the fields after it say how they reached it. */
export interface Footprint {
  readonly viewTime: number
  readonly actionType: 'VIEW' | 'FORWARD'
  /** "CARD_COPY" when they copied the adviser's contact details. */
  readonly subType?: string
  readonly duration?: number
  readonly src?: string
  readonly srcContentId?: Id
  readonly srcTitle?: string
  readonly articleType?: string
  readonly isDeleted?: boolean
}

export interface FootprintDay {
  readonly viewDate: number
  readonly actions?: readonly Footprint[]
}

export interface ViewDetail {
  readonly records?: readonly FootprintDay[]
}

export interface ForwardedView {
  readonly viewer?: Pick<Visitor, 'avatar' | 'nickname'>
  readonly viewTime: number
}

export interface ForwardDay {
  readonly viewDate: number
  readonly records?: readonly ForwardedView[]
}

/** Who opened what a visitor forwarded, day by day. */
export interface ForwardDetail {
  readonly records?: readonly ForwardDay[]
}

export interface VisitorDetail {
  readonly visitor?: VisitorRow
  readonly views?: readonly ViewRow[]
}

export interface TrackEntry extends SharedContent {
  readonly visitor?: Visitor
  readonly trackTime: number
}

/** The people through whom the adviser's shares reached a visitor. */
export interface Track {
  readonly list?: readonly TrackEntry[]
}

export interface SharedArticle {
  readonly article: Article
  readonly shareTime: number
}

export type PosterType = 'POSTER_TYPE_INVESTMENT' | 'POSTER_TYPE_CONGRATULATIONS' | 'POSTER_TYPE_POSITIVE_ENERGY'

export interface Poster {
  readonly posterId: number
  readonly pic: string
}

/** Goes into a shared link's query, under these names. */
export interface ShareIds {
  readonly shareId: Id
  readonly opinionId?: Id
  readonly lcsShareId?: Id
}

export type ShareConfigType = 'SHARE_MORNING_PAPER' | 'SHARE_MORNING_PAPER_INTERNATIONAL' | 'SHARE_MARKET_REVIEW'

export interface UserShareConfig {
  /** With "USER_AVATAR" the card shows the adviser's avatar. */
  readonly iconType?: string
  /** The prefix of the card's title. */
  readonly startTitle?: string
}

export interface IfaAnswers {
  'ifa/share': ShareIds
  'ifa/get_card_share_id_by_uid': Pick<ShareIds, 'shareId'>
  'article/get_share_config': UserShareConfig
  'ifa/my_share': MyShares
  'ifa/share_articles': { articles?: readonly SharedArticle[]; total: number }
  'ifa/poster_list_for_app': { list?: readonly Poster[]; total: number }
  'ifa/new_num': { num?: number }
  'ifa/visitors': { visitors?: readonly AudienceRow[]; total?: number }
  'ifa/view_list': { viewList?: readonly ViewRow[]; total?: number }
  'ifa/forward_list': { forwardList?: readonly ForwardRow[]; total?: number }
  'ifa/share_detail': ShareDetail
  'ifa/view_detail': ViewDetail
  'ifa/forward_detail': ForwardDetail
  'ifa/visitor_detail': VisitorDetail
  'ifa/visitor_track_list': Track
}
