import { ActivityIndicator, View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { useBackPress } from './backPress'
import { FixedComponent, type LayerProps } from './FixedComponent'

function LoadingOverlay({ style }: LayerProps & { style?: StyleProp<ViewStyle> }) {
  useBackPress()
  return (
    <View style={[styles.overlay, style]} onStartShouldSetResponder={() => true}>
      <View style={styles.box}>
        <ActivityIndicator size="large" color={Color._fff} aria-label="加载中" />
      </View>
    </View>
  )
}

/** Blocks the screen and the back key until its caller hides it. Each `show` opens a layer of its own. */
export const Loading = FixedComponent(LoadingOverlay)

const styles = StyleSheet.create({
  overlay: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { padding: '44px', borderRadius: '20px', backgroundColor: 'rgba(0, 0, 0, 0.8)' },
})
