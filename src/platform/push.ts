import * as Notifications from 'expo-notifications'
import { createListeners, removeAll, type Subscription } from './listeners'
import { requestInTurn } from './permissionQueue'
import { quietly } from './quietly'
import { WINDOW_OPENING_MS } from './timing'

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

/** The last one that was tapped while the app ran. The system still names it when it later opens a new window. */
let lastTapped: { id: string; time: number } | undefined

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
        const id = notification.request.identifier
        if (id === launchedBy) return
        lastTapped = { id, time: Date.now() }
        listener({ data: payloadOf(notification), opened: true })
      }),
    ),
  }),

  /** The payload of the notification that launched the app or opened its new window, if one did. */
  async getInitialNotification(): Promise<unknown> {
    const notification = Notifications.getLastNotificationResponse()?.notification
    if (!notification) return undefined
    // Otherwise a restart after a hot update would open it again.
    Notifications.clearLastNotificationResponse()
    const id = notification.request.identifier
    if (id === lastTapped?.id && Date.now() - lastTapped.time > WINDOW_OPENING_MS) return undefined
    launchedBy = id
    return payloadOf(notification)
  },

  removeAllDeliveredNotifications: () => void quietly(Notifications.dismissAllNotificationsAsync),

  setBadgeNumber: (count: number) => void quietly(() => Notifications.setBadgeCountAsync(count)),
}
