// What the native and the browser version of `WebFrame` share.
import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { device } from './device'

/** An http or https address, or an HTML text, which runs without an origin and never leaves its frame. */
export type PageSource =
  { readonly uri: string; readonly headers?: Readonly<Record<string, string>> } | { readonly html: string }

export interface PageMessage {
  readonly data: string
  /** Of the page that sent it; `NO_ORIGIN` for an HTML text. */
  readonly origin: string
}

export interface PageState {
  readonly url: string
  readonly title: string
  readonly canGoBack: boolean
}

export interface WebFrameHandle {
  /** With an origin, the text reaches the page only while the page is still of that origin. */
  postMessage(text: string, origin?: string): void
  /** A browser cannot do this to a page of a foreign origin. */
  injectJavaScript(script: string): void
  goBack(): void
  reload(): void
  stopLoading(): void
}

/**
 * A page reaches the app with `window.postMessage(text)` and receives its replies as "message" events on its document;
 * `window.originalPostMessage` tells it that this channel is ready. A browser can give the channel to a page opened by
 * address only after its load, and to a foreign one never: such a page posts to `parent` and listens on its window.
 */
export interface WebFrameProps {
  ref?: Ref<WebFrameHandle>
  /** Compared by value: an equal source does not load the page again. */
  source?: PageSource
  /** Runs in every page once its document is there. */
  injectedJavaScript?: string
  /** Follows the system's user agent, after a space. */
  userAgentSuffix?: string
  /** Asked before a page opened by address goes to another web address. Other kinds are refused without asking. */
  allowNavigation?: (url: string) => boolean
  /** The user has tapped a web link in an HTML text. The text's own scripts cannot cause this. */
  onLinkPress?: (url: string) => void
  /** Messages of the page itself; those of frames inside it do not count. */
  onMessage?: (message: PageMessage) => void
  onLoadStart?: () => void
  onLoad?: () => void
  /** The page did not load. Without an `onGone`, also: the system has killed it. */
  onError?: () => void
  /** Follows each load, also a failed one. */
  onLoadEnd?: () => void
  /** The system has killed the page to free memory. Only a new frame shows it again. */
  onGone?: () => void
  onNavigationStateChange?: (state: PageState) => void
  scrollEnabled?: boolean
  bounces?: boolean
  hideKeyboardAccessoryView?: boolean
  keyboardDisplayRequiresUserAction?: boolean
  incognito?: boolean
  scalesPageToFit?: boolean
  mixedContentMode?: 'never' | 'always' | 'compatibility'
  accessibilityLabel?: string
  /** Without one, the frame fills its parent. */
  style?: StyleProp<ViewStyle>
}

export const NO_ORIGIN = 'null'

/** The `userAgentSuffix` by which our own pages know the app. */
export const appUserAgent = () => `kezing(${device.appVersion})`

export const uncached = (uri: string): PageSource => ({ uri, headers: { 'Cache-Control': 'no-cache' } })

export const isWebAddress = (url: string) => /^https?:\/\/[^\s/\\?#]/i.test(url)

/** Scheme, host and port, as a browser reads them; `NO_ORIGIN` for anything but a web address. */
export function originOf(url: string) {
  try {
    return isWebAddress(url) ? new URL(url).origin : NO_ORIGIN
  } catch {
    return NO_ORIGIN
  }
}

/** The fields of a message that a page has sent as JSON. */
export type Message = Readonly<Record<string, unknown>>

/** What to do for each `type` of message. */
export type MessageHandlers = Readonly<Record<string, (message: Message) => unknown>>

/** The message's type, if there is a handler for it. A page cannot name an inherited property, such as "constructor". */
export const handledType = (handlers: MessageHandlers, { type }: Message) =>
  typeof type === 'string' && Object.hasOwn(handlers, type) ? type : undefined

/** The fields of a JSON message (none, when it is not an object); null for any other text. */
export function parseMessage(data: string): Message | null {
  try {
    const value: unknown = JSON.parse(data)
    return typeof value === 'object' ? { ...value } : {}
  } catch {
    return null
  }
}

/** Reads a message field as a string. Pages also send numbers for strings. */
export const textOf = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined

/** Escapes a string as a literal that is safe in a script, also inside a script element. */
export const scriptLiteral = (text: string) => JSON.stringify(text).replace(/</g, '\\u003c')

/** The page's half of the channel, on top of `window.ReactNativeWebView`. Running it twice changes nothing. */
export const channelScript = `(function () {
  if (window.originalPostMessage) return;
  window.originalPostMessage = window.postMessage;
  window.postMessage = function (text) { window.ReactNativeWebView.postMessage(String(text)); };
})();`
