import { Linking } from 'react-native'
import { os } from './device'
import type { Subscription } from './listeners'
import { isWeChatCallback } from './modules/weChatSdk'
import { quietly } from './quietly'
import { WINDOW_OPENING_MS } from './timing'

/**
 * Hands the address to the system if some app takes it. Never fails. `canOpenURL` is not asked: both systems say no
 * for every scheme that the build has not declared.
 */
export const openURL = (url: string) => quietly(() => Linking.openURL(url))

/** Opens the dialler with the number, and returns whether it opened. */
export const dial = (number: string) =>
  Linking.openURL(`tel:${number}`).then(
    () => true,
    () => false,
  )

export const openAppSettings = () => quietly(() => Linking.openSettings())

let hasLaunched = false
let lastLink: { url: string; time: number } | undefined
if (os === 'ios') Linking.addEventListener('url', ({ url }) => (lastLink = { url, time: Date.now() }))

/**
 * When an iPhone opens a new window for scripts that still run, `getInitialURL` goes on giving the link of the first one.
 * The new link has come as an event, before the new window could listen.
 */
const getLaterLink = () => (lastLink && Date.now() - lastLink.time < WINDOW_OPENING_MS ? lastLink.url : null)

/** The link that launched the app or opened its new window, if one did. */
export async function getInitialLink() {
  const isLater = hasLaunched
  hasLaunched = true
  const url = os === 'ios' && isLater ? getLaterLink() : await Linking.getInitialURL()
  return url && !isWeChatCallback(url) ? url : null
}

export const onLink = (listener: (url: string) => void): Subscription =>
  Linking.addEventListener('url', ({ url }) => {
    if (!isWeChatCallback(url)) listener(url)
  })

export interface ScreenEntry {
  name: string
  inner: boolean
}

interface ScreenCatalog {
  list: () => ScreenEntry[]
  open: (request: { name: string; query: string }) => void
}

/** Serves `phone.screens` and `phone.openScreen` in the preview and in tests. A real phone has neither. */
export const exposeScreens = (_catalog: ScreenCatalog): Subscription => ({ remove() {} })
