import { isAppActive, onAppStateChange } from './lifecycle'
import { createSignal, timeout } from './timing'

/** More than enough for an answer to arrive after the system's dialog has closed. */
const MAX_DELAY = 3000

let lastAnswer = Promise.resolve()
let isAsking = false

/** Waits for the answer, or until it must be lost: Android drops it if it has re-created the activity in between. */
async function waitFor(answer: Promise<unknown>) {
  isAsking = true
  const { promise: isLost, emit } = createSignal()
  const subscription = onAppStateChange(async (state) => {
    if (state !== 'active') return
    await timeout(MAX_DELAY)
    // While a dialog is open, the app is not active.
    if (isAppActive()) emit()
  })
  await Promise.race([answer, isLost]).catch(() => {})
  subscription.remove()
  isAsking = false
}

/**
 * Makes a permission request once those before it are answered. Everything that can open the system's dialog goes
 * through here: on Android, React Native passes answers only to the last one who asked, and the others wait forever.
 */
export function requestInTurn<Answer>(request: () => Promise<Answer>): Promise<Answer> {
  const answer = lastAnswer.then(request)
  lastAnswer = lastAnswer.then(() => waitFor(answer))
  return answer
}

/** Whether a permission dialog may be open. */
export const isAskingPermission = () => isAsking
