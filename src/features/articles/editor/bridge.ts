import { createListeners } from '@/platform/listeners'
import { createSignal, within } from '@/platform/timing'
import { parseMessage } from '@/platform/webPage'
import { actions, messages, type EditorAction, type EditorImage, type EditorReport } from './channel'

/** How long the page gets for an answer. */
const ANSWER_TIMEOUT_MS = 2000

/**
 * The app's half of the channel. It keeps a copy of the content, so that nothing is lost with a page that hangs, or
 * that the system ends while the app is in the background.
 */
export function createBridge(initialHtml: string) {
  const reports = createListeners<[type: unknown, data: unknown]>()
  const imageSources = new Map<string, string>()
  let post: ((text: string) => void) | undefined
  let lastHtml = initialHtml

  const send = (type: EditorAction, data?: unknown) => post?.(JSON.stringify({ type, data }))

  const on = (report: EditorReport, listener: (data: unknown) => void) =>
    reports.add((type, data) => type === report && listener(data))

  async function request(action: EditorAction, report: EditorReport) {
    if (!post) return
    const answer = createSignal<unknown>()
    const listening = on(report, answer.emit)
    send(action)
    return within(ANSWER_TIMEOUT_MS, answer.promise).finally(listening.remove)
  }

  function remember(html: unknown) {
    if (typeof html === 'string') lastHtml = html
  }
  on(messages.CONTENT_CHANGE, remember)
  on(messages.CONTENT_HTML_RESPONSE, remember)

  /** The page reports the pictures that it got from here without their sources. */
  const knownHtml = () =>
    lastHtml.replace(/(<img\b[^>]*?\sid="([^"]*)"[^>]*?\ssrc=")"/g, (_, start: string, id: string) => {
      return `${start}${imageSources.get(id) ?? ''}"`
    })

  return {
    send,
    on,

    handleMessage(text: string) {
      const report = parseMessage(text)
      if (report) reports.emit(report.type, report.data)
    },

    /** Called when a page is ready: sends it the content. */
    connect(postToPage: (text: string) => void) {
      post = postToPage
      send(actions.init)
      send(actions.setContentHtml, knownHtml())
      send(actions.enableOnChange)
      send(actions.setContentFocusHandler)
    },

    insertImage(image: EditorImage) {
      imageSources.set(image.id, image.src)
      send(actions.insertImage, image)
    },

    getContentHtml: () => request(actions.getContentHtml, messages.CONTENT_HTML_RESPONSE).then(knownHtml),

    async getSelectedText() {
      const text = await request(actions.getSelectedText, messages.SELECTED_TEXT_RESPONSE)
      return typeof text === 'string' ? text : ''
    },
  }
}
