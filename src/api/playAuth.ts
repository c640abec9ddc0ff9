/*
 * Chooses one of two back-end calls by the order type: a paid answer is looked up by `quotaId`, a
 * course by `outerId` and its type.
 */
import type { Id } from './answers/common'
import { execApi, mainApi, type CallFlags } from './client'

/**
 * The two course values go to the server as `courseType`, while `eavesdrop` only chooses the
 * endpoint.
 */
export const EOrderType = {
  eavesdrop: 'eavesdrop',
  courseSeries: 'EXCELLENT_SERIES',
  courseMicro: 'MICRO_LESSON',
} as const
type OrderType = (typeof EOrderType)[keyof typeof EOrderType]

/** What the video player needs to play a paid answer or a course, or null. */
export async function getPlayAuth(
  orderType: OrderType,
  pid: Id | undefined,
  { showLoading = true, showLogin = true }: CallFlags = {},
) {
  if (!Object.values(EOrderType).includes(orderType)) throw new Error('orderType not in EOrderType.values')
  // An id of 0 is refused like a missing one.
  if (!pid) throw new Error('pid is required')

  const flags = { showLoading, showLogin }
  return orderType === EOrderType.eavesdrop
    ? execApi(mainApi.quota.get_play_auth, { params: { quotaId: pid }, ...flags })
    : execApi(mainApi.course.get_play_auth, { params: { courseType: orderType, outerId: pid }, ...flags })
}
