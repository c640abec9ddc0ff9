const stored = new Map<() => unknown, unknown>()

/** State that the back end keeps until the next reset. It is created on first use: `articles()`. */
export function memory<Value>(create: () => Value) {
  return () => {
    if (!stored.has(create)) stored.set(create, create())
    return stored.get(create) as Value
  }
}

export const FIRST_NEW_UID = 50_001

/** Whether that person has only just registered, in the preview, and so has no past. */
export const isNewcomer = ({ uid }: { uid: number | string }) => Number(uid) >= FIRST_NEW_UID

/**
 * The same, kept apart for each person: `coupons(me)`. `createForNewcomer` says what a newcomer starts with, where
 * that differs from the sample people.
 */
export function personalMemory<Value>(create: (uid: string) => Value, createForNewcomer = create) {
  const byUid = memory(() => new Map<string, Value>())
  return (person: { uid: string }) => {
    const { uid } = person
    if (!byUid().has(uid)) byUid().set(uid, isNewcomer(person) ? createForNewcomer(uid) : create(uid))
    return byUid().get(uid) as Value
  }
}

export const forgetEverything = () => stored.clear()
