import type * as Phone from './AppleSignIn'
import { askPhone } from './phone.web'

export const AppleSignIn: typeof Phone.AppleSignIn = {
  request: () => askPhone('AppleSignIn.request'),
  getCredentialState: (user) => askPhone('AppleSignIn.getCredentialState', user),
}
