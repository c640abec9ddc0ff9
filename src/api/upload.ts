import { appendFile, type LocalFile } from '@/platform/files'
import { execApi, mainApi, type Call } from './client'
import { toastFailure } from './feedback'

export const EResourceType = { privateImage: 'privateImage', userImage: 'userImage', video: 'video' } as const
type ResourceType = keyof typeof EResourceType

/** Uploads local files; returns their links (for `video`, their video ids) in the same order; null when that fails. */
export async function upload(resourceType: ResourceType, files: readonly LocalFile[], call: Call = {}) {
  if (!Object.hasOwn(EResourceType, resourceType)) throw new Error('resourceType not in EResourceType.values')
  if (files.length === 0) throw new Error('uris cannot be empty')

  const form = new FormData()
  form.append('type', resourceType)
  try {
    for (const file of files) await appendFile(form, 'file', file, 'multipart/form-data')
  } catch {
    if (call.showToast ?? true) toastFailure()
    return null
  }

  const options = { ...call.options, timeout: 600_000 }
  const data = await execApi(mainApi.cloud.upload, { showLogin: true, ...call, params: form, options })
  const uploaded = resourceType === EResourceType.video ? data?.videoIds : data?.links
  return Array.isArray(uploaded) ? (uploaded as readonly string[]) : null
}

/** The link of one uploaded picture, or null. */
export const saveImageToOss = async (name: string, uri: string) =>
  (await upload(EResourceType.userImage, [{ name, uri }]))?.[0] ?? null
