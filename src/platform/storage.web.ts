/*
 * Backs both stores with the browser's own: localStorage, which outlives the tab, and
 * sessionStorage, which ends with it.
 */
import { launchQuery } from './phone.web'
import { signInSamplePerson } from './samplePeople.web'
import type * as Phone from './storage'

/**
 * The async wrappers turn an exception, such as one for a full quota, into a rejected promise.
 */
const promised = (area: Storage) => ({
  getItem: async (key: string) => area.getItem(key),
  setItem: async (key: string, value: string) => area.setItem(key, value),
  removeItem: async (key: string) => area.removeItem(key),
  clear: async () => area.clear(),
})

signInSamplePerson(launchQuery.get('as'))

export const storage: typeof Phone.storage = promised(localStorage)

export const secureStorage: typeof Phone.secureStorage = promised(sessionStorage)
