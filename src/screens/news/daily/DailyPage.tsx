/*
 * Hosts a server's page in a web view inside a native scroll view and answers the messages it
 * sends. A load time goes into the page's address, so a new time asks for the page again. Size
 * reports, messages and failures from the web view set the state that decides between the waiting
 * layer, the error state and the look of the header. The screens that use it pass in their own
 * handlers, share action and linked products.
 */
import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native'
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { Animated, DeviceEventEmitter, View, type ScrollViewInstance } from 'react-native'
import type { Id } from '@/api/answers/common'
import { Color } from '@/components/Color'
import { PageHeader, type HeaderItem } from '@/components/headers/PageHeader'
import { scrollDefaults } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { GoneState } from '@/components/states/GoneState'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { FitContentWebView, type ContentSize, type JsonMessage } from '@/components/webViews/FitContentWebView'
import { FreeAudioPlayerManager } from '@/features/audio/FreeAudioPlayerManager'
import { ShareActionBar } from '@/features/share/ShareActionBar'
import { NavigationService } from '@/navigation/NavigationService'
import { useScrollOffset } from '@/platform/scrollOffset'
import {
  appUserAgent,
  isWebAddress,
  textOf,
  type Message,
  type MessageHandlers,
  type WebFrameHandle,
} from '@/platform/webPage'
import { isRecord } from '@/store/merge'
import { getUid } from '@/store/session'
import { DailyHeader, FADE_END } from './DailyHeader'
import { dailyKinds, hostedPicture, type DailyKind } from './dailyKinds'
import { useDailyPageUrl } from './pageLinks'
import { handleMessage } from './pageMessages'
import { useLinkedProducts, type LinkedContent } from './useLinkedProducts'

interface Props {
  kind: DailyKind
  contentId: Id
  title: string
  headerButton: HeaderItem
  linked: LinkedContent
  /** For the messages that not all three pages send. */
  handlers: MessageHandlers
  /** Absent while the content cannot be shared yet. */
  onShare?(): unknown
  /** Brings this screen back, for the audio player. */
  onReopen(): void
}

