import { os } from './device'

/**
 * The address at which the phone can load a picture. iOS refuses `http://` outside the local network, and old records
 * still name pictures so. `expo-image` does the same by itself, in a patch.
 */
export const pictureLink = (link: string) =>
  os === 'ios' ? link.replace(/^http:(?=\/\/[^/]*\.[a-z])/i, 'https:') : link
