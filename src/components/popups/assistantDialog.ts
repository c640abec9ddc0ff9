import { copyText } from '@/components/copyText'
import { confirm } from '@/overlays/confirm'
import { settings } from '@/settings'

/** Tells how to reach the personal assistant in WeChat. */
export async function showAssistantDialog() {
  const wantsCopy = await confirm({
    title: '私人助理',
    message: `请在微信内搜索添加私人助理微信，客服微信号“${settings.serviceWeChatId}”`,
    cancelText: '知道了',
    confirmText: '复制微信号',
  })
  if (!wantsCopy) return
  copyText(settings.serviceWeChatId)
}
