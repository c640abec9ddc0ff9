import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import { WebView } from 'react-native-webview'
import { channelScript, isWebAddress, NO_ORIGIN, originOf, scriptLiteral, type WebFrameProps } from './webPage'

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
  onMessage,
  onLoadStart,
  onLoad,
  onError,
  onLoadEnd,
  onGone,
  onNavigationStateChange,
  style = fill,
  ...settings
}: WebFrameProps) {
  const webView = useRef<WebView>(null)
  const uri = source && 'uri' in source ? source.uri : undefined
  const refused = uri !== undefined && !isWebAddress(uri)
  const shownUrl = useRef(uri ?? '')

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

  // An HTML text is loaded as the blank page.
  const mayLoad = (url: string) =>
    isWebAddress(url) ? (allowNavigation?.(url) ?? true) : uri === undefined && url.startsWith('about:blank')

  return (
    <View style={style}>
      {source && !refused && (
        <WebView
          {...settings}
          ref={webView}
          source={source}
          style={clear}
          // Whatever this list left out would be handed to the system's link opener.
          originWhitelist={['*']}
          autoManageStatusBarEnabled={false}
          automaticallyAdjustContentInsets={false}
          setSupportMultipleWindows={false}
          allowsInlineMediaPlayback
          applicationNameForUserAgent={userAgentSuffix}
          // Android does not always run the early script.
          injectedJavaScriptBeforeContentLoaded={`${channelScript}true;`}
          injectedJavaScript={`${channelScript}${injectedJavaScript}\n;true;`}
          onShouldStartLoadWithRequest={({ url }) => mayLoad(url)}
          onMessage={({ nativeEvent: { data, url } }) => {
            const origin = originOf(url)
            if (origin === originOf(shownUrl.current)) onMessage?.({ data, origin })
          }}
          onNavigationStateChange={({ url, title, canGoBack }) => {
            shownUrl.current = url
            onNavigationStateChange?.({ url, title, canGoBack })
          }}
          onLoadStart={() => onLoadStart?.()}
          onLoad={() => onLoad?.()}
          onError={() => onError?.()}
          onLoadEnd={() => onLoadEnd?.()}
          onContentProcessDidTerminate={onGone}
          onRenderProcessGone={onGone}
        />
      )}
    </View>
  )
}
