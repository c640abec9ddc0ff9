// The pictures of an article that is being written. Its HTML holds them as `data:` URLs until it is posted.
import { scaleImage, type ImageFormat } from '@/platform/images'
import type { ArticleCategory } from './answers/article'
import { explainFailure } from './endedSession'
import { EResourceType, saveImageToOss, upload } from './upload'

export const IMGTYPECOVER = 'img_cover'
export const IMGTYPERICH = 'img_rich'
export const IMGTYPAVATAR = 'img_avatar'

export interface Picture {
  readonly fileName: string
  readonly uri: string
}

export interface EditorPicture extends Picture {
  /** The `id` of its tag in the HTML: "img_" and digits. */
  readonly fileId: string
}

/** A picture on the phone, or the link of the cover that an article already has. */
export type Cover = Picture | { readonly uri: string; readonly fileName?: undefined }

const BATCH_SIZE = 5
const MAX_WIDTH = 750

let lastNameTime = 0

/** The prefix, the time and the extension. Pictures chosen together get different times. */
export function generateImgFileName(prefix: string, extension: string) {
  lastNameTime = Math.max(lastNameTime + 1, Date.now())
  return `${prefix}_${lastNameTime}${extension}`
}

/** The file extension of the URL, including the dot; empty when it has none. */
export const getImgFileType = (uri?: string | null) => (uri ? (/\.\w+(?=\?|$)/.exec(uri)?.[0] ?? '') : null)

export const getImgTagCount = (html: string) => html.match(/<img\s/gi)?.length ?? 0

export const getTxtFromHtml = (html: string) => html.replace(/<[^>]*>/g, '').replace(/&nbsp;/gi, '')

/** The pictures that the writer has not deleted from the text again. */
export function getValidImgUriListFromHtml<P extends Pick<EditorPicture, 'fileId'>>(
  html: string,
  pictures: readonly P[],
) {
  const ids = [...html.matchAll(/\bid=(["'])(img_\d+)\1/gi)].map((match) => match[2])
  return pictures.filter(({ fileId }) => ids.includes(fileId))
}

export function replaceHtmlImgWithOssImgUrl(html: string, links: readonly { fileId: string; uri: string }[]) {
  if (links.length === 0) return html
  const linkById = new Map(links.map(({ fileId, uri }) => [fileId, uri]))

  return html.replace(/(<img\s(?:[^>]*?\s)?)(src=)(["'])(data[^"']*)\3/gi, (_, start: string, src, quote, inline) => {
    const [, , id = ''] = /\sid=(["'])(img_\d+)\1/i.exec(start) ?? []
    // `imgOnError` belongs to the pages that show posted articles.
    return `${start}onerror="imgOnError()" ${src}${quote}${linkById.get(id) ?? inline}${quote}`
  })
}

/** Scales a picture down to the design's screen width, if it is wider. */
export async function resizeImg(
  uri: string,
  { width, height, size }: { width: number; height: number; size?: number },
  format: ImageFormat,
) {
  if (width <= MAX_WIDTH) return { uri, size }
  const to = { width: MAX_WIDTH, height: Math.round((MAX_WIDTH / width) * height) }
  return scaleImage(uri, to, format).catch(() => ({ uri, size }))
}

async function uploadPictures(pictures: readonly EditorPicture[]) {
  const uploaded: { fileId: string; uri: string }[] = []
  for (let start = 0; start < pictures.length; start += BATCH_SIZE) {
    const batch = pictures.slice(start, start + BATCH_SIZE)
    const files = batch.map(({ fileName, uri }) => ({ name: fileName, uri }))
    const links = await upload(EResourceType.userImage, files)
    if (!links || links.length < batch.length) {
      explainFailure('富文本图片上传失败, 请稍后再试')
      return null
    }
    uploaded.push(...batch.map(({ fileId }, index) => ({ fileId, uri: links[index] ?? '' })))
  }
  return uploaded
}

/** Uploads an article's pictures and cover, and returns what is to be posted; null when an upload fails. */
export async function processMasterAddApiParams(
  html: string,
  pictures: readonly EditorPicture[],
  cover?: Cover | null,
) {
  const links = await uploadPictures(pictures)
  if (!links) return null
  const content = replaceHtmlImgWithOssImgUrl(html, links)
  if (!cover?.uri) return { content, cover: null }

  // A browser's local address begins "blob:http://", so the scheme counts only at the start.
  const coverLink =
    !cover.fileName || /^https?:\/\//.test(cover.uri) ? cover.uri : await saveImageToOss(cover.fileName, cover.uri)
  return coverLink ? { content, cover: coverLink } : null
}

/** What the posting screen remembers while the writer goes back to the editor. */
export interface PostingParams {
  readonly cover: Cover | null
  readonly useCover: boolean
  readonly category: readonly ArticleCategory[]
}

const noPostingParams: PostingParams = { cover: null, useCover: true, category: [] }
let postingParams = noPostingParams

export const getParamCatagoryListAndCover = () => postingParams
export const setParamCatagoryListAndCover = (params: PostingParams) => void (postingParams = params)
export const clearParamCatagoryListAndCover = () => setParamCatagoryListAndCover(noPostingParams)
