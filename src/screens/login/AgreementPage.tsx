import { Color } from '@/components/Color'
import { getH5Url } from '@/components/format/addresses'
import { StyleSheet } from '@/components/StyleSheet'
import { device } from '@/platform/device'
import { WebFrame } from '@/platform/WebFrame'
import { uncached } from '@/platform/webPage'

/** An agreement that is a page of the H5 host. */
export function AgreementPage({ path }: { path: string }) {
  return (
    <WebFrame
      source={uncached(getH5Url(path, { appVersion: device.appVersion }))}
      bounces={false}
      mixedContentMode="always"
      style={styles.page}
    />
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
})
