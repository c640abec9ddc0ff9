import type * as Phone from './permissions'
import { askPhone } from './phone.web'

export const checkPermission: typeof Phone.checkPermission = (permission) => askPhone('Permissions.check', permission)

export const requestPermission: typeof Phone.requestPermission = (permission) =>
  askPhone('Permissions.request', permission)
