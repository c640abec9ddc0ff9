const held = new Map<() => unknown, unknown>()

/** Something that the back end remembers until the next reset. It is made when first asked for: `articles()`. */
export function memory<Value>(create: () => Value) {
  return () => {
    if (!held.has(create)) held.set(create, create())
    return held.get(create) as Value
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

export const forgetEverything = () => held.clear()
