import type { Store } from 'redux'
import type { Persistor } from 'redux-persist'
import type { RootState } from '@/slices'

interface AppStore {
  store: Store<RootState>
  persistor: Persistor
}

let current: AppStore | null = null

/** The store with what writes it to the phone. */
export const getAppStore = () => current

export function setAppStore(appStore: AppStore | null) {
  current = appStore
}

/** For code outside components. Null until the root component has made the store. */
export const getStore = () => current?.store ?? null
