/*
 * Invents applications for the last 23 clients and derives a person's status from them. Both lists
 * are kept through memory, and authStatusOf reads the application itself, so a change to its
 * authStatus shows there.
 */
import type { Application, AuthStatus, Company } from '@/api/answers/certification'
import { memory } from '../memory'
import { pictureUrl } from '../pictures'
import { daysAgo, hoursAgo, pick } from '../samples'
import { advisers, clients, profileOf, type Person } from './people'

interface SampleApplication extends Application {
  authStatus: AuthStatus
}

/**
 * Submissions are 1, 6, 11 hours old and so on, which puts the newest first. Registration lies at
 * least 3 days back and so always precedes them.
 */
export const applicationOf = (applicant: Person, index: number): SampleApplication => ({
  authId: 7001 + index,
  uid: applicant.uid,
  avatar: applicant.avatar,
  nickname: applicant.nickname,
  mobileMask: profileOf(applicant).maskMobile,
  regTime: daysAgo(3 + index * 2),
  submitTime: hoursAgo(1 + index * 5),
  authPicture: pictureUrl('certificate', index, `从业资格证书\n${applicant.nickname}`),
  source: pick(['app', 'wechat', 'invite'], index),
  subSource: pick(['home', 'poster'], index),
  authStatus: 'UNCHECK',
})

/** Newest first. The sample client has not applied yet. */
export const applications = memory(() => clients().slice(-23).map(applicationOf))

/**
 * Being an adviser outweighs any application. AUTH_DEFAULT is for those who have none.
 */
export const authStatusOf = ({ uid, isLCS }: Person): AuthStatus =>
  isLCS ? 'PASS' : (applications().find((application) => application.uid === uid)?.authStatus ?? 'AUTH_DEFAULT')

/**
 * The Set keeps each name once, in order of first appearance; advisers without a company add
 * nothing.
 */
export const companies = memory((): Company[] =>
  [...new Set(advisers().flatMap(({ company }) => company ?? []))].map((name, index) => ({
    companyId: index + 1,
    name,
  })),
)
