// The app's half of the page bridge; the page's half is in `pageScripts.ts`. Each calls named handlers of the other.
// A call is {handlerName, data, callbackId}, with the id only if it wants an answer: {responseId, responseData}.
import { quietly } from '@/platform/quietly'
import { parseMessage, type WebFrameHandle } from '@/platform/webPage'
import { isRecord } from '@/store/merge'
import { callbackError, callbackOk, type BridgeHandler, type CallData } from './BridgeHandler'
import { bridgeScript } from './pageScripts'

type Frame = Pick<WebFrameHandle, 'postMessage' | 'injectJavaScript'>
type AnswerCallback = (responseData: unknown) => void

const noHandler: BridgeHandler = () => callbackError('无对应的handler处理方法')

export class BridgeClient {
  private frame?: Frame
  private defaultHandler?: BridgeHandler
  private lastId = 0
  private readonly callbacks = new Map<unknown, AnswerCallback>()
  private readonly handlers = new Map<unknown, BridgeHandler>()
  private readonly startUpQueue: [message: object, origin?: string][] = []

  /** Attaches the client for good, and posts what has waited for that. */
  init(frame: Frame, defaultHandler?: BridgeHandler) {
    if (this.frame) return
    this.frame = frame
    this.defaultHandler = defaultHandler
    for (const waiting of this.startUpQueue.splice(0)) this.dispatchMessage(...waiting)
  }

  registerHandler(name: string, handler: BridgeHandler) {
    if (name) this.handlers.set(name, handler)
  }

  callHandler(name: string, data?: unknown, onAnswer?: AnswerCallback) {
    this.sendData(data, onAnswer, name)
  }

  sendData(data: unknown, onAnswer?: AnswerCallback, name?: string) {
    if (!data && !name) return
    const callbackId = onAnswer && `cb_${++this.lastId}`
    if (onAnswer) this.callbacks.set(callbackId, onAnswer)
    this.queueMessage({ data: data || undefined, callbackId, handlerName: name || undefined })
  }

  /** Handles a text from a page of that origin. Whatever goes wrong ends only this message. */
  processMessage(text: string, origin: string) {
    const message = parseMessage(text)
    if (message) quietly(() => (message.responseId ? this.handleResponse(message) : this.serveCall(message, origin)))
  }

  onPageFinished() {
    this.frame?.injectJavaScript(bridgeScript)
  }

  private handleResponse({ responseId, responseData }: CallData) {
    const onAnswer = this.callbacks.get(responseId)
    this.callbacks.delete(responseId)
    onAnswer?.(responseData)
  }

  private async serveCall({ handlerName, data, callbackId }: CallData, origin: string) {
    const handler = (handlerName ? this.handlers.get(handlerName) : this.defaultHandler) ?? noHandler
    const answer = handler(isRecord(data) ? data : {}, origin) ?? callbackOk()
    // A synchronous answer is sent before the next message is handled.
    const responseData = answer instanceof Promise ? await answer : answer
    // By now a page of another origin may have replaced the caller.
    if (callbackId) this.queueMessage({ responseId: callbackId, responseData }, origin)
  }

  private queueMessage(message: object, origin?: string) {
    if (this.frame) this.dispatchMessage(message, origin)
    else this.startUpQueue.push([message, origin])
  }

  private dispatchMessage(message: object, origin?: string) {
    this.frame?.postMessage(JSON.stringify(message), origin)
  }
}
