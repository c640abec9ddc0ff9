import { Image } from 'expo-image'
import { quietly } from './quietly'

/** Fetches a picture into the cache. Never fails. */
export const preloadImage = (url: string) => quietly(() => Image.prefetch(url))
