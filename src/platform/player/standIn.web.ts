// In the preview the players really play. Beside that, their commands are recorded in `phone.calls`, and
// `phone.emit('playCompletion')` reaches the owner as if the player had sent it.
import type { Subscription } from '@/platform/listeners'
import { onPhoneEvent, phone } from '@/platform/phone.web'
import type * as Phone from './standIn'

export const recordCommand: typeof Phone.recordCommand = (name, ...args) => void phone.calls.push({ name, args })

export const offersCommand: typeof Phone.offersCommand = (name) => !phone.missing.includes(name)

const subscriptions = new Map<string, Subscription>()

/** The audio player and the inline video have events of the same name: each goes to the one that prepared last. */
export const onSimulatedEvents: typeof Phone.onSimulatedEvents = (handlers) => {
  const own = Object.entries(handlers).map(([event, handler]) => {
    subscriptions.get(event)?.remove()
    const subscription = onPhoneEvent(event, (payload) => handler((payload ?? {}) as never))
    subscriptions.set(event, subscription)
    return subscription
  })
  return { remove: () => own.forEach((subscription) => subscription.remove()) }
}

// A browser rejects `play()` when a pause overtakes it, and before the page's first click. expo-video drops that
// promise, and expo-audio takes the sound for broken, so it is caught here.
if (typeof HTMLMediaElement !== 'undefined') {
  const { play } = HTMLMediaElement.prototype
  HTMLMediaElement.prototype.play = function () {
    return play.call(this).catch(({ name }: DOMException) => {
      if (name !== 'NotAllowedError') return
      // It starts with the first click, and until then the app takes it for playing.
      Object.defineProperty(this, 'paused', { value: false, configurable: true })
      const start = () => Reflect.deleteProperty(this, 'paused') && this.play()
      window.addEventListener('pointerup', start, { once: true })
    })
  }
}
