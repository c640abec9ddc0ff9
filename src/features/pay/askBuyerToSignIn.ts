import { askToSignIn } from '@/api/feedback'
import { withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { removeAll } from '@/platform/listeners'
import { addLoginSuccess, addSignInClosed } from '@/store/session'

/** Opens the sign-in over the result of a payment, which closes when somebody else than the buyer signs in. */
export function askBuyerToSignIn(buyer: string) {
  const stopListening = removeAll(
    addLoginSuccess(({ user }) => {
      if (user.uid !== buyer) withoutAsking(() => NavigationService.reset('Main'))
    }),
    addSignInClosed(() => stopListening()),
  )
  askToSignIn()
}
