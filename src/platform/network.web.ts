import type * as Phone from './network'
import { askPhone, onPhoneEvent, tellPhone } from './phone.web'

export const configureNetwork: typeof Phone.configureNetwork = (url) => tellPhone('Network.configure', url)
export const getNetworkState: typeof Phone.getNetworkState = () => askPhone('Network.getState')
export const onNetworkChange: typeof Phone.onNetworkChange = (listener) => onPhoneEvent('network', listener)
