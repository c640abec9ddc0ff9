// A daily page drives the app with JSON messages, each named by its `type`.
import { askToSignIn } from '@/api/feedback'
import { copyText } from '@/components/copyText'
import { isH5Origin } from '@/components/format/addresses'
import type { JsonMessage } from '@/components/webViews/FitContentWebView'
import { NavigationService } from '@/navigation/NavigationService'
import { handledType, textOf, type Message, type MessageHandlers } from '@/platform/webPage'
import { isLogin } from '@/store/session'

const signInTypes = ['goPosterShare', 'goEditOpinion', 'goMasterIndex', 'goShare']

/** All that a page may send while another screen covers it. None of these opens anything or writes the clipboard. */
const coveredTypes = ['savePageData', 'saveResponseData', 'saveUserOpinion', 'getPlayStatus']

/** False for a message that is ignored: an unknown type, a page that is not ours, or one that may not act just now. */
export function handleMessage(handlers: MessageHandlers, { json, origin }: JsonMessage, isFocused: boolean) {
  const type = handledType(handlers, json)
  if (!type || !isH5Origin(origin)) return false
  if (!isFocused && !coveredTypes.includes(type)) return false

  if (signInTypes.includes(type) && !isLogin()) askToSignIn()
  else handlers[type]?.(json)
  return true
}

export function copyMessageText({ txt }: Message) {
  copyText(textOf(txt) ?? '')
}

export function goToQaDetail(message: Message) {
  const quotaId = idOf(message.quotaId)
  if (quotaId) NavigationService.navigate('QaDetail', { quotaId })
}

/** An id goes on as it came, as a number or as a text. */
export const idOf = (value: unknown) => (typeof value === 'number' ? value : textOf(value))
