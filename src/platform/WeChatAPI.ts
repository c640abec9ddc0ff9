import { nativeModule } from './native'

export const WeChatAPI = nativeModule<{
  isWXAppInstalled(): Promise<boolean>
  sendAuthRequest(): Promise<{ code?: string; errCode?: number }>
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

const CANCELLED = -2

const isCancel = (outcome: unknown) =>
  typeof outcome === 'object' && outcome !== null && 'errCode' in outcome && outcome.errCode === CANCELLED

/** Sends the user to WeChat for a one-time login code. Null when they cancel there; any other failure is thrown. */
export async function getWeChatCode() {
  try {
    const answer = await WeChatAPI.sendAuthRequest?.()
    if (answer?.code) return answer.code
    throw Object.assign(new Error('WeChat gave no login code'), answer)
  } catch (error) {
    if (isCancel(error)) return null
    throw error
  }
}
