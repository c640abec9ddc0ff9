/*
 * Connects the phone's push service to the store, the back end and the navigator. A device token
 * is stored and then bound on the server. Each notification, from a cold start or a running app,
 * announces a push once the main navigator is ready, and a tapped one is then followed as a link
 * and reported.
 */
import { execApi, mainApi, unseen } from '@/api/client'
import { NavigationService } from '@/navigation/NavigationService'
import { handleNotificationUri } from '@/navigation/openLink'
import { getDeviceDesc } from '@/platform/deviceTraits'
import { Push, type PushNotification } from '@/platform/push'
import { quietly } from '@/platform/quietly'
import { Actions } from '@/store/actions'
import { isRecord } from '@/store/merge'
import { getStore } from '@/store/store'
import { resetAfterLongAbsence } from './appState'
import { reportPush } from './links'

export function watchDeviceToken() {
  Push.requestPermissions()
  return Push.onToken(async (deviceToken) => {
    getStore()?.dispatch(Actions.app.deviceToken(deviceToken))
    execApi(mainApi.device.bind_device, { params: { deviceToken, deviceDesc: await getDeviceDesc() }, ...unseen })
  })
}

function decode(data: unknown): unknown {
  try {
    return typeof data === 'string' ? JSON.parse(data) : data
  } catch {
    // A string that is not valid JSON costs the link, but throws nothing.
    return null
  }
}

/** `routeKey` is a link, and `routeValue` more of its query. */
function linkOf(data: unknown) {
  const payload = decode(data)
  if (!isRecord(payload) || typeof payload.routeKey !== 'string') return
  const { routeKey, routeValue } = payload
  if (!routeValue || typeof routeValue !== 'string') return routeKey
  return `${routeKey}${routeKey.includes('?') ? '&' : '?'}${routeValue}`
}

async function handleNotification({ data, opened }: PushNotification, isWarmBoot: boolean) {
  await NavigationService.onMainReady()
  NavigationService.emitPushReady()
  // One that has merely arrived still counts as a push above, but moves nobody to another screen.
  if (!opened) return
  resetAfterLongAbsence()
  reportPush(handleNotificationUri(linkOf(data)), isWarmBoot)
}

export function watchNotifications() {
  quietly(async () => {
    const data = await Push.getInitialNotification()
    if (data) await handleNotification({ data, opened: true }, false)
  })
  return Push.onNotification((notification) => handleNotification(notification, true))
}
