/*
 * Lists the activities by page and gives the details of one, found by its numeric id.
 */
import type { Id } from '@/api/answers/common'
import { activities } from '../data/activities'
import { found, pageOf, type Endpoints, type Paging } from '../endpoint'

export const receive: Endpoints = {
  'act/visitor_activity_list_for_app': (paging: Paging) => {
    const { list, total } = pageOf(activities, paging)
    // Drops `activityIntro` from the rows; just the detail answer carries it.
    return { list: list.map(({ activityIntro, ...activity }) => activity), total }
  },
  'act/visitor_activity_detail_for_app': ({ activityId }: { activityId: Id }) => ({
    detail: found(
      activities.find((activity) => activity.activityId === Number(activityId)),
      '活动已结束',
    ),
  }),
}
