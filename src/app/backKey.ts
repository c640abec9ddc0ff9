import { NavigationService } from '@/navigation/NavigationService'
import { claimBackPress, NAVIGATOR_RANK } from '@/overlays/backPress'
import { Toast } from '@/overlays/Toast'
import { os } from '@/platform/device'
import { exitApp } from '@/platform/lifecycle'
import { quietly } from '@/platform/quietly'
import { getCurrenSrceen } from '@/store/currentScreen'
import { getScreenBeforeLastChange, isDrawerOpen } from './navigationChanges'

const EXIT_WINDOW = 2000

/** Android keeps the script running after the app exits, so a sound would keep playing. */
async function silencePlayers() {
  const { AliyunPlayer } = await import('@/platform/player/AliyunPlayer')
  const { emitVodState, EVodSceneType, EVodState } = await import('@/platform/player/bus')
  // The floating players close on this, and report how far they have got.
  emitVodState(EVodSceneType.video, EVodState.pause)
  await AliyunPlayer.stop()
  await AliyunPlayer.release()
}

/** Handles a back press that no overlay or screen took: goes back, or on the home tab exits at the second press. */
export function watchBackKey() {
  let lastTime = -Infinity

  return claimBackPress(NAVIGATOR_RANK, () => {
    // `back` would first switch the tabs beneath the drawer to the home tab.
    if (isDrawerOpen()) return NavigationService.closeDrawer()
    if (getCurrenSrceen() !== 'Home') return NavigationService.back()
    if (os !== 'android') return
    if (Date.now() - lastTime <= EXIT_WINDOW) return void quietly(silencePlayers).then(exitApp)
    lastTime = Date.now()
    if (getScreenBeforeLastChange() !== 'MyQuestionsList') Toast.show({ message: '再按一次退出应用' })
  })
}
