import AsyncStorage from '@react-native-async-storage/async-storage'
import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store'

export interface Storage {
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  removeItem(key: string): Promise<void>
}

export const storage: Storage & { clear(): Promise<void> } = AsyncStorage

/** The keychain, or Android's keystore: for secrets. On an iPhone it outlives the app. */
export const secureStorage: Storage = { getItem: getItemAsync, setItem: setItemAsync, removeItem: deleteItemAsync }
