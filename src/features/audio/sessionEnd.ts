import { Toast } from '@/overlays/Toast'
import { isAppActive, onAppStateChange } from '@/platform/lifecycle'

const tell = () => void Toast.show({ message: '登录已失效，音频已停止播放' })

/**
 * A player closes with its user's session. Without a word, that would look like a fault. Whoever listens with the phone
 * locked is told when they come back.
 */
export function tellSessionEnded() {
  if (isAppActive()) return tell()
  const subscription = onAppStateChange((state) => {
    if (state !== 'active') return
    subscription.remove()
    tell()
  })
}
