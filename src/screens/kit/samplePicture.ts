import { preview } from '@/platform/preview'

/** A picture that the stand-in back end draws. */
export const samplePicture = (shape: 'avatar' | 'banner' | 'cover' | 'portrait', seed: number, title = '') =>
  `${preview?.origin}/pictures/${shape}/${seed}${title && `/${encodeURIComponent(title)}`}.svg`
