import { useState } from 'react'
import { initialWindowMetrics, SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { PersistGate } from 'redux-persist/integration/react'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { LayerHost } from '@/overlays/FixedComponent'
import { os } from '@/platform/device'
import { GestureRoot } from '@/platform/GestureRoot'
import { Actions } from '@/store/actions'
import { setStore } from '@/store/store'
import { App } from './App'
import { createAppStore } from './createAppStore'

export function Root() {
  const [{ store, persistor }] = useState(() => {
    const created = createAppStore()
    setStore(created.store)
    return created
  })

  // Before the first render, so that the server answers while the navigators render.
  const startUp = () => void store.dispatch(Actions.app.startUp())

  return (
    <Provider store={store}>
      <PersistGate persistor={persistor} loading={null} onBeforeLift={startUp}>
        <GestureRoot>
          <SafeAreaProvider initialMetrics={initialWindowMetrics}>
            {/* Android draws behind its navigation bar. The app ends above it, so that no screen has to care. */}
            <SafeAreaView edges={os === 'android' ? ['bottom'] : []} style={styles.phone}>
              <LayerHost>
                <App />
              </LayerHost>
            </SafeAreaView>
          </SafeAreaProvider>
        </GestureRoot>
      </PersistGate>
    </Provider>
  )
}

const styles = StyleSheet.create({
  phone: { flex: 1, backgroundColor: Color.card },
})
