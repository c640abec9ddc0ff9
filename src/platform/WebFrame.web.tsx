import { useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { prepend, useHtmlText } from './htmlText'
import { tellPhone } from './phone.web'
import {
  channelScript,
  isWebAddress,
  NO_ORIGIN,
  originOf,
  scriptLiteral,
  type PageMessage,
  type PageSource,
  type WebFrameProps,
} from './webPage'

const fill = { flex: 1 }
const frameStyle = { position: 'absolute', width: '100%', height: '100%', border: 0 } as const

/** Emulates a native web view's message channel with messages between the iframe and its parent. */
const browserChannel = `
  window.ReactNativeWebView = (function (app) {
    return { postMessage: function (text) { app.postMessage(text, '*'); } };
  })(parent);
  addEventListener('message', function (event) {
    if (event.source !== parent) return;
    if (typeof event.data === 'string') document.dispatchEvent(new MessageEvent('message', { data: event.data }));
    else if (location.href === 'about:srcdoc') (0, eval)(event.data.script);
  });
  ${channelScript}`

function withScripts(html: string, script: string) {
  const whenParsed = `addEventListener('DOMContentLoaded', function () { (0, eval)(${scriptLiteral(script)}); });`
  return prepend(`<script>${browserChannel}${whenParsed}</script>`, html)
}

function runIn(page: Document, script: string) {
  const element = Object.assign(page.createElement('script'), { text: script })
  page.documentElement.appendChild(element).remove()
}

export function WebFrame({ source, style = fill, onLinkPress, onMessage, ...props }: WebFrameProps) {
  const text = useHtmlText({ source, onLinkPress })
  const shown = text.html === undefined ? source : { html: text.html }

  function handleMessage(message: PageMessage) {
    if (!text.handleMessage(message.data)) onMessage?.(message)
  }

  return (
    <View style={style}>
      {shown && <Frame key={JSON.stringify([shown, text.key])} {...props} source={shown} onMessage={handleMessage} />}
    </View>
  )
}

function Frame({
  ref,
  source,
  injectedJavaScript = '',
  userAgentSuffix,
  scrollEnabled = true,
  accessibilityLabel = '网页',
  ...props
}: WebFrameProps & { source: PageSource }) {
  const frame = useRef<HTMLIFrameElement>(null)
  // An iframe shares its history with the browser tab, so we keep our own, and go back by making a new iframe.
  const visitedUrls = useRef<(string | undefined)[]>([])
  const [visit, setVisit] = useState({ count: 0, uri: 'uri' in source ? source.uri : undefined })
  const loads = useRef(0)
  const refused = visit.uri !== undefined && !isWebAddress(visit.uri)
  const latest = useRef(props)

  useLayoutEffect(() => {
    latest.current = props
  })

  useImperativeHandle(ref, () => {
    // A page of our own origin has replaced its window's `postMessage`.
    function post(data: unknown, origin = NO_ORIGIN) {
      const page = frame.current?.contentWindow
      if (page) window.postMessage.call(page, data, { targetOrigin: origin === NO_ORIGIN ? '*' : origin })
    }
    function revisit(stepsBack: number) {
      if (stepsBack > 0 && visitedUrls.current.length <= stepsBack) return
      const uri = visitedUrls.current.splice(-1 - stepsBack)[0] ?? ('uri' in source ? source.uri : undefined)
      setVisit(({ count }) => ({ count: count + 1, uri }))
    }
    return {
      postMessage: post,
      injectJavaScript(script) {
        const page = frame.current?.contentDocument
        if (page) runIn(page, script)
        else if ('html' in source) post({ script })
      },
      goBack: () => revisit(1),
      reload: () => revisit(0),
      stopLoading: () => frame.current?.contentDocument?.defaultView?.stop(),
    }
  })

  function finish(loaded: boolean) {
    const { onLoad, onError, onLoadEnd } = latest.current
    if (loaded) onLoad?.()
    else onError?.()
    onLoadEnd?.()
  }

  const start = useEffectEvent(() => {
    loads.current = 0
    if (refused) return finish(false)
    // A frame can send neither headers nor a user agent of its own.
    if ('uri' in source) tellPhone('WebFrame.load', { ...source, userAgentSuffix })
    props.onLoadStart?.()
  })
  useEffect(() => start(), [visit])

  useLayoutEffect(() => {
    function handleMessage({ source: sender, data, origin }: MessageEvent<unknown>) {
      if (sender && sender === frame.current?.contentWindow && typeof data === 'string') {
        latest.current.onMessage?.({ data, origin })
      }
    }
    window.addEventListener('message', handleMessage)
    return () => window.removeEventListener('message', handleMessage)
  }, [])

  function filterLinks(event: MouseEvent) {
    const link = event.composedPath().find((node): node is HTMLAnchorElement => 'hreflang' in node)
    if (link?.href && !(isWebAddress(link.href) && (latest.current.allowNavigation?.(link.href) ?? true))) {
      event.preventDefault()
    }
  }

  function loaded() {
    const page = frame.current?.contentDocument
    const first = loads.current++ === 0
    if (!first) props.onLoadStart?.()
    const url = page?.URL ?? (first ? visit.uri : undefined)
    if (first || !url || url !== visitedUrls.current.at(-1)) visitedUrls.current.push(url)
    if (page) {
      runIn(page, browserChannel)
      runIn(page, injectedJavaScript)
      page.addEventListener('click', filterLinks)
    }
    // An iframe has no error event. A page of our own origin that is unreadable must be the browser's error page.
    finish(Boolean(page) || originOf(url ?? '') !== window.location.origin)
    props.onNavigationStateChange?.({
      url: url ?? '',
      title: page?.title ?? '',
      canGoBack: visitedUrls.current.length > 1,
    })
  }

  if (refused) return null
  return (
    <iframe
      key={visit.count}
      ref={frame}
      title={accessibilityLabel}
      style={frameStyle}
      scrolling={scrollEnabled ? 'auto' : 'no'}
      onLoad={loaded}
      {...('html' in source
        ? { sandbox: 'allow-scripts', srcDoc: withScripts(source.html, injectedJavaScript) }
        : { sandbox: 'allow-scripts allow-same-origin allow-forms allow-popups', src: visit.uri })}
    />
  )
}
