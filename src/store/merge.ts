export type Patch<Value> = Value extends readonly unknown[]
  ? Value
  : Value extends object
    ? { readonly [Key in keyof Value]?: Patch<Value[Key]> }
    : Value

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** The rows of a list that came from outside, where it may be missing, no list at all, or have holes. */
export function rowsOf<Row>(list: readonly Row[] | null | undefined): readonly Row[] {
  if (!Array.isArray(list)) return []
  return list.some((row) => row == null) ? list.filter((row) => row != null) : list
}

function mergeWith<Value>(held: Value, patch: unknown, join: (held: unknown, incoming: unknown) => unknown): Value {
  if (!isRecord(patch)) return held
  const base: Record<string, unknown> = isRecord(held) ? held : {}
  let merged: Record<string, unknown> | undefined
  for (const key of Object.keys(patch)) {
    const value = join(base[key], patch[key])
    if (key !== '__proto__' && !Object.is(value, base[key])) (merged ??= { ...base })[key] = value
  }
  return (merged ?? base) as Value
}

/** Sets the patch's members, each one whole. Gives `held` itself when that changes nothing. */
export const merge = <Value extends object>(held: Value, patch: NoInfer<Partial<Value>> | null | undefined) =>
  mergeWith(held, patch, (_, incoming) => incoming)

const joinDeeply = (held: unknown, incoming: unknown): unknown =>
  isRecord(held) && isRecord(incoming) ? mergeWith(held, incoming, joinDeeply) : incoming

/** Merges records member by member at every level, and replaces lists. What does not change keeps its reference. */
export const deepMerge = <Value extends object>(held: Value, patch: NoInfer<Patch<Value>> | null | undefined) =>
  mergeWith(held, patch, joinDeeply)

/** Deep-merges one patch, or several in their order. */
export const mergeEach = <Value extends object>(
  held: Value,
  patches: NoInfer<Patch<Value> | readonly Patch<Value>[]>,
) => [patches].flat().reduce<Value>((merged, patch) => mergeWith(merged, patch, joinDeeply), held)
