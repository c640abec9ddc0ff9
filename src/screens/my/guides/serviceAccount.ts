import { askToSignIn } from '@/api/feedback'
import { CopyGoWx } from '@/api/weChatJump'
import { WeChatBindPopup } from '@/features/signIn/WeChatBindPopup'
import { settings } from '@/settings'
import { isLogin } from '@/store/session'

export function copyAccountId() {
  const id = settings.officialAccountId
  return CopyGoWx('关注公众号说明', `复制公众号“${id}”，前往“微信 - 添加朋友 - 公众号”页面粘贴搜索`, id)
}

export function bindWeChat() {
  if (isLogin()) WeChatBindPopup.show()
  else askToSignIn()
}
