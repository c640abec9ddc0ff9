/*
 * Chains the source question, the picker and the upload, and stops with an empty list as soon as
 * one step yields nothing.
 */
import { generateImgFileName, getImgFileType, IMGTYPECOVER } from '@/api/richTextImages'
import { EResourceType, upload } from '@/api/upload'
import { Toast } from '@/overlays/Toast'
import { askPictureSource, pickPictures } from './pickPictures'

const MAX_MEGABYTES = 5
/**
 * This makes 5,120,000 bytes.
 */
const MAX_BYTES = MAX_MEGABYTES * 1000 * 1024

/** Lets the user pick at most `limit` photos. Resolves to their links: none after a cancel or a failure. */
export async function pickAndUpload(limit: number, sheet?: { tintColor?: string }) {
  const source = await askPictureSource(sheet)
  if (!source) return []
  const picked = await pickPictures(source, { limit, maxSide: 2000, quality: source === 'album' ? 0.85 : 0.75 })
  const pictures = picked.slice(0, limit)
  if (pictures.length === 0) return []

  // One picture that is too large rejects the whole selection. A picture of unknown size counts as
  // 0 and passes.
  if (pictures.some(({ fileSize = 0 }) => fileSize > MAX_BYTES)) {
    Toast.show({ message: `图片尺寸过大，单张图片需小于${MAX_MEGABYTES}MB，建议裁剪后上传` })
    return []
  }
  const files = pictures.map(({ uri }) => ({ uri, name: generateImgFileName(IMGTYPECOVER, getImgFileType(uri) ?? '') }))
  return (await upload(EResourceType.userImage, files)) ?? []
}
