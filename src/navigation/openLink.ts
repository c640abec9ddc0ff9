// Opens links from outside, such as those of another app or a push.
import { isAppLink, isWebLink, parseLink, queryOf } from './linkFormat'
import { NavigationService } from './NavigationService'

/** Opens a route name with its query, and returns the push identifier that it carries. */
export function handleOpenURL({ url }: { url: string }) {
  const { name, params } = parseLink(url)
  if (!params) return
  if (name === 'Main' || name.startsWith('Main/')) NavigationService.resetByName(name, params)
  else NavigationService.navigateByName(name, params)
  return params.timedId
}

/** Opens one of the app's own links or a web address, and returns the push identifier that it carries. */
export function handleNotificationUri(link: string | undefined) {
  if (isAppLink(link)) return handleOpenURL({ url: link })
  if (!isWebLink(link)) return
  const timedId = queryOf(link)?.timedId
  const push = typeof timedId === 'string' ? { timedId } : {}
  NavigationService.navigateByName('WebView', { source: { uri: link }, ...push })
  return timedId
}
