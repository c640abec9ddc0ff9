/*
 * Holds strings in maps behind promise-returning methods, for plain and secure storage alike.
 */
import { memory } from '../../preview/backend/memory'

function inMemory() {
  const items = memory(() => new Map<string, string>())
  return {
    // An absent key gives null, while a stored empty string comes back unchanged.
    getItem: async (key: string) => items().get(key) ?? null,
    setItem: async (key: string, value: string) => void items().set(key, value),
    removeItem: async (key: string) => void items().delete(key),
    clear: async () => items().clear(),
  }
}

export const storage = inMemory()
export const secureStorage = inMemory()
