// What a response means for the session. The server may renew its key, or end it.
//
// When it ends, the user's data normally goes at once, and with it what the open screens show. But nobody should lose
// what they are writing:
// - Whoever waits for the refused request, such as a save, is asked to sign in again. Their data stays until the sign-in
//   has closed.
// - Whoever is sent back to the tabs, as after a sign-in on another phone, is first asked by the open forms.
// - Whatever has ended the session, the data stays for as long as a form with unsaved changes is open.
import { addFormClosed, hasUnsavedWork } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { Actions } from '@/store/actions'
import { addLoginSuccess, addSignInClosed, emitSessionEnded, getSkey, isLogin } from '@/store/session'
import { getStore } from '@/store/store'
import { alertSessionEnded, askToSignIn } from './feedback'
import type { HttpResult } from './http'
import { isKickedOut, SIGN_IN_NEEDED } from './refusal'

/** Each sign-in begins one, and so does the visitor who comes when that user's data has gone. */
class Session {
  /** The key that the server has refused, while the user's data outlives it. */
  deadKey?: string
  /** The user knows that they have been signed out, as after a sign-in on another phone. */
  isEndTold = false
  /** The sign-in is open because the server has refused a request. */
  isAskedToSignIn = false
  /** The last request that failed was refused for want of a session. */
  wasRefused = false
  /** How many requests are under way that the user waits for. */
  awaitedRequests = 0
}

/** What a request was sent with. */
export interface Sender {
  readonly session: Session
  readonly skey: string
  /** The request is a step of the sign-in. */
  readonly isSignIn?: boolean
}

interface Reply {
  readonly code?: number
  readonly message?: unknown
  /** The user has sent the request, and waits for its response. */
  readonly isAwaited?: boolean
}

let session = new Session()

/** The key of whoever is signing in, also of a WeChat or Apple account that still needs a phone. */
let signInKey: string | undefined

/** For the user's flow. The responses to earlier requests change nothing in the new session. */
export function startSession() {
  session = new Session()
}

addLoginSuccess(() => (signInKey = undefined))
addSignInClosed(() => {
  signInKey = undefined
  session.isAskedToSignIn = false
  clearEndedUser()
})
addFormClosed(clearEndedUser)

function clearEndedUser() {
  if (!mustSignInAgain() || session.isAskedToSignIn || hasUnsavedWork()) return
  // A guest has a key too.
  if (isLogin()) emitSessionEnded()
  getStore()?.dispatch(Actions.user.clear())
}

/** A dead key would have the server refuse even the sign-in. */
function getLiveKey() {
  const skey = getSkey()
  return skey === session.deadKey ? '' : skey
}

export const currentSender = (isSignIn = false): Sender => ({
  session,
  skey: (isSignIn && signInKey) || getLiveKey(),
  isSignIn,
})

export const getSignInKey = () => signInKey

/** The session has ended, and the user has yet to sign in again. */
export const mustSignInAgain = () => session.deadKey !== undefined

/** Whether that is why content is missing, and not the network. */
export const isSignInMissing = () => mustSignInAgain() && session.wasRefused

/** Tells the user what has failed, unless the sign-in has opened instead. */
export function explainFailure(message: string) {
  if (!session.isAskedToSignIn) Toast.show({ message })
}

/** Counts a request that the user waits for, until its response is there. */
export function countAwaited(request: Promise<unknown>) {
  const counted = session
  counted.awaitedRequests++
  request.finally(() => counted.awaitedRequests--)
}

/**
 * Stores a renewed session key, and deals with the end of the session. Returns whether the user needs no toast about
 * the response.
 */
export function updateSession(result: HttpResult<unknown>, { code, message, isAwaited = false }: Reply) {
  if (code !== 0) session.wasRefused = isKickedOut(code)
  if (!result.ok) return false
  const { sender, skey } = result
  if (sender.isSignIn) {
    // A refused key would be refused again. If it is a guest's, it ends below.
    signInKey = isKickedOut(code) ? undefined : skey || sender.skey
    if (!isKickedOut(code)) return false
  }
  if (sender.session !== session) return true

  if (!isKickedOut(code)) {
    // The server may only repeat a key that it has renewed since.
    if (skey && skey !== sender.skey) getStore()?.dispatch(Actions.app.skey(skey))
    return false
  }
  const hasLiveKey = sender.skey === getLiveKey()
  // The key has been renewed since.
  if (!hasLiveKey && isLogin() && !mustSignInAgain()) return true
  // The request that the user waits for will be refused too, and then asks them to sign in.
  if (code === SIGN_IN_NEEDED && !isAwaited && session.awaitedRequests > 0) return false

  // Without a key there is no session to end. Clearing would cancel the worker before it marks its list as failed.
  if (hasLiveKey && (getSkey() !== '' || isLogin())) session.deadKey = getSkey()
  if (code === SIGN_IN_NEEDED) {
    session.isAskedToSignIn ||= isAwaited
    clearEndedUser()
    if (isAwaited) askToSignIn()
    return isAwaited
  }

  // Every request that was under way gets this response, also those that are answered after a new sign-in has begun.
  const isTold = session.isEndTold || session.isAskedToSignIn || NavigationService.isOpen('SmsSignInStack')
  session.isEndTold = true
  clearEndedUser()
  if (!isTold) alertSessionEnded(message)
  return true
}
