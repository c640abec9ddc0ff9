import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { View, type StatusBarStyle } from 'react-native'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { ErrorState } from '@/components/states/ErrorState'
import { StyleSheet } from '@/components/StyleSheet'
import { isWebLink } from '@/navigation/linkFormat'
import { Dialog } from '@/overlays/Dialog'
import type { LayerHandle } from '@/overlays/FixedComponent'
import { LoadingCover } from '@/overlays/Loading'
import { Toast } from '@/overlays/Toast'
import { onAppStateChange } from '@/platform/lifecycle'
import { WebFrame } from '@/platform/WebFrame'
import { appUserAgent, textOf, type WebFrameHandle } from '@/platform/webPage'
import { BridgeClient } from './bridge/BridgeClient'
import { createHandlers } from './bridge/handlers'
import { startUpScript } from './bridge/pageScripts'
import { headerOptions, type HeaderProps } from './webHeader'

interface Props {
  uri?: string
  /** The header until the page changes it. */
  headerProps?: HeaderProps
}

/** A page with the bridge and all its handlers. It controls the header and the status bar of its screen. */
export function BridgedPage({ uri, headerProps }: Props) {
  const navigation = useNavigation()
  const isFocused = useIsFocused()
  const frame = useRef<WebFrameHandle>(null)
  const [client] = useState(() => new BridgeClient())
  const [bounces, setBounces] = useState(false)
  const [barStyle, setBarStyle] = useState<StatusBarStyle>('dark-content')
  const [pageHeader, setPageHeader] = useState<HeaderProps>({})
  const [isLoading, setLoading] = useState(false)
  const [hasFailed, setFailed] = useState(false)

  useLayoutEffect(() => {
    let dialog: LayerHandle | undefined
    let toast: LayerHandle | undefined
    const hideToast = () => Toast.hide(toast)
    const handlers = createHandlers({
      callPage: (name, data) => void (name && client.callHandler(textOf(name) ?? '', data)),
      isFocused: navigation.isFocused,
      toggleViewBounce: setBounces,
      setBarStyle,
      setHeaderProps: (change) => setPageHeader((header) => ({ ...header, ...change })),
      // One at a time: a page could pile up more of them than the user can close.
      showDialog(subTitle, buttons) {
        Dialog.hide(dialog)
        dialog = Dialog.show({ subTitle, buttons })
      },
      showBoundToast(content) {
        hideToast()
        toast = Toast.show(content)
      },
      setLoading,
    })
    for (const [name, handler] of Object.entries(handlers)) client.registerHandler(name, handler)
    client.init({
      postMessage: (text, origin) => frame.current?.postMessage(text, origin),
      injectJavaScript: (script) => frame.current?.injectJavaScript(script),
    })
    const stopListening = navigation.addListener('blur', hideToast)
    return () => {
      stopListening()
      hideToast()
      Dialog.hide(dialog)
    }
  }, [client, navigation])

  useEffect(() => {
    const changes = onAppStateChange((action) => {
      if (action === 'active' || action === 'background') client.callHandler('appAction', { action })
    })
    return () => changes.remove()
  }, [client])

  function fail() {
    setFailed(true)
    setLoading(false)
    setPageHeader({})
  }

  // Without its page, a header that was hidden or had no back button would leave no way out.
  const header = hasFailed ? { title: headerProps?.title } : { ...headerProps, ...pageHeader }
  // A page that another screen covers cannot change the status bar.
  useHeader({ ...headerOptions(header), barStyle: isFocused ? barStyle : undefined })

  if (hasFailed) return <ErrorState noRequest onRetry={() => setFailed(false)} />
  return (
    <View style={styles.page}>
      <WebFrame
        ref={frame}
        source={uri ? { uri } : undefined}
        userAgentSuffix={appUserAgent()}
        injectedJavaScript={startUpScript}
        bounces={bounces}
        scalesPageToFit={false}
        mixedContentMode="compatibility"
        allowNavigation={isWebLink}
        onMessage={({ data, origin }) => client.processMessage(data, origin)}
        // The next page would not know that it has an overlay to hide.
        onLoadStart={() => setLoading(false)}
        onLoad={() => client.onPageFinished()}
        onError={fail}
      />
      {/* Covers only the page: a page that never hides it must not lock the app. */}
      {isLoading && <LoadingCover style={StyleSheet.absoluteFill} />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
})
