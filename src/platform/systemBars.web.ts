/*
 * Derives the insets from the phone's operating system and model name, once, on import. The checks
 * run in order, and a model that matches none gets the last pair.
 */
import { Dimensions } from 'react-native'
import { askPhone, phone } from './phone.web'
import type * as Phone from './systemBars'

function insetsOfModel() {
  if (phone.os === 'android') return { top: 24, bottom: 0 }
  const hasHomeButton = /^iPhone (SE|[5-8])/.test(phone.model)
  if (hasHomeButton) return { top: 20, bottom: 0 }
  if (/^iPhone (X|11)/.test(phone.model)) return { top: 44, bottom: 34 }
  // "iPhone 14 Plus" matches here and gets 47; the lookahead lets "iPhone 14 Pro" fall through to
  // 59.
  if (/^iPhone (12|13|14(?! Pro))/.test(phone.model)) return { top: 47, bottom: 34 }
  return { top: 59, bottom: 34 }
}

export const safeAreaInsets: typeof Phone.safeAreaInsets = insetsOfModel()

export const hasDisplayCutout: typeof Phone.hasDisplayCutout = () => askPhone('Device.hasNotch')

export const appHeight: typeof Phone.appHeight = Dimensions.get('window').height
