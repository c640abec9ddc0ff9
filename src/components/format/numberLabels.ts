type Maybe<Value> = Value | null | undefined

const WAN = 10_000

/** A count of views or shares: "328", "1.2万", "10万+". One below the threshold is not worth showing. */
export function formatNum(count: Maybe<number>, threshold = 50) {
  if (!count || count < threshold) return ''
  if (count >= 10 * WAN) return '10万+'
  return count >= WAN ? `${Math.round(count / 1000) / 10}万` : String(count)
}

export function thousandBitSeparator(value: Maybe<number | string>, withUnit = true) {
  if (!value) return '--'
  return String(value).replace(/\B(?=(\d{3})+$)/g, ',') + (withUnit ? '万' : '')
}

/** An amount of yuan: "9999元", "1.2345万元". */
export function returnUnit(yuan: Maybe<number>) {
  if (!yuan) return ''
  // Fifteen digits are all that a division gets right.
  return yuan < WAN ? `${yuan}元` : `${Number((yuan / WAN).toPrecision(15))}万元`
}

export const isRealNum = (value: Maybe<number | string>) =>
  /^\s*[+-]?(\d+(\.\d*)?|\.\d+)(e[+-]?\d+)?\s*$/i.test(String(value))

/** Whether the text is a whole number above 0. */
export const isIntNum = (text: string) => /^0*[1-9]\d*$/.test(text)
