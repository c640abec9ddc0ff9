/** Tells the app of a tap on a picture, by its number, or on a link. */
export const tapScript = pageScript(() => {
  document.addEventListener('click', (event) => {
    const { target } = event
    const index = Array.from(document.images).findIndex((image) => image === target)
    const link = target instanceof Element && target.closest<HTMLAnchorElement>('a[href]')
    // A link that the page followed itself would take the article's place, in a frame without a way back.
    if (link) event.preventDefault()
    const tap = index >= 0 ? { clickImgIndex: index } : link && { link: link.href }
    if (tap) window.ReactNativeWebView?.postMessage(JSON.stringify(tap))
  })
})
