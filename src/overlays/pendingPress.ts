let pendingCount = 0

export const isPromise = (value: unknown): value is PromiseLike<unknown> =>
  typeof value === 'object' && value !== null && 'then' in value

/** Counts a press as pending until the work that it started has ended. */
export async function whilePending<Result>(work: PromiseLike<Result>) {
  pendingCount++
  try {
    return await work
  } finally {
    pendingCount--
  }
}

/** For a press that `Touchable` does not see, such as a dialog's button. `result` is what its handler has returned. */
export function followPress(result: unknown) {
  if (isPromise(result)) void whilePending(result)
}

/** Whether the user has pressed a button and still waits for what it does. */
export const isPressPending = () => pendingCount > 0
