import { nativeModule } from './native'

export const WeChatAPI = nativeModule<{
  isWXAppInstalled(): Promise<boolean>
  jumpToWx(): Promise<void>
  openMiniProgram(target: { userName: string; path: string }): Promise<void>
}>('WeChatAPI')

/** A question that fails counts as "not installed". */
export async function isWeChatInstalled() {
  try {
    return Boolean(await WeChatAPI.isWXAppInstalled?.())
  } catch {
    return false
  }
}
