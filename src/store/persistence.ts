import { createTransform, getStoredState, type PersistConfig, type PersistedState } from 'redux-persist'
import { storage } from '@/platform/storage'
import { appConfig } from '@/settings'
import type { RootState } from '@/slices'
import type { AppState } from './app'
import { createExpiry, type ExpiryRules } from './expiry'
import { isRecord } from './merge'
import { restoreSessionKey } from './sessionKey'

/** Members of the persisted slices that are reset to their initial value when they expire. None at present. */
const persistDuration: ExpiryRules = {}

const persistedSlices = ['app', 'user', 'global'] as const satisfies (keyof RootState)[]

/** By slice, what is written in place of the session key and of the applicants' names and phone numbers. */
const neverStored: Partial<Record<string, object>> = { app: { skey: '' }, user: { audit: undefined } }

type Stored = Partial<Record<string, unknown>> & { _persist?: { version?: number }; app?: Partial<AppState> }

function survivesVersionChange(key: string) {
  const { purgeKeys, persistKeys } = appConfig
  return purgeKeys.includes('*') ? persistKeys.includes(key) : !purgeKeys.includes(key)
}

async function readStoredState(config: PersistConfig<RootState>) {
  // Storage that cannot be read counts as a first launch.
  const stored = (await getStoredState(config).catch(() => undefined)) as Stored | undefined
  const app = isRecord(stored?.app) ? stored.app : undefined
  const skey = await restoreSessionKey(app)
  return (app ? { ...stored, app: { ...app, skey } } : stored) as PersistedState
}

export function createPersistConfig(rules = persistDuration): PersistConfig<RootState> {
  const expiry = createExpiry(rules)

  const toStorage = (slice: Record<string, unknown>, key: string | number | symbol) =>
    expiry.stamp(String(key), { ...slice, ...neverStored[String(key)] })

  function reconcile(stored: Stored, _: RootState, state: RootState) {
    const isSameVersion = stored._persist?.version === appConfig.purgeVersion
    const restored = persistedSlices.flatMap((key) => {
      const slice = stored[key]
      if (!isRecord(slice) || !(isSameVersion || survivesVersionChange(key))) return []
      return [[key, expiry.restore(key, slice, state[key])]]
    })
    return { ...state, ...Object.fromEntries(restored) }
  }

  return {
    key: 'root',
    version: appConfig.purgeVersion,
    storage,
    whitelist: persistedSlices,
    // By default a slow read is given up after five seconds, and the stored state is then overwritten with an empty one.
    timeout: 0,
    transforms: [createTransform(toStorage, (slice) => slice)],
    getStoredState: readStoredState,
    stateReconciler: reconcile,
  }
}
