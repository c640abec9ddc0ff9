import { triggerAppStateActive } from '@/features/pay/appStateActive'
import { restartByAppActive } from '@/features/updates/hotUpdate'
import { BACKGROUND_MINUTES, emitBackgroundTimeout } from '@/navigation/backgroundTimeout'
import { addFormClosed, hasUnsavedWork } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { onAppStateChange } from '@/platform/lifecycle'
import { removeAll } from '@/platform/listeners'
import { isAskingPermission } from '@/platform/permissionQueue'
import { Push } from '@/platform/push'
import { quietly } from '@/platform/quietly'
import { Actions } from '@/store/actions'
import { getCurrenSrceen } from '@/store/currentScreen'
import { getStore } from '@/store/store'
import { askToTrack } from './startUp'

const MINUTE = 60_000
const RESET_AFTER = 120 * MINUTE

/** When the app left the foreground. Timers do not run in a suspended app, so the time away is measured on return. */
let leftAt: number | undefined

/**
 * Returns to the tabs after two hours away. A link or push that brings the user back may arrive before the app is
 * reported active. It calls this first, so that the reset does not close the screen that it opens.
 */
export function resetAfterLongAbsence() {
  if (leftAt === undefined || Date.now() - leftAt < RESET_AFTER) return
  leftAt = undefined
  const isStartingUp = (getCurrenSrceen() ?? 'Splash') === 'Splash'
  if (!isStartingUp && !hasUnsavedWork()) NavigationService.reset('Main')
}

/** Handles the app going to the background and returning to the foreground. */
export function watchAppState() {
  let last: { state: string; time: number } | undefined
  let isImportHeldBack = false
  leftAt = undefined

  function offerImport() {
    // A link that was copied while filling in a form is meant for that form first.
    isImportHeldBack = hasUnsavedWork()
    if (isImportHeldBack) return
    quietly(async () => (await import('@/features/articles/ImportArticle')).checkClipboardArticle())
  }

  function onReturn() {
    triggerAppStateActive()
    // iOS skips this question while the app is not active, as beneath another alert.
    askToTrack()
    resetAfterLongAbsence()
    leftAt = undefined
    Push.removeAllDeliveredNotifications()

    // After a system alert, an iPhone is active again too. It shows one when an app reads the clipboard, so reading it
    // here each time would bring up one alert after the other.
    if (last?.state !== 'background') return
    const minutes = (Date.now() - last.time) / MINUTE
    if (minutes > BACKGROUND_MINUTES) restartByAppActive()
    emitBackgroundTimeout(minutes)
    // On Android, the app is in the background also while the system asks for a permission.
    if (!isAskingPermission()) offerImport()
  }

  function onLeave() {
    Push.setBadgeNumber(0)
    // An iPhone leaves in two steps, "inactive" and then "background".
    if (last && last.state !== 'active') return
    leftAt = Date.now()
    getStore()?.dispatch(Actions.user.fetchCheckIfaRole())
  }

  const onStateChange = (state: string) => {
    if (state === 'active') onReturn()
    else onLeave()
    last = { state, time: Date.now() }
  }

  const onFormClosed = () => isImportHeldBack && offerImport()
  return { remove: removeAll(onAppStateChange(onStateChange), addFormClosed(onFormClosed)) }
}
