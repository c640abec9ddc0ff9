import { useState, type ReactNode } from 'react'
import { useWindowDimensions, View, type ViewStyle } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { PersistGate } from 'redux-persist/integration/react'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import { closeAllLayers, LayerHost } from '@/overlays/FixedComponent'
import { os } from '@/platform/device'
import { useDisplayScale } from '@/platform/displaySize'
import { GestureRoot } from '@/platform/GestureRoot'
import { Actions } from '@/store/actions'
import { emitSignInClosed } from '@/store/session'
import { getAppStore, setAppStore } from '@/store/store'
import { App } from './App'
import { createAppStore } from './createAppStore'
import { forgetNavigation } from './navigationChanges'

/**
 * The system can close the app's window and open a new one later, while the scripts run on: after Android's back key, or
 * when the app was swiped away while a lesson played. This component then mounts anew, with the store that there is.
 */
export function Root() {
  const [{ store, persistor }] = useState(() => {
    const appStore = getAppStore() ?? createAppStore()
    setAppStore(appStore)
    return appStore
  })

  /** Before the first render, so that the server answers while the navigators render. */
  function startUp() {
    NavigationService.beginStart()
    forgetNavigation()
    closeAllLayers()
    emitSignInClosed()
    store.dispatch(Actions.app.startUp())
  }

  return (
    <Provider store={store}>
      <PersistGate persistor={persistor} loading={null} onBeforeLift={startUp}>
        <GestureRoot>
          <SafeAreaProvider initialMetrics={initialWindowMetrics}>
            <AppArea>
              <LayerHost>
                <App />
              </LayerHost>
            </AppArea>
          </SafeAreaProvider>
        </GestureRoot>
      </PersistGate>
    </Provider>
  )
}

/** Android draws behind its navigation bar. The app ends above or beside it, so that no screen has to care. */
function AppArea({ children }: { children: ReactNode }) {
  const { width, height } = useWindowDimensions()
  const scale = useDisplayScale()
  if (os === 'ios') return <View style={styles.phone}>{children}</View>
  const isLandscape = width > height
  return (
    <SafeAreaView
      edges={isLandscape ? ['right', 'bottom', 'left'] : ['bottom']}
      style={[styles.phone, isLandscape && styles.besideVideo]}
    >
      {/* Never flattened, or the phone would move every view to another parent when this is scaled. */}
      <View collapsable={false} style={scale === 1 ? styles.app : scaled(scale)}>
        {children}
      </View>
    </SafeAreaView>
  )
}

/** Fills the parent after it has been scaled. */
const scaled = (scale: number): ViewStyle => ({
  width: `${100 / scale}%`,
  height: `${100 / scale}%`,
  transform: [{ scale }],
  transformOrigin: 'top left',
})

const styles = StyleSheet.create({
  phone: { flex: 1, backgroundColor: Color.card },
  besideVideo: { backgroundColor: Color.black },
  app: { flex: 1 },
})
