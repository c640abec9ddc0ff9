import { Dialog } from '@/overlays/Dialog'
import { Toast } from '@/overlays/Toast'
import { writeClipboard } from '@/platform/clipboard'
import { settings } from '@/settings'

/** Tells how to reach the personal assistant in WeChat. */
export function showAssistantDialog() {
  Dialog.show({
    title: '私人助理',
    subTitle: `请在微信内搜索添加私人助理微信，客服微信号“${settings.serviceWeChatId}”`,
    buttons: [{ text: '知道了' }, { text: '复制微信号', onPress: copyWeChatId }],
  })
}

function copyWeChatId() {
  writeClipboard(settings.serviceWeChatId)
  Toast.show({ message: '已复制到剪贴板' })
}
