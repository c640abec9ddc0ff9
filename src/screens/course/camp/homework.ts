import { mainApi, submitApi } from '@/api/client'
import { explainFailure } from '@/api/endedSession'
import { generateImgFileName, getImgFileType } from '@/api/richTextImages'
import { EResourceType, upload } from '@/api/upload'
import { choosePictures } from '@/components/pictures/pickPictures'
import { Toast } from '@/overlays/Toast'
import type { LocalFile } from '@/platform/files'
import { dismissKeyboard } from '@/platform/keyboard'
import { ECommentTypeData } from '@/slices/commentKinds'

/** In UTF-16 units. */
export const MAX_HOMEWORK_LENGTH = 1000
export const MAX_PICTURES = 3

const refusedCharacters = [
  // Emoji and pictographs.
  /[\u{1F000}-\u{1FBFF}]/u,
  // Keycaps.
  /[\d*#]\uFE0F\u20E3|[\d#]\u20E3/,
  // Signs in their emoji form.
  /[\u203C-\u3299]\uFE0F/,
  // Symbols, arrows, circled numbers, shapes and dingbats, but not ➋ to ➒: an iPhone's keyboard with nine keys shows them
  // for pinyin.
  /[\u2122-\u278A\u2793-\u2B55\u303D\u3030\u00A9\u00AE]/,
]

export const isAcceptedText = (text: string) => !refusedCharacters.some((pattern) => pattern.test(text))

/** Lets the user choose up to `freePlaces` pictures. */
export async function chooseHomeworkPictures(freePlaces: number): Promise<LocalFile[]> {
  const pictures = await choosePictures({ limit: freePlaces, maxSide: 4000, quality: 0.3 })
  if (pictures.length > freePlaces) Toast.show({ message: `最多只能上传${MAX_PICTURES}张图片` })
  const chosen = pictures.slice(0, freePlaces)
  return chosen.map(({ uri }) => ({ uri, name: generateImgFileName('assignment', getImgFileType(uri) ?? '') }))
}

function refuse(message: string) {
  Toast.show({ message })
  return false
}

/** Posts homework as a comment on its lesson. Resolves to false once the user has been told what is wrong. */
export async function postHomework(lessonId: number, content: string, pictures: readonly LocalFile[]) {
  if (content === '') return refuse('还没有写作业，不能提交')
  if (content.length > MAX_HOMEWORK_LENGTH) return refuse(`最多输入${MAX_HOMEWORK_LENGTH}字`)
  dismissKeyboard()

  const imageList = pictures.length > 0 ? await upload(EResourceType.userImage, pictures, { showToast: false }) : []
  if (pictures.length > 0 && !imageList?.length) {
    explainFailure('图片上传失败请重新尝试')
    return false
  }

  const params = { commentType: ECommentTypeData.lesson, outerId: lessonId, content, imageList }
  return submitApi(mainApi.comment.comment_add, { params, showLoading: false })
}
