import type * as Phone from './imagePicker'
import { askPhone } from './phone.web'

export const openPicker: typeof Phone.openPicker = async (source, options) =>
  (await askPhone<Phone.PickedPicture[] | null>('Photos.pick', source, options)) ?? []
