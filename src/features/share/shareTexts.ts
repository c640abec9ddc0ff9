import type { ShareContent } from './ShareItem'

/** Tells the shared page whether to hide the sharer. A link without a query is none of our pages, and stays as it is. */
export const withHideHeader = (link: string, isHidden: boolean) =>
  link.replace(/\?[^#]*/, (query) => `${query}&hideHeader=${Number(isHidden)}`)

function cutAt(link: string | undefined, text: string | undefined) {
  if (!link || !text?.includes(link)) return text ?? ''
  const before = text.slice(0, text.indexOf(link)).trimEnd()
  return before && `${before} `
}

/** Ends in a blank, by which the app knows its own copies. `quotedLink` is the link as the texts may hold it. */
export function copyTextOf({ title, description, webpageUrl }: ShareContent, quotedLink = webpageUrl) {
  const text = cutAt(quotedLink, description) || cutAt(quotedLink, title)
  return webpageUrl ? `${text}${webpageUrl} ` : text
}
