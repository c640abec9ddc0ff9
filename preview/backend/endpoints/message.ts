/*
 * Serves the message lists, the red dots and the notification switches of the signed-in person.
 * The handlers share the per-person state behind `inbox`, `unread` and `switches`, and the ones
 * that write change it in place, so a later read sees the change. Reading a list or a detail does
 * not clear a dot here; that takes a separate `message/cancel_red_dot` request.
 */
import type { RedDot } from '@/slices/message'
import { bookingMessagesFor, fullMessageOf, inbox, switches, switchNames, unread } from '../data/messages'
import { found, pageOf, type Endpoints, type Paging } from '../endpoint'

export const message: Endpoints = {
  'message/get_system_list': (paging: Paging, { me }) => ({
    msgList: pageOf(
      [...bookingMessagesFor(me), ...inbox(me).system].sort((a, b) => b.time - a.time),
      paging,
    ).list,
  }),
  'message/get_service_list': (paging: Paging, { me }) => ({ msgList: pageOf(inbox(me).service, paging).list }),
  'message/get_ca_list': (body: Paging & { listType: 'COMMENT' | 'LIKE' }, { me }) => ({
    msgList: pageOf(found(inbox(me)[body.listType]), body).list,
  }),
  'message/detail': ({ msgId }: { msgId: number }, { me }) => {
    const notice = inbox(me).system.find((other) => other.msgId === msgId)
    return { detail: fullMessageOf(found(notice, '消息不存在或已删除')) }
  },

  'message/get_red_dot_status': (_, { viewer }) => {
    // A visitor who is not signed in gets an empty set, so each dot in the answer is false instead
    // of the request failing.
    const dots = viewer ? unread(viewer) : new Set()
    const kinds = ['SYSTEM', 'SERVICE', 'INCOME', 'COMMENT_LIKE'].map((dot) => [dot, dots.has(dot)])
    return { statusList: { ...Object.fromEntries(kinds), ALL_TYPE: dots.size > 0 } }
  },
  'message/cancel_red_dot': ({ redDotType }: { redDotType: RedDot }, { me }) => {
    unread(me).delete(redDotType)
    return {}
  },

  'message/get_msg_config': (_, { me }) => ({ cfgList: switches(me), isOpenWxPush: me.isMaster && Boolean(me.weChat) }),
  'message/upt_user_cfg': (
    { configType, isOpen }: { configType: keyof typeof switchNames; isOpen: boolean },
    { me },
  ) => {
    // The request names a switch by its `configType`, while the stored switches are keyed by the
    // name that `switchNames` gives for it.
    switches(me)[found(switchNames[configType])] = isOpen
    return {}
  },
}
