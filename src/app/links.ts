/*
 * Turns links that reach the app into navigation. The link that started the app and those that
 * arrive later share one handler, which waits for the main navigator, announces a push, and then
 * opens the address. Screens can also be listed and opened by name from outside, and there inner
 * routes skip that handler and go straight to the navigator.
 */
import { execApi, mainApi, unseen } from '@/api/client'
import { queryOf } from '@/navigation/linkFormat'
import { NavigationService } from '@/navigation/NavigationService'
import { handleOpenURL } from '@/navigation/openLink'
import { screens, type RouteName } from '@/navigation/routes'
import { exposeScreens, getInitialLink, onLink } from '@/platform/linking'
import { quietly } from '@/platform/quietly'
import { resetAfterLongAbsence } from './appState'

export function reportPush(timedId: unknown, isWarmBoot: boolean) {
  if (timedId) execApi(mainApi.push.push_report, { params: { timedId, isWarmBoot }, ...unseen })
}

async function handleLinking(url: unknown) {
  await NavigationService.onMainReady()
  if (!url || typeof url !== 'string') return
  // Stands after the check, so a start without a link announces no push and does not put off the
  // home banner.
  NavigationService.emitPushReady()
  resetAfterLongAbsence()
  reportPush(handleOpenURL({ url }), true)
}

export function watchLinks() {
  quietly(async () => handleLinking(await getInitialLink()))
  return onLink(handleLinking)
}

/** Lets the preview and the tests list and open every screen, inner routes too. */
export function watchScreenRequests() {
  const names = Object.keys(screens) as RouteName[]
  return exposeScreens({
    list: () => names.map((name) => ({ name, inner: screens[name].inner ?? false })),
    async open({ name, query }) {
      const url = `${name}?${query}`
      // Stays undefined for an ordinary screen, whose request is then treated like a link.
      const innerRoute = names.find((route) => route === name && screens[route].inner)
      if (!innerRoute) return handleLinking(url)
      await NavigationService.onMainReady()
      NavigationService.emitPushReady()
      NavigationService.navigate(innerRoute, queryOf(url) ?? {})
    },
  })
}
