import { ActivityIndicator } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { useIsLoadingShown } from '@/overlays/Loading'

/** The loading state of a screen or a list. Unlike `Loading`, it leaves the way back open. */
export function Waiting() {
  // The overlay has a spinner of its own.
  if (useIsLoadingShown()) return null
  return <ActivityIndicator aria-label="加载中" color={Color.lightTextColor} style={styles.page} />
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingVertical: '80px' },
})
