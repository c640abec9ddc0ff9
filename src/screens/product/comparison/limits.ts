/** How many products a comparison holds. */
export const MIN_PRODUCTS = 2
export const MAX_PRODUCTS = 5

/** Only products of one of these types can be compared, and only with their own kind. */
export const COMPARABLE_TYPES = ['DIVIDEND', 'CRITICAL_ILLNESS'] as const
export type ComparableType = (typeof COMPARABLE_TYPES)[number]

export const comparableType = (code: unknown) => COMPARABLE_TYPES.find((type) => type === code)
