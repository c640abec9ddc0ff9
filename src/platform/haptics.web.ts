/*
 * Passes pulses and vibrations on to the phone, with lengths in milliseconds.
 */
import type * as Phone from './haptics'
import { tellPhone } from './phone.web'

export const impactHeavy: typeof Phone.impactHeavy = () => tellPhone('Haptics.trigger', 'impactHeavy')

export const vibrate: typeof Phone.vibrate = (ms) => tellPhone('Haptics.vibrate', ms)
