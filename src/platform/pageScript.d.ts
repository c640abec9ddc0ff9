/**
 * The function as a script for a page, in a file `*.page.ts` (see `scripts/pageScripts.js`). It runs in that page:
 * of what stands outside it, it can use only types.
 */
declare function pageScript(main: () => void): string

interface Window {
  /** The web view's own way to the app, which is there even before the channel stands. */
  ReactNativeWebView?: { postMessage(text: string): void }
  /** On iOS, what `ReactNativeWebView` posts to. */
  webkit?: { messageHandlers?: Pick<Window, 'ReactNativeWebView'> }
}
