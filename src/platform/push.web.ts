import { askPhone, onPhoneEvent, tellPhone } from './phone.web'
import type * as Phone from './push'

export const Push: typeof Phone.Push = {
  requestPermissions: () => tellPhone('Push.requestPermissions'),
  allowsAlerts: () => askPhone('Push.allowsAlerts'),
  register: () => askPhone('Push.register'),
  onToken: (listener) => onPhoneEvent('pushToken', listener),
  onNotification: (listener) => onPhoneEvent('push', listener),
  getInitialNotification: () => askPhone('Push.getInitialNotification'),
  removeAllDeliveredNotifications: () => tellPhone('Push.removeAllDeliveredNotifications'),
  setBadgeNumber: (count) => tellPhone('Push.setBadgeNumber', count),
}
