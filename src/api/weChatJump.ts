import { Dialog } from '@/overlays/Dialog'
import { Toast } from '@/overlays/Toast'
import { writeClipboard } from '@/platform/clipboard'
import { openURL } from '@/platform/linking'
import { isWeChatInstalled, WeChatAPI } from '@/platform/WeChatAPI'
import { settings } from '@/settings'

export const EMiniAccountOriginId = { varno: settings.varnoMiniProgramId, act: settings.actMiniProgramId } as const

export const linkToWx = () => void openURL('weixin://')

export async function jumpToWx() {
  try {
    if (WeChatAPI.jumpToWx) return await WeChatAPI.jumpToWx()
  } catch {
    // Opening WeChat by its link may still work.
  }
  linkToWx()
}

function refuse(message: string) {
  Toast.show({ message })
  return false
}

/** Whether WeChat is installed; where it is not, the user is told. */
export const checkWx = async () => (await isWeChatInstalled()) || refuse('请安装微信App')

/** Returns false when WeChat is not installed. */
export async function checkThenJumpWx() {
  if (!(await checkWx())) return false
  jumpToWx()
}

/** Returns whether the mini program opened. */
export async function openMiniProgram(miniAccountOriginId: string, path: string) {
  if (!Object.values(EMiniAccountOriginId).includes(miniAccountOriginId)) {
    throw new Error('miniAccountOriginId not in EMiniAccountOriginId.values')
  }
  if (!(await checkWx())) return false
  if (!WeChatAPI.openMiniProgram) return refuse('请安装最新App')
  try {
    await WeChatAPI.openMiniProgram({ userName: miniAccountOriginId, path })
    return true
  } catch {
    return refuse('打开小程序报错了，请稍后再试')
  }
}

/** Offers to copy a WeChat id and go to WeChat, where it can be pasted into the search. */
export async function CopyGoWx(
  title = '私人助理说明',
  text = `复制微信号“${settings.serviceWeChatId}”，前往“微信 - 添加朋友”`,
  weChatId = settings.serviceWeChatId,
) {
  const buttons = (await isWeChatInstalled())
    ? [{ text: '稍后再说' }, { text: '复制并前往', onPress: () => writeClipboard(weChatId).then(jumpToWx) }]
    : [{ text: '需要先安装微信' }]
  Dialog.show({ title, subTitle: text, buttons })
}

/** Copies the text, and offers to go to WeChat and paste it there. */
export async function copyForWeChat(text: string, notice: { title: string; subTitle: string }) {
  writeClipboard(text)
  const buttons = (await isWeChatInstalled())
    ? [{ text: '取消' }, { text: '去微信粘贴', onPress: jumpToWx }]
    : [{ text: '需要先安装微信' }]
  Dialog.show({ ...notice, buttons })
}
