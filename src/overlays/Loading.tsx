import { useLayoutEffect, useSyncExternalStore } from 'react'
import { ActivityIndicator, View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { createListeners } from '@/platform/listeners'
import { useBackPress } from './backPress'
import { FixedComponent, type LayerProps } from './FixedComponent'

interface Props {
  style?: StyleProp<ViewStyle>
}

/** The loading overlay's view. Rendered on its own, it blocks only the views that it covers. */
export function LoadingCover({ style }: Props) {
  return (
    <View style={[styles.overlay, style]} onStartShouldSetResponder={() => true}>
      <View style={styles.box}>
        <ActivityIndicator size="large" color={Color._fff} aria-label="加载中" />
      </View>
    </View>
  )
}

let overlayCount = 0
const countListeners = createListeners()
const subscribeToCount = (listener: () => void) => countListeners.add(listener).remove

function addToCount(change: number) {
  overlayCount += change
  countListeners.emit()
}

export const useIsLoadingShown = () => useSyncExternalStore(subscribeToCount, () => overlayCount > 0)

function LoadingOverlay({ style }: LayerProps & Props) {
  useBackPress()
  useLayoutEffect(() => {
    addToCount(1)
    return () => addToCount(-1)
  }, [])
  return <LoadingCover style={style} />
}

/** Blocks the screen and the back key until its caller hides it. Each `show` opens a layer of its own. */
export const Loading = FixedComponent(LoadingOverlay, { isPassive: true })

const styles = StyleSheet.create({
  overlay: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { padding: '44px', borderRadius: '20px', backgroundColor: 'rgba(0, 0, 0, 0.8)' },
})
