// The server has ended the session. Normally the user's data goes at once, and with it what the open screens show. But
// nobody should lose what they are writing:
// - Whoever has just pressed a button, such as "save", is asked to sign in again, and their data stays until the
//   sign-in has closed.
// - Whoever is sent back to the tabs, as after a sign-in on another phone, is first asked by the open forms.
import { addFormClosed, hasUnsavedWork } from '@/navigation/leaveGuard'
import { isPressPending } from '@/overlays/pendingPress'
import { removeAll } from '@/platform/listeners'
import { Actions } from '@/store/actions'
import { addLoginOutSuccess, addLoginSuccess, addSignInClosed, getUid } from '@/store/session'
import { getStore } from '@/store/store'

/** Whose texts the open forms may still hold, although the session has ended. */
let lastUid = ''
addLoginSuccess(() => (lastUid = ''))
addLoginOutSuccess(() => (lastUid = hasUnsavedWork() ? getUid() : ''))

/** Set while the user's data outlives the session. */
let stopWaiting: (() => void) | undefined

export const getLastUid = () => lastUid

/** Whether a refused request should open the sign-in although it did not ask for that. */
export const needsNewSignIn = () => lastUid !== '' && isPressPending()

export const hasDeadSession = () => stopWaiting !== undefined

function finish() {
  stopWaiting?.()
  stopWaiting = undefined
}

function clearUser() {
  finish()
  getStore()?.dispatch(Actions.user.clear())
}

/** `canSignInAgain` is false when the server sends the user back to the tabs. */
export function endSession({ canSignInAgain }: { canSignInAgain: boolean }) {
  lastUid = getUid() || lastUid
  const isDataNeeded = canSignInAgain ? hasDeadSession() || isPressPending() : hasUnsavedWork()
  if (!isDataNeeded) return clearUser()

  stopWaiting ??= removeAll(
    addLoginSuccess(finish),
    addSignInClosed(clearUser),
    addFormClosed(() => !hasUnsavedWork() && clearUser()),
  )
}
