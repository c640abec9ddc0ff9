import type { Store } from 'redux'
import type { RootState } from '@/slices'

let current: Store<RootState> | null = null

export function setStore(store: Store<RootState>) {
  current = store
}

/** For code outside components. Null until the root component has made the store. */
export const getStore = () => current
