import { useRef, type RefObject } from 'react'
import { whileLoading } from '@/api/feedback'
import {
  generateImgFileName,
  getImgFileType,
  getImgTagCount,
  getValidImgUriListFromHtml,
  resizeImg,
  type EditorPicture,
} from '@/api/richTextImages'
import { usePress } from '@/components/buttons/usePress'
import { isBlankHtml } from '@/components/format/blank'
import { choosePictures } from '@/components/pictures/pickPictures'
import { confirm } from '@/overlays/confirm'
import { Toast } from '@/overlays/Toast'
import type { PickedPicture } from '@/platform/imagePicker'
import { openAppSettings } from '@/platform/linking'
import type { RichTextEditor } from './RichTextEditor'

const MOST_PICTURES = 50
const MOST_BYTES = 5_120_000

interface Options {
  /** The name prefix of the uploaded files. */
  prefix: string
  /** The toast for a text that has no room for another picture. */
  tooMany: string
}

async function explainRefusal() {
  const wantsSettings = await confirm({
    title: '没有权限',
    message: '请在设置中开启存储权限',
    cancelText: '知道了',
    confirmText: '设置',
  })
  if (wantsSettings) openAppSettings()
}

/** The file to upload for a picture; nothing when it is too large. */
async function fileOf({ uri, width, height, fileSize }: PickedPicture, extension: string) {
  if (!['.jpg', '.jpeg', '.png'].includes(extension)) return uri
  const file = await resizeImg(uri, { width, height, size: fileSize }, extension === '.jpg' ? 'JPEG' : 'PNG')
  return (file.size ?? 0) > MOST_BYTES ? undefined : file.uri
}

/** Puts pictures into an editor at once, and keeps their files for the upload. */
export function useEditorPictures(editor: RefObject<RichTextEditor | null>, { prefix, tooMany }: Options) {
  const imgUriList = useRef<EditorPicture[]>([])

  const { press: addPicture } = usePress(async () => {
    const html = (await editor.current?.getContentHtml()) ?? ''
    if (getImgTagCount(html) >= MOST_PICTURES) return Toast.show({ message: tooMany })

    // Otherwise its keyboard would cover the sheet.
    editor.current?.blurContentEditor()
    const [picture] = await choosePictures({ base64: true, onRefused: explainRefusal })
    if (!picture?.base64) return

    const extension = getImgFileType(picture.uri) ?? ''
    const uri = await whileLoading(true, () => fileOf(picture, extension))
    if (!uri) return Toast.show({ message: '图片大于5M，无法上传' })

    const fileId = `img_${Date.now()}`
    imgUriList.current.push({ fileName: generateImgFileName(prefix, extension), uri, fileId })
    editor.current?.insertImage({
      id: fileId,
      src: `data:${picture.mimeType ?? 'image/jpeg'};base64,${picture.base64}`,
    })
  })

  /** The body, with the picked pictures that are still in it. A body of blanks only is empty. */
  async function readBody() {
    const html = (await editor.current?.getContentHtml()) ?? ''
    const contentHtml = isBlankHtml(html) ? '' : html
    return { contentHtml, imgUriList: getValidImgUriListFromHtml(contentHtml, imgUriList.current) }
  }

  return { addPicture, readBody }
}
