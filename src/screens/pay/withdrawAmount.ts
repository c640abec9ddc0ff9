import { formatMoneyShort, parseMoney } from '@/components/format/money'

const MIN_E2 = 1000
const MAX_E2 = 100_000

/** What the amount field holds after the user has changed its text. */
export function nextInput(text: string, previous: string, cashAmtE2: number) {
  if (text === '0' || text === '.') return previous
  const [kept = ''] = /^\d*(\.\d{0,2})?/.exec(text) ?? []
  return (parseMoney(kept) ?? 0) > cashAmtE2 ? formatMoneyShort(cashAmtE2) : kept
}

/** Empty for an amount that can be withdrawn, and for no amount. */
export function rangeWarning(amountE2: number | undefined) {
  if (amountE2 === undefined) return ''
  if (amountE2 < MIN_E2) return '* 最低提现金额10元'
  return amountE2 > MAX_E2 ? '* 最高提现金额1000元' : ''
}
