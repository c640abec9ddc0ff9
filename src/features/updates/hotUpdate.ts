// A new script bundle without a store release. The native module verifies a bundle before it returns 0 for it.
import { isPaymentRunning } from '@/features/pay/runningPayments'
import { hasUnsavedWork } from '@/navigation/leaveGuard'
import { CUpdate } from '@/platform/CUpdate'
import { isAppVersionAtLeast } from '@/platform/deviceTraits'
import { hideLaunchScreen, restartApp } from '@/platform/lifecycle'
import { quietly } from '@/platform/quietly'
import { timeout } from '@/platform/timing'
import { settings } from '@/settings'

export const VERIFIED = 0
export const UP_TO_DATE = 1
const AVAILABLE = 0
const MUST_UPDATE = 500

const COVER_TIME = 8000

export const updateUrlOf = (host: string) => `${host}/push/upgrade`

const canHotUpdate = () => isAppVersionAtLeast('1.2.0')

/** An operation that is missing or fails counts as "nothing to do". */
async function codeOf(operation: () => Promise<{ code: number }> | undefined) {
  try {
    return (await operation())?.code ?? -1
  } catch {
    return -1
  }
}

/** A restart would lose what the user writes or pays. The update waits for the next return from the background. */
const isUserBusy = () => hasUnsavedWork() || isPaymentRunning()

const update = () => codeOf(() => CUpdate.update?.(updateUrlOf(settings.apiHost)))

export const showRestartView = () => void quietly(() => CUpdate.showRestartView?.())
export const hideRestartView = () => void quietly(() => CUpdate.hideRestartView?.())

/** Restarts behind an overlay. If the app has not restarted after a while, the overlay is removed. */
async function applyAndRestart() {
  quietly(() => CUpdate.applyBundle?.().then(restartApp))
  await timeout(COVER_TIME)
  hideRestartView()
}

export async function checkUpdateAndRestart() {
  if (!canHotUpdate()) return
  const code = await codeOf(() => CUpdate.checkUpdate?.(updateUrlOf(settings.apiHost)))
  hideLaunchScreen()

  // It waits for the next return from the background.
  if (code === AVAILABLE) update()
  if (code !== MUST_UPDATE || isUserBusy()) return

  showRestartView()
  if ((await update()) === VERIFIED) await applyAndRestart()
  else hideRestartView()
}

export async function restartByAppActive() {
  if (!canHotUpdate() || isUserBusy()) return
  if ((await codeOf(() => CUpdate.getResult?.())) !== VERIFIED) return void checkUpdateAndRestart()
  showRestartView()
  await applyAndRestart()
}
