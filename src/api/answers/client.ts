import type { ContentType, SubContentType } from './ifa'

/** Whether a person is this promoter's client, another one's, or nobody's. */
export type ClientBinding = 'BOUND' | 'BOUND_WITH_OTHER' | 'NOT_BOUND'

/** The paging fields of the brio platform. */
export interface PageDTO {
  readonly curPage: number
  readonly pageSize?: number
  readonly totalRow?: number
  readonly hasNext?: boolean
}

export interface Client {
  /** A visitor may have no account. */
  readonly uid?: string
  readonly unionId: string
  readonly openId?: string
  readonly avatar?: string
  /** The real name, where it is known. */
  readonly name?: string
  readonly nickname?: string
  readonly investorChannelId?: string
  readonly investorChannelIdAbbreviation?: string
  readonly bindStateDetailEnum?: ClientBinding
  /** What they viewed last. */
  readonly lastViewTitle?: string
  readonly contentType?: ContentType
  readonly subContentType?: SubContentType
}

export interface ClientInfo {
  readonly avatar?: string
  readonly name?: string
  readonly remarkName?: string
  readonly wechatNickName?: string
  readonly mobile?: string
  readonly customerSource?: string
  readonly bind?: ClientBinding
  /** The investor channel's id. */
  readonly channel?: string
}

interface ClientPage {
  userIfaList?: readonly Client[]
  pageDTO?: PageDTO
}

export interface ClientAnswers {
  'crm/user_list': ClientPage
  'crm/query_user_by_ifa_and_name': ClientPage
  'crm/get_visitor_list': { visitorItemDTOList?: readonly Client[]; pageDTO?: PageDTO }
  'crm/query_customer_basic_info': ClientInfo
}
