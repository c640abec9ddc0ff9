import { encodeQR } from 'qr'
import type { CodeRequest } from '@/slices/weChat'
import type { Endpoints } from '../endpoint'

export const weChat: Endpoints = {
  // A GIF where the real one is a JPEG: image decoders detect the format from the content.
  'we_chat/get_wx_a_code': ({ page, scene }: CodeRequest) => ({
    aCode: Buffer.from(encodeQR(`${page}?${scene}`, 'gif', { scale: 8 })).toString('base64'),
  }),
}