/** A server's page at its full height, between a header that fades in and the share bar. Key it by `contentId`. */
export function DailyPage({ kind, contentId, title, headerButton, linked, handlers, onShare, onReopen }: Props) {
  const { key } = useRoute()
  const navigation = useNavigation()
  const [timeSnap, reload] = useLoadTime()
  const uri = useDailyPageUrl(kind, contentId, timeSnap)
  const products = useLinkedProducts(kind, linked, reload)
  const [scrollY, onScroll] = useScrollOffset(FADE_END)
  const scroller = useRef<ScrollViewInstance>(null)
  const webView = useRef<WebFrameHandle>(null)
  // False until the web view reports its size. Until then the view has a provisional height and
  // the header shows no title.
  const [hasHeight, setHasHeight] = useState(false)
  /** A message shows that it is the page itself, with its own back button, and not an error page of the server. */
  const [hasSentMessage, setHasSentMessage] = useState(false)
  // The failure is remembered by address, so a new address leaves the error state without a reset.
  const [failedUri, setFailedUri] = useState<string>()
  const hasFailed = uri !== undefined && failedUri === uri

  // The player shares long after it got its request, maybe when this screen has closed.
  const latestShare = useRef(onShare)
  // Has no dependency list on purpose: it must run after each render to keep the newest callback
  // in the ref.
  useLayoutEffect(() => {
    latestShare.current = onShare
  })

  // The effect returns the listener's `remove`, which React calls on unmounting.
  useEffect(() => FreeAudioPlayerManager.addPlayStatusListenerForWebView(webView).remove, [])

  // The data comes from a web page, so its shape is checked first; without a web address nothing
  // is played. The `pid` joins kind and id, as in `marketReview_12`, so equal ids of different
  // kinds do not collide.
  function audioPlay({ playData }: Message) {
    if (!isRecord(playData)) return
    const mediaUri = textOf(playData.mediaUri) ?? ''
    if (!isWebAddress(mediaUri)) return
    FreeAudioPlayerManager.play({
      pid: `${kind}_${contentId}`,
      mediaUri,
      title: textOf(playData.title),
      contentImgUri: hostedPicture(dailyKinds[kind].playerPicture),
      // Reads the ref at the time of the press, not when playing began.
      onShareClick: () => latestShare.current?.(),
      onImgClick: onReopen,
    })
  }

  function linkProduct() {
    scroller.current?.scrollToEnd()
    products.link()
  }

  // The shared handlers follow the spread, so they replace any of the same name from the screen. A
  // message counts towards `hasSentMessage` only when `handleMessage` returns true, and that flag
  // also tells the header that the page has its own bar.
  function receive(message: JsonMessage) {
    const allHandlers: MessageHandlers = {
      ...handlers,
      goBack: () => NavigationService.back(key),
      goMasterIndex: () => NavigationService.navigate('MasterIndex', { uid: getUid() }),
      audioPlay,
      getPlayStatus: () => FreeAudioPlayerManager.sendPlayStatus(webView),
      linkProduct,
      unlinkProduct: products.unlink,
      goProductDetail: products.open,
    }
    if (handleMessage(allHandlers, message, navigation.isFocused())) setHasSentMessage(true)
  }

  function resize({ height }: ContentSize) {
    setHasHeight(true)
    DeviceEventEmitter.emit('containerUpdated', { height })
  }

  // Puts the state back to that of a first load, for a later retry. `scrollY` must be reset by
  // hand: the error state unmounts the scroll view, and the next one starts at the top without a
  // scroll event to say so.
  function fail() {
    setFailedUri(uri)
    setHasHeight(false)
    setHasSentMessage(false)
    scrollY.setValue(0)
  }

  // Stands after the hooks, whose order must not change between renders. An empty id gets no
  // retry, because asking again could not help.
  if (contentId === '' || hasFailed) {
    return (
      <View style={styles.page}>
        <PageHeader background={Color.card} />
        {hasFailed ? <ErrorState onRetry={reload} /> : <GoneState />}
      </View>
    )
  }

  // The waiting layer goes as soon as either a size or a message arrives. The header comes last so
  // that it is drawn over the page and that layer.
  return (
    <View style={styles.page}>
      <Animated.ScrollView {...scrollDefaults} ref={scroller} scrollEventThrottle={10} onScroll={onScroll}>
        <FitContentWebView
          ref={webView}
          source={uri === undefined ? undefined : { uri }}
          userAgentSuffix={appUserAgent()}
          accessibilityLabel="正文"
          scrollEnabled={false}
          style={!hasHeight && styles.firstHeight}
          onSizeUpdated={resize}
          onMessage={receive}
          onError={fail}
        />
      </Animated.ScrollView>
      {!hasHeight && !hasSentMessage && (
        <View style={styles.waiting}>
          <Waiting />
        </View>
      )}
      <ShareActionBar disabled={!onShare} btnPress={onShare} />
      <DailyHeader
        scrollY={scrollY}
        hasPageBar={hasSentMessage}
        hasDarkTop={kind !== 'morningPaper'}
        title={hasHeight ? title : ''}
        right={headerButton}
      />
    </View>
  )
}

/** When the page was last asked for. It is asked for again whenever the user comes back from another screen. */
function useLoadTime() {
  const [time, setTime] = useState(Date.now)
  const wasCovered = useRef(false)
  // State must change for a reload to happen. If the last time is 1000 and the clock still reads
  // 1000, or has been set back to 990, the result is 1001.
  const reload = useCallback(() => setTime((last) => Math.max(Date.now(), last + 1)), [])

  useFocusEffect(
    useCallback(() => {
      // The first focus finds the ref false and does not load twice. Losing focus sets it, so the
      // next focus reloads. `reload` has to stay stable: a new callback would run the cleanup and
      // then this effect while the screen is still in focus.
      if (wasCovered.current) reload()
      return () => void (wasCovered.current = true)
    }, [reload]),
  )

  return [time, reload] as const
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  firstHeight: { height: 800 },
  waiting: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
})
