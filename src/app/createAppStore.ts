import { applyMiddleware, legacy_createStore as createStore, type Store } from 'redux'
import { persistReducer, persistStore } from 'redux-persist'
import createSagaMiddleware from 'redux-saga'
import { rootWorker } from '@/flows'
import { rootReducers, type RootState } from '@/slices'
import { createPersistConfig } from '@/store/persistence'
import { keepSessionKeyStored } from '@/store/sessionKey'
import { appFlow } from './startUp'

export function createAppStore(persistConfig = createPersistConfig()) {
  const workers = createSagaMiddleware()
  const store: Store<RootState> = createStore(
    persistReducer<RootState>(persistConfig, rootReducers),
    applyMiddleware(workers),
  )
  const persistor = persistStore(store)
  keepSessionKeyStored(store)
  workers.run(appFlow)
  workers.run(rootWorker)
  return { store, persistor }
}
