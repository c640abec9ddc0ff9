import { phone } from './phone.web'
import type * as Phone from './preview'

export const preview: typeof Phone.preview = {
  origin: window.location?.origin,
  get settings() {
    return phone.settings
  },
}
