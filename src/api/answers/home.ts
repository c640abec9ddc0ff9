import type { IconSize } from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import type { AdviserSummary, MasterType } from './adviser'
import type { Consultation, ConsultationDetail } from './consultation'
import type { Question } from './question'

/** Something that advisers forward to their clients: an article, a bedtime lesson, a poster or an activity. */
export interface FeedItem {
  readonly id: number
  readonly type: 'ITEM_ARTICLE' | 'ITEM_BED_TIME' | 'ITEM_POSTER' | 'ITEM_GET_USER'
  readonly title: string
  readonly imgUrl?: string
  readonly publishTime?: number
  readonly shareNum?: number
  readonly viewNum?: number
  /** A poster's caption. */
  readonly content?: string
  /** The clients who took part in an activity. */
  readonly joinNum?: number
}

export interface MorningPaper {
  /** 0 when there is none. */
  readonly morningPaperId: number
  readonly title?: string
  readonly releaseTime?: number
}

export interface StockIndex {
  readonly name: string
  readonly changePoint?: number | string
}

export interface MarketReview {
  /** 0 when there is none. */
  readonly marketReviewId: number
  readonly title?: string
  readonly releaseTime?: number
  readonly stockIndex?: { readonly hsIndexList?: readonly StockIndex[] }
}

/** The large picture at the top of the home tab. */
export interface KeyVisual {
  readonly link?: string
  readonly bgImage?: string
  readonly bgColor?: string
}

/** The content above the home tab's feed. */
export interface HomeHead {
  readonly kv?: KeyVisual | null
  readonly morningPaper?: MorningPaper | null
  readonly morningPaperOversea?: MorningPaper | null
  readonly marketReview?: MarketReview | null
}

export type BannerType = 'CAROUSEL_BANNER_A' | 'USER_CENTER_CAROUSEL_BANNER'

export interface Banner {
  readonly imageUrl: string
  readonly jumpUrl?: string
}

/** A mark at the corner of an entry of the home menu. */
export interface CornerMarker {
  readonly entranceType: 'ARTICLE_FORWARD' | 'POSTER_FORWARD' | 'VISITOR' | 'CARD' | 'RECEIVE_VISITOR'
  readonly markType?: 'CONTENT_NEW' | 'FEATURE_NEW' | 'HOT' | 'CUSTOM'
  /** The picture of a "CUSTOM" mark. */
  readonly url?: string
  /** These override the entry's own icon, size and label, and add a second icon beneath. */
  readonly icon?: IconName
  readonly size?: IconSize
  readonly func?: string
  readonly subIcon?: IconName
  readonly subSize?: IconSize
}

/** An adviser as the following feed has them. */
export interface FeedAdviser {
  readonly uid: string
  readonly name?: string
  readonly avatar?: string
  readonly type?: MasterType
  readonly description?: string
  readonly fansCount?: number
}

/** Something that a followed adviser did. */
export interface Moment {
  /** The id of the question, comment, course or article. */
  readonly momentId: number
  readonly type: 'QUOTA' | 'COMMENT_TOPIC' | 'MICRO_COURSE' | 'COURSE' | 'OPINION' | 'ARTICLE'
  readonly master?: FeedAdviser
  readonly postTime?: number
  /** The question, the comment, or the title of the course, of the article or of an opinion's topic. */
  readonly subject?: string
  readonly cover?: string
  /** An opinion's id and text. */
  readonly commentId?: number
  readonly content?: string
  /** The id and the title of the topic. */
  readonly extendId?: number
  readonly extendContent?: string
  readonly likeCount?: number
  readonly commentCount?: number
  readonly isLike?: boolean
  readonly eavesdropAmtE2?: number
  readonly eavesdropCount?: number
  readonly hasEavesdrop?: boolean
}

export interface Space {
  readonly moments?: readonly Moment[]
  readonly recommends?: readonly FeedAdviser[]
  readonly hasNext?: boolean
  readonly totalFollow?: number
}

export interface Subjects {
  readonly subjects?: readonly { readonly items?: readonly { readonly key: string; readonly quota?: Question }[] }[]
}

export interface HotConsultations {
  readonly getHotFrontList?: readonly Consultation[]
}

/** An adviser with the consultations that they offer. */
export interface Consultant {
  readonly masterDetail?: AdviserSummary
  readonly minPriceE2?: number
  readonly maxPriceE2?: number
  readonly peopleNum?: number
  readonly consultList?: readonly Consultation[]
}

export interface HomeAnswers {
  /** `pageNo` and `requestParameter` are those to send for the next page. */
  'recommend/we_share': { list?: readonly FeedItem[]; pageNo?: number; requestParameter?: string; hasNext?: boolean }
  'recommend/home_for_agent': HomeHead
  'recommend/home': Subjects
  'recommend/corner_marker_list_for_app': { list?: readonly CornerMarker[] }
  'act/app_banner_list': { list?: readonly Banner[] }
  'follow/space': Space
  'follow/first_recommend': { recommends?: readonly FeedAdviser[] }
  'consult/get_hot_front_list': HotConsultations
  'consult/get_consult_list_by_category_id': { consultList?: readonly Consultant[]; total?: number }
  'consult/get_front_detail': { getFrontDetail?: ConsultationDetail }
  'quota/get_quota_front_list': { getFrontList?: readonly Question[]; total?: number }
}
