import { askToSignIn } from '@/api/feedback'
import { encodeParams } from '@/components/format/addresses'
import { ShareService } from '@/features/share/ShareService'
import { settings } from '@/settings'
import type { StoredCourse } from '@/slices/course'
import { ECourseType, type CourseType } from '@/slices/courseKinds'
import { rowsOf } from '@/store/merge'
import { isLogin } from '@/store/session'
import { getStore } from '@/store/store'

/** The web page of a series or a micro course. */
export const coursePageUrl = () => `${settings.h5Host}/pages/course/index`

/** Opens the share sheet. A course that pays a commission is shared only by somebody who can receive it. */
export function shareCourse(courseId: number, eCourseType: CourseType, course: StoredCourse) {
  const { title, subTitle, isDistribution, distributionBackAmtE2 = 0, inviteImageList } = course
  if (isDistribution && !isLogin()) return void askToSignIn()

  const sharer = isLogin() ? getStore()?.getState().user : undefined
  const sharerName = sharer?.weChat?.nickname || sharer?.nickname || '我'
  // The web page has a name of its own for a micro course.
  const type = eCourseType === ECourseType.micro ? 'MICRO_COURSE' : eCourseType
  const link = `${coursePageUrl()}?courseId=${courseId}&s=course&&s2=${courseId}&type=${type}`
  const invitation = encodeParams({ inviter: sharer?.invite?.inviter, sign: sharer?.invite?.sign })

  return ShareService.share(
    {
      type: 'news',
      title: `${title} | ${sharerName}邀请你学`,
      description: subTitle || '优秀理财师全⽤Varnolo',
      webpageUrl: invitation ? `${link}&${invitation}` : link,
      isDistribution,
      distributionBackAmtE2,
      inviteImageList,
      courseId,
      eCourseType,
    },
    { showCard: Boolean(isDistribution) && rowsOf(inviteImageList).length > 0 },
  )
}
