/** One line of the report. */
export interface Figure {
  name: string
  value: number
  unit: string
  /** The most that `value` may be, where that is settled. */
  limit?: number
  /** What the value comes from. */
  detail: string
}

export const median = (values: readonly number[]) => values.toSorted((a, b) => a - b)[values.length >> 1] ?? NaN
