import type * as Phone from './keepAwake'
import { tellPhone } from './phone.web'

export const keepAwake: typeof Phone.keepAwake = (on) => tellPhone('KeepAwake.set', on)
