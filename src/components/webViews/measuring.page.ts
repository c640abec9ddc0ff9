/** Posts the size of the page's content, and again whenever that changes. */
export const measuringScript = pageScript(() => {
  const root = document.documentElement
  let last = ''

  // The root is as high as its content, unless the page stretches it over the view: then what overflows counts.
  function report() {
    const overflow = root.scrollHeight > root.clientHeight ? root.scrollHeight : 0
    const height = Math.max(Math.ceil(root.getBoundingClientRect().height), overflow)
    const size = JSON.stringify({ height, width: root.clientWidth })
    if (root.clientWidth > 0 && size !== last) window.postMessage((last = size))
  }

  if (window.ResizeObserver) new ResizeObserver(report).observe(root)
  // Poll for what no observer reports: an overflow, and any change in a frame that is scrolled out of sight.
  setInterval(report, 500)
  report()
})
