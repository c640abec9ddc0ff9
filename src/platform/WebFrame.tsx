import { useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import { WebView } from 'react-native-webview'
import { useHtmlText } from './htmlText'
import {
  channelScript,
  isWebAddress,
  NO_ORIGIN,
  originOf,
  scriptLiteral,
  type PageState,
  type WebFrameProps,
} from './webPage'

const fill = { flex: 1 }
const clear = { backgroundColor: 'transparent' }

// The web view's own `postMessage` fires on the window on iOS, and cannot be bound to an origin.
const delivery = (text: string, origin = NO_ORIGIN) =>
  `if (${origin === NO_ORIGIN} || location.origin === ${scriptLiteral(origin)})
    document.dispatchEvent(new MessageEvent('message', { data: ${scriptLiteral(text)} }));`

/** The app's one web view. */
export function WebFrame({
  ref,
  source,
  injectedJavaScript = '',
  userAgentSuffix,
  allowNavigation,
  onLinkPress,
  onMessage,
  onLoadStart,
  onLoad,
  onError,
  onLoadEnd,
  onGone = onError,
  onNavigationStateChange,
  style = fill,
  ...settings
}: WebFrameProps) {
  const webView = useRef<WebView<unknown>>(null)
  const uri = source && 'uri' in source ? source.uri : undefined
  const refused = uri !== undefined && !isWebAddress(uri)
  const shownUrl = useRef(uri ?? '')
  /** On iOS, a link that opens another app is reported as the shown address, although the page stays. */
  const loadedUrl = useRef(uri ?? '')
  const text = useHtmlText({ source, onLinkPress })
  const hasLoaded = useRef(false)

  useLayoutEffect(() => {
    hasLoaded.current = false
  }, [text.key])

  useImperativeHandle(ref, () => {
    const injectJavaScript = (script: string) => webView.current?.injectJavaScript(`${script}\n;true;`)
    return {
      injectJavaScript,
      postMessage: (text, origin) => injectJavaScript(delivery(text, origin)),
      goBack: () => webView.current?.goBack(),
      reload: () => webView.current?.reload(),
      stopLoading: () => webView.current?.stopLoading(),
    }
  }, [])

  const reportRefusal = useEffectEvent(() => {
    onError?.()
    onLoadEnd?.()
  })
  useEffect(() => {
    if (refused) reportRefusal()
  }, [refused, uri])

  // Android leaves out `isTopFrame`, and does not ask about the web addresses of iframes.
  function mayLoad(url: string, isTopFrame = true) {
    if (!isTopFrame) return isWebAddress(url) || url.startsWith('about:')
    if (text.html === undefined) return isWebAddress(url) && (allowNavigation?.(url) ?? true)
    // iOS asks about the text itself, as the blank page.
    return url === 'about:blank' && !hasLoaded.current
  }

  function handleMessage(data: string, origin: string) {
    const isFromPage = [shownUrl, loadedUrl].some(({ current }) => originOf(current) === origin)
    if (isFromPage && !text.handleMessage(data)) onMessage?.({ data, origin })
  }

  function handleNavigation({ url, title, canGoBack }: PageState) {
    // Android goes ahead when `mayLoad` has not answered within 250 ms.
    if (text.html !== undefined && isWebAddress(url)) return text.restore()
    shownUrl.current = url
    onNavigationStateChange?.({ url, title, canGoBack })
  }

  function handleLoad(url: string) {
    loadedUrl.current = url
    hasLoaded.current = true
    onLoad?.()
  }

  return (
    <View style={style}>
      {source && !refused && (
        <WebView<unknown>
          key={text.key}
          {...settings}
          ref={webView}
          source={text.html === undefined ? source : { html: text.html }}
          style={clear}
          // Whatever this list left out would be handed to the system's link opener.
          originWhitelist={['*']}
          autoManageStatusBarEnabled={false}
          automaticallyAdjustContentInsets={false}
          setSupportMultipleWindows={false}
          allowsInlineMediaPlayback
          // No page gets the camera or the microphone. On Android a patch does the same.
          mediaCapturePermissionGrantType="deny"
          applicationNameForUserAgent={userAgentSuffix}
          // Android says these itself when a page offers a file.
          downloadingMessage="正在下载"
          lackPermissionToDownloadMessage="未开启写入存储访问权限，无法下载"
          // Android does not always run the early script.
          injectedJavaScriptBeforeContentLoaded={`${channelScript}true;`}
          injectedJavaScript={`${channelScript}${injectedJavaScript}\n;true;`}
          onShouldStartLoadWithRequest={({ url, isTopFrame }) => mayLoad(url, isTopFrame)}
          onMessage={({ nativeEvent: { data, url } }) => handleMessage(data, originOf(url))}
          onNavigationStateChange={handleNavigation}
          onLoadStart={() => onLoadStart?.()}
          onLoad={({ nativeEvent: { url } }) => handleLoad(url)}
          onError={() => onError?.()}
          onLoadEnd={() => onLoadEnd?.()}
          onContentProcessDidTerminate={onGone}
          onRenderProcessGone={onGone}
        />
      )}
    </View>
  )
}
