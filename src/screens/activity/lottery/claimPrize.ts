// Where each kind of prize is used.
import type { PrizeType } from '@/api/answers/welfare'
import { CopyGoWx, jumpToWx } from '@/api/weChatJump'
import { NavigationService } from '@/navigation/NavigationService'
import { Dialog } from '@/overlays/Dialog'
import { writeClipboard } from '@/platform/clipboard'
import { isWeChatInstalled } from '@/platform/WeChatAPI'
import { settings } from '@/settings'

export const goCoupon = () => NavigationService.navigate('MyCoupon')

export const goRedBag = () => NavigationService.navigate('RedBag')

/** Copies the WeChat id of the customer service, which hands out the gifts, and opens WeChat. */
export async function copyGo() {
  if (!(await isWeChatInstalled())) {
    return void Dialog.show({ subTitle: '检查到你的手机没有安装微信APP', buttons: [{ text: '确 定' }] })
  }
  await writeClipboard(settings.serviceWeChatId)
  jumpToWx()
}

/** For a prize that was won earlier. */
export function claimPrize(prizeType: PrizeType) {
  switch (prizeType) {
    case 'ASK_COUPON':
    case 'LISTEN_COUPON':
      return goCoupon()
    case 'BONUS':
      return goRedBag()
    case 'GIFT':
      return CopyGoWx(
        '私人助理说明',
        `复制微信号“${settings.serviceWeChatId}”，前往“微信 - 添加朋友”，联系私人助理领取`,
      )
  }
}
