import { NavigationService } from '@/navigation/NavigationService'
import { claimBackPress, NAVIGATOR_RANK } from '@/overlays/backPress'
import { Toast } from '@/overlays/Toast'
import { os } from '@/platform/device'
import { exitApp } from '@/platform/lifecycle'
import { getCurrenSrceen } from '@/store/currentScreen'
import { getScreenBeforeLastChange, isDrawerOpen } from './navigationChanges'

const EXIT_WINDOW = 2000

/** The back key where no overlay or screen has taken it: one step back, and on the home tab a second press to leave. */
export function watchBackKey() {
  let lastTime = -Infinity

  return claimBackPress(NAVIGATOR_RANK, () => {
    if (getCurrenSrceen() !== 'Home' || isDrawerOpen()) return NavigationService.back()
    if (os !== 'android') return
    if (Date.now() - lastTime <= EXIT_WINDOW) return exitApp()
    lastTime = Date.now()
    if (getScreenBeforeLastChange() !== 'MyQuestionsList') Toast.show({ message: '再按一次退出应用' })
  })
}
