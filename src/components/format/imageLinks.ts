// The image host scales a picture down when its link asks for a width.

/** Local files and data URIs have no host that could resize them. */
const isLocal = (link: string) => /^(data|blob|file):/i.test(link)

export function resizeImgUrl(link: string | null | undefined, width = 1125) {
  // One broken record must not take its whole screen down.
  if (typeof link !== 'string') return ''
  if (!link || isLocal(link) || link.indexOf('?x-oss-process') > 0) return link
  return `${link}?x-oss-process=image/resize,w_${width}`
}

/** The HTML with the link of every picture resized: its `src`, not the `data-src` that WeChat puts beside it. */
export const processImgUrls = (html = '', resize: (link: string) => string = resizeImgUrl) =>
  html.replace(
    /(<img\b[^>\n]*?[ \t]src=)(["'])(.*?)\2(?=.*?>)/gi,
    (_, start: string, quote: string, link: string) => start + quote + resize(link) + quote,
  )
