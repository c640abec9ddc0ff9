// Amounts come from the server in hundredths (fields that end in `E2`), as do some percentages. The functions here
// return the number only: the screen adds its unit ("元", "Varno币", "%").
import { isRealNum } from './numberLabels'

/** The server sends large integers as texts. */
type Amount = number | string | null | undefined

interface Options {
  /** Commas between the thousands. */
  grouped?: boolean
  /** A "+" before an amount above zero. */
  signed?: boolean
  /** The text for an amount that is missing or not a number: "--" by default. */
  fallback?: string
}

/** Always two decimals: 123450 is "1234.50". */
export function formatMoney(amountE2: Amount, options: Options = {}) {
  return format(amountE2, options, (size) => withPoint(size, 2))
}

/** Only the decimals that it needs: 990 is "9.9", 1000 is "10". */
export function formatMoneyShort(amountE2: Amount, options: Options = {}) {
  return format(amountE2, options, (size) => withoutTrailingZeros(withPoint(size, 2)))
}

/** No decimals: 650 is "7", or "6" with `roundDown`. Never for a price that the user pays exactly. */
export function formatMoneyWhole(amountE2: Amount, options: Options & { roundDown?: boolean } = {}) {
  const round = options.roundDown ? Math.floor : Math.round
  return format(amountE2, options, (size) => String(round(size / 100)))
}

/** A rate in thousandths (`E3`), with only the decimals that it needs: 1250 is "1.25". */
export function formatThousandths(rateE3: Amount, options: Options = {}) {
  return format(rateE3, options, (size) => withoutTrailingZeros(withPoint(size, 3)))
}

/** The hundredths of a typed amount: "19.99" is 1999. Undefined for a text that is not an unsigned decimal number. */
export function parseMoney(text: string) {
  const [, whole = '', decimals = ''] = /^(\d*)(?:\.(\d*))?$/.exec(text.trim()) ?? []
  if (whole === '' && decimals === '') return undefined

  // By digits, because 1.005 * 100 is less than 100.5 in floating point.
  const amountE3 = Number(whole + decimals.padEnd(3, '0').slice(0, 3))
  return Number.isSafeInteger(amountE3) ? Math.round(amountE3 / 10) : undefined
}

/** `digitsOf` writes the amount without its sign. */
function format(amount: Amount, { grouped, signed, fallback = '--' }: Options, digitsOf: (size: number) => string) {
  if (!isRealNum(amount)) return fallback
  const value = Math.round(Number(amount))
  if (!Number.isSafeInteger(value)) return fallback

  const digits = digitsOf(Math.abs(value))
  const text = grouped ? withCommas(digits) : digits
  if (Number(digits) === 0) return text
  if (value < 0) return `-${text}`
  return signed ? `+${text}` : text
}

function withPoint(integer: number, decimals: number) {
  const digits = String(integer).padStart(decimals + 1, '0')
  return `${digits.slice(0, -decimals)}.${digits.slice(-decimals)}`
}

const withoutTrailingZeros = (decimal: string) => decimal.replace(/\.?0+$/, '')

const withCommas = (digits: string) => digits.replace(/^\d+/, (whole) => whole.replace(/\B(?=(\d{3})+$)/g, ','))
