import AsyncStorage from '@react-native-async-storage/async-storage'
import { deleteItemAsync, getItemAsync, setItemAsync, AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY } from 'expo-secure-store'

export interface Storage {
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  removeItem(key: string): Promise<void>
}

export const storage: Storage & { clear(): Promise<void> } = AsyncStorage

/** The keychain, or Android's keystore: for secrets. On an iPhone it outlives the app. */
export const secureStorage: Storage = {
  getItem: getItemAsync,
  // No backup carries an entry to another phone. It stays readable while a lesson plays behind the lock screen.
  setItem: (key, value) => setItemAsync(key, value, { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }),
  removeItem: deleteItemAsync,
}
