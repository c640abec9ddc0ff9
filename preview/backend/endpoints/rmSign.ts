/*
 * Carries a user through becoming an RM: a real-name check, a face check, then a contract with a
 * chosen expert role. All steps share the record that signingOf gives for the user, so later
 * handlers read what earlier ones wrote. Submitting must come before querying, because the query
 * compares its id with the stored order, and only a successful query grants the role and makes the
 * expert available to the look-up.
 */
import type { ExpertRole } from '@/slices/rmSign'
import { expertFor, identityOf, signingOf, stepOf } from '../data/promoters'
import { refuse, type Endpoints } from '../endpoint'
import { qrCodeUrl } from '../pictures'

/** The attempts at the real-name check and at the face check. The preview never resets the daily count. */
const ATTEMPTS_A_DAY = 3
const ATTEMPTS_IN_ALL = 5

export const rmSign: Endpoints = {
  'user/rm_sign/get_rm_sign_auth_status': (_, { viewer }) => ({ rmSignStatus: stepOf(viewer) }),
  'user/get_id_auth_status_by_rm': (_, { viewer }) => {
    // Without a viewer or a stored identity the spread adds nothing, and the answer is just ZERO.
    const identity = viewer && identityOf(viewer)
    return { isEnum: identity ? 'ONE' : 'ZERO', ...identity }
  },
  // Nobody holds the private half of the preview's key, so the name decides: two or more Chinese characters pass.
  'user/rm_id_auth_handle': ({ name = '', idCardNo }: { name?: string; idCardNo?: string }, { me }) => {
    const signing = signingOf(me)
    // The try is counted before anything is checked, so a refused one is used up too. Tries 1 to 3
    // reach the name check, 4 and 5 get the daily refusal, and from 6 on the overall one. The
    // overall limit has to be tested first, since 6 exceeds both.
    signing.identityAttempts = (signing.identityAttempts ?? 0) + 1
    if (signing.identityAttempts > ATTEMPTS_IN_ALL) refuse(102018, '实名认证次数超出限制')
    if (signing.identityAttempts > ATTEMPTS_A_DAY) refuse(102019, '实名认证当日次数超出限制')
    if (!idCardNo || !/^[\p{Script=Han}·]{2,}$/u.test(name)) refuse(102016, '姓名与证件号不一致')
    signing.identity = { name, idCardNoHiddenFour: '31010419900101****' }
    return {}
  },

  'user/rm_sign/get_real_person_auth_token': (_, { me }) => {
    if (me.roleList.includes('AR_FUND')) refuse(102017, '在职理财师不能签约RM')
    const signing = signingOf(me)
    signing.faceAttempts = (signing.faceAttempts ?? 0) + 1
    if (signing.faceAttempts > ATTEMPTS_IN_ALL) refuse(102021, '人脸核验次数超过限制')
    if (signing.faceAttempts > ATTEMPTS_A_DAY) refuse(102020, '人脸核验今日次数超过限制')
    // The count makes each token of the same user different.
    return { verifyToken: `face-${me.uid}-${signing.faceAttempts}` }
  },
  'user/rm_sign/get_real_person_auth_result': (_, { me }) => {
    const signing = signingOf(me)
    // Having asked for a token is what counts as passing the face check.
    signing.isFaceChecked = Boolean(signing.faceAttempts)
    return { realPersonAuthStatus: signing.isFaceChecked ? '1' : '0' }
  },

  'user/rm_sign/submit_silent_sign': ({ arRole }: { arRole: ExpertRole | '' }, { me }) => {
    if (!arRole) refuse(103001, '请先选择协作专家')
    const extraOrderId = `RM${me.uid}`
    // Submitting again replaces the order and restarts the count of queries.
    signingOf(me).order = { extraOrderId, arRole, timesAsked: 0 }
    return { extraOrderId, applyStatus: 'APPLY_SUCCESS' }
  },
  // A contract is signed by the second time that its state is asked for.
  'user/rm_sign/query_rm_current_silent_sign_status': ({ extraOrderId }: { extraOrderId?: string }, { me }) => {
    const signing = signingOf(me)
    const { order } = signing
    if (!order || order.extraOrderId !== extraOrderId) return { silenceSignStatus: 'FAIL' }
    // The count rises before the comparison: the first query makes it 1 and answers SIGNING, the
    // second makes it 2 and goes on.
    if (++order.timesAsked < 2) return { silenceSignStatus: 'SIGNING' }

    signing.expertRole = order.arRole
    // Later queries of the same order come through here again, so the role is added only if
    // absent.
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
