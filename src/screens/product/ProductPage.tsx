import { useNavigation } from '@react-navigation/native'
import { useRef, useState, type ReactElement } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ErrorState } from '@/components/states/ErrorState'
import { GoneState } from '@/components/states/GoneState'
import { StyleSheet } from '@/components/StyleSheet'
import { useClosePage } from '@/features/campaign/CampaignPage'
import { WebFrame } from '@/platform/WebFrame'
import {
  handledType,
  isWebAddress,
  parseMessage,
  uncached,
  type MessageHandlers,
  type PageMessage,
  type PageState,
  type WebFrameHandle,
  type WebFrameProps,
} from '@/platform/webPage'

interface Props extends Omit<WebFrameProps, 'source' | 'onMessage' | 'style'> {
  /** Undefined while it is being built. */
  uri: string | undefined
  /** For what the page tells about itself. */
  reports?: MessageHandlers
  /** For what the page asks the app to do. Ignored while another screen covers the page. */
  requests?: MessageHandlers
  /** Ignores the messages of other origins. For a page whose words the app shares as its own. */
  isOwnOrigin?(origin: string): boolean
  renderError?(retry: () => void): ReactElement
  /** For a page without a bar under it: its own buttons then stay clear of the home indicator. */
  hasBottomInset?: boolean
}

/** A server-hosted page of a product. It posts plain messages {type, …}, and gets no answers. */
export function ProductPage({
  uri,
  reports,
  requests,
  isOwnOrigin,
  renderError,
  hasBottomInset,
  onError,
  ...frame
}: Props) {
  const navigation = useNavigation()
  const [failedUri, setFailedUri] = useState<string>()

  function handleMessage({ data, origin }: PageMessage) {
    if (isOwnOrigin && !isOwnOrigin(origin)) return
    const message = parseMessage(data) ?? {}
    const handlers = navigation.isFocused() ? { ...reports, ...requests } : { ...reports }
    const type = handledType(handlers, message)
    if (type) handlers[type]?.(message)
  }

  function fail() {
    setFailedUri(uri)
    onError?.()
  }

  const retry = () => setFailedUri(undefined)

  if (uri === undefined) return <View style={styles.page} />
  if (!isWebAddress(uri)) return <GoneState />
  if (failedUri === uri) {
    return (
      <View style={styles.page}>{renderError ? renderError(retry) : <ErrorState noRequest onRetry={retry} />}</View>
    )
  }
  return (
    <WebFrame
      // After a sign-in the address has another session key. Going back must not lead to the old page.
      key={uri}
      bounces={false}
      mixedContentMode="always"
      {...frame}
      source={uncached(uri)}
      style={[styles.page, hasBottomInset && styles.bottomInset]}
      onMessage={handleMessage}
      onError={fail}
    />
  )
}

/** For a back button that steps back inside the page while it can, and then leaves the screen. */
export function usePageHistory() {
  const frame = useRef<WebFrameHandle>(null)
  const canGoBack = useRef(false)
  const close = useClosePage()

  function onNavigationStateChange(page: PageState) {
    canGoBack.current = page.canGoBack
  }

  function goBack() {
    // After a failure there is no frame to step back in.
    if (canGoBack.current && frame.current) frame.current.goBack()
    else close()
  }

  return { frame, onNavigationStateChange, goBack }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  bottomInset: { marginBottom: BOTTOM_INSET },
})
