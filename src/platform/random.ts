import { getRandomValues } from 'expo-crypto'

/** Bytes that are fit for cryptography. (The package's `getRandomBytes` may fall back to `Math.random`.) */
export const randomBytes = (count: number) => getRandomValues(new Uint8Array(count))
