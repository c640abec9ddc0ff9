import type { ExpertRole } from '@/slices/rmSign'
import { expertFor, signingOf, stepOf } from '../data/promoters'
import { refuse, type Endpoints } from '../endpoint'
import { qrCodeUrl } from '../pictures'

export const rmSign: Endpoints = {
  'user/rm_sign/get_rm_sign_auth_status': (_, { viewer }) => ({ rmSignStatus: stepOf(viewer) }),
  'user/get_id_auth_status_by_rm': (_, { viewer }) => {
    const identity = viewer && signingOf(viewer).identity
    return { isEnum: identity ? 'ONE' : 'ZERO', ...identity }
  },

  'user/rm_sign/submit_silent_sign': ({ arRole }: { arRole: ExpertRole | '' }, { me }) => {
    if (!arRole) refuse(103001, '请先选择协作专家')
    const extraOrderId = `RM${me.uid}`
    signingOf(me).order = { extraOrderId, arRole, timesAsked: 0 }
    return { extraOrderId, applyStatus: 'APPLY_SUCCESS' }
  },
  // A contract is signed by the second time that its state is asked for.
  'user/rm_sign/query_rm_current_silent_sign_status': ({ extraOrderId }: { extraOrderId?: string }, { me }) => {
    const signing = signingOf(me)
    const { order } = signing
    if (!order || order.extraOrderId !== extraOrderId) return { silenceSignStatus: 'FAIL' }
    if (++order.timesAsked < 2) return { silenceSignStatus: 'SIGNING' }

    signing.expertRole = order.arRole
    if (!me.roleList.includes('RM')) me.roleList.push('RM')
    const { uid, avatar, nickname } = expertFor(order.arRole)
    return { silenceSignStatus: 'SUCCESS', arId: uid, arAvatar: avatar, arName: nickname, arRole: order.arRole }
  },

  'user/get_ar_by_rm': (_, { me }) => {
    const { expertRole } = signingOf(me)
    if (!expertRole) return { arIfaId: '' }
    const { uid, avatar, nickname } = expertFor(expertRole)
    return { arIfaId: uid, avatar, nickname, ifaRoleEnum: expertRole }
  },
  'user/query_ifa_wx_bind_status': (_, { me }) => ({ bound: signingOf(me).hasAddedExpert ?? false }),
  'front/get_ar_we_com_qr_code_by_ifaId': ({ ifaId }: { ifaId: string }) => ({ qrCode: qrCodeUrl(`expert-${ifaId}`) }),
}
