import type { Course } from '@/api/answers/course'
import { encodeParams } from '@/components/format/addresses'
import { ShareService } from '@/features/share/ShareService'
import { settings } from '@/settings'
import { getStore } from '@/store/store'

/** The doubled ampersands are part of the link as the web page knows it. */
function linkTo(courseId: number) {
  const link = `${settings.h5Host}/pages/businessCourse/index?courseId=${courseId}&s=course&&s2=${courseId}&`
  const { uid, invite } = getStore()?.getState().user ?? {}
  return uid && invite ? `${link}&${encodeParams({ inviter: invite.inviter, sign: invite.sign })}` : link
}

export async function shareCourse(courseId: number, course: Course | undefined) {
  if (!course) return
  await ShareService.share({
    type: 'news',
    title: `${course.title} | vizora`,
    description: course.subTitle,
    webpageUrl: linkTo(courseId),
    imageUrl: settings.collegeShareIconUrl,
  })
}
