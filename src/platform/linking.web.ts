import type * as Phone from './linking'
import { askPhone, launchQuery, onPhoneEvent, phone } from './phone.web'
import { quietly } from './quietly'

export const openURL: typeof Phone.openURL = (url) =>
  quietly(async () => (await askPhone<boolean>('Linking.canOpenURL', url)) && askPhone('Linking.openURL', url))

/**
 * Returns false both when the phone cannot open the number and when either request fails, so the
 * caller needs no `catch`.
 */
export const dial: typeof Phone.dial = async (number) => {
  try {
    if (!(await askPhone<boolean>('Linking.canOpenURL', `tel:${number}`))) return false
    await askPhone('Linking.openURL', `tel:${number}`)
    return true
  } catch {
    return false
  }
}

export const openAppSettings: typeof Phone.openAppSettings = () =>
  quietly(() => askPhone('Linking.openURL', 'app-settings:'))

/**
 * The query's link counts only when the phone answers null or undefined; without either, the
 * result is null.
 */
export const getInitialLink: typeof Phone.getInitialLink = async () =>
  (await askPhone<string | undefined>('Linking.getInitialURL')) ?? launchQuery.get('link')

export const onLink: typeof Phone.onLink = (listener) => onPhoneEvent('link', listener)

export const exposeScreens: typeof Phone.exposeScreens = ({ list, open }) => {
  // Read once, at this call. Removing the subscription ends `openScreen` but leaves this list in
  // place.
  phone.screens = list()
  return onPhoneEvent('openScreen', open)
}
