import { ActivityIndicator } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'

/** The face of a screen whose content is on its way. Unlike `Loading`, it leaves the way back open. */
export function Waiting() {
  return <ActivityIndicator aria-label="加载中" color={Color.lightTextColor} style={styles.page} />
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingVertical: '80px' },
})
