// Replaces the native web view, so that a test can act as the page. Scripts that the app injects really run, in a
// window that has events and the message channel but no elements.
import { act } from '@testing-library/react-native'
import { createContext, runInContext } from 'node:vm'
import { useImperativeHandle, useLayoutEffect, useState, type Ref } from 'react'
import { View } from 'react-native'
import { originOf } from '@/platform/webPage'
import { settled } from './backEnd'

interface Props {
  ref?: Ref<object>
  source: { uri?: string; html?: string; headers?: Record<string, string> }
  applicationNameForUserAgent?: string
  injectedJavaScript: string
  onShouldStartLoadWithRequest(request: { url: string; isTopFrame?: boolean }): boolean
  onMessage(event: { nativeEvent: { data: string; url: string } }): void
  onNavigationStateChange(state: { url: string; title: string; canGoBack: boolean }): void
  onLoadStart(): void
  onLoad(event: { nativeEvent: { url: string } }): void
  onError(): void
  onLoadEnd(): void
  onRenderProcessGone?(): void
}

const happen = (step: () => void) =>
  act(async () => {
    step()
    await settled()
  })

class Page {
  /** What the app has posted to the page. */
  readonly received: string[] = []
  /** "goBack", "reload" and "stopLoading", as the app has asked for them. */
  readonly commands: string[] = []
  /** The globals of the present document. */
  window: Record<string, unknown> = {}
  private url = ''

  constructor(public props: Props) {
    this.openDocument(props.source.uri)
  }

  private openDocument(url = 'about:blank') {
    const document = new EventTarget()
    document.addEventListener('message', (event) => 'data' in event && this.received.push(String(event.data)))
    this.url = url
    this.window = createContext({
      document,
      Event,
      MessageEvent,
      location: { href: url, origin: originOf(url) },
      postMessage() {},
      ReactNativeWebView: { postMessage: (data: string) => this.props.onMessage({ nativeEvent: { data, url } }) },
    })
    this.run('var window = this')
  }

  update(props: Props) {
    this.props = props
  }

  /** Runs a script in the page. As in a browser, one that fails only ends there. */
  run(script: string): unknown {
    try {
      return runInContext(script, this.window)
    } catch (error) {
      return error
    }
  }

  /** The page, or a frame at the address `from` inside it, posts a text or the JSON of anything else. */
  post(message: unknown, from = this.url) {
    const data = typeof message === 'string' ? message : JSON.stringify(message)
    return happen(() => this.props.onMessage({ nativeEvent: { data, url: from } }))
  }

  /** The source has loaded; or the page goes on to `url`, if the app lets it. */
  load({ url, title = '' }: { url?: string; title?: string } = {}) {
    return happen(() => {
      if (url && !this.props.onShouldStartLoadWithRequest({ url })) return
      this.openDocument(url ?? this.props.source.uri)
      this.props.onLoadStart()
      this.props.onNavigationStateChange({ url: this.url, title, canGoBack: url !== undefined })
      this.run(this.props.injectedJavaScript)
      this.props.onLoad({ nativeEvent: { url: this.url } })
      this.props.onLoadEnd()
    })
  }

  /** The system ends the page's process. */
  kill() {
    return happen(() => this.props.onRenderProcessGone?.())
  }

  fail() {
    return happen(() => {
      this.props.onError()
      this.props.onLoadEnd()
    })
  }
}

/** The pages of the web views that are mounted, oldest first. */
export const pages = new Set<Page>()

/** The page of the web view that was mounted last. */
export function shownPage() {
  const page = [...pages].at(-1)
  if (!page) throw new Error('No web view is drawn')
  return page
}

export function WebView({ ref, ...props }: Props) {
  const [page] = useState(() => new Page(props))
  useLayoutEffect(() => page.update(props))
  useLayoutEffect(() => {
    pages.add(page)
    return () => void pages.delete(page)
  }, [page])
  useImperativeHandle(ref, () => ({
    injectJavaScript: (script: string) => page.run(script),
    goBack: () => page.commands.push('goBack'),
    reload: () => page.commands.push('reload'),
    stopLoading: () => page.commands.push('stopLoading'),
  }))
  return <View testID="page" />
}
