/** Runs before anything in an HTML text. What it sends starts with the token, which the text's scripts cannot read. */
export const guardScript = pageScript(() => {
  const script = document.currentScript!
  const { token } = script.dataset
  script.remove()

  // Saved now, because the text's scripts could later replace the channel with their own function.
  const channel = window.webkit?.messageHandlers?.ReactNativeWebView ?? window.ReactNativeWebView
  const post = channel?.postMessage.bind(channel)

  const linkOf = (event: Event) =>
    event
      .composedPath()
      .find((node): node is Element => node instanceof Element && node.matches('a[*|href], area[href]'))

  // The frame follows no link itself. A synthetic click is cancelled too: a label would pass it on as a real one.
  function cancelClick(event: Event) {
    if (!event.isTrusted || linkOf(event)) event.preventDefault()
  }

  function reportLinkTap(event: Event) {
    const link = event.isTrusted && linkOf(event)
    if (link instanceof HTMLAnchorElement || link instanceof HTMLAreaElement) {
      if (!link.getAttribute('href')?.startsWith('#')) post?.(`${token}${link.href}`)
    }
  }

  addEventListener('click', cancelClick, true)
  // In the bubbling phase, so that the app's own page script can intercept a tap with `stopPropagation`.
  addEventListener('click', reportLinkTap)

  // A phone asks the app before the frame navigates. A browser does not: there the frame has to stop itself.
  if (window === parent) return
  const stopLoading = stop.bind(window)
  function reportLeaving() {
    post?.(`${token}leaving`)
    // Stopping has no effect until the navigation has begun.
    queueMicrotask(stopLoading)
  }
  addEventListener('beforeunload', reportLeaving)
  // `document.open()` removes all listeners, and the root element with them.
  const root = document.documentElement
  new MutationObserver(() => root.isConnected || reportLeaving()).observe(document, { childList: true })
})
