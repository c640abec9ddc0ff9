import { checkWx, jumpToWx } from '@/api/weChatJump'
import { Toast } from '@/overlays/Toast'
import { writeClipboard } from '@/platform/clipboard'
import { settings } from '@/settings'

/** Copies the private assistant's WeChat id and opens WeChat, where it can be pasted into the search. */
export async function clickCopyWX() {
  if (!(await checkWx())) return
  await writeClipboard(settings.serviceWeChatId)
  Toast.show({ message: '复制成功' })
  jumpToWx()
}
