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
import {
  addLoginOutSuccess,
  addLoginSuccess,
  addSignInClosed,
  emitSessionEnded,
  getSkey,
  getUid,
} from '@/store/session'
import { getStore } from '@/store/store'
import { alertSessionEnded, askToSignIn } from './feedback'
import type { HttpResult } from './http'
import { isKickedOut, SESSION_ENDED, SIGN_IN_NEEDED } from './refusal'

/** The session in which a request was sent. */
export interface Session {
  readonly skey: string
  readonly uid: string
  /** The request is a step of the sign-in. */
  readonly isSignIn?: boolean
}

interface Reply {
  readonly code?: number
  readonly message?: unknown
  /** The user has sent the request, and waits for its response. */
  readonly isAwaited?: boolean
}

/** The key of a session that has ended, while the user's data outlives it. */
let deadKey: string | undefined

/** The key of the session that was left last, by a sign-out or by signing in again. */
let leftKey: string | undefined

/** The key of whoever is signing in, also of a WeChat or Apple account that still needs a phone. */
let signInKey: string | undefined

/** The key of the session of whose end the user has been told. */
let toldKey: string | undefined

/** The screens that may still hold a user's texts after that user has left. */
let leftScreens: { owner: string; getOpenKeys: () => string[] } | undefined

/** The last request that failed was refused for want of a session. */
let wasRefused = false

let awaitedRequests = 0

/** The sign-in is open because the server has refused a request. */
let isAskedToSignIn = false

addLoginSuccess(() => {
  leftKey = deadKey ?? leftKey
  deadKey = undefined
  toldKey = undefined
  signInKey = undefined
  leftScreens = undefined
})
addLoginOutSuccess(() => {
  deadKey = undefined
  leftKey = getSkey() || undefined
  if (hasUnsavedWork()) rememberScreens()
})
addSignInClosed(() => {
  isAskedToSignIn = false
  signInKey = undefined
  clearUnlessWriting()
})
addFormClosed(() => clearUnlessWriting())

function clearUnlessWriting() {
  if (deadKey !== undefined && !hasUnsavedWork()) clearUser()
}

function rememberScreens() {
  // Nobody may be signed in any more: the session can end while a sign-out waits for the server.
  const uid = getUid()
  if (uid) leftScreens = { owner: uid, getOpenKeys: NavigationService.rememberOpenScreens() }
}

/** The screens that another user than `uid` has left open, although nobody is signed in. */
export const getScreensOfOthers = (uid: string) =>
  leftScreens && leftScreens.owner !== uid ? leftScreens.getOpenKeys() : []

export const currentSession = (isSignIn = false): Session => ({
  skey: (isSignIn && signInKey) || getSkey(),
  uid: getUid(),
  isSignIn,
})

export const getSignInKey = () => signInKey

/** The key to send. A dead one would have the server refuse even the sign-in. */
export const liveKeyOf = ({ skey }: Session) => (skey === deadKey ? '' : skey)

/** The session has ended, and the user has yet to sign in again. */
export const mustSignInAgain = () => deadKey !== undefined

/** Whether that is why content is missing, and not the network. */
export const isSignInMissing = () => mustSignInAgain() && wasRefused

/** Tells the user what has failed, unless the sign-in has opened instead. */
export function explainFailure(message: string) {
  if (!isAskedToSignIn) Toast.show({ message })
}

function clearUser() {
  deadKey = undefined
  rememberScreens()
  // A guest has a key too.
  if (getUid()) emitSessionEnded()
  getStore()?.dispatch(Actions.user.clear())
}

/** Counts a request that the user waits for, until its response is there. */
export function countAwaited(request: Promise<unknown>) {
  awaitedRequests++
  request.finally(() => awaitedRequests--)
}

/**
 * Stores a renewed session key, and deals with the end of the session. Returns whether the user needs no toast about
 * the response.
 */
export function updateSession(result: HttpResult<unknown>, { code, message, isAwaited = false }: Reply) {
  if (code !== 0) wasRefused = isKickedOut(code)
  if (!result.ok) return false
  const { session: sent, skey } = result
  if (sent.isSignIn) {
    // A refused key would be refused again. If it is a guest's, it ends below.
    signInKey = isKickedOut(code) ? undefined : skey || liveKeyOf(sent)
    if (!isKickedOut(code)) return false
  }
  const current = currentSession()
  // The answer may come late, as to a sign-out, and concerns nobody who has signed in since.
  if (sent.skey === leftKey && sent.skey !== current.skey) return true

  if (!isKickedOut(code)) {
    // The server may only repeat a key that a sign-out has ended, or renew it for somebody who has left.
    const isNewKey = skey !== sent.skey && skey !== current.skey
    if (skey && isNewKey && current.uid === sent.uid) getStore()?.dispatch(Actions.app.skey(skey))
    return false
  }

  if (current.skey !== sent.skey) {
    // The request was sent before the current session began, so its code says nothing about this session.
    if (current.skey !== '') return true
    // The user has signed out since, or has been told of the end of their session.
    if (code === SIGN_IN_NEEDED) return true
  }

  // A guest has no session to end. Clearing would cancel the worker before it marks its list as failed.
  const hasSession = current.skey !== '' || current.uid !== ''
  if (code === SESSION_ENDED) {
    if (hasSession) endSession(sent)
    // Every request that was under way gets this response, also those that are answered after a new sign-in has begun.
    const isSigningIn = isAskedToSignIn || NavigationService.isOpen('SmsSignInStack')
    if (toldKey !== sent.skey && !isSigningIn) alertSessionEnded(message)
    toldKey = sent.skey
    return true
  }
  // The request that the user waits for will be refused too, and then asks them to sign in.
  if (!isAwaited && awaitedRequests > 0) return false
  if (hasSession) endSession(sent, isAwaited)
  if (!isAwaited) return false
  isAskedToSignIn = true
  askToSignIn()
  return true
}

function endSession({ skey }: Session, isAwaited = false) {
  if (isAwaited || deadKey !== undefined || hasUnsavedWork()) deadKey ??= skey
  else clearUser()
}
