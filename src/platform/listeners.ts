export interface Subscription {
  remove(): void
}

export interface Listeners<Args extends unknown[]> {
  add(listener: (...args: Args) => void): Subscription
  emit(...args: Args): void
}

/** A list of listeners, called in the order in which they were added. One that throws stops no other. */
export function createListeners<Args extends unknown[] = []>(): Listeners<Args> {
  const entries = new Set<{ listener: (...args: Args) => void }>()
  return {
    add(listener) {
      const entry = { listener }
      entries.add(entry)
      return { remove: () => void entries.delete(entry) }
    },
    emit(...args) {
      for (const { listener } of [...entries]) {
        try {
          listener(...args)
        } catch (error) {
          if (__DEV__) console.warn(error)
        }
      }
    },
  }
}

/** Combines several subscriptions into one effect clean-up. */
export function removeAll(...subscriptions: Subscription[]) {
  return () => subscriptions.forEach((subscription) => subscription.remove())
}
