import type { SignInData } from '@/api/answers/user'
import { createListeners, type Subscription } from '@/platform/listeners'
import { getStore } from './store'

export const EClientMode = { cMode: 'cMode', aMode: 'aMode' } as const
export type ClientMode = keyof typeof EClientMode

const state = () => getStore()?.getState()

/** Empty when nobody is signed in. */
export const getUid = () => state()?.user.uid ?? ''
export const isLogin = () => getUid() !== ''
export const getSkey = () => state()?.app.skey ?? ''
export const getUserHasDeleteComment = () => Boolean(state()?.user.deleteComment)
export const getClientMode = () => state()?.app.clientMode || EClientMode.cMode

const signIns = createListeners<[data: SignInData]>()
/** The listener runs before the store holds the new user: take them from its argument. */
export const addLoginSuccess = signIns.add
export const emitLoginSuccess = (data: SignInData) => signIns.emit({ ...data })

const signOuts = createListeners()
/** The listener runs while the store still holds the user who leaves. */
export const addLoginOutSuccess = signOuts.add
export const emitLoginOutSuccess = () => signOuts.emit()

const sessionEnds = createListeners()
/** The listener runs when the server has ended the session, while the store still holds the user. */
export const addSessionEnded = sessionEnds.add
export const emitSessionEnded = () => sessionEnds.emit()

/** The listener runs when the user is gone, whatever the cause: also after an ended session, or another's sign-in. */
export function addUserLeft(listener: () => void): Subscription {
  let uid = getUid()
  const unsubscribe = getStore()?.subscribe(() => {
    const lastUid = uid
    uid = getUid()
    if (lastUid && lastUid !== uid) listener()
  })
  return { remove: () => unsubscribe?.() }
}

const signInCloses = createListeners()
/** The listener runs when the sign-in has closed, after a success as well as without one. */
export const addSignInClosed = signInCloses.add
export const emitSignInClosed = () => signInCloses.emit()

const consents = createListeners<[payload: object]>()
export const addAgreePolicy = consents.add
export const emitAgreePolicy = (payload?: object) => consents.emit({ ...payload })
