import type * as Phone from './native'
import { askPhone, onPhoneEvent, phone } from './phone.web'

const constants: Record<string, () => string> = {
  'AppCommon.channel': () => phone.channel,
  'AppCommon.androidid': () => (phone.os === 'android' ? '9774d56d682e549c' : ''),
  'AppCommon.imei': () => '860000000000002',
}

export const nativeModule: typeof Phone.nativeModule = (module) =>
  new Proxy(
    {},
    {
      get(_, member) {
        const name = `${module}.${String(member)}`
        if (phone.missing.includes(name)) return undefined
        if (constants[name]) return phone.answers[name] ?? constants[name]()
        return (...args: unknown[]) => askPhone(name, ...args)
      },
    },
  )

export const onNativeEvent: typeof Phone.onNativeEvent = (_, event, listener) => onPhoneEvent(event, listener)
