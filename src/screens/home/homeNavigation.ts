// Navigation from the home tab, with its analytics events.
import { Click, EEventId, stats } from '@/api/analytics'
import { isAppLink } from '@/navigation/linkFormat'
import { NavigationService } from '@/navigation/NavigationService'
import type { RouteName } from '@/navigation/routes'
import { openURL } from '@/platform/linking'
import { Actions } from '@/store/actions'
import { getStore } from '@/store/store'

const labels: { readonly [Route in RouteName]?: string } = {
  MasterIndex: 'A端首页-点击头像入口',
  ArticleForward: 'A端首页-点击文章推介更多按钮',
  ShareTracker: 'A端首页-点击客户分析快捷入口',
  NewsList: 'A端首页-点击快讯入口',
  MorningPage: 'A端首页-点击早报入口',
}

const report = (label: string, details?: Record<string, string>) =>
  stats(EEventId.AdvisorHome, { [Click]: label, ...details })

/** `row` is the feed's row that was pressed, if one was. */
export function navigateTo(route: RouteName, params?: object, row?: { index: number; title?: string }) {
  if (route === 'ShareTracker') getStore()?.dispatch(Actions.ifa.clearNewNum())
  NavigationService.navigateByName(route, params)

  if (route === 'ArticleDetail' && row)
    report('A端首页-点击文章', { articleIndex: `index_${row.index}`, articleTitle: row.title ?? '' })
  else if (route === 'ArticleForward' && params && 'statsIndex' in params) report('A端首页-点击文章转发快捷入口')
  else if (labels[route]) report(labels[route])
}

/** The feed's title, in the list and in the bar that takes its place. */
export const feedTitle = {
  title: '大家都在转',
  moreTxt: '更多分类文章',
  onPress: () => navigateTo('ArticleForward'),
}

/** One of the app's own links is opened through the system, and arrives like any external link. */
function openLink(link: string) {
  if (isAppLink(link)) openURL(link)
  else NavigationService.navigate('WebView', { source: { uri: link } })
}

export function navigateToWebview(link: string, position: number) {
  if (!link) return
  report('A端首页-点击Banner', { bannerIndex: `index_${position}`, bannerUrl: link })
  openLink(link)
}

export function gotoKV(link: string | undefined) {
  if (!link) return
  report('A端首页-kv', { jumpUrl: link })
  openLink(link)
}
