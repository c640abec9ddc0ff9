/** A count, raised or lowered. One that is missing counts as 0, and none goes below 0. */
export const addToCount = (count: number | undefined, by: number) => Math.max(0, (Number(count) || 0) + by)
