// Immutable merges for the slices. Whatever a merge does not change keeps its reference, so it causes no render.

/** Like `Partial`, at every level. Arrays are always given whole. */
export type Patch<Value> = Value extends readonly unknown[]
  ? Value
  : Value extends object
    ? { readonly [Key in keyof Value]?: Patch<Value[Key]> }
    : Value

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** A list from a response as a safe array: empty when it is missing or no array, and without null rows. */
export function rowsOf<Row>(list: readonly Row[] | null | undefined): readonly Row[] {
  if (!Array.isArray(list)) return []
  return list.some((row) => row == null) ? list.filter((row) => row != null) : list
}

type MergeMember = (current: unknown, incoming: unknown) => unknown

/** Applies the patches in order. Copies `target` once, at the first change, and returns it as it is without one. */
function applyPatches<Value>(target: Value, patches: readonly unknown[], mergeMember: MergeMember): Value {
  const original: Record<string, unknown> = isRecord(target) ? target : {}
  let result = original
  for (const patch of patches) {
    if (!isRecord(patch)) continue
    for (const key of Object.keys(patch)) {
      // Patches come from responses, which must not be able to set a prototype.
      if (key === '__proto__') continue
      const value = mergeMember(result[key], patch[key])
      if (Object.is(value, result[key])) continue
      if (result === original) result = { ...original }
      result[key] = value
    }
  }
  return result as Value
}

const replaceMember: MergeMember = (_, incoming) => incoming

const deepMergeMember: MergeMember = (current, incoming) =>
  isRecord(current) && isRecord(incoming) ? applyPatches(current, [incoming], deepMergeMember) : incoming

/** A shallow merge: each member of the patch replaces the target's. */
export const merge = <Value extends object>(target: Value, patch: NoInfer<Partial<Value>> | null | undefined) =>
  applyPatches(target, [patch], replaceMember)

/** Merges nested objects at every level. Arrays are replaced. */
export const deepMerge = <Value extends object>(target: Value, patch: NoInfer<Patch<Value>> | null | undefined) =>
  applyPatches(target, [patch], deepMergeMember)

/** `deepMerge` for one patch or an array of patches. */
export const mergeEach = <Value extends object>(
  target: Value,
  patches: NoInfer<Patch<Value> | readonly Patch<Value>[]>,
) => applyPatches(target, [patches].flat(), deepMergeMember)

export const isEmpty = (record: object) => Object.keys(record).length === 0
