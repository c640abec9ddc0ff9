import type { Id } from '@/api/answers/common'
import type { MiniProgramCode } from '@/api/answers/weChat'
import { Actions } from '@/store/actions'
import { deepMerge } from '@/store/merge'
import { slice, type ById } from '@/store/slice'

export interface CodeRequest {
  /** The page of the mini program that the code opens, and the query that it gets. */
  page: string
  scene: string
  width?: number
  /** The activity that the code is for. */
  id: Id
  showLoading?: boolean
  /** Called with nothing after a failure. */
  callback?: (code?: MiniProgramCode) => void
}

export interface WeChatState {
  /** The mini-program code of each activity. */
  readonly aCode?: ById<string>
}

const initial: WeChatState = {}

export const weChat = slice(initial, (on) => [
  on(Actions.weChat.setWxACode, deepMerge),
  // A code links the clients who scan it to the adviser who fetched it, so it must not outlive the session.
  on(Actions.user.clear, () => initial),
])
