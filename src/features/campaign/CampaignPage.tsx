import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { StatusBar, View, type StatusBarProps } from 'react-native'
import { Color } from '@/components/Color'
import { isH5Origin } from '@/components/format/addresses'
import { HeaderStatusBar } from '@/components/headers/PageHeader'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { ErrorState } from '@/components/states/ErrorState'
import { StyleSheet } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import { os } from '@/platform/device'
import { WebFrame } from '@/platform/WebFrame'
import {
  handledType,
  parseMessage,
  uncached,
  type MessageHandlers,
  type PageMessage,
  type WebFrameProps,
} from '@/platform/webPage'

interface Props extends Omit<WebFrameProps, 'source' | 'onMessage' | 'onError'> {
  uri: string | undefined
  messages: MessageHandlers
}

/** All that a page may ask for when it is not on our H5 host: going back, sharing, and telling how far it scrolled. */
const FOREIGN_PAGE_TYPES = ['back', 'goBack', 'share', 'wxShare', 'shareEvent', 'scroll']

/** All that a page may ask for while another screen covers it. None of these opens anything or writes the clipboard. */
const COVERED_PAGE_TYPES = ['scroll', 'reportClick', 'logout']

/** A campaign page. It has no bridge: it posts plain messages {type, …}, and gets no answers. */
export function CampaignPage({ uri, messages, ...frame }: Props) {
  const navigation = useNavigation()
  const isFocused = useIsFocused()
  const [failure, setFailure] = useState<{ uri?: string }>()

  // The sender's origin counts, not `uri`: the page may have been redirected.
  function handleMessage({ data, origin }: PageMessage) {
    const message = parseMessage(data) ?? {}
    const type = handledType(messages, message)
    if (!type) return
    if (!isH5Origin(origin) && !FOREIGN_PAGE_TYPES.includes(type)) return
    if (!navigation.isFocused() && !COVERED_PAGE_TYPES.includes(type)) return
    messages[type]?.(message)
  }

  // The page has its own back button.
  if (failure && failure.uri === uri) {
    return (
      <View style={styles.failure}>
        {isFocused && <HeaderStatusBar />}
        <ErrorState showBack onRetry={() => setFailure(undefined)} />
      </View>
    )
  }
  return (
    <WebFrame
      // After a sign-in the address has another session key, and a reload would bring the old page back.
      key={uri}
      bounces={false}
      {...frame}
      source={uri === undefined ? undefined : uncached(uri)}
      onMessage={handleMessage}
      onError={() => setFailure({ uri })}
    />
  )
}

/** The status bar over a page without a header, and on an iPhone a strip of that colour behind it. */
export function CampaignStatusBar({ stripColor, ...bar }: StatusBarProps & { stripColor: string }) {
  return (
    <>
      {useIsFocused() && <StatusBar hidden={false} {...bar} />}
      {os === 'ios' && <View style={{ height: STATUSBAR_HEIGHT, backgroundColor: stripColor }} />}
    </>
  )
}

/** Closes the page's own screen and no other, however often and however late the page asks. */
export function useClosePage() {
  const navigation = useNavigation()
  return () => {
    if (navigation.isFocused()) NavigationService.pop()
  }
}

const styles = StyleSheet.create({
  // Covers the whole screen: the strip behind the status bar, and a picture that may lie behind a transparent page.
  failure: { ...StyleSheet.absoluteFill, backgroundColor: Color.page },
})
