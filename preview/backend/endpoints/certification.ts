/*
 * Takes applications to become an adviser and lets staff decide on them. A submission enters the
 * shared list as waiting, the staff's list shows those, and a decision changes the stored
 * application and, on a pass, the applicant.
 */
import type { Decision } from '@/slices/certification'
import { applicationOf, applications, authStatusOf, companies } from '../data/certifications'
import { personOf } from '../data/people'
import { found, pageOf, refuse, type Caller, type Endpoints, type Paging } from '../endpoint'
import { isNewcomer } from '../memory'
import { hoursAgo } from '../samples'

/**
 * Reading `me` already refuses a guest; the role is checked next, so `handle` runs for staff only
 * and sees nothing but the body.
 */
const forStaff =
  <Body, Data>(handle: (body: Body) => Data) =>
  (body: Body, { me }: Caller) =>
    me.isCheckRole ? handle(body) : refuse(9000403, '没有审核权限')

const waiting = () => applications().filter(({ authStatus }) => authStatus === 'UNCHECK')

export const certification: Endpoints = {
  'master/user_commit_result': (_, { me }) => ({ authStatus: authStatusOf(me) }),
  'master/user_submit_auth': ({ picture }: { picture: string }, { me }) => {
    // Only a waiting or passed application blocks a new one, so a rejected person may apply again.
    if (['UNCHECK', 'PASS'].includes(authStatusOf(me))) refuse(9000001, '请勿重复提交')
    // New applications go to the front of the list. The fields after the first spread replace what
    // `applicationOf` filled in.
    applications().unshift({
      ...applicationOf(me, applications().length),
      authPicture: picture,
      submitTime: hoursAgo(0),
      ...(isNewcomer(me) && { regTime: hoursAgo(0) }),
    })
    return {}
  },

  'master/wait_check_list': forStaff((paging: Paging) => pageOf(waiting(), paging)),
  'master/company_list': forStaff(() => ({ list: companies() })),
  'master/company_add_for_app': forStaff(({ name }: { name: string }) => {
    // Ids count up from the length, which keeps them distinct as long as companies are only added.
    companies().push({ companyId: companies().length + 1, name })
    return {}
  }),
  'master/online_auth_operate': forStaff(({ params }: { params: Decision }) => {
    const { sourceType, authId, uid, authStatus, name, companyId } = params
    if (sourceType === 'SUBMIT') {
      // Searching only the waiting ones means that a second decision on the same application is
      // refused before the person is changed.
      const application = waiting().find((other) => other.authId === Number(authId))
      found(application, '该申请已被处理').authStatus = authStatus
    }
    if (authStatus === 'PASS') {
      const applicant = found(personOf(uid), '该用户不存在')
      applicant.nickname = name || applicant.nickname
      applicant.company = companies().find((company) => company.companyId === companyId)?.name
      // A client becomes an adviser, and an adviser an expert.
      applicant.isMaster = applicant.isLCS
      // Must come after the line above, which reads the old value; the other way round, a client
      // would become an expert at once.
      applicant.isLCS = true
    }
    return {}
  }),
}
