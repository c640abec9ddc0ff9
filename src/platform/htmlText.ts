// HTML texts come from authors and from other sites. Both web frames use this to keep a text in its frame, and to
// tell a tap on a link from what the text's scripts do.
import { useState } from 'react'
import { guardScript } from './htmlText.page'
import { isWebAddress, type WebFrameProps } from './webPage'

// Android sends a posted form without asking the app.
const POLICY = "form-action 'none'"
// The scripts in front of the policy still run, and so do those that the app injects.
const POLICY_WITHOUT_SCRIPTS = `${POLICY}; script-src 'unsafe-eval'`

/** Inserts at the very start, where nothing that the text leaves open can swallow it. A doctype must stay first. */
export const prepend = (start: string, html: string) =>
  html.replace(/^(\s*<!doctype[^>]*>)?/i, (doctype) => doctype + start)

/** The entity spoils the name of an attribute, but reads the same in running text. */
const disableRefresh = (html: string) => html.replace(/(http)-(equiv)(?!="Content-Security-Policy")/gi, '$1&#45;$2')

export function useHtmlText({ source, onLinkPress }: Pick<WebFrameProps, 'source' | 'onLinkPress'>) {
  const text = source && 'html' in source ? source.html : undefined
  const [token] = useState(() => `${Math.random()}${Math.random()}:`)
  const [restored, setRestored] = useState<{ text?: string; count: number }>({ count: 0 })

  const policy = restored.text === text ? POLICY_WITHOUT_SCRIPTS : POLICY
  const guard =
    `<script data-token="${token}">${guardScript}</script>` +
    `<meta http-equiv="Content-Security-Policy" content="${policy}">`

  const restore = () => setRestored(({ count }) => ({ text, count: count + 1 }))

  return {
    /** What the frame loads; undefined when the source is no HTML text. */
    html: text === undefined ? undefined : prepend(guard, disableRefresh(text)),
    /** The frame's `key`: a frame loads one text, once. */
    key: `${restored.count}:${text}`,
    /** For a text that got its frame to navigate: shows it again in a new frame, with its own scripts turned off. */
    restore,
    /** Whether the message came from the guard. Then it has been handled. */
    handleMessage(data: string) {
      if (!data.startsWith(token)) return false
      const message = data.slice(token.length)
      if (message === 'leaving') restore()
      else if (isWebAddress(message)) onLinkPress?.(message)
      return true
    },
  }
}
