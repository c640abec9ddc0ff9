import { memo, useEffect, useRef, useState } from 'react'
import { NavigationService } from '@/navigation/NavigationService'
import { WebFrame } from '@/platform/WebFrame'
import { parseMessage, scriptLiteral, type PageMessage, type WebFrameProps } from '@/platform/webPage'
import { measuringScript } from './measuring.page'
import { wideTablesScript } from './wideTables.page'

export interface ContentSize {
  readonly height: number
  readonly width: number
}

export interface JsonMessage extends PageMessage {
  readonly json: Readonly<Record<string, unknown>>
}

interface LinkedFile {
  readonly href: string
  readonly type: string
  readonly rel: string
}

export interface FitContentWebViewProps extends Omit<WebFrameProps, 'injectedJavaScript' | 'onMessage'> {
  customStyle?: string
  customScript?: string
  /** Linked into an HTML text. */
  files?: readonly LinkedFile[]
  /** The base URL of an HTML text's relative references. The text does not get that origin. */
  baseUrl?: string
  /** Called once a changed size is in effect. */
  onSizeUpdated?: (size: ContentSize) => void
  /** Every message that is JSON, size reports included. */
  onMessage?: (message: JsonMessage) => void
}

const styleScript = (sheet: string) =>
  `document.head.appendChild(document.createElement('style')).textContent = ${scriptLiteral(sheet)};`

const attribute = (value: string) => `"${value.replace(/&/g, '&amp;').replace(/"/g, '&quot;')}"`

/** Puts the sheet and the links into the text itself, so that the page never shows unstyled. */
function withStyles(html: string, { customStyle = '', files = [], baseUrl }: FitContentWebViewProps) {
  const head = [
    baseUrl ? `<base href=${attribute(baseUrl)}>` : '',
    ...files.map(
      ({ href, type, rel }) => `<link href=${attribute(href)} type=${attribute(type)} rel=${attribute(rel)}>`,
    ),
    `<style>body { margin: 0; }${customStyle}</style>`,
  ].join('')
  const insertionPoint = /<\/head>/i.test(html) ? /(?=<\/head>)/i : /^(\s*<!doctype[^>]*>)?/i
  return html.replace(insertionPoint, (before) => before + head)
}

const openLink = (uri: string) => NavigationService.push('WebView', { source: { uri } })

/**
 * A web view that is as high as its page, unless its style gives it a height or lets it flex.
 * In an HTML text, a tapped link opens the web screen, and wide tables scroll sideways.
 */
export const FitContentWebView = memo(function FitContentWebView(props: FitContentWebViewProps) {
  const { source, customStyle, customScript = '', files, baseUrl, onSizeUpdated, onMessage, style, ...frame } = props
  const [size, setSize] = useState<ContentSize>()
  const [lostPages, setLostPages] = useState(0)

  // Not `useEffectEvent`: inside `memo`, React would keep calling the first render's callback.
  const announcedSize = useRef<ContentSize>(undefined)
  useEffect(() => {
    if (!size || size === announcedSize.current) return
    announcedSize.current = size
    onSizeUpdated?.(size)
  }, [onSizeUpdated, size])

  function handleMessage(message: PageMessage) {
    const json = parseMessage(message.data)
    if (!json) return
    const { height, width } = json
    if (typeof height === 'number' && typeof width === 'number' && height > 0) {
      setSize((last) => (last?.height === height && last.width === width ? last : { height, width }))
    }
    onMessage?.({ ...message, json })
  }

  const isText = source !== undefined && 'html' in source
  const setUpScript = isText ? wideTablesScript : customStyle && styleScript(customStyle)
  return (
    <WebFrame
      key={lostPages}
      onLinkPress={openLink}
      // A text needs no network to come back. A page opened by address reports an error.
      onGone={isText ? () => setLostPages(lostPages + 1) : undefined}
      {...frame}
      source={isText ? { html: withStyles(source.html, props) } : source}
      injectedJavaScript={[setUpScript, measuringScript, customScript].join('\n')}
      onMessage={handleMessage}
      style={[{ alignSelf: 'stretch', height: size?.height ?? 1 }, style]}
    />
  )
})
