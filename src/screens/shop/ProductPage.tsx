/*
 * Shows a web page under a header that changes with what lies beneath it. Messages from the page
 * drive this: a scroll position switches the header between transparent and white, and a record
 * goes up to the parent. A loading error replaces the web view with an error state, and its retry
 * clears the flag, which mounts a new web view.
 */
import { useState, type Ref } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { isH5Origin } from '@/components/format/addresses'
import { backButton, shareButton } from '@/components/headers/headerItems'
import { PageHeader } from '@/components/headers/PageHeader'
import { ErrorState } from '@/components/states/ErrorState'
import { StyleSheet } from '@/components/StyleSheet'
import { FitContentWebView, type JsonMessage } from '@/components/webViews/FitContentWebView'
import { appUserAgent, uncached, type WebFrameHandle } from '@/platform/webPage'
import { isRecord } from '@/store/merge'
import { readProductRecord, type ProductRecord } from './editor/customProduct'

/**
 * The comparison is strict: at 100 the header is still transparent, at 101 it is white.
 */
const SOLID_HEADER_OFFSET = 100

interface Props {
  ref?: Ref<WebFrameHandle>
  uri: string | undefined
  /** Shown once the page has been scrolled. */
  title?: string
  onRecord(record: ProductRecord): void
  onBack(): void
  /** Without it there is no share button. */
  onShare?(): unknown
}

/** The server's page of a custom product or a template, under a floating header. The page tells what it shows. */
export function ProductPage({ ref, uri, title, onRecord, onBack, onShare }: Props) {
  const [isScrolled, setScrolled] = useState(false)
  const [hasFailed, setFailed] = useState(false)
  // The error state has no picture for the header to float over, so it gets the white one as well.
  const isWhiteBar = isScrolled || hasFailed

  function handleMessage({ json: { type, option }, origin }: JsonMessage) {
    // Both kinds of message read fields of option, so one without an object there is ignored.
    if (!isRecord(option)) return
    // A scrollY that is no number becomes NaN, which is not greater than the offset, so the header
    // turns transparent.
    if (type === 'scroll') setScrolled(Number(option.scrollY) > SOLID_HEADER_OFFSET)
    // The record decides what is edited, saved and shared, so only our own page may send it.
    if (type === 'setDetailOption' && isH5Origin(origin)) onRecord(readProductRecord(option))
  }

  function fail() {
    setFailed(true)
    // The web view of a retry starts at the top, so the position of the failed one must not keep
    // the header white.
    setScrolled(false)
  }

  // Spread after the button's own props, so this style and icon size win. A patch 60px wide with a
  // radius of 30px is a circle, which sets the icons off from the picture.
  const overPicture = isWhiteBar ? {} : { style: styles.patch, iconSize: styles.patchIcon }

  return (
    <View style={styles.page}>
      {hasFailed ? (
        <ErrorState noRequest onRetry={() => setFailed(false)} />
      ) : (
        <FitContentWebView
          ref={ref}
          source={uri === undefined ? undefined : uncached(uri)}
          userAgentSuffix={appUserAgent()}
          incognito
          mixedContentMode="always"
          bounces={false}
          style={styles.page}
          onMessage={handleMessage}
          onError={fail}
        />
      )}
      <PageHeader
        title={isWhiteBar ? title : ''}
        background={isWhiteBar ? Color.card : 'transparent'}
        tint={isWhiteBar ? Color.defaultTextColor : Color._fff}
        barStyle={isWhiteBar ? 'dark-content' : 'light-content'}
        left={{ ...backButton(onBack), ...overPicture }}
        right={onShare && { ...shareButton(onShare), ...overPicture }}
        style={styles.header}
      />
    </View>
  )
}

/**
 * The header is taken out of the layout, so the web view reaches up to the top edge beneath it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  header: { position: 'absolute', top: 0, right: 0, left: 0 },
  patch: { width: '60px', height: '60px', borderRadius: '30px', backgroundColor: Color._000_20 },
  patchIcon: { width: '32px', height: '32px' },
})
