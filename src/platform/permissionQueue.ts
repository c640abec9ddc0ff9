import { isAppActive } from './lifecycle'
import { timeout } from './timing'

let lastAnswer = Promise.resolve()
let isAsking = false

/** A busy phone takes a while to open the dialog, and the app is not active beneath it. */
async function dialogClosed() {
  do await timeout(10_000)
  while (!isAppActive())
}

async function waitFor(answer: Promise<unknown>) {
  isAsking = true
  // Android drops the answer if it has re-created the app's activity beneath the dialog.
  await Promise.race([answer, dialogClosed()]).catch(() => {})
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
