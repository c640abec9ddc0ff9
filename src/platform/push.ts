import * as Notifications from 'expo-notifications'
import { createListeners, removeAll, type Subscription } from './listeners'
import { requestInTurn } from './permissionQueue'
import { quietly } from './quietly'

// The package would show a push that arrives while the app is open as a banner, with a sound.
Notifications.setNotificationHandler(null)

export interface PushNotification {
  /** The raw payload: an object, a JSON string, or anything else. */
  data: unknown
  /** The person tapped it. Otherwise it merely arrived while the app was in use. */
  opened: boolean
}

function payloadOf({ request: { content, trigger } }: Notifications.Notification) {
  // On iOS the custom fields of a remote payload are siblings of `aps`, and only the trigger exposes them.
  const remote = trigger && 'payload' in trigger ? trigger.payload : undefined
  return { ...remote, ...content.data }
}

const tokens = createListeners<[token: string]>()

/** A tap that launches the app can be reported twice: as the launch notification and as an event. */
let launchedBy: string | undefined

export const Push = {
  requestPermissions: () => void quietly(() => requestInTurn(Notifications.requestPermissionsAsync)),

  /** iOS only: whether the system's settings let the app's notifications show. */
  allowsAlerts: async () => Boolean((await Notifications.getPermissionsAsync()).ios?.allowsAlert),

  /** Registers with the push service; the token comes through `onToken`. */
  async register() {
    const { data } = await Notifications.getDevicePushTokenAsync()
    tokens.emit(String(data))
  },

  onToken(listener: (token: string) => void): Subscription {
    // The token that `register` fetches is usually announced as a change as well.
    let known: string | undefined
    const report = (token: string) => token !== known && listener((known = token))
    const changes = Notifications.addPushTokenListener(({ data }) => report(String(data)))
    return { remove: removeAll(tokens.add(report), changes) }
  },

  onNotification: (listener: (notification: PushNotification) => void): Subscription => ({
    remove: removeAll(
      Notifications.addNotificationReceivedListener((arrived) => listener({ data: payloadOf(arrived), opened: false })),
      Notifications.addNotificationResponseReceivedListener(({ notification }) => {
        if (notification.request.identifier !== launchedBy) listener({ data: payloadOf(notification), opened: true })
      }),
    ),
  }),

  /** The payload of the notification that launched the app, if one did. */
  async getInitialNotification(): Promise<unknown> {
    const notification = Notifications.getLastNotificationResponse()?.notification
    if (!notification) return undefined
    launchedBy = notification.request.identifier
    // Otherwise a restart after a hot update would open it again.
    Notifications.clearLastNotificationResponse()
    return payloadOf(notification)
  },

  removeAllDeliveredNotifications: () => void quietly(Notifications.dismissAllNotificationsAsync),

  setBadgeNumber: (count: number) => void quietly(() => Notifications.setBadgeCountAsync(count)),
}
