/*
 * Shows an H5 page for a given path, with the app version in its query, and swaps it for an error
 * state when loading fails. The two are never mounted together: a failure unmounts the frame, and
 * retrying clears the flag, which mounts a new frame that loads from the start.
 */
import { useState } from 'react'
import { Color } from '@/components/Color'
import { getH5Url } from '@/components/format/addresses'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ErrorState } from '@/components/states/ErrorState'
import { StyleSheet } from '@/components/StyleSheet'
import { device } from '@/platform/device'
import { WebFrame } from '@/platform/WebFrame'
import { uncached } from '@/platform/webPage'

/** An agreement that is a page of the H5 host. */
export function AgreementPage({ path }: { path: string }) {
  const [hasFailed, setFailed] = useState(false)

  if (hasFailed) return <ErrorState noRequest onRetry={() => setFailed(false)} />
  return (
    <WebFrame
      source={uncached(getH5Url(path, { appVersion: device.appVersion }))}
      bounces={false}
      mixedContentMode="always"
      style={styles.page}
      onError={() => setFailed(true)}
    />
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: BOTTOM_INSET, backgroundColor: Color.card },
})
