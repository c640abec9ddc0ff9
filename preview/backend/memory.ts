const stored = new Map<() => unknown, unknown>()

/** State that the back end keeps until the next reset. It is created on first use: `articles()`. */
export function memory<Value>(create: () => Value) {
  return () => {
    if (!stored.has(create)) stored.set(create, create())
    return stored.get(create) as Value
  }
}

/** The same, kept apart for each person: `coupons(me)`. */
export function personalMemory<Value>(create: (uid: string) => Value) {
  const byUid = memory(() => new Map<string, Value>())
  return ({ uid }: { uid: string }) => {
    if (!byUid().has(uid)) byUid().set(uid, create(uid))
    return byUid().get(uid) as Value
  }
}

export const forgetEverything = () => stored.clear()
