import type { RedDots, Switches } from '@/slices/message'

export interface Message {
  readonly msgId: number
  /** In seconds. */
  readonly time: number
  readonly title?: string
  readonly content?: string
  /** A system message's kind, its title and, for an activity, its link. */
  readonly typeStatus?: string
  readonly messageTitle?: string
  readonly jumpUrl?: string
}

interface MessagePage {
  msgList?: readonly Message[]
}

export interface MessageAnswers {
  'message/get_system_list': MessagePage
  'message/get_service_list': MessagePage
  'message/get_ca_list': MessagePage
  'message/get_red_dot_status': { statusList: RedDots }
  'message/get_msg_config': { cfgList: Switches; isOpenWxPush: boolean }
}
