/*
 * Gives fixed answers to the app's start-up, push and banner requests, and keeps uploaded files.
 */
import type { Endpoints } from '../endpoint'
import { keepUpload } from '../uploads'

export const app: Endpoints = {
  'push/start_up': () => ({
    happyLevel: 0,
    isSelectTap: false,
    isNeed1KeyLogin: false,
    appUpdateState: 0,
    source: null,
  }),
  'push/push_report': () => ({}),
  'device/bind_device': () => ({}),
  'recommend/home_banner_show': () => ({ bannerShow: [] }),

  'cloud/upload': ({ type, file }: { type: string; file: File[] }) => {
    const links = file.map(keepUpload)
    // A video is known by the last folder of its link: ".../17/clip.mp4" becomes "upload-17".
    return type === 'video' ? { videoIds: links.map((link) => `upload-${link.split('/').at(-2)}`) } : { links }
  },
}
