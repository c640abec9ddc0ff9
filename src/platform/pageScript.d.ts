/**
 * The function as a script for a page, in a file `*.page.ts` (see `scripts/pageScripts.js`). It runs in that page:
 * it can use types from outside its body, but no values.
 */
declare function pageScript(main: () => void): string

interface Window {
  /** The web view's built-in bridge to the app, available even before the channel is set up. */
  ReactNativeWebView?: { postMessage(text: string): void }
  /** On iOS, what `ReactNativeWebView` posts to. */
  webkit?: { messageHandlers?: Pick<Window, 'ReactNativeWebView'> }
}
