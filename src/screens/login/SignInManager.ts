/*
 * Creates one shared manager on first use; toSignIn opens SmsSignIn and resolves without waiting
 * for the user to sign in.
 */
import { NavigationService } from '@/app/NavigationService'

/** The one way into the sign-in. */
export class SignInManager {
  private static instance?: SignInManager

  static getInstance = () => (SignInManager.instance ??= new SignInManager())

  async toSignIn(_request: { params?: object; showDialog?: boolean } = {}) {
    NavigationService.navigate('SmsSignIn')
  }
}
