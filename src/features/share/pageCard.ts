import { isWebAddress, textOf } from '@/platform/webPage'
import type { ShareContent } from './ShareItem'

/** WeChat would also read and send a file of the phone. */
const pictureOf = (link = '') => (isWebAddress(link) || link.startsWith('data:image/') ? link : undefined)

/** The share card that a web page describes in a message. */
export const cardOf = ({ title, desc, link, imgUrl }: Readonly<Record<string, unknown>>): ShareContent => ({
  type: 'news',
  title: textOf(title),
  description: textOf(desc),
  webpageUrl: textOf(link),
  imageUrl: pictureOf(textOf(imgUrl)),
})
