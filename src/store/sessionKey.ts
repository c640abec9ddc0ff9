// The session key is the one secret of the stored state: it lives in the phone's secure storage, never in the plain one.
import type { Store } from 'redux'
import { quietly } from '@/platform/quietly'
import { secureStorage } from '@/platform/storage'
import type { AppState } from './app'

const NAME = 'skey'

/** Writes wait for each other, so that the last key is the one that stays. */
let writing = Promise.resolve()

const write = (skey: string) =>
  (writing = writing.then(() =>
    quietly(() => (skey ? secureStorage.setItem(NAME, skey) : secureStorage.removeItem(NAME))),
  ))

export const forgetSessionKey = () => write('')

/** The key that belongs with a stored `app` slice. */
export async function restoreSessionKey({ launched, skey }: Partial<AppState> = {}) {
  // An iPhone keeps its keychain when an app is deleted: a new installation must not inherit that session.
  if (!launched) return forgetSessionKey().then(() => '')
  // Older versions kept the key in the slice.
  if (skey) return write(skey).then(() => skey)
  return (await secureStorage.getItem(NAME).catch(() => null)) ?? ''
}

export function keepSessionKeyStored(store: Store<{ app: AppState }>) {
  let stored = store.getState().app.skey
  store.subscribe(() => {
    const { skey } = store.getState().app
    if (skey !== stored) write((stored = skey))
  })
}
