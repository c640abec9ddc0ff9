import { Toast } from '@/overlays/Toast'
import { writeClipboard } from '@/platform/clipboard'

/** Copies the text and says so in a toast. */
export function copyText(text: string, message = '已复制到剪贴板') {
  writeClipboard(text)
  Toast.show({ message })
}
