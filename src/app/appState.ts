import { restartByAppActive } from '@/features/updates/hotUpdate'
import { BACKGROUND_MINUTES, emitBackgroundTimeout } from '@/navigation/backgroundTimeout'
import { NavigationService } from '@/navigation/NavigationService'
import { onAppStateChange } from '@/platform/lifecycle'
import { Push } from '@/platform/push'
import { quietly } from '@/platform/quietly'
import { Actions } from '@/store/actions'
import { getStore } from '@/store/store'

const MINUTE = 60_000
const RESET_AFTER = 120 * MINUTE

/** Neither a restart nor a reset may take away what is being written. */
const isWriting = () => NavigationService.isOpen('ArticlePostStack')

/** What happens when the app leaves the foreground and comes back. */
export function watchAppState() {
  let last: { state: string; time: number } | undefined
  let resetTimer: ReturnType<typeof setTimeout> | undefined

  function onReturn() {
    if (last?.state === 'background') {
      const minutes = (Date.now() - last.time) / MINUTE
      if (minutes > BACKGROUND_MINUTES && !isWriting()) restartByAppActive()
      emitBackgroundTimeout(minutes)
    }
    Push.removeAllDeliveredNotifications()
    // A link that a writer has copied is meant for the text.
    if (!isWriting()) quietly(async () => (await import('@/features/articles/ImportArticle')).checkClipboardArticle())
  }

  function onLeave() {
    Push.setBadgeNumber(0)
    // An iPhone leaves in two steps, "inactive" and then "background".
    if (last && last.state !== 'active') return
    clearTimeout(resetTimer)
    resetTimer = setTimeout(() => isWriting() || NavigationService.reset('Main'), RESET_AFTER)
    getStore()?.dispatch(Actions.user.fetchCheckIfaRole())
  }

  return onAppStateChange((state) => {
    if (state === 'active') onReturn()
    else onLeave()
    last = { state, time: Date.now() }
  })
}
