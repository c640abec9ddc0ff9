import type { Decision } from '@/slices/certification'
import { applications, authStatusOf, companies } from '../data/certifications'
import { personOf } from '../data/people'
import { found, pageOf, refuse, type Caller, type Endpoints, type Paging } from '../endpoint'

const forStaff =
  <Body, Data>(handle: (body: Body) => Data) =>
  (body: Body, { me }: Caller) =>
    me.isCheckRole ? handle(body) : refuse(9000403, '没有审核权限')

const waiting = () => applications().filter(({ authStatus }) => authStatus === 'UNCHECK')

export const certification: Endpoints = {
  'master/user_commit_result': (_, { me }) => ({ authStatus: authStatusOf(me) }),

  'master/wait_check_list': forStaff((paging: Paging) => pageOf(waiting(), paging)),
  'master/company_list': forStaff(() => ({ list: companies() })),
  'master/online_auth_operate': forStaff(({ params }: { params: Decision }) => {
    const { sourceType, authId, uid, authStatus, name, companyId } = params
    const applicant = found(personOf(uid), '该用户不存在')
    if (sourceType === 'SUBMIT') {
      const application = waiting().find((other) => other.authId === Number(authId))
      found(application, '该申请已被处理').authStatus = authStatus
    }
    if (authStatus === 'PASS') {
      applicant.nickname = name || applicant.nickname
      applicant.company = companies().find((company) => company.companyId === companyId)?.name
      // A client becomes an adviser, and an adviser an expert.
      applicant.isMaster = applicant.isLCS
      applicant.isLCS = true
    }
    return {}
  }),
}
