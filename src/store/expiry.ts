import { deepMerge, isRecord } from './merge'

/** A path has expired when it is older than `duration` (without one: at every restore), or when the function says so. */
type Rule = { duration?: number } | ((modifyTime: number, now: number, restored: unknown, initial: unknown) => boolean)

/** By slice, then by the dotted path of a member. */
export type ExpiryRules = Readonly<Record<string, Readonly<Record<string, Rule>>>>

type Ages = Record<string, { modifyTime: number }>
type Slice = Record<string, unknown>

const valueAt = (slice: unknown, path: string) =>
  path.split('.').reduce((value, name) => (isRecord(value) ? value[name] : undefined), slice)

const patchOf = (path: string, value: unknown) =>
  path.split('.').reduceRight((inner, name) => ({ [name]: inner }), value) as Slice

/** Emptied first, since a deep merge would keep what the old value holds. */
const setAt = (slice: Slice, path: string, value: unknown) =>
  deepMerge(deepMerge(slice, patchOf(path, null)), patchOf(path, value))

/** Stores the age of chosen members (`_cache`), and resets those that have expired when the state is restored. */
export function createExpiry(rules: ExpiryRules) {
  const agesBySlice: Record<string, Ages> = {}

  return {
    stamp(key: string, slice: Slice): Slice {
      if (!rules[key]) return slice
      const ages = (agesBySlice[key] ??= {})
      for (const path of Object.keys(rules[key])) ages[path] ??= { modifyTime: Date.now() }
      return { ...slice, _cache: ages }
    },

    restore(key: string, { _cache, ...stored }: Slice, initial: unknown): Slice {
      const storedAges = (isRecord(_cache) ? _cache : {}) as Ages
      const ages: Ages = (agesBySlice[key] = {})
      const now = Date.now()

      function hasExpired(rule: Rule, path: string, modifyTime: number) {
        if (typeof rule === 'function') return rule(modifyTime, now, valueAt(stored, path), valueAt(initial, path))
        return !rule.duration || modifyTime + rule.duration < now
      }

      let slice = stored
      for (const path of Object.keys({ ...rules[key], ...storedAges })) {
        const rule = rules[key]?.[path]
        const age = storedAges[path]
        if (rule && age && !hasExpired(rule, path, age.modifyTime)) ages[path] = age
        else slice = setAt(slice, path, valueAt(initial, path))
      }
      return slice
    },
  }
}
