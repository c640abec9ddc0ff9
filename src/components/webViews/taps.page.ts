/** Tells the app the number of a tapped picture. */
export const tapScript = pageScript(() => {
  // Assigned, not added: Android may inject a script twice.
  document.onclick = (event) => {
    const clickImgIndex = Array.from(document.images).findIndex((image) => image === event.target)
    if (clickImgIndex < 0 || !event.isTrusted) return
    // A picture inside a link opens the viewer, not the link.
    event.stopPropagation()
    window.postMessage(JSON.stringify({ clickImgIndex }))
  }
})
