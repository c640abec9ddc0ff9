/*
 * Reports a click in the drawer to analytics, then opens the chosen screen.
 */
import { Click, EEventId, stats } from '@/api/analytics'
import { NavigationService, type Target } from '@/navigation/NavigationService'
import type { RouteName } from '@/navigation/routes'

const labels: Partial<Record<RouteName, string>> = {
  MasterIndex: '我的主页',
  MyCourse: '讲堂',
  MasterRecordList: '服务记录',
  Invite: '邀请好友',
  Setting: '设置',
  FeedBack: '意见反馈',
}

export const recordClick = (label: string) => stats(EEventId.Mine, { [Click]: label })

/** Opens a screen from the drawer, and tells analytics. */
export function navigateTo<Name extends RouteName>(...target: Target<Name>) {
  // The first element of target is the route's name. One without a label, such as AuthScreen, is
  // reported as 'other'.
  recordClick(labels[target[0]] ?? 'other')
  NavigationService.navigate<Name>(...target)
}
