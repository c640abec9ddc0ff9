// The app imports this file at start, so it must not import the pay sheet.

let wakeWaiter: (() => void) | undefined

/** Resolves when the app next comes to the foreground. A later call takes the place of an earlier one. */
export const waitAppStateActive = () => new Promise<void>((resolve) => (wakeWaiter = resolve))

export function triggerAppStateActive() {
  wakeWaiter?.()
  wakeWaiter = undefined
}
