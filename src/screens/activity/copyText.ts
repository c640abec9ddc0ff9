import { Toast } from '@/overlays/Toast'
import { writeClipboard } from '@/platform/clipboard'

export function copyText(text: string, message: string) {
  writeClipboard(text)
  Toast.show({ message })
}

export const copyCardSecret = (cardSecret: string) => copyText(cardSecret, '充值卡密已复制到剪贴板')
