// Readers for route parameters. A link gives every value as a text, a list or a record, whatever the route's type
// says, so a screen reads through these. A value of the wrong kind counts as missing.

/** 12 for `12` and `'12'`. */
export function numberParam(value: unknown) {
  const isDecimalText = typeof value === 'string' && /^-?\d+(\.\d+)?$/.test(value)
  const number = isDecimalText ? Number(value) : value
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined
}

/** True for `true`, `'true'`, `1` and `'1'`. For a flag that is on by default: `flagParam(value ?? true)`. */
export function flagParam(value: unknown) {
  return value === true || value === 'true' || value === 1 || value === '1'
}

/** A text, or a number as a text. */
export function textParam(value: unknown) {
  return typeof value === 'string' || typeof value === 'number' ? String(value) : undefined
}

/** A callback that another screen has passed. A link can only put a text in its place. */
export function functionParam<Value>(value: Value) {
  return typeof value === 'function' ? (value as Extract<Value, (...args: never[]) => unknown>) : undefined
}

/** An id as it was given: a number, or a text that is not empty. */
export function idParam(value: unknown) {
  return typeof value === 'number' ? value : textParam(value) || undefined
}
